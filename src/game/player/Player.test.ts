/*
 * Drives the player's singletons as the server would, by logging in and emitting pushes, then
 * checks their answers and what was shown or sent. Each test starts from a fresh login at level 5,
 * with fake timers and a spy in place of the screen opener. The cases cover level gains, absence
 * reports, locked features, VIP hero places and buffs.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { TimeManager } from '@/game/TimeManager';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { host } from '@/platform/host';
import {
  BufferBean,
  FiefBuffUpdate,
  NetConst,
  OffLinkBean,
  OffLinkResponse,
  OpenFunctionId,
  PlayerBuffUpdate,
  PlayerExerBean,
  PlayerExerUpdate,
  PlayerInfoBean,
  PlayerInfoUpdate,
  PlayerVipInfo,
} from '@/protocol';
import { DialogCtrl, MainConst, screens } from '@/ui';
import { lockText } from './lockText';
import { Player } from './Player';
import { PlayerBuffer } from './PlayerBuffer';
import { VipData } from './VipData';

const player = Player.instance;
const lord = (level: number) => PlayerInfoBean.create({ playerId: 1, playerName: '云中子', level, createtime: 99 });
const pushLevel = (level: number) =>
  gameNet.emit(NetConst.PlayerInfoUpdate, PlayerInfoUpdate.create({ playerInfo: lord(level) }));

let open: MockInstance<typeof screens.open>;

beforeAll(() => startTestGame());
beforeEach(() => {
  vi.useFakeTimers();
  // The mocked return keeps dialogs from really opening; the calls are still recorded.
  open = vi.spyOn(screens, 'open').mockReturnValue();
  // Level 5 is the baseline from which a pushed level counts as a gain.
  logIn({ playerInfo: lord(5) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('Player', () => {
  it('tells the host of each level gained in a battle, and the player of the last one after it', () => {
    const call = vi.spyOn(host, 'call');
    // In the battle view the dialog is held back, but the host is still told at once.
    MainConst.isJoinBattleView = true;
    // The second 7 is no higher than the stored level, so it causes no report: three pushes, two
    // texts.
    for (const level of [6, 7, 7]) pushLevel(level);
    expect(call.mock.calls.map(([, text]) => text)).toEqual(['1#0##云中子#6#99#false#0', '1#0##云中子#7#99#false#0']);
    expect(open).not.toHaveBeenCalled();
    player.showUpLvDialog();
    // The first call clears the pending gain, so this one must open nothing. The gain shown is 6
    // to 7, as it replaced the one from 5 to 6.
    player.showUpLvDialog();
    expect(open.mock.calls).toEqual([['UpLevelDialog', { oldlevel: 6, nowlevel: 7 }]]);
  });

  it('takes the level that is pushed ahead of the login reply for no gain', () => {
    // Without this, the push would count as a gain from 5 to 60. A forgotten record has level 0,
    // which `takeRecord` treats as the first record and not as a gain.
    forgetPlayer();
    pushLevel(60);
    logIn({ playerInfo: lord(60) });
    player.showUpLvDialog();
    expect(open).not.toHaveBeenCalled();
  });

  // The limit is 600,000 ms and must be exceeded: 600 seconds just fail, 601 pass.
  it.each([
    [600, 0],
    [601, 1],
  ])('after %i seconds away opens %i offline reports, and otherwise asks for the sign-in', (seconds, reports) => {
    const askSignIn = vi.spyOn(request, 'quest_getSignRes');
    // With the clock fixed, the reply's time is 400,000 or 399,000. Neither is 0, which would
    // count as no absence.
    vi.spyOn(TimeManager.instance, 'currentTimeMills').mockReturnValue(1_000_000);
    // Must come before the reply is emitted, since it sets up the callback that takes it.
    player.reportAbsence();
    const reply = OffLinkResponse.create({ oldbean: OffLinkBean.create(), time: 1_000_000 - seconds * 1000 });
    gameNet.emit(NetConst.Hero_getOffLine_Reader, reply);
    // `1 - reports` states that exactly one of the two happens.
    expect([open.mock.calls.length, askSignIn.mock.calls.length]).toEqual([reports, 1 - reports]);
  });

  it('unlocks a feature once its stage is beaten, not when it is reached', () => {
    const isOpenAt = (maxExerId: number) => {
      const playerExer = PlayerExerBean.create({ maxExerId });
      gameNet.emit(NetConst.PlayerExerUpdate, PlayerExerUpdate.create({ playerExer }));
      // `false` turns the prompt off, so the locked case opens no dialog and the last check of
      // this test can hold.
      return player.IsFunctionalOpenOfid(OpenFunctionId.arena, false);
    };
    // The arena's value is 15 and the comparison is strict, so 15 is still locked and 16 is open.
    expect([isOpenAt(15), isOpenAt(16)]).toEqual([false, true]);
    expect(player.IsFunctionalOpenOfid(OpenFunctionId.donate)).toBe(true);
    expect(open).not.toHaveBeenCalled();
  });

  it('says why a feature is locked and offers the way there', () => {
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    expect(player.IsFunctionalOpenOfid(OpenFunctionId.market)).toBe(false);
    expect(toast).toHaveBeenCalledWith('官府15级开放市场');
    // Compares `openValue` alone, so other fields of the table entry may change freely.
    expect(open.mock.calls).toMatchObject([['GoDialog', { openValue: 15 }]]);
    // On its own control the feature's name is left out, unlike in the toast above.
    expect(player.getFunctionalDes(OpenFunctionId.arena)).toBe('通关讨伐董卓5开放');
    expect(lockText({ name: '市场', openType: 1, openValue: 15, openName: '' })).toBe('官府15级开放市场');
  });
});

// One place per five levels, rounded up and at most 20, is taken off the total. Level 7 gives 2,
// so 10 − 2 = 8; level 150 would give 30, is capped at 20 and leaves 25 − 20 = 5; 1 − 2 is raised
// to 0.
it.each([
  [7, 10, 8],
  [10, 10, 8],
  [150, 25, 5],
  [7, 1, 0],
])('at level %i, of %i hero places %i come from the VIP level', (level, maxHeroCount, places) => {
  logIn({ playerInfo: lord(level), vipInfo: PlayerVipInfo.create({ maxHeroCount }) });
  expect(VipData.instance.getMaxHeroCount()).toBe(places);
});

describe('buffs', () => {
  // All buffs share type 4, so the end time serves to tell them apart.
  const buff = (endTime: number) => BufferBean.create({ typeId: 4, endTime });
  const endTime = () => PlayerBuffer.instance.getBuffer(4)?.endTime;

  it('are added without merging, updated at the first and removed by type', () => {
    // The end time is the step's index. Two additions leave 0 in front of 1, so 0 is found twice.
    // The update turns the first into 2, type 4 changes nothing, and the removal takes both, or 1
    // would still be found.
    const seen = [1, 1, 2, 4, 3].map((updateType, step) => {
      gameNet.emit(NetConst.PlayerBuffUpdate, PlayerBuffUpdate.create({ updateType, buff: buff(step) }));
      return endTime();
    });
    expect(seen).toEqual([0, 0, 2, 2, undefined]);
  });

  it('of a fief count only while it is in view', () => {
    logIn({ fiefs: [testFief(), testFief({}, 2)] });
    // Fief 2 goes first: its buff must stay unseen while fief 1, the one in view, has none.
    const seen = [2, 1].map((fiefId) => {
      gameNet.emit(NetConst.FiefBuffUpdate, FiefBuffUpdate.create({ updateType: 1, fiefId, buff: buff(fiefId) }));
      return endTime();
    });
    expect(seen).toEqual([undefined, 1]);
  });
});
