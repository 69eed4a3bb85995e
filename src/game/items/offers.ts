import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { ItmeType, ResourceConstants, type ShopItem } from '@/protocol';
import { describeThing, type ItemDetailInfo } from './things';

/** The part of an offer that says what one piece costs. */
export type Price = Pick<ShopItem, 'gold' | 'useSilver'>;

/** What a purse cannot limit. */
const MOST_OF_FREE_GOODS = 99;

/** What an offer sells. */
export function goodsOf({ itemId, equipId = '' }: ShopItem): ItemDetailInfo {
  return itemId ? describeThing(ItmeType.item, itemId) : describeThing(ItmeType.equip, equipId);
}

/** The price of one piece. */
export function priceOf({ gold, useSilver }: Price) {
  if (useSilver) return { currency: ResourceKeys.silver, amount: gold * ResourceConstants.GOLD_BUY_SILVER };
  return { currency: ResourceKeys.gold, amount: gold };
}

/** How many pieces the player can pay for. A purchase in silver is paid wholly in gold when the silver falls short. */
export function largestQuantity(price: Price): number {
  if (price.gold <= 0) return MOST_OF_FREE_GOODS;
  const { currency, amount } = priceOf(price);
  const purse = Resources.instance;
  const inGold = purse.getResourcesBeanOFid(ResourceKeys.gold) / price.gold;
  return Math.floor(Math.max(inGold, purse.getResourcesBeanOFid(currency) / amount));
}
