/*
 * Turns troop rows into protocol records: the listed columns as integers, the icon cells as text,
 * and aimHit as a flag that only the exact text 1 sets.
 */
import { TroopDataBean } from '@/protocol';
import { type Cells, integers } from './cells';
import { troopName } from './troopName';

/**
 * Each group needs its as const: it keeps the names as literal types, from which TroopRow and the
 * result of integers take their keys.
 */
const NUMBERS = [
  ...(['id', 'type', 'troopLevel', 'buildingType', 'buildingLevel', 'copper', 'food', 'population', 'time'] as const),
  ...(['attack', 'defend', 'hp', 'attackSpeed', 'damageSpeed', 'attackRange', 'attackAoe'] as const),
  ...(['moveSpeed', 'battleMoveSpeed', 'critRate', 'critInc', 'soul', 'value'] as const),
];

export type TroopRow = Cells<
  (typeof NUMBERS)[number] | 'aimHit' | 'smallIcon' | 'smallIconGroup' | 'bigIcon' | 'bigIconGroup'
>;

declare module './JsonLoad' {
  interface JsonTables {
    troopdata: TroopRow[];
  }
}

export function readTroopRules(rows: readonly TroopRow[] = []): TroopDataBean[] {
  return rows.map((row) => {
    // Kept apart because troopName needs the id as a number.
    const numbers = integers(row, NUMBERS);
    return TroopDataBean.create({
      ...numbers,
      name: troopName(numbers.id),
      aimHit: row.aimHit === '1',
      smallIcon: row.smallIcon,
      smallIconGroup: row.smallIconGroup,
      bigIcon: row.bigIcon,
      bigIconGroup: row.bigIconGroup,
    });
  });
}
