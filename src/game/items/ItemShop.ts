import { computed } from '@preact/signals';
import { EquipManager } from '@/game/equipment/EquipManager';
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { NetConst, present, type ShopItem } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import type { EquipType } from '@/rules/tables/EquipType';
import { texts } from '@/rules/text';
import { ask, openView, PanelConst } from '@/ui';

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

  private readonly offers = playerState<readonly ShopItem[] | undefined>(undefined);
  private readonly lists = computed(() =>
    this.getTabNames().map((labelName, label): ShopItemList => {
      const ofTab = this.offers.value?.filter((offer) => offer.label === label) ?? [];
      return { label, labelName, items: sortFromStart(ofTab, ({ position }) => position).map(toRow) };
    }),
  );

  init() {
    onSnapshot(this, ({ shopItems }) => this.take(shopItems));
    gameNet.follow(NetConst.Item_getShopItems_Reader, ({ shopItems }) => this.take(shopItems), this);
  }

  /** By the id of what is sold, be it an item or equipment. */
  getShopItem(id: string): ShopItem | undefined {
    return this.offers.value?.findLast(({ itemId, equipId }) => (itemId || equipId) === id);
  }

  getTabNames(): string[] {
    return t('商城标签').split(',');
  }

  getItemList(): readonly ShopItemList[] {
    return this.lists.value;
  }

  /** Opens the shop's screen, first asking for the offers if none have come yet. */
  openItemShop() {
    const open = () => openView(PanelConst.ItemShopView);
    if (this.offers.value) open();
    else ask(request.item_getShopItems(), open);
  }

  private take(offers: readonly (ShopItem | undefined)[] | undefined) {
    if (offers) this.offers.value = present(offers);
  }
}
