import {
  CommonResponse,
  EquipChangeResponse,
  EquipUpgradeInfoResponse,
  ItemsResponse,
  MallPageResponse,
  OpenChestResponse,
  ShopItemsResponse,
} from '../records';
import { int, string } from '../wire';
import { ask } from './ask';

/** The bag, the shops and the forge. */
export const itemsRequests = {
  item_getShopItems: ask(45, ShopItemsResponse),
  item_buyItem: ask(43, CommonResponse).with<[shopItemId: number, count: number]>(int, int),
  item_useItem: ask(165, OpenChestResponse).with<[itemId: string]>(string),
  item_openChest: ask(46, OpenChestResponse).with<[itemId: string]>(string),
  item_dropItem: ask(44, CommonResponse).with<[itemId: string]>(string),
  /** Redeems a gift code. */
  item_openCard: ask(230, OpenChestResponse).with<[code: string]>(string),
  item_getItems: ask(173, ItemsResponse),

  equip_onHero: ask(182, CommonResponse).with<[fiefId: number, heroId: number, equipId: number]>(int, int, int),
  equip_downHero: ask(181, CommonResponse).with<[fiefId: number, heroId: number, equipId: number]>(int, int, int),
  equip_upgrade: ask(183, CommonResponse).with<[equipId: number]>(int),
  equip_upgradeTenTimes: ask(346, EquipUpgradeInfoResponse).with<[equipId: number]>(int),
  /** The piece changes its type, but keeps its id. */
  equip_change: ask(281, EquipChangeResponse).with<[equipId: number]>(int),
  /** Breaks up a piece for its materials. No hero may be wearing it. */
  equip_depart: ask(234, OpenChestResponse).with<[equipId: number]>(int),
  equip_departAll: ask(235, OpenChestResponse),
  equip_departSameEquip: ask(312, OpenChestResponse).with<[equipTypeId: string]>(string),

  mall_exchangeMallItem: ask(175, CommonResponse).with<[recipeId: number, count: number]>(int, int),
  mall_getMallPage: ask(176, MallPageResponse),
};
