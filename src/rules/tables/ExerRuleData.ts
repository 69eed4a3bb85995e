import { ExerBean } from '@/protocol';
import { type Cells, integer } from './cells';

/** The kinds of stage: those of the exercise ladder, and those that guard the home city's locked plots. */
export const StageKind = { ladder: 1, plot: 2 } as const;

export interface ExerRow
  extends Cells<'-exerId' | '-name' | '-missionName' | '-desc' | '-appear' | '-guan' | '-guantype'> {
  '-icon'?: string;
}

declare module './JsonLoad' {
  interface JsonTables {
    exers: ExerRow[];
  }
}

/** Drops, terrain and defenders stay unset: the server sends those. */
export function readExerRules(rows: readonly ExerRow[] = []): ExerBean[] {
  return rows.map((row) =>
    ExerBean.create({
      exerId: integer(row['-exerId']),
      name: row['-name'],
      missionName: row['-missionName'],
      desc: row['-desc'],
      appear: integer(row['-appear']),
      guan: integer(row['-guan']),
      type: integer(row['-guantype']),
      icon: row['-icon'],
    }),
  );
}
