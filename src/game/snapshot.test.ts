/*
 * Checks what a login reply replaces, keeps or ignores in the managers that listen for it, and how
 * the clock and the weather requests run afterwards. The managers are single instances, so state
 * passes from one test to the next until a login or `forgetPlayer` clears it. Fake timers hold the
 * time still, and it moves only where a test advances it.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameNet, request } from '@/net';
import {
  FriendRelationBean,
  GameEventBean,
  GameEventUpdate,
  NetConst,
  PlayerInfoBean,
  PlayerItem,
  ServerTimeResponse,
  TechBean,
  WeatherResponse,
} from '@/protocol';
import { DAY_MS } from '@/rules/time';
import { GameManager } from './GameManager';
import { ItemStorage } from './items/ItemStorage';
import { Player } from './player/Player';
import { RelationManager } from './relations/RelationManager';
import { forgetPlayer } from './snapshot';
import { TimeManager } from './TimeManager';
import { TechManager } from './tech/TechManager';
import { logIn, startTestGame } from './testing';
import { WeatherManager } from './WeatherManager';

const lord = (playerId: number) => PlayerInfoBean.create({ playerId, level: 1, legionId: 1 });
const tellTime = (serverTime: number, ok = 1) =>
  gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create({ serverTime, ok }));

beforeAll(() => startTestGame());
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a login reply', () => {
  // The fault is spread last, so an undefined `playerInfo` replaces lord 2. Had the second reply
  // been taken, the id would be 2 and the five items gone.
  it.each([{ ok: 0 }, { needCreatePlayer: true }, { playerInfo: undefined }])('is ignored with %o', (fault) => {
    logIn({ playerInfo: lord(1), playerItems: [PlayerItem.create({ itemId: 'binghun', count: 5 })] });
    logIn({ playerInfo: lord(2), ...fault });
    expect(Player.instance.getBean().playerId).toBe(1);
    expect(ItemStorage.instance.getCount('binghun')).toBe(5);
  });

  it('keeps the old data for an absent list and drops it for an empty one', () => {
    const held = () => [
      ItemStorage.instance.getCount('binghun'),
      TechManager.instance.getAllTechLevel(),
      RelationManager.instance.isInBlackList('董卓'),
    ];
    // The undefined entries check that gaps in a list are skipped without losing their neighbours.
    logIn({
      playerItems: [undefined, PlayerItem.create({ itemId: 'binghun', count: 5 })],
      techs: [TechBean.create({ type: 1, level: 3 }), undefined],
      blackList: [FriendRelationBean.create({ playerName: '董卓' }), undefined],
    });
    logIn({ playerItems: undefined, techs: undefined, blackList: undefined });
    expect(held()).toEqual([5, 3, true]);
    logIn();
    expect(held()).toEqual([0, 0, false]);
  });

  it('forgets nothing, not even what was pushed ahead of it; a new entry forgets all that no snapshot carries', () => {
    const held = () => [TechManager.instance.getTechLevel(), GameManager.instance.getIsLegionApply()];
    // Clears what earlier tests left, as a connection from the login scene would.
    forgetPlayer();
    TechManager.instance.setTechLevel(7);
    // The same event comes twice in one push, and the later value, true, is the one expected to
    // hold.
    const list = [false, true].map((value) => GameEventBean.create({ eventName: 'legionApply', value }));
    gameNet.emit(NetConst.GameEventUpdate, GameEventUpdate.create({ list }));
    logIn({ playerInfo: lord(1) });
    expect(held()).toEqual([7, true]);
    forgetPlayer();
    expect(held()).toEqual([0, false]);
  });

  // The reply comes 401 ms after the login, so the clock starts at 5,000,000 + 200.5, and 3,000 ms
  // later reads 5,003,200.5. The failed reply would have set it near 9.
  it('sets the clock by half the round trip, which a failed time reply leaves alone', () => {
    logIn();
    vi.advanceTimersByTime(401);
    tellTime(5_000_000);
    logIn();
    tellTime(9, 0);
    vi.advanceTimersByTime(3000);
    expect(TimeManager.instance.currentTimeMills()).toBe(5_003_200.5);
  });

  // The last column counts the requests made so far, at once and after 30 days. That wait is
  // longer than a single `setTimeout` can hold, about 24.8 days, and an overflowing one would fire
  // at once and spoil the 0.
  it.each([
    ['a past change', 1_000_000, -1, [1, 1]],
    ['a change in a month', 1_000_000, 30 * DAY_MS, [0, 1]],
    ['a clock that is still unknown', Number.NaN, 0, [0, 0]],
  ])('asks for the weather again in time, given %s', (_, now, wait, expected) => {
    const ask = vi.spyOn(request, 'weather_getWeather');
    const start = Date.now();
    // The mocked clock runs along with the fake timers; with NaN it stays unknown however long the
    // test waits.
    vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(() => now + Date.now() - start);
    gameNet.emit(NetConst.Weather_getWeather_Reader, WeatherResponse.create({ nextTime: 1_000_000 + wait }));
    const asked = [0, 30 * DAY_MS].map((ms) => {
      vi.advanceTimersByTime(ms);
      return ask.mock.calls.length;
    });
    expect(asked).toEqual(expected);
  });

  it('asks once a second while the server goes on naming a moment that has passed', () => {
    const ask = vi.spyOn(request, 'weather_getWeather');
    logIn();
    tellTime(1000);
    const answer = () => gameNet.emit(NetConst.Weather_getWeather_Reader, WeatherResponse.create({ nextTime: 0 }));
    // Both answers name a moment already past. The first leads to a request without delay, the
    // second has to wait until a full second has gone by.
    answer();
    answer();
    vi.advanceTimersByTime(999);
    expect(ask).toHaveBeenCalledOnce();
    vi.advanceTimersByTime(1);
    expect(ask).toHaveBeenCalledTimes(2);
  });

  it('starts no second chain of weather requests', () => {
    const ask = vi.spyOn(request, 'weather_getWeather');
    // Each round makes a request due in 6000 - 1000 = 5000 ms. The second must replace the first,
    // or the minute that follows would show two requests.
    for (const type of [2, 3]) {
      logIn();
      tellTime(1000);
      gameNet.emit(NetConst.Weather_getWeather_Reader, WeatherResponse.create({ type, nextTime: 6000 }));
    }
    vi.advanceTimersByTime(4999);
    expect(ask).not.toHaveBeenCalled();
    vi.advanceTimersByTime(60_000);
    expect(ask).toHaveBeenCalledOnce();
    expect(WeatherManager.instance.getweather()).toBe(3);
  });
});
