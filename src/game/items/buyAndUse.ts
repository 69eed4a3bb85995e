import { ItmeType } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { type Markup, type RichContent, texts } from '@/rules/text';
import { DialogConst, openDialog } from '@/ui';
import { requireGold } from './costs';
import { ItemShop } from './ItemShop';
import { ItemStorage } from './ItemStorage';
import { largestQuantity, type Price, priceOf } from './offers';
import type { ThingId } from './things';

const t = texts('ui-item');

/** A question about one pictured thing. */
export interface SpDialogData {
  readonly title: string;
  readonly icon: ThingId;
  readonly itemType: ItmeType;
  readonly txt: RichContent;
  /** Runs when the player confirms. */
  readonly fun?: () => void;
}

/** Asks whether to spend this price on the thing of this name, and whether to use it at once. */
export function purchaseQuestion(name: string, price: Price, isForUse = false): Markup {
  const { gold, useSilver } = price;
  if (!useSilver) return t.rich(isForUse ? '购买并使用确认' : '购买确认', { price: gold, 'item.name': name });
  return t.rich('白银购买提示', { silver: priceOf(price).amount, gold, 'item.name': name });
}

/** What the server's shop asks for an item, or else our own table. */
function shopPrice({ itemId, gold }: ItemType): Price {
  return ItemShop.instance.getShopItem(itemId) ?? { gold, useSilver: false };
}

/** Offers to buy an item and use it in one step. `confirmed` runs whatever the player's gold. */
export function showBuyPrompt(item: ItemType, confirmed: () => void) {
  openDialog(DialogConst.SpDialog, {
    title: t('item_buy_title'),
    icon: item.icon,
    itemType: ItmeType.item,
    txt: purchaseQuestion(item.name, shopPrice(item), true),
    fun: confirmed,
  });
}

/**
 * Pays for an action with an item: `act` asks the server for it, at once when the bag has the item, else once the player
 * has agreed to buy it and has the means. The request is the same either way: the server buys what is missing.
 * `settled` follows the player's decision, also when his means fell short.
 */
export function payWithItem(item: ItemType, act: () => void, settled?: (paid: boolean) => void) {
  const use = (canPay: boolean) => {
    if (canPay) act();
    settled?.(canPay);
  };
  const canBuy = () => largestQuantity(shopPrice(item)) > 0 || requireGold(shopPrice(item).gold);
  if (ItemStorage.instance.holds(item.itemId)) use(true);
  else showBuyPrompt(item, () => use(canBuy()));
}
