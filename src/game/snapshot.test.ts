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
import { GameManager } from './GameManager';
import { ItemStorage } from './items/ItemStorage';
import { Player } from './player/Player';
import { UserData } from './player/UserData';
import { RelationManager } from './relations/RelationManager';
import { TimeManager } from './TimeManager';
import { TechManager } from './tech/TechManager';
import { logIn, startTestGame } from './testing';
import { WeatherManager } from './WeatherManager';

const lord = (playerId: number) => PlayerInfoBean.create({ playerId, level: 1 });
const tellTime = (serverTime: number, ok = 1) =>
  gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create({ serverTime, ok }));

beforeAll(() => startTestGame());
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a login reply', () => {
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

  it.each([
    ['the same lord', 1, 1, [7, true]],
    ['another lord', 2, 1, [0, false]],
    ['the same id on another server', 1, 2, [0, false]],
  ])('for %s decides whether the research cap and the legion flag stay', (_, playerId, serverId, expected) => {
    UserData.serverId = 1;
    logIn({ playerInfo: lord(1) });
    TechManager.instance.setTechLevel(7);
    const list = [false, true].map((value) => GameEventBean.create({ eventName: 'legionApply', value }));
    gameNet.emit(NetConst.GameEventUpdate, GameEventUpdate.create({ list }));
    UserData.serverId = serverId;
    logIn({ playerInfo: lord(playerId) });
    expect([TechManager.instance.getTechLevel(), GameManager.instance.getIsLegionApply()]).toEqual(expected);
  });

  it('sets the clock by half the round trip, which a failed time reply leaves alone', () => {
    logIn();
    vi.advanceTimersByTime(401);
    tellTime(5_000_000);
    logIn();
    tellTime(9, 0);
    vi.advanceTimersByTime(3000);
    expect(TimeManager.instance.currentTimeMills()).toBe(5_003_200.5);
  });

  it('starts no second chain of weather requests', () => {
    const ask = vi.spyOn(request, 'weather_getWeather');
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
