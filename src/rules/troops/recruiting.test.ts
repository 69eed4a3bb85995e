/*
 * Checks the limits on a batch and the time per troop, using plain numbers without any tables.
 */
import { expect, it } from 'vitest';
import { batchCap, recruitLimit, recruitSeconds } from './recruiting';

const PLENTY = { freePeople: 10_000, copper: 1e6, food: 1e6 };

it.each([
  ['the batch', {}, 700],
  ['free people', { freePeople: 35 }, 35],
  ['an overfull fief', { freePeople: -20 }, 0],
  ['copper', { copper: 90 }, 4],
  ['food', { food: 199 }, 1],
])('recruiting is limited by %s', (_, means, limit) => {
  // The cap is 10 * 10 + 50 * 12 = 700; 90 copper at 20 each pays for 4.
  expect(recruitLimit({ copper: 20, food: 100 }, batchCap(10, 12), { ...PLENTY, ...means })).toBe(limit);
});

it('rounds the time up after each cut, and never goes below a second', () => {
  const cuts = { city: 10, vip: 0, tech: 2, buildings: 1 };
  // 22.5 rounds to 23, 22.54 to 23 again, and the buildings take off 1.
  expect(recruitSeconds(25, cuts)).toBe(22);
  expect(recruitSeconds(25, cuts, (seconds) => seconds)).toBeCloseTo(21.05);
  expect(recruitSeconds(25, { ...cuts, buildings: 40 })).toBe(1);
});
