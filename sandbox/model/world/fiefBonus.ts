import { cityBonus } from '@/rules/world/cityBonus';
import type { Lord } from '../../core';
import { locationOf } from '../lord/location';
import { profileOf } from '../lord/profile';
import { cityCount } from './world';

/** The bonus in percent that a lord's fief draws from its city: 0 when the city gives another kind. */
export function fiefBonus(lord: Lord, effectType: number): number {
  const location = locationOf(lord);
  if (location.effectType !== effectType) return 0;
  return cityBonus(location.cityType, cityCount(lord.realm, profileOf(lord).nationId));
}
