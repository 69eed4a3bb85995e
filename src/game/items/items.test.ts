/*
 * Runs the bag, the shop, the price arithmetic and the cost checks against a test game. Each case
 * logs in with just the holdings it needs, or feeds a server reply through `gameNet`, then reads
 * the result from the managers. Requests, toasts and opened screens are observed through spies.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import {
  HeroBean,
  InjurePlayerTroop,
  ItmeType,
  NetConst,
  PlayerItem,
  PlayerItemUpdate,
  PlayerTroop,
  ResourceBean,
  ShopItem,
  ShopItemsResponse,
} from '@/protocol';
import { DialogCtrl, guide, screens } from '@/ui';
import { requireResources } from './costs';
import { ItemShop } from './ItemShop';
import { ItemStorage } from './ItemStorage';
import { largestQuantity } from './offers';
import { describeThing } from './things';

const bag = ItemStorage.instance;
const stack = (itemId: string, count: number) => PlayerItem.create({ itemId, count });

beforeAll(() => startTestGame());
// The spies sit on shared objects such as `request` and `screens`, so one left in place would leak
// into later cases.
afterEach(() => vi.restoreAllMocks());

describe('the bag', () => {
  it.each([
    ['an addition replaces the stack', 1, 'binghun', 5],
    ['an update replaces it', 2, 'binghun', 5],
    ['an update of an item not held is dropped', 2, 'yuxi', undefined],
    ['a removal deletes it', 3, 'binghun', undefined],
    ['any other change is ignored', 4, 'binghun', 3],
  ])('%s', (_, updateType, itemId, count) => {
    logIn({ playerItems: [stack('binghun', 3)] });
    // The push carries a stack of 5 against the 3 held: an addition must give 5, not 8, because it
    // brings the new total.
    gameNet.emit(NetConst.PlayerItemUpdate, PlayerItemUpdate.create({ updateType, itemId, item: stack(itemId, 5) }));
    expect(bag.getItem(itemId)?.item.count).toBe(count);
  });

  it('lists known stacks that are not empty, by their sort key', () => {
    // The unknown id `mystery` makes the bag warn while listing.
    vi.spyOn(console, 'warn').mockReturnValue();
    logIn({ playerItems: [stack('binghun', 5), stack('mystery', 1), stack('huoyaotong', 0), stack('yaoyiling', 1)] });
    const listed = (bagType: number) => bag.getItemList(bagType).map(({ item }) => item.itemId);
    expect([listed(0), listed(3)]).toEqual([['yaoyiling', 'binghun'], ['binghun']]);
  });

  it('uses an item by the request of its group', () => {
    const [addFood, useItem] = [vi.spyOn(request, 'resource_addFoodBuff'), vi.spyOn(request, 'item_useItem')];
    logIn({ playerItems: ['shennongfu', 'muniuliuma', 'binghun'].map((id) => stack(id, 1)) });
    // `binghun` is in no usable group, so `useItem` returns undefined for it and neither spy sees
    // a call.
    for (const entry of bag.getItemList(0)) bag.useItem(entry);
    expect([addFood.mock.calls, useItem.mock.calls]).toEqual([[[1, 'shennongfu']], [['muniuliuma']]]);
  });
});

it('a shop that no snapshot brought is fetched, sorted into tabs and opened', () => {
  const [ask, open] = [vi.spyOn(request, 'item_getShopItems'), vi.spyOn(screens, 'open').mockReturnValue()];
  // A new shop has no offers yet, which forces the path that asks first and opens the screen only
  // on the reply.
  const shop = new ItemShop();
  shop.init();
  shop.openItemShop();
  expect([ask.mock.calls.length, open.mock.calls.length]).toEqual([1, 0]);

  const shopItems = [5, 3, 4].map((position) => ShopItem.create({ position, label: 2, itemId: 'yaoyiling' }));
  gameNet.emit(NetConst.Item_getShopItems_Reader, ShopItemsResponse.create({ shopItems }));
  gameNet.targetOff(shop);
  // All three offers have label 2, so they fill the third tab; tabs without offers stay in the
  // list, empty.
  expect(shop.getItemList().map(({ items }) => items.map(({ item }) => item.position))).toEqual([
    [],
    [],
    [3, 4, 5],
    [],
  ]);
  // The last offer as sent wins (5, 3, 4 gives 4), not the last in sorted order.
  expect(shop.getShopItem('yaoyiling')?.position).toBe(4);
  expect(open).toHaveBeenLastCalledWith('ItemShopView', undefined);
});

// The better of the two currencies counts, rounded down: 250 / 100 gives 2, and 100 gold at 20
// each gives 5 where silver buys fewer. A price of 0 returns 99 before any division.
it.each([
  ['gold', { gold: 100 }, { gold: 250, silver: 9000 }, 2],
  ['too little gold', { gold: 100 }, { gold: 50 }, 0],
  ['silver', { gold: 20, useSilver: true }, { gold: 20, silver: 650 }, 3],
  ['gold in place of silver', { gold: 20, useSilver: true }, { gold: 100, silver: 200 }, 5],
  ['nothing', { gold: 0 }, {}, 99],
])('the largest quantity when paying with %s', (_, offer, purse, most) => {
  logIn({ resource: ResourceBean.create(purse) });
  expect(largestQuantity(ShopItem.create(offer))).toBe(most);
});

it('counts as owned the troops of a kind that are led, idle and wounded', () => {
  // Led 100, idle 20 and wounded 3 make 123; the 7 of troop 1 must not count.
  const heros = [HeroBean.create({ troopId: 2, currTroop: 100 }), HeroBean.create({ troopId: 1, currTroop: 7 })];
  const playerTroops = [PlayerTroop.create({ troopId: 2, count: 20 })];
  const injureTroops = [InjurePlayerTroop.create({ troopId: 2, count: 3 })];
  logIn({ fiefs: [testFief({ heros, playerTroops, injureTroops })] });
  expect(describeThing(ItmeType.troop, 2).num).toBe(123);
});

// The check stops at the first shortage in written order, so food alone is reported. A resource
// without routes gets a toast but no dialog, and the tutorial silences both while the cost still
// fails.
it.each([
  ['that is met', { copper: 10, food: 10 }, false, [], 0],
  ['short of two things', { food: 11, copper: 11 }, false, ['粮食不足'], 1],
  ['short of what no route gives', { silver: 1 }, false, ['白银不足'], 0],
  ['short in the tutorial', { copper: 11 }, true, [], 0],
])('a cost %s', (name, cost, inTutorial, toasts, dialogs) => {
  const [toast, open] = [vi.spyOn(DialogCtrl.instance, 'showMsg'), vi.spyOn(screens, 'open').mockReturnValue()];
  logIn({ resource: ResourceBean.create({ copper: 10, food: 10 }) });
  guide.running = inTutorial;
  expect(requireResources(cost)).toBe(!name.includes('short'));
  expect(toast.mock.calls.flat()).toEqual(toasts);
  expect(open).toHaveBeenCalledTimes(dialogs);
});
