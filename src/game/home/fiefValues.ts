import { HeroUtil } from '@/game/heroes/HeroUtil';
import { VipData } from '@/game/player/VipData';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { CityUtil } from '@/game/world/CityUtil';
import { MinMapData } from '@/game/world/MinMapData';
import { type BuildingBean, type FiefDataBean, TechConstants } from '@/protocol';
import { FiefUtil, type OutputBonuses } from '@/rules/buildings/FiefUtil';
import { FieldInfoUtil } from '@/rules/buildings/FieldInfoUtil';
import { sumBy } from '@/rules/numbers';

/** The seconds that a rule's `cd` comes to for this player, with their fraction. */
export function getTimeBuild(cd: number): number {
  const techCut = TechManager.instance.getFuncValue(TechConstants.BUILDTECH_TECH_TYPE);
  return FieldInfoUtil.buildTime(cd, techCut, VipData.instance.getLowerBuildingCdPercent());
}

/** Whether a building of the fief in view can be upgraded now. The level cap is the caller's to apply. */
export function getIsBuild(building: BuildingBean): boolean {
  const fief = FieldData.instance.curFiefDataBean;
  const food = Resources.instance.getResourcesBeanOFid(ResourceKeys.food);
  const copper = Resources.instance.getResourcesBeanOFid(ResourceKeys.copper);
  return fief !== undefined && FiefUtil.getIsBuild(building, fief, { food, copper });
}

function outputBonuses({ fief, cityType }: FiefDataBean): OutputBonuses {
  const city = fief && MinMapData.instance.getCityNactionBeanById(fief.cityId);
  return {
    techValue: (type) => TechManager.instance.getFuncValue(type),
    cityPercent: city ? CityUtil.getEffectValue(city.nationId, cityType) : 0,
  };
}

export const getFoodHour = (fief: FiefDataBean) => FiefUtil.getFoodHour(fief, outputBonuses(fief));
export const getCopperHour = (fief: FiefDataBean) => FiefUtil.getCopperHour(fief, outputBonuses(fief));

/** The battle value of every hero in every fief. */
export function getAllBattleValue(): number {
  return sumBy(FieldData.instance.allHeros, HeroUtil.getHeroBattleValue);
}
