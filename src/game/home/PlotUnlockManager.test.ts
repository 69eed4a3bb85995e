/*
 * Drives the plot unlocking through a login that sets the progress and pushes that raise it, then
 * looks at the next stage, the clouds and the requests sent. One shared manager serves all the
 * tests, so each begins with `start`.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { logIn, startTestGame, TEST_FIEF_ID, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { BuildingBean, CommonResponse, NetConst, PlayerExerUpdate, PlayerLockExerBean } from '@/protocol';
import { PlotUnlockManager } from './PlotUnlockManager';

const plots = PlotUnlockManager.instance;
const locked = (position: number, t8?: string) => BuildingBean.create({ position, type: -1, t8 });
/**
 * Plot 5 names no stages, so it is not guarded and is never asked for. The other three are.
 */
const BUILDINGS = [locked(5), locked(9, '3011,3012'), locked(13, '3021'), locked(14, '3022')];

function start(maxExerId: number) {
  logIn({ fiefs: [testFief({ buildings: BUILDINGS })], playerLockExer: PlayerLockExerBean.create({ maxExerId }) });
}
const beat = (maxExerId: number) =>
  gameNet.emit(
    NetConst.PlayerExerUpdate,
    PlayerExerUpdate.create({ playerlockExer: PlayerLockExerBean.create({ maxExerId }) }),
  );

beforeAll(() => startTestGame(plots));
afterEach(() => vi.restoreAllMocks());

// Plot 14 clears together with 13 once 3021 is next, although its own stage is 3022: the first
// plot of a group decides for the whole group.
it.each([
  { progress: 3010, next: 3011, clouded: [13, 14] },
  { progress: 3011, next: 3012, clouded: [13, 14] },
  { progress: 3012, next: 3021, clouded: [] },
  { progress: 3022, next: undefined, clouded: [] },
])('after stage $progress the next is $next, and clouds hide $clouded', ({ progress, next, clouded }) => {
  start(progress);
  expect(plots.getMinExerId()).toBe(next);
  expect([-1, 5, 9, 13, 14].filter((position) => plots.IsCloudMask(position))).toEqual(clouded);
});

// At 3011 plot 9 still waits for 3012, so nothing is sent. Of the two replies only the success
// leads to another question, which makes two calls.
it('asks to open a plot once all its stages are beaten, and again after each success until it is open', () => {
  const open = vi.spyOn(request, 'building_openBuildingPos');
  start(3010);
  beat(3011);
  expect(open).not.toHaveBeenCalled();
  beat(3012);
  expect(open.mock.calls).toEqual([[TEST_FIEF_ID, 9]]);
  for (const ok of [1, -1]) gameNet.emit(NetConst.Building_openBuildingPos_Reader, CommonResponse.create({ ok }));
  expect(open).toHaveBeenCalledTimes(2);
});

// Three guarded plots allow three repeats, far fewer than the 50 replies.
it('stops asking a server that agrees and never opens the plot', () => {
  const open = vi.spyOn(request, 'building_openBuildingPos');
  start(3010);
  beat(3012);
  for (let replies = 0; replies < 50; replies++) {
    // Clearing before each reply means that the final check sees only what the last one caused.
    open.mockClear();
    gameNet.emit(NetConst.Building_openBuildingPos_Reader, CommonResponse.create());
  }
  expect(open).not.toHaveBeenCalled();
});
