/*
 * Supplies caption colours, the sums of a list of marches and a display name for whoever holds a
 * battle target.
 */
import type { BattleTargetBean, MarchHeroesBean } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { CityInfo } from '@/rules/world/CityInfo';
import { FieldInfo } from '@/rules/world/FieldInfo';

export const GOLD_CAPTION = '#f6e492';
export const BLUE_CAPTION = '#6a97d0';

export function totalsOf(marches: readonly MarchHeroesBean[]) {
  return {
    heroes: sumBy(marches, ({ heroSum }) => heroSum),
    troops: sumBy(marches, ({ troopSum }) => troopSum),
  };
}

/**
 * The first of fief, field and city that is present decides. A resource point without a field
 * gives an empty name.
 */
export function defenderName({ fief, field, city, resourcePoint }: Partial<BattleTargetBean> = {}): string {
  if (fief) return fief.ownerName ?? '';
  if (field) return FieldInfo.instance.getName(field.type);
  if (city) return CityInfo.instance.getName(city.id);
  if (!resourcePoint?.field) return '';
  return resourcePoint.point
    ? (resourcePoint.point.playerName ?? '')
    : FieldInfo.instance.getName(resourcePoint.field.type);
}
