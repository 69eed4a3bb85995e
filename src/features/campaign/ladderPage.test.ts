/*
 * Pins down the page arithmetic of the ladder with a small one of 20 stages, four pages of five.
 */
import { expect, it } from 'vitest';
import { ExerBean, PlayerExerBean } from '@/protocol';
import { chestState, hasChestBefore, hasNextPage, pageOf, stageState, stageToShow } from './ladderPage';

const stage = (exerId: number) => ExerBean.create({ exerId });
/**
 * maxExerId is the next stage to fight, so 21 means that all 20 are beaten. hasExerId lists the
 * claimed chests, separated by commas.
 */
const at = (maxExerId: number, hasExerId = '') => PlayerExerBean.create({ maxExerId, maxExer: 20, hasExerId });

it.each([
  [0, 6, 2],
  [5, 12, 1],
  [12, 3, 1],
  [99, 21, 4],
  [0, 21, 4],
])('opens for stage %i, with stage %i next, on page %i', (gid, next, page) => {
  expect(pageOf(stageToShow(gid, at(next)))).toBe(page);
});

it('turns the page only once its last stage is beaten, and never beyond the end of the ladder', () => {
  expect(hasNextPage([stage(5)], at(5))).toBe(false);
  expect(hasNextPage([stage(5)], at(6))).toBe(true);
  expect(hasNextPage([stage(20)], at(21))).toBe(false);
  // With the ladder finished there is no stage 21 to mark, so the last one stays current.
  expect(stageState(stage(20), at(21))).toBe('current');
});

// The third case has a beaten stage 5 without a chest; in the fourth, 5 is claimed but 10 still
// waits.
it.each([
  [1, [], at(6), false],
  [2, [], at(6), true],
  [2, [5], at(6), false],
  [3, [], at(11, '5'), true],
  [3, [], at(11, '5,10'), false],
])(
  'points back from page %i, where stages %j have no chest, to one that waits (%#)',
  (page, bare, progress, points) => {
    expect(hasChestBefore(page, bare, progress)).toBe(points);
  },
);

// The claimed '15' contains the digit 5 but must not count as stage 5, so ids have to be compared
// whole.
it.each([
  [at(5), 'waiting'],
  [at(16, '15'), 'ready'],
  [at(16, '10,5'), 'claimed'],
])('tells the state of the first chest (%#)', (progress, state) => {
  expect(chestState(stage(5), progress)).toBe(state);
});
