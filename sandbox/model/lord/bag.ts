/*
 * Counts the items each lord holds, by item id. `addItem` and `takeItem` check the request and
 * then both go through `changeCount`, which writes the new count and pushes it to the client.
 * `requireItem` makes the same check as `takeItem` without taking anything.
 */
import { ExceptionCode, PlayerItem } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { ITEMS } from '../../../content/tables/items';
import { type Lord, lordState, refuse } from '../../core';
import { ADDED, REMOVED, UPDATED } from '../changes';
import { type Counts, countsIn, requireAmount } from '../counts';

const bagOf = lordState('bag', (): Counts => ({}));

/** The catalogue's entry, with its effect and its price. */
export function itemKind(itemId: string) {
  return ITEMS.find(({ id }) => id === itemId) ?? refuse('没有这种道具');
}

function playerItem(itemId: string, count: number): PlayerItem {
  // An id without a type still gives a record, only with `sort` and `icon` undefined.
  const type = ItemTypeManager.instance.getType(itemId);
  return PlayerItem.create({ itemId, count, sort: type?.sort, icon: type?.icon });
}

export const playerItems = (items?: Counts) => countsIn(items).map(([itemId, count]) => playerItem(itemId, count));
export const bagRecords = (lord: Lord) => playerItems(bagOf(lord));
export const countItem = (lord: Lord, itemId: string) => bagOf(lord)[itemId] ?? 0;

function changeCount(lord: Lord, itemId: string, change: number): void {
  // Adding or taking 0 pushes nothing.
  if (change === 0) return;
  const before = countItem(lord, itemId);
  const count = before + change;
  bagOf(lord)[itemId] = count;
  // Going from 0 to 3 is sent as added, from 3 to 2 as updated, and from 2 to 0 as removed. The
  // entry itself stays in the bag with a count of 0.
  const whenHeld = before === 0 ? ADDED : UPDATED;
  lord.push('PlayerItemUpdate', {
    itemId,
    item: playerItem(itemId, count),
    updateType: count > 0 ? whenHeld : REMOVED,
  });
}

export function addItem(lord: Lord, itemId: string, count = 1): void {
  requireAmount(count);
  // `itemKind` refuses an unknown id before anything is written.
  changeCount(lord, itemKind(itemId).id, count);
}

export function requireItem(lord: Lord, itemId: string, count: number): void {
  requireAmount(count);
  const { name } = itemKind(itemId);
  if (countItem(lord, itemId) < count) refuse(`${name}不足`, ExceptionCode.ITEM_NOT_ENOUGH);
}

export function takeItem(lord: Lord, itemId: string, count = 1): void {
  // This check keeps the count from going below zero, since `changeCount` has none of its own.
  requireItem(lord, itemId, count);
  changeCount(lord, itemId, -count);
}
