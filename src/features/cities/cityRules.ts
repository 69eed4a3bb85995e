import { CityConstants, type CityDonateBean, type MapCityBean } from '@/protocol';
import { CityStanding } from '@/rules/world/cityStanding';

const REVENUE_FACTORS: Readonly<Record<number, number>> = {
  [CityConstants.TYPE_CAPITAL]: CityConstants.TYPE_CAPITAL_REVENUE,
  [CityConstants.TYPE_BIG_CITY]: CityConstants.TYPE_BIG_CITY_REVENUE,
  [CityConstants.TYPE_SMALL_CITY]: CityConstants.TYPE_SMALL_CITY_REVENUE,
  [CityConstants.TYPE_JUN_CITY]: CityConstants.TYPE_JUN_CITY_REVENUE,
  [CityConstants.TYPE_WEI_CITY]: CityConstants.TYPE_WEI_CITY_REVENUE,
  [CityConstants.TYPE_XIAO_CITY]: CityConstants.TYPE_XIAO_CITY_REVENUE,
};

const VISITABLE_TYPES: readonly number[] = [CityConstants.TYPE_CAPITAL, CityConstants.TYPE_BIG_CITY];

/** What the castellan draws each hour. */
export function getCastellanRevenue({ cityType, boomLevel }: MapCityBean) {
  const scale = (REVENUE_FACTORS[cityType] ?? 0) * boomLevel;
  return {
    copper: scale * CityConstants.CITY_REVENUE_BOOM_COPPER,
    food: scale * CityConstants.CITY_REVENUE_BOOM_FOOD,
    tech: scale * CityConstants.CITY_REVENUE_BOOM_TECH,
  };
}

/** What the player may do in a city. One outside the founded nations admits even its enemies. */
export function allowedActions(city: MapCityBean, standing: CityStanding) {
  const isEnemy = standing === CityStanding.ENEMY;
  const admits = !isEnemy || city.nationId === 0;
  return {
    attack: isEnemy,
    defend: !isEnemy,
    donate: !isEnemy,
    move: admits,
    visit: admits && VISITABLE_TYPES.includes(city.cityType) && city.boomLevel >= 1,
  };
}

export const hasUsesLeft = ({ curNum, curMax }: CityDonateBean) => curNum < curMax;

/** The first way of donating that is still open, or else the last. */
export const getDonateType = (options: readonly CityDonateBean[]) => options.find(hasUsesLeft) ?? options.at(-1);

/** The key of the text that says why the city cannot be visited now. */
export function visitObstacle({ lastVisit, visitNum, visitMax }: MapCityBean, now: number): string | undefined {
  if (lastVisit > now) return 'city_visit.寻访中';
  return visitNum >= visitMax ? 'city_visit.寻访次数达到上限' : undefined;
}
