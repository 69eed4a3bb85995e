/*
 * Turns the text rows of the building table into protocol records, with each listed column read as
 * an integer and 0 where a cell has none; a missing table gives an empty list.
 */
import { BuildingDataBean } from '@/protocol';
import { type Cells, integers } from './cells';

const COLUMNS = ['id', 'type', 'level', 'food', 'copper', 'cd', 'effectType', 'effectNumber', 'designateMax'] as const;

export type BuildingRow = Cells<(typeof COLUMNS)[number]>;

declare module './JsonLoad' {
  interface JsonTables {
    buildingdata: BuildingRow[];
  }
}

export function readBuildingRules(rows: readonly BuildingRow[] = []): BuildingDataBean[] {
  return rows.map((row) => BuildingDataBean.create(integers(row, COLUMNS)));
}
