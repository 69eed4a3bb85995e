/*
 * Runs the "go there" routes through `QuestGPSManager.GPS` against a started test game, and checks
 * where each leads, which windows it closes and what it tells the player when it leads nowhere.
 * The nation quest is then tested for its cooling time and its reward lines. The game is started
 * once and its managers are shared, so a test that needs a certain state logs in again.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import {
  BuildingBean,
  BuildingConstants,
  GPSType,
  KeyValueBean,
  NetConst,
  PlayerItem,
  RandomQuestBean,
  RandomQuestUpdate,
} from '@/protocol';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { BaseView, DialogCtrl, guide, screens } from '@/ui';
import { buildingToRaise } from './goToPlots';
import { NationQuestManager } from './NationQuestManager';
import { QuestGPSManager } from './QuestGPSManager';
import { ROUTES } from './routes';

const { ARCHER_BUILDING_TYPE: WORKSHOP, UPGRADE_BUILDING_STATUS: UPGRADING } = BuildingConstants;
/**
 * The position comes first and the level second. Rows of the table below are idle unless they pass
 * a status.
 */
const workshop = (position: number, level: number, status = 0) =>
  BuildingBean.create({ type: WORKSHOP, position, level, status });

beforeAll(() => startTestGame(NationQuestManager.instance));
// The spies sit on shared singletons and the fake clock is global, so either would leak into the
// next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('navigation', () => {
  // Each row holds a name, the buildings, the level bound and the expected position. In the first
  // row, levels 2 at positions 2 and 3 tie, and the stable sort keeps position 2. In the third,
  // level 5 is not below the bound of 5, which leaves only the busy building.
  it.each([
    ['the first of the lowest', [workshop(1, 3), workshop(2, 2), workshop(3, 2)], 5, 2],
    ['an idle one before a lower busy one', [workshop(1, 2, UPGRADING), workshop(2, 4)], 5, 2],
    ['a busy one when no other is below the bound', [workshop(1, 5), workshop(2, 4, UPGRADING)], 5, 2],
    ['any level without a bound', [workshop(1, 20)], 0, 1],
    ['no fixed building', [workshop(-2, 1)], 0, undefined],
  ])('raises %s', (_, buildings, bound, position) => {
    expect(buildingToRaise(buildings, WORKSHOP, bound)?.position).toBe(position);
  });

  it.each([
    [GPSType.OpenArcherView, '没有多余的空地,也没有可解锁的地块'],
    [GPSType.OpenPlotUnlock, '所有空地已解锁'],
    [GPSType.OpenSpeedBuilding, '没有正在升级的建筑'],
    [GPSType.OpenSpeedTech, '没有正在升级的科技'],
    [GPSType.OpenSpeedbarrack, '没有正在招募的士兵'],
  ])('says so when kind %i has nowhere to lead', (kind, text) => {
    // No plot here is empty or locked. For `OpenArcherView` the 5 passed as `gid` is a level
    // bound, which the workshop of level 5 fails, so the search goes on to an empty plot, then to
    // a locked one, and ends in the toast.
    const hall = BuildingBean.create({ type: BuildingConstants.HALL_BUILDING_TYPE, level: 1 });
    logIn({ fiefs: [testFief({ buildings: [hall, workshop(1, 5)] })] });
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    QuestGPSManager.instance.GPS(kind, 5);
    // Comparing the whole list of calls proves that there was one toast only.
    expect(toast.mock.calls).toEqual([[text]]);
    expect(guide.hinting).toBe(false);
  });

  // The first route names its `screen`, so that window is spared. The second names none, and the
  // third kind has no entry in `ROUTES`; both close everything.
  it.each([
    [GPSType.OpenEquipHandleView, ['EquipHandleView']],
    [GPSType.OpenHeroCaptureView, []],
    [GPSType.OpemAttackCityguide, []],
  ])('closes what lies over the destination of kind %i, and leaves %j', (kind, left) => {
    class Window extends BaseView<unknown> {
      override render = () => null;
    }
    const names = ['EquipHandleView', 'EquipStrengthenDetailView'] as const;
    logIn();
    screens.register(Object.fromEntries(names.map((name) => [name, Window])));
    for (const name of names) screens.open(name, undefined);
    QuestGPSManager.instance.GPS(kind, 0);
    expect(names.filter((name) => screens.isOpen(name))).toEqual(left);
    // Windows left open or registered would reach the tests that follow.
    screens.clear();
  });

  // The route itself has no `feature`, so `GPS` runs it both times, and the decision falls in
  // `findField`.
  it('looks for a field before the feature opens only in the tutorial, and then shows no hint', () => {
    logIn();
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const search = vi.spyOn(request, 'map_aroundFields');
    QuestGPSManager.instance.GPS(GPSType.AttackFiled, 1);
    expect(search).not.toHaveBeenCalled();
    guide.running = true;
    QuestGPSManager.instance.GPS(GPSType.AttackFiled, 1);
    expect(search).toHaveBeenCalledOnce();
    expect(guide.hinting).toBe(false);
  });

  it('knows the way of every route of the where-to-get table', () => {
    const routes = Object.values(JsonLoad.instance.getData('itemget') ?? {}).flatMap((kind) =>
      Object.values(kind).flat(),
    );
    // A table that failed to load becomes an empty list, with which the next check would pass
    // without testing anything.
    expect(routes).not.toEqual([]);
    expect(routes.filter(({ mid }) => !ROUTES[mid])).toEqual([]);
  });
});

describe('the nation quest', () => {
  const manager = NationQuestManager.instance;

  it.each([
    [{ cdSeconds: 60 }, 30],
    [{ cdSeconds: 60, finish: true }, 30],
    [{ cdSeconds: 60, finish: true, appear: true }, 0],
    [{ cdSeconds: -5 }, 0],
  ])('%o has, half a minute after it came, %i s to cool', (values, left) => {
    // The clock is faked before the push, so exactly 30 s lie between its arrival and the reading.
    vi.useFakeTimers();
    gameNet.emit(NetConst.RandomQuestUpdate, RandomQuestUpdate.create({ randomQuest: RandomQuestBean.create(values) }));
    vi.advanceTimersByTime(30_000);
    expect(manager.getCoolingLeft()).toBe(left);
  });

  it('turns the items that stand for resources into resource lines, and leaves the record alone', () => {
    const items = ['tongqianbao2', 'daliangshibao', 'pige'].map((itemId) => PlayerItem.create({ itemId, count: 7 }));
    const quest = RandomQuestBean.create({ items, equips: [KeyValueBean.create({ id: 'sword' })], gold: 5 });
    // `toMatchObject` also compares the length of arrays, so the quest's `gold: 5` must add no
    // line of its own.
    expect(manager.getQuestAward(quest)).toMatchObject([
      { itemId: '1', count: 7 },
      { itemId: '2', count: 7 },
      { itemId: 'pige' },
      { id: 'sword' },
    ]);
    // The conversion has to work on copies, for the record is still in use after it.
    expect(items[0]?.itemId).toBe('tongqianbao2');
  });
});
