import { FieldConstant, TroopConstants } from '@/protocol';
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
  /** How much faster research has made the engines. */
  gearPercent: number;
}

function speedOf(troopId: number, gearPercent: number): number {
  const troop = BarracksTypeManager.instance.getTroopData(troopId);
  if (!troop) return Number.POSITIVE_INFINITY;
  if (troop.type !== TroopConstants.TYPE_MECHANICS) return troop.moveSpeed;
  return Math.trunc((troop.moveSpeed * (100 + gearPercent)) / 100);
}

/** An army marches as fast as its slowest troop. */
export function marchSeconds({ from, to, troopIds, gearPercent }: MarchRoute, { step, base }: MarchPace): number {
  const slowest = Math.min(...troopIds.map((troopId) => speedOf(troopId, gearPercent)));
  return Math.trunc((distance(from, to) * step) / (slowest / FieldConstant.UNIT_SPEED)) + base;
}
