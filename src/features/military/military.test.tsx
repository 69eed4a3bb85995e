/*
 * Checks how the battle view and the alarm dialog follow the life of a station, from a net event
 * to what is open or drawn. `station` and `update` build the messages, and `isOpenAfter` moves the
 * clock and then asks the screen registry. A fake clock and a fresh login precede each test, and
 * the screens are cleared before the real timers return.
 */
import { act, cleanup, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn, startTestGame } from '@/game/testing';
import { shown, tap } from '@/game/testScreens';
import { gameNet } from '@/net';
import { AlarmStationUpdate, BattleStationBean, GeneralConstants, MarchHeroesBean, NetConst } from '@/protocol';
import { DialogConst, guide, openView, PanelConst, Stage, screens } from '@/ui';
import { AlarmDialog } from './AlarmDialog';
import * as own from './screens';

const station = (id: number, msLeft: number) =>
  BattleStationBean.create({ id, endTime: TimeManager.instance.currentTimeMills() + msLeft });
const update = (alarmStation: BattleStationBean, updateType: number = GeneralConstants.UPDATE_CHANGE_TYPE) =>
  gameNet.emit(NetConst.AlarmStationUpdate, AlarmStationUpdate.create({ alarmStation, updateType }));

/**
 * Elapsed times add up over successive calls: 4000 and then 1000 look at the view at 4000 ms and
 * at 5000 ms.
 */
function isOpenAfter(ms: number): boolean {
  vi.advanceTimersByTime(ms);
  return screens.isOpen(PanelConst.BattleInfoView);
}

beforeAll(async () => {
  await startTestGame(BattleSituationManager.instance);
  screens.register(own);
});
beforeEach(() => {
  vi.useFakeTimers();
  // Ties game time to the faked `Date`, so that advancing the timers also brings a station's
  // `endTime` nearer.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(() => Date.now());
  logIn();
});
afterEach(() => {
  cleanup();
  screens.clear();
  vi.useRealTimers();
});

it('closes a station at its end, which only an update of that station moves', () => {
  openView(PanelConst.BattleInfoView, { battleStation: station(1, 2000) });
  update(station(1, 5000));
  update(station(2, 60_000));
  // At 4000 ms the first end, 2000, is past, but the update moved it to 5000. At 5000 ms the view
  // closes, although station 2 lasts until 60,000.
  expect([isOpenAfter(4000), isOpenAfter(1000)]).toEqual([true, false]);
});

it('closes a station when its attack is called off', () => {
  openView(PanelConst.BattleInfoView, { battleStation: station(1, 60_000) });
  update(station(2, 60_000), GeneralConstants.REMOVE_CHANGE_TYPE);
  const before = isOpenAfter(0);
  update(station(1, 60_000), GeneralConstants.REMOVE_CHANGE_TYPE);
  expect([before, isOpenAfter(0)]).toEqual([true, false]);
});

it('counts those who join while the player looks at the forces', () => {
  const attackedBy = (...troops: number[]) =>
    BattleStationBean.create({
      ...station(1, 60_000),
      attackMarches: troops.map((troopSum) => MarchHeroesBean.create({ troopSum })),
    });
  render(<Stage />);
  act(() => openView(PanelConst.BattleInfoView, { battleStation: attackedBy(100) }));
  tap('查 看');
  // The new total is 100 + 20 = 120, read from a dialog that was already open.
  act(() => update(attackedBy(100, 20)));
  expect(shown('BattleInfoDialog')).toContain('兵力：120');
});

it('keeps a station open in the tutorial', () => {
  guide.running = true;
  // The station ends at once, so only the running tutorial can keep it open.
  openView(PanelConst.BattleInfoView, { battleStation: station(1, 0) });
  expect(isOpenAfter(5000)).toBe(true);
});

it('stops the alarm when a reconnection finds the attack over', () => {
  const alarm = new AlarmDialog(DialogConst.AlarmDialog);
  const alarmsShown = () => {
    cleanup();
    render(alarm.render());
    return screen.queryAllByRole('alert').length;
  };
  logIn({ alarmStations: [station(1, 5000)] });
  expect(alarmsShown()).toBe(1);
  logIn();
  expect(alarmsShown()).toBe(0);
});
