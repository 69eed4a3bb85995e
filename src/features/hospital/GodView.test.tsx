/*
 * Plays the server's part against GodView by emitting lists and pushes of wounded, and counts the
 * requests that come out. The first two tests walk through the cure order, in which a fresh list
 * is awaited both before and after the player confirms. The last one checks that many pushes lead
 * to a single new question.
 */
import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { TimeManager } from '@/game/TimeManager';
import { logIn, TEST_FIEF_ID } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { InjurePlayerTroop, InjureTroopListResponse, InjureTroopsUpdate, NetConst } from '@/protocol';
import { MINUTE_MS } from '@/rules/time';
import { openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

/**
 * One kind of troop whose current step ends a minute from now, so a test can outlast the step by
 * advancing the timers.
 */
const wounded = (count: number) => [
  InjurePlayerTroop.create({ troopId: 1, count, num: 10, mins: 3, nextTime: Date.now() + MINUTE_MS }),
];

const list = (troops: InjurePlayerTroop[]) =>
  act(() => {
    gameNet.emit(NetConst.Troop_getInjureTroopsTime_Reader, InjureTroopListResponse.create({ troops }));
  });

// The columns are the title, the list that arrives after the confirmation, the number of cure
// orders expected, and whether the confirm dialog must be up again at the end.
it.each([
  ['cures everybody at the price that was read', wounded(5), 1, false],
  ['asks again when more have come in meanwhile', wounded(5000), 0, true],
  ['orders nothing once all have healed', [], 0, false],
])('%s', (_, left, orders, isAskedAgain) => {
  // Ties the game's clock to Date.now, from which `wounded` takes its `nextTime`.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(Date.now);
  const cure = vi.spyOn(request, 'troop_cureAllInjureTroops');
  logIn();
  act(() => openView(PanelConst.GodView, undefined));
  // Before the first list there is no ward, so the totals must be absent and not shown as zeros.
  expect(shown('GodView')).not.toContain('0/0');
  list(wounded(5));
  tap('立即治疗');
  list(wounded(5));
  tap(/确\s*[定认]/);
  list(left);
  expect(cure.mock.calls).toEqual(Array(orders).fill([TEST_FIEF_ID, true]));
  expect(shown('ConfirmDialog') !== undefined).toBe(isAskedAgain);
});

it('cures those whom he agreed to pay for, though it has looked at them again since he gave up waiting', () => {
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(Date.now);
  const cure = vi.spyOn(request, 'troop_cureAllInjureTroops');
  logIn();
  act(() => openView(PanelConst.GodView, undefined));
  list(wounded(5));
  tap('立即治疗');
  list(wounded(5));
  tap(/确\s*[定认]/);
  // Three seconds without a reply, then a tap on the loading notice: he stops waiting, but his
  // consent stands. The minute after that carries the clock past `nextTime`, so the view asks on
  // its own, and the list that follows must release exactly one order.
  act(() => void vi.advanceTimersByTime(3000));
  tap('加载中');
  act(() => void vi.advanceTimersByTime(MINUTE_MS));
  list(wounded(5));
  expect(cure).toHaveBeenCalledOnce();
});

it('asks once for all the pushes that a sleep has held back', () => {
  const ask = vi.spyOn(request, 'troop_getInjureTroopsTime');
  logIn();
  act(() => openView(PanelConst.GodView, undefined));
  list(wounded(500));
  // The counts run from 499 down to 401, which makes 99 pushes, each differing from the 500 on
  // show.
  for (let count = 499; count > 400; count--) {
    const push = InjureTroopsUpdate.create({ fiefId: TEST_FIEF_ID, playerTroops: wounded(count) });
    act(() => gameNet.emit(NetConst.InjureTroopsUpdate, push));
  }
  act(() => void vi.advanceTimersByTime(1000));
  // One request comes from opening the view and one from the tick after the pushes.
  expect(ask).toHaveBeenCalledTimes(2);
});
