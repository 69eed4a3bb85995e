/*
 * Merges the four item lists into one list in bag order and derives both the item rows and the
 * shop rows from it, so ids, icons and sort numbers agree between the tables.
 */
import { ItemConstants } from '@/protocol/constants';
import type { ItemRow, ShopRow } from '@/rules/tables/ItemRuleData';
import { CHESTS } from './chests';
import type { Item, ItemDraft } from './itemKinds';
import { MATERIALS } from './materials';
import { cells } from './rows';
import { SPEED_UPS, TREASURES } from './treasures';

/**
 * The default icon precedes the spread, so a draft's own icon wins. Treasures start at 100 and
 * speed-ups at 200, so more than 100 treasures would overlap them.
 */
function bagTab(bagType: number, firstSort: number, drafts: readonly ItemDraft[]): Item[] {
  return drafts.map((draft, index) => ({ icon: draft.id, ...draft, bagType, sort: firstSort + index }));
}

/** Every item of the game, in bag order. */
export const ITEMS: readonly Item[] = [
  ...bagTab(ItemConstants.TYPE_BAOWU, 100, TREASURES),
  ...bagTab(ItemConstants.TYPE_SPEED, 200, SPEED_UPS),
  ...bagTab(ItemConstants.TYPE_PRODUCE, 386, MATERIALS),
  ...bagTab(ItemConstants.TYPE_CHEST, 500, CHESTS),
];

export function itemRows(): ItemRow[] {
  return ITEMS.map((item) =>
    cells({
      '-id': item.id,
      '-name': item.name,
      '-bagType': item.bagType,
      '-funcDesc': item.desc,
      '-sort': item.sort,
      '-icon': item.icon,
    }),
  );
}

/**
 * Ids count only the items with an offer, so adding one renumbers those after it.
 */
export function shopRows(): ShopRow[] {
  const onSale = ITEMS.flatMap(({ id, icon, sort, shop }) => (shop ? [{ id, icon, sort, ...shop }] : []));
  return onSale.map(({ id, icon, sort, gold, tab, useSilver }, index) =>
    cells({
      '-id': index + 1,
      '-itemId': id,
      '-gold': gold,
      '-position': sort,
      '-useSilver': Number(useSilver),
      '-label': tab,
      '-icon': icon,
    }),
  );
}
