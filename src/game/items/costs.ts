import { listAmounts, type ResourceAmounts, ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import { ItmeType } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import { Item } from './Item';
import { showGetDialog } from './showGetDialog';
import type { ThingId } from './things';

const t = texts('ui-item');

const GOLD_PER_YUAN = 10;

/** Whether the player has the gold. If not, says so and opens the recharge view. */
export function requireGold(amount: number, notice?: string): boolean {
  if (Resources.instance.getResourcesBeanOFid(ResourceKeys.gold) >= amount) return true;
  DialogCtrl.instance.showMsg(notice ?? t('黄金不足'));
  openView(PanelConst.RechargeView);
  return false;
}

/** Tells the host what gold is being spent on. */
export function reportGold(purchase: string, amount: number) {
  AnalyticsApp.instance.onPurchase(purchase, amount, amount / GOLD_PER_YUAN);
}

/** Whether the player has all of a cost. If not, shows where to get the first one short, in the order written. */
export function requireResources(cost: ResourceAmounts): boolean {
  return listAmounts(cost).every(({ key, amount }) => requireThing(ItmeType.resource, key, amount));
}

/** Whether the bag holds this many of an item. If not, shows where to get it. */
export function requireItem(itemId: string, count = 1): boolean {
  return requireThing(ItmeType.item, itemId, count);
}

/** The same for a thing of any kind. */
export function requireThing(type: ItmeType, id: ThingId, amount: number): boolean {
  const thing = new Item(id, type);
  if (thing.num < amount) showGetDialog(thing);
  return thing.num >= amount;
}
