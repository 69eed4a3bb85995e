/*
 * Turns mall rows into protocol records of what an entry costs, needs and gives. Icons of items
 * and equipment come from two lookups passed in by the caller; an id they do not know leaves its
 * icon unset.
 */
import { KeyValueBean, MallItemBean, PlayerItem } from '@/protocol';
import { asList, type Cells, type IconLookup, integer, type OneOrMany } from './cells';

export type MallNeed = Cells<'-id' | '-count'>;

export interface MallRow
  extends Cells<'-id' | '-mallType' | '-sort'>,
    Partial<Cells<'-copper' | '-gold' | '-equipGet' | '-itemGet'>> {
  /**
   * Left out when no items are needed, and the record's list then stays undefined rather than
   * empty. A single need may come as a bare object.
   */
  needItem?: OneOrMany<MallNeed>;
  needEquip?: OneOrMany<MallNeed>;
}

declare module './JsonLoad' {
  interface JsonTables {
    mallitem: MallRow[];
  }
}

export function readMallRules(itemIcon: IconLookup, equipIcon: IconLookup, rows: readonly MallRow[] = []) {
  const neededItem = ({ '-id': itemId, '-count': count }: MallNeed) =>
    PlayerItem.create({ itemId, count: integer(count), icon: itemIcon(itemId) });
  const neededEquip = ({ '-id': id, '-count': count }: MallNeed) =>
    KeyValueBean.create({ id, value: integer(count), icon: equipIcon(id) });

  // Absent cells differ by kind: a price becomes 0, while an equipment or item id stays undefined
  // and its icon is not looked up.
  return rows.map(({ '-equipGet': equipId, '-itemGet': itemId, ...row }) =>
    MallItemBean.create({
      id: integer(row['-id']),
      mallType: integer(row['-mallType']),
      sort: integer(row['-sort']),
      copper: integer(row['-copper']),
      gold: integer(row['-gold']),
      equipId,
      equipIdIcon: equipId && equipIcon(equipId),
      itemId,
      itemIdIcon: itemId && itemIcon(itemId),
      needItems: row.needItem && asList(row.needItem).map(neededItem),
      needEquips: row.needEquip && asList(row.needEquip).map(neededEquip),
    }),
  );
}
