/*
 * Tests the home map through its buildings: what a tap opens, how pushes change it, and how work
 * in progress is shown. Each test logs in with a fief, mostly TOWN, builds a new FiledMap and
 * reaches it through homeMap.current. Screens, messages and speed-ups are replaced by spies that
 * write into one list, so a test compares what the player would have seen.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { homeMap } from '@/game/home/homeMap';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { TechManager } from '@/game/tech/TechManager';
import { logIn, startTestGame, TEST_FIEF_ID, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { Camera } from '@/platform/canvas/Camera';
import { overlaps, rectAround } from '@/platform/canvas/geometry';
import {
  BuildingBean,
  BuildingUpdate,
  type FiefDataBean,
  FieldEnemyBean,
  FieldEnemyUpdate,
  InjurePlayerTroop,
  NetConst,
  PlayerExerBean,
  PlayerLockExerBean,
  ViewExerResponse,
} from '@/protocol';
import { HOME_GROUND } from '@/rules/buildings/homeGround';
import { DialogCtrl, screens } from '@/ui';
import { FiledMap } from './FiledMap';
import { HomeSites } from './HomeSites';
import { progressOf, type Work, workOf } from './slotWork';

const building = (position: number, type: number, more: Partial<BuildingBean> = {}) =>
  BuildingBean.create({ position, type, level: 1, ...more });
/**
 * Position 0 is the hall, negative positions are the fixed buildings and positive ones the plots.
 * Type 0 is an empty plot and type -1 one that is not open yet.
 */
const TOWN = [
  building(0, 1, { level: 15 }),
  building(-1, 4, { status: 1 }),
  building(-2, 5),
  building(-3, 6),
  building(-4, 7),
  building(1, 0),
  building(2, 2),
  building(3, 2, { status: 3 }),
  building(4, 5, { status: 2 }),
  building(9, -1, { t8: '3001' }),
  building(10, -1, { t8: '3002' }),
  building(11, -1, { t8: '3003' }),
];

let map: FiledMap;
let seen: unknown[];

function start(fief: Partial<FiefDataBean> = {}) {
  // The player stands at 3001, so plot 9 is about to open, plot 10 with 3002 is the next to fight
  // for, and plot 11 with 3003 has to wait for it.
  logIn({
    fiefs: [testFief({ buildings: TOWN, ...fief })],
    playerExer: PlayerExerBean.create({ maxExerId: 50 }),
    playerLockExer: PlayerLockExerBean.create({ maxExerId: 3001 }),
  });
  map = new FiledMap('FiledMap');
  map.init();
}
const push = (changed: BuildingBean, fiefId = TEST_FIEF_ID) =>
  gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ building: changed, fiefId }));

beforeAll(() => startTestGame(PlotUnlockManager.instance));
beforeEach(() => {
  seen = [];
  // Keeps the first argument only, which is the screen's name or the message's text.
  const note = (what: unknown) => void seen.push(what);
  vi.spyOn(screens, 'open').mockImplementation(note);
  vi.spyOn(DialogCtrl.instance, 'showMsg').mockImplementation(note);
  vi.spyOn(DialogCtrl.instance, 'showConfirmDialog').mockImplementation(note);
  // Notes a fixed phrase in place of the building that is passed in.
  vi.spyOn(SpeedUpManager.instance, 'openSpeedBuilding').mockImplementation(() => note('speed up building'));
  vi.spyOn(SpeedUpManager.instance, 'openSpeedProduce').mockImplementation(() => note('speed up recruiting'));
});
afterEach(() => {
  map.destroy();
  vi.restoreAllMocks();
});

describe('a tap', () => {
  it.each([
    ['the hall', 0, ['BuildingView']],
    ['the academy, even while it researches', -1, ['TechListView']],
    ['the barracks', -2, ['BarracksListView']],
    ['an idle hospital', -4, ['暂无伤兵医治']],
    ['an empty plot', 1, ['BuildView']],
    ['a building site', 3, ['speed up building']],
    ['a camp that recruits', 4, ['speed up recruiting']],
    ['a plot about to open', 9, []],
    ['a later plot', 11, ['请开拓前一个土地']],
  ])('on %s', (_, position, expected) => {
    start();
    homeMap.current?.getBuildingByPosition(position)?.show();
    expect(seen).toEqual(expected);
  });

  it('on a name plate or a progress bar goes to its building', () => {
    start();
    const sites = new HomeSites(new Camera({ bounds: rectAround({ x: 0, y: 0 }, HOME_GROUND) }));
    // Takes the centre of every label area along with the name of the building that it should lead
    // to.
    const labels = sites.all.flatMap(({ name, labelAreas = [] }) => labelAreas.map(({ centre }) => ({ name, centre })));
    expect(labels.map(({ centre }) => sites.testNode(centre)?.name)).toEqual(labels.map(({ name }) => name));
    // Plot 3 is being built on, so it has a progress bar besides its name plate.
    expect(sites.slots.find(({ row }) => row === 3)?.labelAreas).toHaveLength(2);
  });

  it.each([
    ['previews the battle for the next plot', false, {}, ['EnemyInfoResListView']],
    ['tells of a refusal', false, { ok: -1, errorMsg: '不行' }, ['不行']],
    ['opens nothing once the player has tired of waiting', true, {}, []],
  ])('%s', (_, isAbandoned, reply, expected) => {
    start();
    const scout = vi.spyOn(request, 'building_viewNpc');
    homeMap.current?.getBuildingByPosition(10)?.show();
    // The id is the t8 of plot 10, sent as a number.
    expect(scout.mock.calls).toEqual([[3002]]);
    // The spy's recorded result is the request itself; marking it abandoned before the reply
    // stands for a player who no longer waits.
    Object.assign(scout.mock.results[0]?.value, { isAbandoned });
    gameNet.emit(NetConst.Building_viewNpc_Reader, ViewExerResponse.create(reply));
    expect(seen).toEqual(expected);
  });

  it('opens the hospital when there are wounded', () => {
    // The same hospital only gives a message in the table above, where nobody is wounded.
    start({ injureTroops: [InjurePlayerTroop.create({ troopId: 1, count: 5 })] });
    homeMap.current?.getBuildingByPosition(-4)?.show();
    expect(seen).toEqual(['GodView']);
  });
});

