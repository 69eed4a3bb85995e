import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import {
  CityMapBattleResultUpdate,
  CityMapFightResponse,
  CityMapInfoBean,
  CityMapNpcUpdate,
  eventType,
  MapCityBean,
  NetConst,
} from '@/protocol';
import { Relation } from '@/rules/siege/cells';
import { Markup } from '@/rules/text';
import { currentScene, MainConst, MainType, screens } from '@/ui';
import { SiegeBattleManager } from './SiegeBattleManager';

const siege = SiegeBattleManager.instance;
const cell = (x: number, values: Partial<CityMapInfoBean> = {}) =>
  CityMapInfoBean.create({ x, type: 19, host: 1, ...values });
const relations = () => [...siege.getRelationMap().values()].map(({ type }) => type);

function load(cityId: number, ...cityMapInfoList: CityMapInfoBean[]) {
  siege.setCityBean(MapCityBean.create({ cityId, nationId: 3 }));
  gameNet.emit(NetConst.City_getCityMap_Reader, CityMapFightResponse.create({ cityMapInfoList }));
}

beforeAll(() => startTestGame(siege));
beforeEach(() => logIn());
afterEach(() => vi.restoreAllMocks());

it("forgets the last city's relations", () => {
  load(1, cell(0), cell(1));
  load(2, cell(0, { type: 18 }), cell(1));
  expect([...siege.getRelationMap().keys()]).toEqual(['1_0']);
});

it.each([
  [MainType.SIEGE, 1],
  [MainType.HOME, 0],
])('falls back to the world map only from a siege that cannot be entered again (mode %i)', (mode, switches) => {
  const switched = vi.fn();
  gameNet.on(eventType.openditu, switched, switched);
  MainConst.mainType = mode;
  gameNet.emit(NetConst.City_getCityMap_Reader, CityMapFightResponse.create({ ok: 2 }));
  gameNet.targetOff(switched);
  expect(switched).toHaveBeenCalledTimes(switches);
});

it('replaces pushed cells by their coordinates, for its own city only', () => {
  load(1, cell(1), cell(0));
  const cityMapInfoList = [cell(0, { host: 2, playerId: 1 })];
  gameNet.emit(NetConst.CityMapNpcUpdate, CityMapNpcUpdate.create({ cityId: 2, cityMapInfoList }));
  expect(siege.getPoints()).toEqual({ attack: 0, defend: 2 });
  gameNet.emit(NetConst.CityMapNpcUpdate, CityMapNpcUpdate.create({ cityId: 1, cityMapInfoList }));
  expect([relations(), siege.getPoints()]).toEqual([[Relation.ENEMY, Relation.OWN], { attack: 1, defend: 1 }]);
});

it.each([
  [1, 'Main', Relation.OWN, [expect.stringContaining(Markup.of('<b>[颜色]甲').source)]],
  [1, 'Login', Relation.OWN, []],
  [2, 'Main', Relation.ENEMY, []],
] as const)('recolours the whole map when player %i takes the city (in %s)', (playerId, scene, relation, announced) => {
  currentScene.value = scene;
  const open = vi.spyOn(screens, 'open').mockImplementation(() => {});
  load(1, cell(0, { type: 9 }), cell(1, { type: 22 }));
  const cityMapInfoBean = cell(0, { type: 9, host: 2, playerId, playerName: '<b>[颜色]甲' });
  gameNet.emit(
    NetConst.CityMapBattleResultUpdate,
    CityMapBattleResultUpdate.create({ cityId: 1, win: true, cityMapInfoBean }),
  );
  expect(relations()).toEqual([relation, relation]);
  expect(open.mock.calls.map(([, text]) => text instanceof Markup && text.source)).toEqual(announced);
});
