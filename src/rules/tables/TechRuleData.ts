/*
 * Turns technology rows into protocol records, the listed columns as integers and prepose as
 * unchanged text, since integer would keep at most a number at its start.
 */
import { TechDataBean } from '@/protocol';
import { type Cells, integers } from './cells';

const NUMBERS = ['id', 'type', 'level', 'copper', 'cd', 'funcValue', 'needpoint'] as const;

export type TechRow = Cells<(typeof NUMBERS)[number] | 'prepose'>;

declare module './JsonLoad' {
  interface JsonTables {
    techdata: TechRow[];
  }
}

export function readTechRules(rows: readonly TechRow[] = []): TechDataBean[] {
  return rows.map((row) => TechDataBean.create({ ...integers(row, NUMBERS), prepose: row.prepose }));
}
