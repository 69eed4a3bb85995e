/*
 * Checks the fill of the chest bar, the order of making up and its price with plain numbers.
 */
import { expect, test } from 'vitest';
import { SignDayBean } from '@/protocol';
import { reSignPrice } from '@/rules/activities/reSignPrice';
import { chestBarFraction, firstMissed } from './calendar';

// With 15 signed, the chest at 20 is next: two full stages plus (15 - 10) / (20 - 10) make 2.5 of
// 4, or 0.625.
test.each([
  [0, 0],
  [5, 0.25],
  [15, 0.625],
  [27, 1],
])('%i signed days fill %f of the bar', (signed, fraction) => {
  expect(chestBarFraction([5, 10, 20, 25], signed)).toBe(fraction);
});

test('only the earliest missed day can be made up, and never today', () => {
  const days = [1, 1, 0, 1, 0].map((isget, index) => SignDayBean.create({ id: index + 1, isget }));
  expect([7, 3].map((today) => firstMissed(days, today)?.id)).toEqual([3, undefined]);
});

// Six steps of 300 silver give 1800; a seventh would give 2100, so the ceiling of 2000 shows.
test('making up grows dearer up to a ceiling', () => {
  expect([0, 5, 6].map(reSignPrice)).toEqual([
    { silver: 300, gold: 30 },
    { silver: 1800, gold: 180 },
    { silver: 2000, gold: 200 },
  ]);
});
