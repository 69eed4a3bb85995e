/*
 * Pins the price formulas to worked figures, mostly at the points where rounding or a lower bound
 * changes the result. The functions are pure, so no tables are loaded first.
 */
import { expect, test } from 'vitest';
import { FiefLogic } from './FiefLogic';
import { HeroLogic } from './HeroLogic';
import { ProduceLogic } from './ProduceLogic';
import { RateLogic } from './RateLogic';
import { ResourceLogic } from './ResourceLogic';
import { TechLogic } from './TechLogic';

const heroOf = (attributes: number) => ({ power: attributes, intelli: 0, manage: 0 });

test('cost units round down into gold, resources round up', () => {
  // 4.5 units make 13.5 gold, cut to 13, and 0.2 units make 0.6, cut to 0.
  expect([-1, 0.2, 4.5].map(RateLogic.GoldRate)).toEqual([0, 0, 13]);
  expect([-1, 0.2, 12.2].map(RateLogic.GoldByRes)).toEqual([0, 1, 13]);
});

// A job is charged for at least one quarter hour, 2 units at 3 gold, even when no time is left;
// the arena is free then. Half a second past 900 begins a second quarter.
test.each([
  [-5, 6, 0],
  [0, 6, 0],
  [900, 6, 6],
  [900.5, 12, 12],
  [3601, 30, 30],
])('skipping %d s costs %i gold for a job and %i for the arena', (seconds, job, arena) => {
  expect(ProduceLogic.getSpeedBuildingGoldCost(seconds)).toBe(job);
  expect(ProduceLogic.getSpeedAthleticGoldCost(seconds)).toBe(arena);
});

test("copper per gold keeps the server's rounding error", () => {
  // In floating point 7 / 100 * 10000 comes out slightly above 700, and rounding up makes it 701.
  expect([0, 1, 7, 8, 14, 100].map(ResourceLogic.oneGoldBuyCopper)).toEqual([0, 100, 701, 800, 1401, 10_000]);
});

test('food and copper exchange at ten to one', () => {
  expect([-1, 3].map(ResourceLogic.copperExchFood)).toEqual([0, 30]);
  // Zero food gives 1, not 0, because `yieldOf` falls back to 1 for amounts that are not positive.
  expect([0, 5, 15].map(ResourceLogic.foodConvertCopper)).toEqual([1, 0.5, 1.5]);
});

// At level 1 a gold buys 100 copper, so 250 takes 3 units at 3 gold each. At level 0 it buys none,
// and `startedUnits` answers 0 instead of dividing by zero.
test.each([
  [250, 1, 9],
  [200, 1, 6],
  [201, 2, 6],
  [20_500, 10, 63],
  [0, 5, 0],
  [250, 0, 0],
])('research for %i copper at level %i costs %i gold', (copper, level, gold) => {
  expect(TechLogic.upLvNeedGold(copper, level)).toBe(gold);
});

test('a hero costs more with every 300 attribute points begun', () => {
  const prices = [0, 300, 301, 600, 601].map((sum) => HeroLogic.hireNeedCopper(heroOf(sum)));
  expect(prices).toEqual([0, 10_000, 20_000, 20_000, 30_000]);
});

test('persuasion', () => {
  expect([10, 7, 3, 0].map((level) => HeroLogic.persuadeNeedGold(heroOf(450), level))).toEqual([40, 58, 134, 0]);
  expect([0, 4].map(HeroLogic.legionPersuadeNeedLegionMoney)).toEqual([1000, 5000]);
});

test.each([
  [100, 30, 5],
  [100, 31, 7],
  [0, 0, 0],
])('curing %i troops and skipping %i minutes costs %i gold', (count, minutes, gold) => {
  expect(HeroLogic.cureInjureTroopNeedGold(count, 20, 10, minutes)).toBe(gold);
});

test('further fiefs', () => {
  expect([0, 25, 90, 200].map(FiefLogic.getMaxFiefCount)).toEqual([1, 3.5, 10, 10]);
  expect([1, 2, 3, 5].map(FiefLogic.getCreateFiefNeedRes)).toEqual([2000, 2000, 4000, 16_000]);
});
