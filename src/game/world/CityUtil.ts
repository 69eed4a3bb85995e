import type { FiefDataBean } from '@/protocol';
import { cityBonus } from '@/rules/world/cityBonus';
import { MinMapData } from './MinMapData';

export const CityUtil = {
  /** A city's bonus in percent, with its fraction. */
  getEffectValue(nationId: number, cityType: number): number {
    return cityBonus(cityType, MinMapData.instance.getCityNum(nationId));
  },

  /** The bonus of one kind that a fief draws from its city: 0 when the city gives another kind. */
  getFiefEffect(fief: FiefDataBean | undefined, effectType: number, nationId: number): number {
    return fief?.effect?.effectType === effectType ? CityUtil.getEffectValue(nationId, fief.cityType) : 0;
  },
};
