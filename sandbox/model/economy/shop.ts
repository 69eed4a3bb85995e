import { ShopItem } from '@/protocol';
import { ITEMS } from '../../../content/tables/items';
import type { Lord } from '../../core';
import { countItem, itemKind } from '../lord/bag';
import { pay } from './resources';

export function shopRecords(): ShopItem[] {
  const onSale = ITEMS.flatMap(({ id, icon, sort, shop }) =>
    shop ? [{ itemId: id, icon, position: sort, gold: shop.gold, label: shop.tab }] : [],
  );
  return onSale.map((row, index) => ShopItem.create({ ...row, id: index + 1 }));
}

/** For a request that buys and uses: takes what the bag holds, and pays the shop's price in gold for the rest. */
export function takeOrBuy(lord: Lord, itemId: string, count = 1): void {
  const { shop } = itemKind(itemId);
  const lacking = shop ? Math.max(count - countItem(lord, itemId), 0) : 0;
  pay(lord, { gold: lacking * (shop?.gold ?? 0), items: { [itemId]: count - lacking } });
}