it('follows pushes for the fief in view only, and never lowers the research cap', () => {
  start();
  push(building(2, 4, { level: 9, status: 3 }), TEST_FIEF_ID + 1);
  // The push was for another fief, and the academy at -1 is researching rather than being
  // upgraded, so there is nothing to find.
  expect(homeMap.current?.getBuildingByUpDate(4)).toBeUndefined();
  push(building(2, 4, { level: 6, status: 3 }));
  // The level falls from 6 to 4, but the research cap must stay at 6.
  push(building(2, 4, { level: 4, status: 3 }));
  expect(homeMap.current?.getBuildingByUpDate(4)?.row).toBe(2);
  expect(TechManager.instance.getTechLevel()).toBe(6);
});

it('leaves out what the layout has no place for, and finds by type among the plots only', () => {
  start();
  const enemyList = [7, 3].map((index) => FieldEnemyBean.create({ index, type: 2, x: index, y: 1 }));
  gameNet.emit(NetConst.FieldEnemyUpdate, FieldEnemyUpdate.create({ enemyList }));
  // The node's place comes from the layout and not from the x and y that the enemy carries.
  expect(homeMap.current?.getSweepNode()?.at).toEqual({ x: 620, y: -940 });
  // TOWN has a building at -3, but the layout has no site for it.
  expect(homeMap.current?.getBuildingByPosition(-3)).toBeUndefined();
  // The hall and the hospital exist but are not plots. Of the two plots with type 2, the first is
  // returned.
  expect([1, 2, 7].map((type) => homeMap.current?.getBuildingByType(type)?.row)).toEqual([undefined, 2, undefined]);
});

describe('work', () => {
  it('has its bar clear of every name plate, whichever plots are busy', () => {
    const plots = Array.from({ length: 36 }, (_, index) => building(index + 1, 5, { status: 3 }));
    start({ buildings: plots });
    const { slots } = new HomeSites(new Camera({ bounds: rectAround({ x: 0, y: 0 }, HOME_GROUND) }));
    // As they are drawn: a plate of three characters and a level, and the bar without its margin for fingers.
    const drawn = slots.flatMap(({ row, labelAreas: [plate, bar] }) =>
      plate && bar
        ? {
            row,
            plate: rectAround(plate.centre, { width: 43, height: 137 }),
            bar: rectAround(bar.centre, { ...bar, height: 36 }),
          }
        : [],
    );
    // Makes sure that no plot was dropped for want of a bar, which would let the next check pass
    // too easily.
    expect(drawn).toHaveLength(36);
    // Every bar is compared with every plate, its own included, so the result holds for any mix of
    // busy plots.
    expect(drawn.filter(({ bar }) => drawn.some(({ plate }) => overlaps(bar, plate))).map(({ row }) => row)).toEqual(
      [],
    );
  });

  it('has no bar while its record is missing', () => {
    start();
    // Both statuses say that work goes on, but the login brought no record of research or
    // recruiting to take times from.
    expect([workOf(building(-1, 4, { status: 1 })), workOf(building(-2, 5, { status: 2 }))]).toEqual([
      undefined,
      undefined,
    ]);
  });

  // Each work takes 1000 s and the time is 0, so 600 s left means 0.4 done. An upgrade becomes
  // free at 600 s and not yet at 600.5; dismantling is not free even then. The first case is
  // really 0.3995, which closeTo accepts at two decimals.
  it.each<[Work['kind'], number, number, boolean]>([
    ['upgrade', 600.5, 0.4, false],
    ['upgrade', 600, 0.4, true],
    ['dismantle', 600, 0.4, false],
    ['research', -5, 1, false],
  ])('%s with %d s left is %d done; free: %s', (kind, left, done, isFree) => {
    const progress = progressOf({ kind, seconds: 1000, finishTime: left * 1000 }, 0);
    expect(progress).toMatchObject({ done: expect.closeTo(done), isFree });
  });
});
