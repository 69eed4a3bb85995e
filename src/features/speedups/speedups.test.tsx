/*
 * Drives the speed-up dialog through a mounted stage: a lord is logged in with running queues, a
 * dialog is opened, buttons and rows are tapped, and server pushes and answers are emitted by
 * hand. Results are read from the drawn text, the open screens, the messages and the spied
 * requests. The clock is fixed at `NOW`, so the time on show changes through orders and pushes and
 * not by waiting.
 */
import { act, cleanup, fireEvent, render } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { TimeManager } from '@/game/TimeManager';
import { TechManager } from '@/game/tech/TechManager';
import { logIn, startTestGame, TEST_FIEF_ID, testFief } from '@/game/testing';
import { shown, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import {
  BuildingBean,
  BuildingConstants,
  BuildingUpdate,
  CommonResponse,
  NetConst,
  PlayerItem,
  PlayerItemUpdate,
  ProduceBean,
  ProduceInfoBean,
  ProduceInfoUpdate,
  ResourceBean,
  ServerTimeResponse,
  TechBean,
} from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { anchors, DialogConst, DialogCtrl, Stage, screens } from '@/ui';
import * as own from './screens';

const { UPGRADE_BUILDING_STATUS: UPGRADING, DOWN_BUILDING_STATUS: DISMANTLING } = BuildingConstants;
const NOW = 1_000_000;
const POSITION = 3;

/**
 * Logs in with one building, 100 gold and one of each item, then asks for a speed-up. No dialog
 * need follow: free work is ordered straight away, and an overdue dismantle does nothing.
 * `secondsLeft` may be negative for work past its end.
 */
function speedUp(status: number, secondsLeft: number, itemIds = ['lugongshouce', 'lugongmilu']) {
  const building = BuildingBean.create({
    type: 3,
    level: 9,
    position: POSITION,
    status,
    finishTime: NOW + secondsLeft * 1000,
  });
  logIn({
    fiefs: [testFief({ buildings: [building] })],
    resource: ResourceBean.create({ gold: 100 }),
    playerItems: itemIds.map((itemId) => PlayerItem.create({ itemId, count: 1 })),
  });
  act(() => SpeedUpManager.instance.openSpeedBuilding(building));
  return building;
}

/**
 * 100 soldiers, ending `hours` after `NOW`. Two batches of one type differ here by their end
 * alone.
 */
const batch = (type: number, hours: number) =>
  ProduceBean.create({ type, number: 100, mills: 60_000, allFinishTime: NOW + hours * HOUR_MS });
const recruitment = (...produces: ProduceBean[]) => ProduceInfoBean.create({ position: -2, produces });

/** A lord with an upgrade, a dismantle, a research and a recruitment under way. */
function startQueues() {
  const finishTime = NOW + HOUR_MS;
  // Positions 1 and 2 are what the cancel orders for these buildings must carry.
  const buildings = [UPGRADING, DISMANTLING].map((status, index) =>
    BuildingBean.create({ type: 3, level: 9, position: index + 1, status, finishTime }),
  );
  logIn({
    fiefs: [testFief({ buildings, produceInfos: [recruitment(batch(1, 1))] })],
    resource: ResourceBean.create({ gold: 100 }),
    techs: [TechBean.create({ type: 1, fiefId: TEST_FIEF_ID, finishTime })],
  });
}

/**
 * A missing row sends the click to the body, so the tap does nothing instead of throwing; it is
 * the checks afterwards that notice.
 */
const tapRow = (row: number) =>
  fireEvent.click(anchors.element('ItemListTimeDialog/list')?.querySelectorAll('[role=row]')[row] ?? document.body);
const tapItem = () => tapRow(0);
/**
 * Without values it stands for a success; a refusal has to pass `ok: 0`.
 */
const answer = (values: Partial<CommonResponse> = {}) =>
  act(() => gameNet.emit(NetConst.Building_speedUpBuilding_Reader, CommonResponse.create(values)));
const shownTime = () => anchors.element('ItemListTimeDialog/txt_time')?.textContent;

beforeAll(async () => {
  await startTestGame();
  screens.register(own);
});
beforeEach(() => {
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockReturnValue(NOW);
  vi.spyOn(request, 'building_speedUpBuilding');
  render(<Stage />);
});
// Screens go first, while the stage is still mounted and the clock still fixed.
afterEach(() => {
  screens.clear();
  cleanup();
  vi.restoreAllMocks();
});

const open = SpeedUpManager.instance;
/**
 * Returns a function because the case table is built before `startQueues` fills in the buildings.
 */
const openBuilding = (index: number) => () => {
  const building = FieldData.instance.buildings[index];
  if (building) open.openSpeedBuilding(building);
};
const openTech = () => {
  const tech = TechManager.instance.getTech(1);
  if (tech) open.openSpeedTech(tech);
};

// The question must fit the queue, and the order must go out once, after the yes, with the place
// of its own queue.
it.each([
  ['an upgrade', openBuilding(0), '只返还80%资源', 'building_cancleBuilding', [TEST_FIEF_ID, 1]],
  ['a dismantle', openBuilding(1), '是否停止拆除?', 'building_cancleBuilding', [TEST_FIEF_ID, 2]],
  ['a research', openTech, '取消后不会返还资源', 'tech_cancleUpTech', [TEST_FIEF_ID, 1]],
  ['a recruitment', () => open.openSpeedProduce(), '只返回80%资源', 'troop_cancelProduce', [TEST_FIEF_ID, -2, 0]],
] as const)('cancels %s once the player agrees', (_, openQueue, question, method, args) => {
  startQueues();
  const cancel = vi.spyOn(request, method);
  act(openQueue);
  act(() => anchors.element('ItemListTimeDialog/btn_cancel')?.click());
  expect(anchors.element('ConfirmDialog/txt')?.textContent).toContain(question);
  expect(cancel).not.toHaveBeenCalled();
  act(() => anchors.element('ConfirmDialog/btn_sure')?.click());
  expect(cancel).toHaveBeenCalledExactlyOnceWith(...args);
  expect(screens.isOpen(DialogConst.ItemListTimeDialog)).toBe(false);
});

// The open batch is of type 1 with one hour left. The next differs by type, or by its end alone,
// which must be enough to tell them apart.
it.each([
  ['直接完成', 'another', batch(2, 9)],
  ['直接完成', 'the same', batch(1, 3)],
  ['取消招募', 'the same', batch(1, 3)],
])('%s, agreed for one batch, does not touch the next of %s kind', (button, _, next) => {
  startQueues();
  const orders = [vi.spyOn(request, 'troop_speedProduce'), vi.spyOn(request, 'troop_cancelProduce')];
  act(() => open.openSpeedProduce());
  tap(button);
  const produceInfo = recruitment(next);
  // The next batch takes over while the question is open, so the yes comes too late for the first.
  gameNet.emit(NetConst.ProduceInfoUpdate, ProduceInfoUpdate.create({ fiefId: TEST_FIEF_ID, produceInfo }));
  tap('确 定');
  for (const order of orders) expect(order).not.toHaveBeenCalled();
});

it('counts the soldiers of a batch as they come', () => {
  startQueues();
  act(() => open.openSpeedProduce());
  const produceInfo = recruitment(ProduceBean.create({ ...batch(1, 1), curr: 40 }));
  act(() => gameNet.emit(NetConst.ProduceInfoUpdate, ProduceInfoUpdate.create({ fiefId: TEST_FIEF_ID, produceInfo })));
  expect(shown('ItemListTimeDialog')).toContain('剩余60个已完成40个');
});

describe('speeding up a building', () => {
  // 600 s is the last free moment of an upgrade, and 600.5 s lies before it. A dismantle is not
  // free even at 100 s.
  it.each([
    ['an upgrade with 600 s left is free', UPGRADING, 600, true, false],
    ['an overdue upgrade is free', UPGRADING, -5, true, false],
    ['an upgrade with more left opens the dialog', UPGRADING, 600.5, false, true],
    ['a dismantle is never free', DISMANTLING, 100, false, true],
    ['an overdue dismantle does nothing', DISMANTLING, -5, false, false],
  ])('%s', (_, status, secondsLeft, isFree, opens) => {
    speedUp(status, secondsLeft);
    // A free finish carries no item and 0 as its last value.
    const sent = isFree ? [[TEST_FIEF_ID, POSITION, true, undefined, 0]] : [];
    expect(vi.mocked(request.building_speedUpBuilding).mock.calls).toEqual(sent);
    expect(screens.isOpen(DialogConst.ItemListTimeDialog)).toBe(opens);
  });

  it('takes a dismantle for what it is: a level less, and no preview', () => {
    speedUp(DISMANTLING, 100);
    // The pattern fixes the order too: title, level 9, level 8, cancel label.
    expect(shown('ItemListTimeDialog')).toMatch(/农场拆除中9级8级.*取消拆除/);
    expect(shown('ItemListTimeDialog')).not.toContain('下一等级');
  });

  it("takes an item's time off at once, once until the answer, and gives it back when the server refuses", () => {
    speedUp(UPGRADING, 1000);
    // The running second counts as spent: 1000 s show as 999, or 16:39.
    expect(shownTime()).toContain('00:16:39');
    expect(anchors.element('ItemListTimeDialog/txt_cost')?.textContent).toBe('12');
    // Both rounds expect 1:39, from 1000 - 900 - 1 = 99 s. Deductions that added up would end the
    // countdown at the second tap.
    for (const _ of ['on a slow line', 'again']) {
      tapItem();
      expect(shownTime()).toContain('00:01:39');
    }
    answer({ ok: 0, errorMsg: '不行' });
    expect(shownTime()).toContain('00:16:39');
  });

  it('leaves the row of an item that has run out, so that a second tap uses up no other', () => {
    speedUp(UPGRADING, 100_000);
    tapItem();
    act(() =>
      gameNet.emit(
        NetConst.PlayerItemUpdate,
        PlayerItemUpdate.create({ item: PlayerItem.create(), itemId: 'lugongshouce', updateType: 3 }),
      ),
    );
    answer();
    // The first row is still there but used up, so this tap must send nothing; the other item
    // keeps its place in the second row.
    tapItem();
    tapRow(1);
    expect(vi.mocked(request.building_speedUpBuilding).mock.calls.map(([, , , itemId]) => itemId)).toEqual([
      'lugongshouce',
      'lugongmilu',
    ]);
  });

  it('still offers the last of a kind after a long wait for the answer', () => {
    speedUp(UPGRADING, 100_000, ['lugongshouce']);
    // The bag still holds its one piece after the wait, so the row has to answer a tap.
    const item = PlayerItem.create({ itemId: 'lugongshouce', count: 1 });
    act(() => {
      gameNet.emit('longWait');
      gameNet.emit(NetConst.PlayerItemUpdate, PlayerItemUpdate.create({ item, itemId: 'lugongshouce', updateType: 2 }));
      gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create());
    });
    tapItem();
    expect(request.building_speedUpBuilding).toHaveBeenCalledOnce();
  });

  it('asks no gold for the last ten minutes of an upgrade', () => {
    const building = speedUp(UPGRADING, 1000);
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    const onPurchase = vi.spyOn(AnalyticsApp.instance, 'onPurchase');
    // The item's 900 s taken off 1000 leave 100, well within the 600 that are free.
    const sooner = BuildingBean.create({ ...building, finishTime: NOW + 100_000 });
    tapItem();
    act(() => gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: TEST_FIEF_ID, building: sooner })));
    answer();
    tap('免费加速');
    answer();
    expect(toast.mock.calls.at(-1)).toEqual(['免费加速成功']);
    expect(request.building_speedUpBuilding).toHaveBeenLastCalledWith(TEST_FIEF_ID, POSITION, true, undefined, 0);
    // Free work must not be counted as a purchase.
    expect(onPurchase).not.toHaveBeenCalled();
  });

  it('spends nothing on work that has ended, even when its dialog closed under the question', () => {
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    // `speedUp` runs inside the spread, so this statement also opens the dialog; the copy is the
    // same building with its work done.
    const building = BuildingBean.create({
      ...speedUp(DISMANTLING, 1000),
      status: BuildingConstants.NORMAL_BUILDING_STATUS,
    });
    tap('直接完成');
    // The push closes the dialog and leaves the question standing; the yes then brings a message
    // instead of an order.
    act(() => gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: TEST_FIEF_ID, building })));
    expect(screens.isOpen(DialogConst.ItemListTimeDialog)).toBe(false);
    tap('确 定');
    expect(toast.mock.calls).toEqual([['该建筑已经完成，无需加速。']]);
    expect(request.building_speedUpBuilding).not.toHaveBeenCalled();
  });
});
