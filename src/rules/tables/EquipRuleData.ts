/*
 * Turns equipment rows into protocol records with their id and texts added. A row with a change
 * entry also gets a nested record of what it changes into and which items that needs. Item icons
 * come from the lookup that the caller passes in, so no other table is read here.
 */
import { EquipBean, EquipChangeBean, PlayerItem } from '@/protocol';
import { asList, type Cells, type IconLookup, integer, type OneOrMany } from './cells';
import type { EquipType } from './EquipType';

/**
 * Used where a row has no -flagLv or the cell does not start with an integer; a cell of 0 stays 0.
 */
const DEFAULT_FLAG_LEVEL = 20;

interface ChangeCells extends Cells<'-changeEquipId' | '-rate'> {
  needItem: OneOrMany<Cells<'-item' | '-count'>>;
}

export interface EquipRow
  extends Cells<'-id' | '-name' | '-icon' | '-funcDesc' | '-part' | '-quality' | '-initLevel' | '-requireLevel'>,
    Cells<'-attack' | '-defend' | '-hp' | '-power' | '-intelli' | '-manage'> {
  '-flagLv'?: string;
  change?: ChangeCells;
}

declare module './JsonLoad' {
  interface JsonTables {
    equipdata: EquipRow[];
  }
}

function readChange(change: ChangeCells, icon: string, itemIcon: IconLookup): EquipChangeBean {
  // The rate stays text, since integer would cut 12.5 to 12. The icon is that of the equipment
  // being changed, not of the result.
  return EquipChangeBean.create({
    afterChangeId: change['-changeEquipId'],
    rate: change['-rate'],
    icon,
    needItems: asList(change.needItem).map(({ '-item': itemId, '-count': count }) =>
      PlayerItem.create({ itemId, count: integer(count), icon: itemIcon(itemId) }),
    ),
  });
}

export function readEquipRules(itemIcon: IconLookup, rows: readonly EquipRow[] = []): EquipType[] {
  return rows.map((row) => {
    const rule = EquipBean.create({
      part: integer(row['-part']),
      quality: integer(row['-quality']),
      initLevel: integer(row['-initLevel']),
      requireLevel: integer(row['-requireLevel']),
      attackAdd: integer(row['-attack']),
      defendAdd: integer(row['-defend']),
      hpAdd: integer(row['-hp']),
      powerAdd: integer(row['-power']),
      intelliAdd: integer(row['-intelli']),
      manageAdd: integer(row['-manage']),
      flagLv: integer(row['-flagLv'], DEFAULT_FLAG_LEVEL),
      changeBean: row.change && readChange(row.change, row['-icon'], itemIcon),
    });
    return Object.assign(rule, { equipId: row['-id'], name: row['-name'], icon: row['-icon'], desc: row['-funcDesc'] });
  });
}
