import { FieldConstant, TechConstants, TroopConstants } from '@/protocol';
import type { TechValues } from '../tech/TechTypeManager';
import { BarracksTypeManager } from '../troops/BarracksTypeManager';
import { type Cell, distance } from './MapConst';

/** In seconds: `step` for each cell at the unit speed, and `base` once. */
export interface MarchPace {
  step: number;
  base: number;
}

interface MarchRoute {
  from: Cell;
  to: Cell;
  /** What each hero leads; 0 for none. */
  troopIds: readonly number[];
  techValue: TechValues;
}

function speedOf(troopId: number, techValue: TechValues): number {
  const troop = BarracksTypeManager.instance.getTroopData(troopId);
  if (!troop) return Number.POSITIVE_INFINITY;
  const gears = troop.type === TroopConstants.TYPE_MECHANICS ? techValue(TechConstants.GEAR_TECH_TYPE) : 0;
  return Math.trunc((troop.moveSpeed * (100 + techValue(TechConstants.FASTMARCH_TECH_TYPE) + gears)) / 100);
}

/** An army marches as fast as its slowest troop. */
export function marchSeconds({ from, to, troopIds, techValue }: MarchRoute, { step, base }: MarchPace): number {
  const slowest = Math.min(...troopIds.map((troopId) => speedOf(troopId, techValue)));
  return Math.trunc((distance(from, to) * step) / (slowest / FieldConstant.UNIT_SPEED)) + base;
}
