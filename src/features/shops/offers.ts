import type { ShopItemRow } from '@/game/items/ItemShop';
import { describeThing, type ItemDetailInfo } from '@/game/items/things';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { ItmeType, ResourceConstants, type ShopItem } from '@/protocol';

/** What a purse cannot limit. */
const MOST_OF_FREE_GOODS = 99;

/** What an offer sells. */
export function goodsOf({ item }: ShopItemRow): ItemDetailInfo {
  return item.itemId ? describeThing(ItmeType.item, item.itemId) : describeThing(ItmeType.equip, item.equipId ?? '');
}

/** The price of one piece. */
export function priceOf({ gold, useSilver }: ShopItem) {
  if (useSilver) return { currency: ResourceKeys.silver, amount: gold * ResourceConstants.GOLD_BUY_SILVER };
  return { currency: ResourceKeys.gold, amount: gold };
}

/** How many pieces a purse pays for. A purchase in silver is paid wholly in gold when the silver falls short. */
export function largestQuantity(offer: ShopItem, purse: { gold: number; silver: number }): number {
  if (offer.gold <= 0) return MOST_OF_FREE_GOODS;
  const forSilver = offer.useSilver ? purse.silver / priceOf(offer).amount : 0;
  return Math.floor(Math.max(purse.gold / offer.gold, forSilver));
}
