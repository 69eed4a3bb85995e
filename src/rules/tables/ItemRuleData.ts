/*
 * Turns item rows into protocol records and joins to each its gold price from the shop table by
 * item id.
 */
import { ItemBean } from '@/protocol';
import { type Cells, integer } from './cells';

export type ItemRow = Cells<'-id' | '-name' | '-bagType' | '-funcDesc' | '-sort' | '-icon'>;
export type ShopRow = Cells<'-itemId' | '-gold'>;

declare module './JsonLoad' {
  interface JsonTables {
    itemdata: ItemRow[];
    shopitem: ShopRow[];
  }
}

export function readItemRules(rows: readonly ItemRow[] = [], shop: readonly ShopRow[] = []): ItemBean[] {
  // A later shop row replaces an earlier one for the same item: 5 then 7 gives 7. An item without
  // a shop row finds undefined, which integer turns into 0.
  const prices = new Map(shop.map((row) => [row['-itemId'], row['-gold']]));
  return rows.map((row) =>
    ItemBean.create({
      itemId: row['-id'],
      name: row['-name'],
      bagType: integer(row['-bagType']),
      desc: row['-funcDesc'],
      sort: integer(row['-sort']),
      icon: row['-icon'],
      gold: integer(prices.get(row['-id'])),
    }),
  );
}
