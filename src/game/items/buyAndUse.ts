import { ItmeType, ResourceConstants } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { type Markup, type RichContent, texts } from '@/rules/text';
import { DialogConst, DialogCtrl, openDialog } from '@/ui';
import { requireGold } from './costs';
import { ItemShop } from './ItemShop';
import { ItemStorage } from './ItemStorage';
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

/** Asks whether to spend a price, given in gold, on the thing of this name. */
export function purchaseQuestion(name: string, gold: number, useSilver: boolean): Markup {
  if (!useSilver) return t.rich('购买并使用确认', { price: gold, 'item.name': name });
  return t.rich('白银购买提示', { silver: gold * ResourceConstants.GOLD_BUY_SILVER, gold, 'item.name': name });
}

/** Offers to buy an item and use it in one step. `confirmed` runs whatever the player's gold. */
export function showBuyPrompt(item: ItemType, confirmed: () => void, gold = item.gold) {
  const useSilver = ItemShop.instance.getShopItem(item.itemId)?.useSilver ?? false;
  openDialog(DialogConst.SpDialog, {
    title: t('item_buy_title'),
    icon: item.icon,
    itemType: ItmeType.item,
    txt: purchaseQuestion(item.name, gold, useSilver),
    fun: confirmed,
  });
}

/**
 * Pays for an action with an item: `send` runs behind the loading overlay, at once when the bag has the item, else once
 * the player has agreed to buy it and has the gold. The request is the same either way: the server buys what is missing.
 * `settled` follows the player's decision, also when his gold fell short.
 */
export function payWithItem(item: ItemType, send: () => void, settled?: (paid: boolean) => void) {
  const use = (canPay: boolean) => {
    if (canPay) {
      DialogCtrl.instance.showLoading();
      send();
    }
    settled?.(canPay);
  };
  if (ItemStorage.instance.getItem(item.itemId)) use(true);
  else showBuyPrompt(item, () => use(requireGold(item.gold)));
}
