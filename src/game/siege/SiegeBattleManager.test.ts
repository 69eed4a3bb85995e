/*
 * Plays the server's part for the siege manager: answers and pushes are emitted on gameNet, and
 * the getters and the opened screens are checked afterwards. The tests share one manager, so each
 * starts with a new login and the WORLD mode. Opening a screen is mocked, which records the call
 * and shows nothing.
 */
import { beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { TimeManager } from '@/game/TimeManager';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import {
  CityMapBattleResultUpdate,
  CityMapFightResponse,
  CityMapInfoBean,
  CityMapMarchUpdate,
  CityMapNpcUpdate,
  MapCityBean,
  MapMarchBean,
  NetConst,
} from '@/protocol';
import { Relation } from '@/rules/siege/cells';
import { Markup } from '@/rules/text';
import { currentScene, MainConst, MainType, screens } from '@/ui';
import { SiegeBattleManager } from './SiegeBattleManager';

const siege = SiegeBattleManager.instance;
const open = vi.spyOn(screens, 'open').mockReturnValue();
const cell = (x: number, values: Partial<CityMapInfoBean> = {}) =>
  CityMapInfoBean.create({ x, type: 19, host: 1, ...values });
const relations = () => [...siege.getRelationMap().values()].map(({ type }) => type);

/**
 * enter has to come first, as its request is what takes up the answer. Afterwards the mode is
 * SIEGE, in which visit would show nothing; hence the reset before each test.
 */
function load(cityId: number, ...cityMapInfoList: CityMapInfoBean[]) {
  siege.enter(cityId);
  answer({ bean: MapCityBean.create({ cityId, nationId: 3 }), cityMapInfoList });
}

const answer = (reply: Partial<CityMapFightResponse>) =>
  gameNet.emit(NetConst.City_getCityMap_Reader, CityMapFightResponse.create(reply));

beforeAll(() => startTestGame(siege));
beforeEach(() => {
  logIn();
  MainConst.mainType = MainType.WORLD;
  open.mockClear();
});

it("forgets the last city's relations", () => {
  load(1, cell(0), cell(1));
  load(2, cell(0, { type: 18 }), cell(1));
  // The cell of type 18 has no relation, so x 1 and y 0 is the only key. A "0_0" would be left
  // over from city 1.
  expect([...siege.getRelationMap().keys()]).toEqual(['1_0']);
});

it.each([
  ['the city tapped last, though the first answers too', () => {}, ['CityInfoView']],
  ['none to a player who has gone home', () => (MainConst.mainType = MainType.HOME), []],
])('shows %s', (_, meanwhile, opened) => {
  // Both requests are waiting at once. The first answer finds city 2 selected and is dropped, the
  // second fits its city.
  for (const cityId of [1, 2]) siege.visit(MapCityBean.create({ cityId }));
  meanwhile();
  answer({});
  expect(open).not.toHaveBeenCalled();
  answer({});
  expect(open.mock.calls.map(([name]) => name)).toEqual(opened);
});

it('leads nobody onto a siege map who has tapped a city meanwhile', () => {
  siege.enter(1);
  siege.visit(MapCityBean.create({ cityId: 2 }));
  answer({ bean: MapCityBean.create({ cityId: 1 }) });
  answer({});
  expect(open.mock.calls.map(([name]) => name)).toEqual(['CityInfoView']);
});

it('lists a march once, on its side of the moment, until it has gone home', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // The server's time has to follow the fake clock, or the delay until the departure would not
  // match the timers.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(() => Date.now());
  load(1, cell(0));
  const listed = (values: Partial<MapMarchBean> = {}) => {
    const march = MapMarchBean.create({ id: 7, cityId: 1, startTime: Date.now(), ...values });
    gameNet.emit(NetConst.CityMapMarchUpdate, CityMapMarchUpdate.create({ cityId: 1, march }));
    return [siege.getAllMarchList().length, siege.getDefendList().length];
  };
  // Id 7 stays a single entry throughout. With host 2 it is missing from the defenders, with host
  // 1 it is among them, and type 4 starts its way home.
  expect([listed({ hostId: 2 }), listed({ hostId: 1 }), listed({ hostId: 1, type: 4 })]).toEqual([
    [1, 0],
    [1, 1],
    [1, 1],
  ]);
  // The march leaves 10000 ms after its start: it is still listed at 9999 and gone one later.
  vi.advanceTimersByTime(9999);
  expect(siege.getAllMarchList()).toHaveLength(1);
  vi.advanceTimersByTime(1);
  expect(siege.getAllMarchList()).toEqual([]);
});

it('replaces pushed cells by their coordinates, for its own city only', () => {
  load(1, cell(1), cell(0));
  const cityMapInfoList = [cell(0, { host: 2, playerId: 1 })];
  gameNet.emit(NetConst.CityMapNpcUpdate, CityMapNpcUpdate.create({ cityId: 2, cityMapInfoList }));
  expect(siege.getPoints()).toEqual({ attack: 0, defend: 2 });
  gameNet.emit(NetConst.CityMapNpcUpdate, CityMapNpcUpdate.create({ cityId: 1, cityMapInfoList }));
  // Relations keep the order of loading, x 1 first. Cell 0 has gone from host 1 to host 2, which
  // moves the points from 0 and 2 to 1 and 1.
  expect([relations(), siege.getPoints()]).toEqual([[Relation.ENEMY, Relation.OWN], { attack: 1, defend: 1 }]);
});

it.each([
  [1, 'Main', Relation.OWN, [expect.stringContaining(Markup.of('<b>[颜色]甲').source)]],
  [1, 'Login', Relation.OWN, []],
  [2, 'Main', Relation.ENEMY, []],
] as const)('recolours the whole map when player %i takes the city (in %s)', (playerId, scene, relation, announced) => {
  currentScene.value = scene;
  load(1, cell(0, { type: 9 }), cell(1, { type: 22 }));
  // The name contains markup signs, and the dialog has to carry it in the form that Markup.of
  // gives it.
  const cityMapInfoBean = cell(0, { type: 9, host: 2, playerId, playerName: '<b>[颜色]甲' });
  gameNet.emit(
    NetConst.CityMapBattleResultUpdate,
    CityMapBattleResultUpdate.create({ cityId: 1, win: true, cityMapInfoBean }),
  );
  expect(relations()).toEqual([relation, relation]);
  expect(open.mock.calls.flatMap(([, text]) => (text instanceof Markup ? text.source : []))).toEqual(announced);
});
