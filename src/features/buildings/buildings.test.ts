/*
 * Checks the rules behind the building screens without drawing them: what blocks an upgrade, what
 * the last and first levels show, and how buildings are grouped and summed up. The game is started
 * once for all tests, and settle logs in with a new fief where a test depends on the hall, the
 * queue or a buff. The other tests pass plain beans straight to the functions.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { BuffConstants, BufferBean, BuildingBean, BuildingConstants, ResourceBean } from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { statusLine, upgradeLines } from './BuildingView';
import { buildingGroups, groupStatus } from './buildingGroups';
import { limitLine, ruleLines } from './effectLines';
import { upgradePlan } from './upgradePlan';

const [HALL, HOUSES, FARM, CAMP] = [1, 2, 3, 5];
const building = (type: number, level: number, position = 1, status = 0) =>
  BuildingBean.create({ type, level, position, status });
/**
 * Fills one place in the build queue, as a farm being upgraded.
 */
const busy = (position: number) => building(FARM, 1, position, BuildingConstants.UPGRADE_BUILDING_STATUS);

/**
 * The busy farms take positions from 10 up, clear of the hall at 0. Copper and food are plentiful,
 * so a shortage can't be what a test meets.
 */
function settle(hallLevel: number, running = 0, hasBuff = false) {
  const buildings = [building(HALL, hallLevel, 0), ...Array.from({ length: running }, (_, index) => busy(10 + index))];
  const buffers = hasBuff ? [BufferBean.create({ typeId: BuffConstants.FIEF_INCREASE_CONSTRUCT_LIMIT })] : [];
  logIn({ fiefs: [testFief({ buildings, buffers })], resource: ResourceBean.create({ copper: 1e6, food: 1e6 }) });
}

beforeAll(() => startTestGame());

describe('the next level of a building', () => {
  // The rows follow the order in which upgradePlan looks for obstacles. The first two also have a
  // full queue, yet report the level limit and the hall, which come earlier. Houses at 7 need hall
  // 8, and the buff raises the queue from 2 places to 5. The hall row passes at hall level 7
  // because the hall does not wait for itself.
  it.each([
    [HOUSES, 20, 20, 2, false, '建筑已满级'],
    [HOUSES, 7, 7, 2, false, '官府8级解锁'],
    [HOUSES, 7, 8, 2, false, '队列已满2/2'],
    [HOUSES, 7, 8, 5, true, '队列已满5/5'],
    [HOUSES, 7, 8, 2, true, '原始时间'],
    [HALL, 7, 7, 0, false, '原始时间'],
  ])('type %i at %i, hall %i, %i running, buff %s: %s', (type, level, hall, running, hasBuff, status) => {
    settle(hall, running, hasBuff);
    expect(statusLine(upgradePlan({ type, level }))).toContain(status);
  });

  it('costs nothing at the last level, where only the hall still has a line', () => {
    // No rule is looked up past the last level, so both costs fall back to 0.
    expect(upgradePlan({ type: FARM, level: 20 }).cost).toEqual({ copper: 0, food: 0 });
    expect(upgradeLines(building(HALL, 20))).toMatchObject([{ before: '20', after: '20' }]);
    expect([FARM, CAMP].flatMap((type) => upgradeLines(building(type, 20)))).toEqual([]);
  });

  it('counts a first level from nothing', () => {
    // Expected values are read from the rule table, so the test holds when the game's numbers
    // change.
    const rule = BuildingTypeManager.instance.getRule(FARM, 1);
    expect([limitLine(FARM, 0, 1), ...ruleLines(FARM, 0, 1)]).toEqual([
      { name: '粮食上限', before: '0', after: `${rule?.designateMax}` },
      { name: '粮食基础产量', before: '0/小时', after: `${rule?.effectNumber}/小时` },
    ]);
  });
});

describe('the list of all buildings', () => {
  it('leaves out plots, fixed buildings and what is fully grown', () => {
    // Types 0 and -1, position -2 and level 20 each rule a building out. The hall is listed last
    // but must come first in the result.
    const all = [
      building(FARM, 2),
      building(0, 0),
      building(-1, 0),
      building(CAMP, 1, -2),
      building(HOUSES, 20),
      building(HALL, 3, 0),
    ];
    expect(buildingGroups(all).map(({ type }) => type)).toEqual([HALL, FARM]);
  });

  it('says how a group stands', () => {
    settle(5);
    const falling = building(FARM, 1, 3, BuildingConstants.DOWN_BUILDING_STATUS);
    // In the first group the free farm at level 1 decides, not the busy one. In the last, the free
    // farm at level 5 would need hall 6, and settle gave 5.
    const groups = [[busy(2), building(FARM, 1)], [busy(2), falling], [falling], [busy(2), building(FARM, 5)]];
    expect(groups.map(groupStatus)).toEqual(['可升级', '升级中', '拆除中', '条件不满足']);
  });
});
