import { signal } from '@preact/signals';
import { onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { gameNet, type Question, request } from '@/net';
import {
  type CommonResponse,
  GeneralConstants,
  ItemConstants,
  NetConst,
  type PlayerItem,
  type PlayerItemUpdate,
  present,
} from '@/protocol';
import { sortFromEnd } from '@/rules/exchangeSort';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';

const t = texts('ui-item');

/** One stack in the bag. */
export interface StorageItem {
  readonly item: PlayerItem;
  /** Absent for an id that the catalogue lacks. */
  readonly type: ItemType | undefined;
}

/** A stack that the bag can show. */
export type ListedItem = StorageItem & { readonly type: ItemType };

const ALL_BAG_TYPES = 0;

/** How an item of each usable group is used, in the order of the groups. */
const USE_REQUESTS: readonly ((itemId: string) => Question<CommonResponse>)[] = [
  (itemId) => request.resource_addCopperBuff(FieldData.instance.lastId.value, itemId),
  (itemId) => request.resource_addFoodBuff(FieldData.instance.lastId.value, itemId),
  (itemId) => request.item_useItem(itemId),
];

const toEntry = (item: PlayerItem): StorageItem => ({ item, type: ItemTypeManager.instance.getType(item.itemId) });

function isListed(entry: StorageItem): entry is ListedItem {
  if (!entry.type) console.warn('有道具出错了', entry.item.itemId);
  return entry.type !== undefined && entry.item.count > 0;
}

/** The bag. The server owns it: no count changes here but by a snapshot or a push. */
export class ItemStorage {
  static readonly instance = new ItemStorage();

  private readonly items = playerState<ReadonlyMap<string | undefined, StorageItem>>(new Map());
  /** How often he has given up waiting since the server was last heard. It may have taken what the bag still shows. */
  private readonly doubts = signal(0);
  private usableItmeids: string[][] = [];

  init() {
    this.usableItmeids = t('背包可使用的道具')
      .split('|')
      .map((group) => group.split(','));
    onSnapshot(this, ({ playerItems }) => {
      if (playerItems) this.items.value = new Map(present(playerItems).map((item) => [item.itemId, toEntry(item)]));
    });
    gameNet.on(NetConst.PlayerItemUpdate, (push) => this.changeItem(push), this);
    gameNet.on('waitAbandoned', () => this.doubts.value++, this);
    gameNet.follow(NetConst.User_serverTime_Reader, () => (this.doubts.value = 0), this);
  }

  /** A stack of 0, of which the server may tell, is not held. */
  getItem(itemId: string | undefined): StorageItem | undefined {
    const entry = this.items.value.get(itemId);
    return entry && entry.item.count > 0 ? entry : undefined;
  }

  getCount(itemId: string | undefined): number {
    return this.getItem(itemId)?.item.count ?? 0;
  }

  /** Whether one can be used up unasked: in place of one that has gone, the server would buy another. */
  holds(itemId: string | undefined): boolean {
    return this.getCount(itemId) > this.doubts.value;
  }

  /** The stacks of one tab of the bag, in its order. */
  getItemList(bagType: number): ListedItem[] {
    const entries = [...this.items.value.values()]
      .filter(isListed)
      .filter(({ type }) => bagType === ALL_BAG_TYPES || type.bagType === bagType);
    return sortFromEnd(entries, ({ type }) => type.sort);
  }

  IsUseOnBag(entry: StorageItem): boolean {
    return entry.type?.bagType === ItemConstants.TYPE_CHEST || this.getUsableItmeidsPos(entry) !== undefined;
  }

  /** Asks for the use of an item that is in a usable group. */
  useItem(entry: StorageItem): Question<CommonResponse> | undefined {
    const group = this.getUsableItmeidsPos(entry);
    return group === undefined ? undefined : USE_REQUESTS[group]?.(entry.item.itemId ?? '');
  }

  getUsableItmeidsPos({ item }: StorageItem): number | undefined {
    const group = this.usableItmeids.findIndex((ids) => ids.some((id) => id === item.itemId));
    return group < 0 ? undefined : group;
  }

  private changeItem({ item, itemId, updateType }: PlayerItemUpdate) {
    if (!item) return;
    const items = new Map(this.items.value);
    const isAdded = updateType === GeneralConstants.ADD_CHANGE_TYPE;
    const isUpdated = updateType === GeneralConstants.UPDATE_CHANGE_TYPE && items.has(itemId);
    if (isAdded || isUpdated) items.set(itemId, toEntry(item));
    if (updateType === GeneralConstants.REMOVE_CHANGE_TYPE) items.delete(itemId);
    this.items.value = items;
  }
}
