import { EquipManager } from '@/game/equipment/EquipManager';
import { onSnapshot } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { NetConst, present, type ShopItem, type ShopItemsResponse } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import type { EquipType } from '@/rules/tables/EquipType';
import { texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const t = texts('ui-item');

/** One offer, with the type of what it sells: an item, or else a piece of equipment. */
export interface ShopItemRow {
  readonly item: ShopItem;
  readonly itemType?: ItemType;
  readonly equipType?: EquipType;
}

/** One tab of the shop. */
export interface ShopItemList {
  readonly label: number;
  readonly labelName: string;
  readonly items: readonly ShopItemRow[];
}

function toRow(item: ShopItem): ShopItemRow {
  if (item.itemId) return { item, itemType: ItemTypeManager.instance.getType(item.itemId) };
  return { item, equipType: EquipManager.instance.getType(item.equipId) };
}

/** What the server's shop offers. */
export class ItemShop {
  static readonly instance = new ItemShop();

  private lists: readonly ShopItemList[] = [];
  private itemMap = new Map<string, ShopItem>();

  init() {
    onSnapshot(this, ({ shopItems }) => shopItems && this.rebuild(present(shopItems)));
    gameNet.on(
      NetConst.Item_getShopItems_Reader,
      replyHandler((reply) => this.takeShop(reply)),
      this,
    );
  }

  /** By the id of what is sold, be it an item or equipment. */
  getShopItem(id: string): ShopItem | undefined {
    return this.itemMap.get(id);
  }

  getTabNames(): string[] {
    return t('商城标签').split(',');
  }

  getItemList(): readonly ShopItemList[] {
    return this.lists;
  }

  /** Opens the shop's screen, first asking for the offers if none have come yet. */
  openItemShop() {
    if (this.lists.length > 0) {
      openView(PanelConst.ItemShopView, this.lists);
    } else {
      DialogCtrl.instance.showLoading();
      request.item_getShopItems();
    }
  }

  private rebuild(offers: ShopItem[]) {
    this.itemMap = new Map(offers.map((offer) => [offer.itemId || offer.equipId || '', offer]));
    this.lists = this.getTabNames().map((labelName, label) => {
      const ofTab = offers.filter((offer) => offer.label === label);
      return { label, labelName, items: sortFromStart(ofTab, ({ position }) => position).map(toRow) };
    });
  }

  private takeShop({ shopItems }: ShopItemsResponse) {
    if (!shopItems) return;
    this.rebuild(present(shopItems));
    this.openItemShop();
  }
}
