/*
 * Runs the recruiting cuts of troop buildings against the real tables, which must be loaded before
 * `init` reads them.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadTables } from '../loadTablesFromDisk';
import { BarrakcsManager } from './BarrakcsManager';

const barracks = BarrakcsManager.instance;

beforeAll(() => loadTables().then(() => barracks.init()));

// A troop without a time at that level takes off 0 seconds.
test.each([
  [5, 16, 1, 0],
  [5, 16, 3, 6],
  [5, 10, 5, 0],
  [6, 20, 8, 11],
  [5, 0, 1, 0],
  [5, 1, 9, 0],
])('building %i at level %i takes off troop %i: %i s', (type, level, troopId, seconds) => {
  expect(barracks.getruletroop(type, level, troopId)).toBe(seconds);
});

test('only the buildings of the type that stand on plots count', () => {
  const buildings = [
    { type: 5, level: 4, position: 1 },
    { type: 5, level: 7, position: 2 },
    { type: 5, level: 12, position: -2 },
    { type: 6, level: 9, position: 3 },
  ];
  // Position -2 is no plot, so the highest level is 7, not 12, and the 5 seconds come from levels
  // 4 and 7 alone.
  expect([barracks.getMaxLevel(buildings, 5), barracks.getReduction(buildings, 5, 1)]).toEqual([7, 5]);
  expect([barracks.getMaxLevel([], 5), barracks.getReduction([], 5, 1)]).toEqual([1, 0]);
});
