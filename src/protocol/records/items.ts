import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';
import { HeroBean } from './heroes';

/** One item kind. */
export const ItemBean = record('ItemBean', {
  /** A bag type of `ItemConstants`. */
  bagType: int,
  desc: string,
  /** 0 for what the shop does not sell. */
  gold: int,
  itemId: string,
  name: string,
  sort: int,
  icon: string,
});
export type ItemBean = Infer<typeof ItemBean>;

/** All item kinds. */
export const ItemsResponse = reply('ItemsResponse', { items: list(ItemBean) });
export type ItemsResponse = Infer<typeof ItemsResponse>;

/** One stack of the bag was added, changed or removed. */
export const PlayerItemUpdate = record('PlayerItemUpdate', {
  item: PlayerItem,
  /** The bag's key, rather than the id inside `item`. */
  itemId: string,
  updateType: int,
});
export type PlayerItemUpdate = Infer<typeof PlayerItemUpdate>;

/** One row of the item shop. It sells an item, or else a piece of equipment. */
export const ShopItem = record('ShopItem', {
  equipId: string,
  gold: int,
  id: int,
  itemId: string,
  /** The index of the shop's tab. */
  label: int,
  position: int,
  /** Paid in silver, at `gold` times `GOLD_BUY_SILVER`. */
  useSilver: bool,
  icon: string,
});
export type ShopItem = Infer<typeof ShopItem>;

/** All rows of the item shop. */
export const ShopItemsResponse = reply('ShopItemsResponse', { shopItems: list(ShopItem) });
export type ShopItemsResponse = Infer<typeof ShopItemsResponse>;

/** One recipe of the exchange mall. It yields `equipId` if that is set, else `itemId`. */
export const MallItemBean = record('MallItemBean', {
  copper: int,
  equipId: string,
  id: int,
  itemId: string,
  /** 1 chests, 2 forging, 3 treasures. */
  mallType: int,
  sort: int,
  gold: int,
  equipIdIcon: string,
  itemIdIcon: string,
  needItems: list(PlayerItem),
  needEquips: list(KeyValueBean),
});
export type MallItemBean = Infer<typeof MallItemBean>;

/** All recipes of the exchange mall. */
export const MallPageResponse = reply('MallPageResponse', { mallItems: list(MallItemBean) });
export type MallPageResponse = Infer<typeof MallPageResponse>;

/** What a chest, a used item, a gift code or decomposed equipment gave. */
export const OpenChestResponse = reply('OpenChestResponse', {
  copper: int,
  food: int,
  gold: int,
  /** Renown, shown as the resource "prestige". */
  honor: int,
  /** Merit, shown as the resource "contribution". */
  prestige: int,
  silver: int,
  hero: HeroBean,
  title: string,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type OpenChestResponse = Infer<typeof OpenChestResponse>;
