import { CityConstants, type FiefDataBean } from '@/protocol';
import { MinMapData } from './MinMapData';

const EFFECT_BASES: Readonly<Record<number, number>> = {
  [CityConstants.TYPE_CAPITAL]: 3,
  [CityConstants.TYPE_BIG_CITY]: 5,
  [CityConstants.TYPE_SMALL_CITY]: 30,
  [CityConstants.TYPE_JUN_CITY]: 30,
  [CityConstants.TYPE_WEI_CITY]: 30,
  [CityConstants.TYPE_XIAO_CITY]: 30,
};

/** The fewer cities a nation holds, the more each of them gives. */
const NATION_FACTORS = [
  { maxCities: 50, percent: 200 },
  { maxCities: 100, percent: 180 },
  { maxCities: 300, percent: 120 },
  { maxCities: 500, percent: 80 },
];
const LARGEST_NATION_PERCENT = 50;

export const CityUtil = {
  /** A city's bonus in percent, with its fraction. */
  getEffectValue(nationId: number, cityType: number): number {
    const cities = MinMapData.instance.getCityNum(nationId);
    const percent = NATION_FACTORS.find(({ maxCities }) => cities <= maxCities)?.percent ?? LARGEST_NATION_PERCENT;
    return ((EFFECT_BASES[cityType] ?? 0) * percent) / 100;
  },

  /** The bonus of one kind that a fief draws from its city: 0 when the city gives another kind. */
  getFiefEffect(fief: FiefDataBean | undefined, effectType: number, nationId: number): number {
    return fief?.effect?.effectType === effectType ? CityUtil.getEffectValue(nationId, fief.cityType) : 0;
  },
};
