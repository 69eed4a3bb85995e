/*
 * Calls `goToField` or `goToCity` first and then emits the server's reply by hand, since both
 * choose a place only once it comes. A mock map takes the place of the real one and records where
 * it is told to point. Each test compares that record, the messages shown and the state of the
 * hints.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet } from '@/net';
import {
  CityNationBean,
  CitysResponse,
  FiefInfoBean,
  FieldsResponse,
  MapDataByTypeResponse,
  NetConst,
  SimpleCityBean,
  SimpleFieldBean,
} from '@/protocol';
import { DialogCtrl, guide } from '@/ui';
import { goToCity, goToField } from './goTo';
import { worldMap } from './worldMap';

const HOME = { x: 141, y: 141 };
const pointAt = vi.fn();
const told = vi.spyOn(DialogCtrl.instance, 'showMsg').mockReturnValue();
/**
 * The `x` of each place pointed at, the number of messages, and whether hints are on.
 */
const outcome = () => [pointAt.mock.calls.map(([{ x }]) => x), told.mock.calls.length, guide.hinting];

beforeAll(async () => {
  await startTestGame();
  worldMap.fill({ pointAt, moveto: () => 0, MoveHeroXY() {}, zoomTo() {}, refresh() {} });
});
beforeEach(() => {
  logIn({ fiefs: [testFief({ fief: FiefInfoBean.create({ fiefId: 1, ...HOME }) })] });
  // Comes after the login, so that nothing from it is counted. It empties the call records but
  // leaves `showMsg` muted.
  vi.clearAllMocks();
});

it.each([
  [undefined, [143], 0, true],
  [5, [144], 0, true],
  [6, [], 1, false],
])('leads to the first field of kind %s that is not used up, or says that there is none', (type, ...expected) => {
  goToField(type);
  // These lie at `x` 142, 143 and 144. The first is used up (3 of 3), so no type leads to 143 and
  // type 5 to 144; type 6 matches none.
  const fields = [
    { type: 5, num: 3 },
    { type: 1, num: 0 },
    { type: 5, num: 2 },
  ].map((field, index) => SimpleFieldBean.create({ ...field, max: 3, x: 142 + index, y: 141 }));
  gameNet.emit(NetConst.Map_aroundFields_Reader, FieldsResponse.create({ fields }));
  expect(outcome()).toEqual(expected);
});

it('leads to the city that is nearest in pixels, and of a tie to the earlier', () => {
  goToCity(2);
  // Counted in cells the first is nearest, two off on each axis against three, but not in pixels.
  // The other two tie, and the stable sort keeps 144 ahead of 138.
  const citys = [
    { x: 143, y: 139 },
    { x: 144, y: 144 },
    { x: 138, y: 138 },
  ].map((cell) => CityNationBean.create(cell));
  gameNet.emit(NetConst.Map_getMapDataByType_Reader, MapDataByTypeResponse.create({ citys }));
  expect(outcome()).toEqual([[144], 0, true]);
});

it.each([
  [[SimpleCityBean.create({ x: 150 })], [150], 0, true],
  [undefined, [], 1, false],
])('leads to the first enemy city, or says that there is none (%#)', (citys, ...expected) => {
  // Without a type the order of the reply decides, not the distance; a missing list counts as
  // empty.
  goToCity();
  gameNet.emit(NetConst.Map_enemyAroundCitys_Reader, CitysResponse.create({ citys }));
  expect(outcome()).toEqual(expected);
});
