/*
 * Checks the upgrade conditions, the build queue, the build time and the food output of a fief
 * against the real game tables. The fixtures are a hall of level 8 and a farm of level 7, and each
 * case changes one condition of an upgrade that would otherwise be allowed.
 */
import { beforeAll, expect, test } from 'vitest';
import { BufferBean, BuildingBean, FiefDataBean } from '@/protocol';
import { initRules } from '../initRules';
import { loadTables } from '../loadTablesFromDisk';
import { BuildingTypeManager } from './BuildingTypeManager';
import { FiefUtil } from './FiefUtil';
import { FieldInfoUtil } from './FieldInfoUtil';

const hall = BuildingBean.create({ type: 1, level: 8, position: 0 });
const farm = BuildingBean.create({ type: 3, level: 7, position: 1 });
/**
 * One building being upgraded and one being dismantled, which together take two places in the
 * queue.
 */
const running = [3, 4].map((status) => BuildingBean.create({ type: 2, position: status, status }));
const rich = { food: 1e9, copper: 1e9 };

const fiefOf = (buildings: BuildingBean[], ...buffs: number[]) =>
  FiefDataBean.create({ buildings, buffers: buffs.map((typeId) => BufferBean.create({ typeId })) });

beforeAll(() => loadTables().then(initRules));

// The farm may go from 7 to 8 under a hall of 8, but not from 8 to 9.
test.each<[string, Partial<BuildingBean>, boolean]>([
  ['below the hall', {}, true],
  ['level with the hall', { level: 8 }, false],
  ['that is the hall', hall, true],
  ['that is producing', { status: 2 }, true],
  ['that is being upgraded', { status: 3 }, false],
  ['on a fixed position', { position: -1 }, false],
  ['at the end of the table', { type: 1, level: 40 }, false],
])('upgrading a building %s', (_, changes, allowed) => {
  expect(FiefUtil.getIsBuild(BuildingBean.create({ ...farm, ...changes }), fiefOf([hall]), rich)).toBe(allowed);
});

test('an upgrade needs its whole price', () => {
  const { food = 0, copper = 0 } = BuildingTypeManager.instance.getRule(3, 8) ?? {};
  const stores = [
    { food, copper },
    { food: food - 1, copper },
    { food, copper: copper - 1 },
  ];
  expect(stores.map((store) => FiefUtil.getIsBuild(farm, fiefOf([hall]), store))).toEqual([true, false, false]);
});

test('an upgrade and a dismantling fill the queue unless the fief has the queue buff', () => {
  expect(FiefUtil.getIsBuild(farm, fiefOf([hall, ...running], 2), rich)).toBe(false);
  expect(FiefUtil.getIsBuild(farm, fiefOf([hall, ...running], 1), rich)).toBe(true);
  expect(FieldInfoUtil.hasQueueRoom(FiefDataBean.create())).toBe(true);
});

test('the cuts of the build time multiply', () => {
  // 480 less 10% is 432, and 432 less 5% is 410.4; adding the cuts to 15% would give 408.
  expect(FieldInfoUtil.buildTime(480, 10, 5)).toBe(410.4);
});

test('food output takes its own technology and buff, and no city bonus of another kind', () => {
  // If the rule were missing, NaN would be expected while the output counts 0, so the test would
  // fail.
  const perFarm = BuildingTypeManager.instance.getRule(3, 7)?.effectNumber ?? Number.NaN;
  const bonuses = { techValue: (type: number) => (type === 1 ? 20 : 90), cityPercent: 60 };
  // The factor is 1.2 for the technology times 1.25 for the buff. The 60 stays out because the
  // fief has no effect set.
  expect(FiefUtil.getFoodHour(fiefOf([hall, farm, farm], 3), bonuses)).toBe(2 * perFarm * 1.5);
});
