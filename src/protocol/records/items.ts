import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';
import { HeroBean } from './heroes';

/** A kind of item; what a player has of it is a `PlayerItem`. */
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

export const ItemsResponse = reply('ItemsResponse', { items: list(ItemBean) });
export type ItemsResponse = Infer<typeof ItemsResponse>;

export const PlayerItemUpdate = record('PlayerItemUpdate', {
  item: PlayerItem,
  /** Says which stack has changed. Do not rely on the id inside `item`. */
  itemId: string,
  updateType: int,
});
export type PlayerItemUpdate = Infer<typeof PlayerItemUpdate>;

/** Sells an item, or else a piece of equipment. */
export const ShopItem = record('ShopItem', {
  equipId: string,
  gold: int,
  id: int,
  itemId: string,
  /** The shop's tab, from 0. */
  label: int,
  position: int,
  /** Then the price is `gold` times `GOLD_BUY_SILVER`, in silver. */
  useSilver: bool,
  icon: string,
});
export type ShopItem = Infer<typeof ShopItem>;

export const ShopItemsResponse = reply('ShopItemsResponse', { shopItems: list(ShopItem) });
export type ShopItemsResponse = Infer<typeof ShopItemsResponse>;

/** A recipe, which makes `equipId` if there is one, and otherwise `itemId`. */
export const MallItemBean = record('MallItemBean', {
  copper: int,
  equipId: string,
  id: int,
  itemId: string,
  /** Forging is 2. The market has chests as 1 and treasures as 3. */
  mallType: int,
  sort: int,
  gold: int,
  equipIdIcon: string,
  itemIdIcon: string,
  needItems: list(PlayerItem),
  needEquips: list(KeyValueBean),
});
export type MallItemBean = Infer<typeof MallItemBean>;

export const MallPageResponse = reply('MallPageResponse', { mallItems: list(MallItemBean) });
export type MallPageResponse = Infer<typeof MallPageResponse>;

/** What a chest, a used item, a gift code or decomposed equipment gave. */
export const OpenChestResponse = reply('OpenChestResponse', {
  copper: int,
  food: int,
  gold: int,
  /** Renown: `TYPE_HONOR` of `ResourceConstants`. */
  honor: int,
  /** Merit: `TYPE_CONTRIBUTION` of `ResourceConstants`. */
  prestige: int,
  silver: int,
  hero: HeroBean,
  title: string,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type OpenChestResponse = Infer<typeof OpenChestResponse>;
