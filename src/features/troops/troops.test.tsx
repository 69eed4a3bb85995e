/*
 * Plays through the troop screens against a logged-in test fief, feeding in server replies by hand
 * and checking the texts shown and the requests sent. Each test starts from the same barracks,
 * wounded and resources, and some log in again with numbers of their own. Covered are the barracks
 * list, the dismissal dialog with its combined message, and the camp with its recruiting limits
 * and hospital page.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GuideManager } from '@/game/guide/GuideManager';
import { logIn, TEST_FIEF_ID, testFief } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  BuildingBean,
  CommonResponse,
  InjurePlayerTroop,
  InjureTroopListResponse,
  InjureTroopsUpdate,
  NetConst,
  PlayerTroop,
  ResourceBean,
} from '@/protocol';
import { DialogCtrl, guide, openView, PanelConst } from '@/ui';
import * as screens from './screens';

const barracks = BuildingBean.create({ position: -2, type: 5, level: 1 });
/**
 * Chosen so that each figure on the hospital page can be told apart: 4 copper for each of 3 troops
 * is 12 in all, 4 a minute over 1 minute, and 2 troops at a time.
 */
const wounded = InjurePlayerTroop.create({ troopId: 1, count: 3, copper: 4, mins: 1, num: 2 });
/**
 * Without a refusal the response keeps its default fields, which stand for success.
 */
const answer = (refusal: string | undefined) => CommonResponse.create(refusal ? { ok: 99, errorMsg: refusal } : {});

stageScreens(screens);
beforeEach(() => {
  // The third building has a positive position, so the camp does not list it, yet its level still
  // unlocks troops of its type.
  const buildings = [
    barracks,
    BuildingBean.create({ position: -4, type: 7 }),
    BuildingBean.create({ position: 1, type: 6, level: 12 }),
  ];
  const playerTroops = [PlayerTroop.create({ troopId: 1, count: 5 })];
  logIn({
    fiefs: [testFief({ buildings, playerTroops, injureTroops: [wounded] })],
    resource: ResourceBean.create({ copper: 9000, food: 9000, maxPeople: 11, usedPeople: 8 }),
  });
});

it('opens the barracks on the tier of a hinted troop, and recruits only what a building unlocks', () => {
  // The hint is on only while the view opens, as the flag is shared and would otherwise affect the
  // rest of the test.
  guide.hinting = true;
  GuideManager.instance.gid = 7;
  act(() => openView(PanelConst.BarracksListView, { building: barracks }));
  guide.hinting = false;
  expect(screen.getAllByText('12级征兵营解锁')).toHaveLength(2);
  fireEvent.click(screen.getByText('重步兵'));
  // Tapping a locked troop must open nothing; the unlocked one tapped next does open the view.
  expect(shown('RecruitView')).toBeUndefined();
  fireEvent.click(screen.getByText('强弩兵'));
  expect(shown('RecruitView')).toContain('/610');
});

// Each row holds the wounded chosen, their refusal, the idle chosen, their refusal, and the
// messages in order. The first adds 3 and 5 into a single message of 8; in the sixth, the refusal
// of an order for 0 wounded stays silent.
it.each([
  [3, undefined, 5, undefined, ['成功遣散闲兵步兵8！']],
  [3, '伤兵不足', 5, undefined, ['伤兵不足', '成功遣散闲兵步兵5！']],
  [3, undefined, 5, '闲兵不足', ['闲兵不足', '成功遣散闲兵步兵3！']],
  [3, '伤兵不足', 5, '闲兵不足', ['伤兵不足', '闲兵不足']],
  [0, undefined, 0, undefined, []],
  [0, '伤兵不足', 5, undefined, ['成功遣散闲兵步兵5！']],
  [3, undefined, 0, '闲兵不足', ['成功遣散闲兵步兵3！']],
])(
  'tells of a dismissal of %i wounded (refused: %s) and %i idle (refused: %s)',
  (hurt, ofWounded, idle, ofIdle, toasts) => {
    const injureTroops = [InjurePlayerTroop.create({ troopId: 1, count: hurt })];
    logIn({ fiefs: [testFief({ injureTroops, playerTroops: [PlayerTroop.create({ troopId: 1, count: idle })] })] });
    const showMsg = vi.spyOn(DialogCtrl.instance, 'showMsg');
    act(() => openView(PanelConst.HeroInjureView));
    tap('遣 散');
    // The eight rows behind the dialog each have a button with this text, at indexes 0 to 7, so 8
    // is the dialog's own.
    tap('遣 散', 8);
    gameNet.emit(NetConst.Troop_dismissInjureTroops_Reader, answer(ofWounded));
    gameNet.emit(NetConst.Troop_dismissTroops_Reader, answer(ofIdle));
    expect(showMsg.mock.calls.map(([text]) => text)).toEqual(toasts);
  },
);

it('dismisses no more wounded than are left when some heal meanwhile', () => {
  const dismiss = vi.spyOn(request, 'troop_dismissInjureTroops');
  act(() => openView(PanelConst.HeroInjureView));
  tap('遣 散');
  const playerTroops = [{ ...wounded, count: 1 }];
  // The dialog opened with all 3 wounded chosen; the update leaves 1, and both the text and the
  // order must follow.
  act(() =>
    gameNet.emit(NetConst.InjureTroopsUpdate, InjureTroopsUpdate.create({ fiefId: TEST_FIEF_ID, playerTroops })),
  );
  expect(shown('DissTroopDialog')).toContain('1/1');
  tap('遣 散', 8);
  expect(dismiss.mock.calls).toEqual([[TEST_FIEF_ID, 1, 1]]);
});

describe('the camp', () => {
  // Runs after the outer setup, so the fief is already logged in when the camp opens.
  beforeEach(() => act(() => openView(PanelConst.YanView)));

  it('recruits no more than the free people, and nothing that its own kind of building has not unlocked', () => {
    const produce = vi.spyOn(request, 'troop_produceTroop');
    // The count already starts at the 3 free people, so trying to add one must leave the order at
    // 3.
    tap('增加');
    tap('招 募');
    expect(produce).toHaveBeenCalledWith(TEST_FIEF_ID, -2, 1, 3, 0, false);
    endWait();
    fireEvent.click(screen.getByText('强弩兵'));
    // The archer building is high enough for this troop, but the selected barracks is of the other
    // type.
    expect(shown('YanView')).not.toContain('招 募');
  });

  it('shows the wounded once the server has listed them', () => {
    // The second idle label belongs to the hospital, which has no list yet and so counts as idle.
    fireEvent.click(screen.getAllByText('空闲中')[1] ?? document.body);
    // Before the answer the page must not claim that nobody is wounded.
    expect(shown('YanView')).not.toContain('没有伤兵');
    act(() =>
      gameNet.emit(NetConst.Troop_getInjureTroopsTime_Reader, InjureTroopListResponse.create({ troops: [wounded] })),
    );
    expect(shown('YanView')).toMatch(/治疗中.*伤兵数量：3.*12（每分钟消耗4）.*（步兵\+2）/);
  });
});
