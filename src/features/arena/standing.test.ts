/*
 * Pins down the edge cases of the pure arena rules, which take the time, the heroes and the page
 * as plain arguments and so need no staging.
 */
import { expect, it } from 'vitest';
import { AthleticsPageResponse, HeroBean } from '@/protocol';
import { affordableTries, defendersAmong, obstacleToChallenge, reportDate } from './standing';

// The first row meets both obstacles, and the wait is the one named. A wait that ends exactly now
// counts as over, because 1000 > 1000 is false.
it.each([
  [1001, 20, '冷却中'],
  [1000, 20, '达到上限'],
  [1000, 19, undefined],
])('at 1000, a wait until %i with %i of 20 tries used gives %s', (cdTime, currTimes, obstacle) => {
  expect(obstacleToChallenge(AthleticsPageResponse.create({ cdTime, currTimes, maxTimes: 20 }), 1000)).toBe(obstacle);
});

// No hero has the id 99, and 6 is not on the page. That leaves 7, 5, 4, 3, 2 and 1, of which the
// cut to five drops the last.
it('shows the first five defenders, in the order of the fief', () => {
  const heroes = [7, 6, 5, 4, 3, 2, 1].map((id) => HeroBean.create({ id }));
  const page = AthleticsPageResponse.create({ athleticHeros: [99, 1, 2, 3, 4, 5, 7] });
  expect(defendersAmong(heroes, page).map(({ id }) => id)).toEqual([7, 5, 4, 3, 2]);
});

// 35 gold at a price of 10 buys 3 tries, and 9 gold buys none. A price of 0 gives 0 instead of a
// division by zero.
it('offers no tries while their price is unknown', () => {
  expect([affordableTries(35, 10), affordableTries(9, 10), affordableTries(35, 0)]).toEqual([3, 0, 0]);
});

// A short key yields only the parts it has: "/261" gives "26" and "1", and the missing day leaves
// no trailing dot.
it('reads as much of a date as a report key holds', () => {
  expect(['/2612/26/7', '/261', undefined].map(reportDate)).toEqual(['26.12.26', '26.1', '']);
});
