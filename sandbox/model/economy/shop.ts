import { ResourceConstants, ShopItem } from '@/protocol';
import { ITEMS } from '../../../content/tables/items';
import type { Lord } from '../../core';
import { countItem, itemKind } from '../lord/bag';
import { type Amounts, pay, resourcesOf } from './resources';

export function shopRecords(): ShopItem[] {
  const onSale = ITEMS.flatMap(({ id, icon, sort, shop }) =>
    shop ? [{ itemId: id, icon, position: sort, gold: shop.gold, useSilver: shop.useSilver, label: shop.tab }] : [],
  );
  return onSale.map((row, index) => ShopItem.create({ ...row, id: index + 1 }));
}

/** Goods that sell for silver are paid wholly in gold when the silver falls short. */
export function priceOf(lord: Lord, offer: Pick<ShopItem, 'gold' | 'useSilver'>, count: number): Amounts {
  const gold = offer.gold * count;
  const silver = gold * ResourceConstants.GOLD_BUY_SILVER;
  return offer.useSilver && resourcesOf(lord).silver >= silver ? { silver } : { gold };
}

/** For a request that buys and uses: takes what the bag holds, and pays the shop's price for the rest. */
export function takeOrBuy(lord: Lord, itemId: string, count = 1): void {
  const { shop } = itemKind(itemId);
  const lacking = shop ? Math.max(count - countItem(lord, itemId), 0) : 0;
  pay(lord, { ...(shop && priceOf(lord, shop, lacking)), items: { [itemId]: count - lacking } });
}
