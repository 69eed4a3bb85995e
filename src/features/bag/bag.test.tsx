/*
 * Drives the bag's screens as a player would, tapping buttons by their text, while emitted
 * messages play the part of the server. The cases turn on order and time: bag updates that arrive
 * ahead of a reply, items that the bag lacks, and the moment at which the reveal may be closed.
 * Each case starts from a new login with the same two stacks.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeEach, expect, it, vi } from 'vitest';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { GeneralConstants, NetConst, OpenChestResponse, PlayerItem, PlayerItemUpdate } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { DialogConst, openDialog, openView, PanelConst } from '@/ui';
import * as screens from './screens';

const drum = PlayerItem.create({ itemId: 'zhangu', count: 1 });

stageScreens(screens);
// The second stack has a count of 0, which the purchase case below relies on: the bag has an entry
// for the item but none left to use.
beforeEach(() => logIn({ playerItems: [drum, PlayerItem.create({ itemId: 'qiansanling', count: 0 })] }));

it('names the item that was used, though its stack has gone by the reply', () => {
  act(() => openView(PanelConst.ItemStorageView));
  tap('使 用');
  // The removal comes in before the reply, so the list is already empty when the success message
  // has to name the drum.
  const removal = { item: drum, itemId: drum.itemId, updateType: GeneralConstants.REMOVE_CHANGE_TYPE };
  act(() => gameNet.emit(NetConst.PlayerItemUpdate, PlayerItemUpdate.create(removal)));
  act(() => gameNet.emit(NetConst.Item_useItem_Reader, OpenChestResponse.create()));
  expect(shown('ItemStorageView')).toContain('还没有物品');
  expect(screen.getByText('战鼓使用成功')).toBeTruthy();
});

it('goes on with the same chest, though it yielded something that is listed before it', () => {
  const [open, use] = [vi.spyOn(request, 'item_openChest'), vi.spyOn(request, 'item_useItem')];
  const stack = (itemId: string, count: number) => PlayerItem.create({ itemId, count });
  const push = (item: PlayerItem, updateType: number) =>
    act(() =>
      gameNet.emit(NetConst.PlayerItemUpdate, PlayerItemUpdate.create({ item, itemId: item.itemId, updateType })),
    );
  logIn({ playerItems: [stack('xiaoxingbaoxiang', 5)] });
  act(() => openView(PanelConst.ItemStorageView));
  tap('使 用');
  // Both updates come before the reply, and the second puts a new item ahead of the chest. A
  // choice kept by row would now rest on that item, and the next tap would call item_useItem.
  push(stack('xiaoxingbaoxiang', 4), GeneralConstants.UPDATE_CHANGE_TYPE);
  push(stack('mianzhanpai', 1), GeneralConstants.ADD_CHANGE_TYPE);
  act(() => gameNet.emit(NetConst.Item_openChest_Reader, OpenChestResponse.create()));
  tap('使 用');
  expect([open.mock.calls.length, use.mock.calls.length]).toEqual([2, 0]);
});

it('offers to buy an item whose stack has run out', () => {
  const fun1 = vi.fn();
  const items = ItemTypeManager.instance.getQianSanLingItems();
  // Passing num selects the question that states an amount, here 2.
  act(() => openDialog(DialogConst.ItemListDialog, { items, fun1, num: 2 }));
  expect(shown('ItemListDialog')).toContain('是否使用2个遣散令');
  tap('购买并使用');
  // The callback receives the first item, which is the choice at opening, and it runs once
  // although the bag has none left. The dialog itself buys nothing.
  expect(fun1.mock.calls).toEqual([[items[0]]]);
  expect(shown('ItemListDialog')).toBeUndefined();
});

// The bag holds the plain drum, so the callback runs within the tap. For the other one a purchase
// prompt comes first, and the callback has not run when the count is checked.
it.each([
  ['战鼓', 1],
  ['高级战鼓', 0],
])('starts the buff of %s at once only if the bag holds it', (name, uses) => {
  const fun1 = vi.fn();
  act(() => openDialog(DialogConst.UseItemBuffDialog, { items: ItemTypeManager.instance.getZhanGuItems(), fun1 }));
  fireEvent.click(screen.getByText(name));
  tap('使 用');
  expect(fun1).toHaveBeenCalledTimes(uses);
});

// The closing times are 900, 1900 and 3500 ms. The hint must still be absent one millisecond
// earlier, and an empty pack has to be closable too.
it.each([0, 5, 13])('lets a pack of %i lines be closed once the last has landed', (lines) => {
  act(() => openDialog(DialogConst.ItemShowDialog, { items: Array.from({ length: lines }, () => drum) }));
  act(() => void vi.advanceTimersByTime(899 + 200 * lines));
  expect(shown('ItemShowDialog')).not.toContain('点击屏幕继续');
  act(() => void vi.advanceTimersByTime(1));
  tap('点击屏幕继续');
  expect(shown('ItemShowDialog')).toBeUndefined();
});
