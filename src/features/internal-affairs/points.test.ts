/*
 * Checks the arithmetic for levels and settlers against one shared point, which has room for 110
 * more people.
 */
import { expect, it } from 'vitest';
import { MypBean, MypUpDescBean } from '@/protocol';
import { levelUpGains, reachWith, soldiersFor } from './points';

const point = MypBean.create({ level: 3, popCur: 90, popMax: 200 });

it('lists only what the next level changes', () => {
  const rows = (next: Partial<MypUpDescBean>) =>
    levelUpGains(point, MypUpDescBean.create(next)).map(({ id, value }) => `${id}:${value}`);
  // Ids follow the position before empty rows are dropped, so stock alone is still row 3.
  expect(rows({ level: 4, food: 60, stock: 500, pop: 5 })).toEqual(['1:4', '2:60', '3:500', '4:5']);
  expect(rows({ level: 3, stock: 500 })).toEqual(['3:500']);
});

// In the second case 90 + 297 is cut to 200, and 110 / 3 rounds up to 37.
it.each([
  { held: 10, perSoldier: 3, population: 120, sent: 10 },
  { held: 99, perSoldier: 3, population: 200, sent: 37 },
  { held: 0, perSoldier: 1, population: 90, sent: 0 },
])('settles $sent of $held soldiers', ({ held, perSoldier, population, sent }) => {
  expect(reachWith(point, held, perSoldier)).toBe(population);
  expect(soldiersFor(point, population, perSoldier)).toBe(sent);
});
