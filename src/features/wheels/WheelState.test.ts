/*
 * Checks the timetable of a spin and the state around it without drawing anything. One test takes
 * the length of the way straight from `planSpin`; the others run whole spins of a `WheelState`
 * under fake timers and read what is left.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { startTestGame } from '@/game/testing';
import { Scope } from '@/platform/Scope';
import { PlayerItem, RouletteItemBean } from '@/protocol';
import { BLINKS_MS, planSpin, SLOTS } from './spin';
import { WheelState } from './WheelState';

beforeAll(() => startTestGame());
afterEach(() => void vi.useRealTimers());

const slots = (...ids: string[]) =>
  ids.map((itemId) => RouletteItemBean.create({ item: PlayerItem.create({ itemId }) }));

// Position 1 takes 40 + 1 moves: 36 × 150 + 5 × 250 + 900 for the blinks = 7550 ms. A position
// past 20 counts as 20.
test.each([
  [1, 41, 7550],
  [20, 60, 10_400],
  [2 ** 31 - 1, 60, 10_400],
])('the way to position %i takes %i moves and %i ms', (position, count, ms) => {
  const { moves, stopsAt } = planSpin(position);
  expect([moves.length, stopsAt + BLINKS_MS]).toEqual([count, ms]);
});

test('a spin names the prize that it stopped on; slots that came meanwhile show afterwards', () => {
  vi.useFakeTimers();
  const wheel = new WheelState();
  const done = vi.fn();
  wheel.update({ dayMaxCount: 3, rris: slots('unknown', 'zhangu') });
  wheel.spin(2, new Scope(), done);
  wheel.update({ rris: slots('pige', 'wumu') });
  expect(wheel.prizes[1]?.name).toBe('战鼓');
  vi.runAllTimers();
  expect(done).toHaveBeenCalledExactlyOnceWith('战鼓');
  // The late list carries no `usedCount`, so the turn just used still counts: 3 - 1 = 2.
  expect([wheel.pointed?.name, wheel.turnsLeft, wheel.phase.value]).toEqual(['乌木', 2, 'resting']);
});

test.each([1, 10, 20])('after a stop at position %i the disc slows all the way to the next prize', (first) => {
  vi.useFakeTimers();
  const wheel = new WheelState();
  wheel.spin(first, new Scope(), vi.fn());
  vi.runAllTimers();
  wheel.spin(7, new Scope(), vi.fn());
  const { turned, shares } = wheel.travel.value;
  const strides = shares.slice(1).map((share, sample) => share - (shares[sample] ?? 0));
  const gains = strides.slice(1).map((stride, sample) => stride - (strides[sample] ?? 0));
  // Whatever came first, the disc ends at 126 slots in all, and 126 % 20 = 6. After position 1 it
  // rests at 60 and has 66 to go.
  expect([shares[0], shares.at(-1), turned % SLOTS]).toEqual([0, 1, 6]);
  expect(Math.max(...gains)).toBeLessThan(1e-9);
  expect(strides.at(-1)).toBeLessThan(Math.max(...strides) / 10);
});
