/*
 * Checks the waiting time, copper and gold of curing on made-up entries, with a clock that stands
 * at 0.
 */
import { expect, it } from 'vitest';
import { InjurePlayerTroop } from '@/protocol';
import { cureAllGold, cureFigures } from './curing';

const clock = { now: 0, shorten: (minutes: number) => minutes };
/**
 * With the clock at 0, `nextTime` leaves 30 seconds of the running step.
 */
const wounded = (count: number, mins = 3) =>
  InjurePlayerTroop.create({ count, mins, num: 10, copper: 4, nextTime: 30_000 });

// 25 wounded at 10 a step leave two steps after the running one: 2 * 3 minutes + 30 s = 390 s, and
// 100 copper over 6 minutes rounds to 17.
it.each([
  ['the steps after the running one', [wounded(25)], { wounded: 25, copperPerMinute: 17, copper: 100, seconds: 390 }],
  ['the running step alone', [wounded(5)], { wounded: 5, copperPerMinute: 7, copper: 20, seconds: 30 }],
  ['no rate for a step of no time', [wounded(5, 0)], { wounded: 5, copperPerMinute: 0, copper: 20, seconds: 30 }],
  [
    'one step where a step cures nobody',
    [{ ...wounded(5), num: 0 }],
    { wounded: 5, copperPerMinute: 7, copper: 20, seconds: 30 },
  ],
  [
    'the longest of the waits',
    [wounded(5), wounded(25)],
    { wounded: 30, copperPerMinute: 24, copper: 120, seconds: 390 },
  ],
])('the figures count %s', (_, entries, figures) => {
  expect(cureFigures(entries, clock)).toEqual(figures);
});

it('charges for each quarter of an hour that is begun', () => {
  const entries = [wounded(25, 15)];
  // Half a minute begins one quarter, for 2 gold.
  expect(cureAllGold([wounded(5, 15)], 1, clock)).toBe(2);
  // 2 * 15 + 0.5 = 30.5 minutes begin a third quarter; one extra step makes 45.5, a fourth.
  expect(cureAllGold(entries, 1, clock)).toBe(6);
  expect(cureAllGold(entries, 1, clock, 1)).toBe(8);
  // Steps of 12 minutes give 24.5, so two quarters.
  expect(cureAllGold(entries, 1, { ...clock, shorten: (minutes) => minutes * 0.8 })).toBe(4);
});
