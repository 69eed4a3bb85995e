/*
 * Checks the pure calculations behind the replay with worked values: headings and their clips, the
 * thinning of formations, the flight of shots and the choice of backdrops.
 */
import { expect, it } from 'vitest';
import { Animation, clipName, getDirection, isMirrored } from '@/rules/battle/ArrowUtils';
import { backdropsOf } from './art';
import { arc, ballistic, straight } from './flights';
import { figuresKept } from './formations';
import { parseReport } from './parseReport';
import { sampleReport } from './sampleReport';

const from = { x: 0, y: 0 };

it.each([
  [1, 0, 8, '12', true],
  [1, -1, 10, '13', true],
  [0, -1, 2, '14', false],
  [-1, 0.3, 4, '12', false],
  [-1, 1, 5, '11', false],
  [0, 1, 1, '10', false],
  [0, 0, 8, '12', true],
])('a march towards (%d, %d) has the direction %d and the clip %s', (x, y, direction, clip, mirrored) => {
  expect(getDirection(0, 0, x, y)).toBe(direction);
  expect([clipName(Animation.MOVE, direction), isMirrored(direction)]).toEqual([clip, mirrored]);
});

it('thins a formation by the share of its troops that is left', () => {
  // With 1000 at first, 710 is 71 percent and keeps all 10, while 709 truncates to 70, which is
  // not above 70, and gives floor(8) + 1 = 9. The 1200 exceeds the initial count and falls to the
  // last share, floor(4) + 1 = 5.
  const lefts = [710, 709, 410, 400, 110, 100, 1200];
  expect(lefts.map((left) => figuresKept(10, left, 1000))).toEqual([10, 9, 9, 7, 7, 5, 5]);
  // 0 of 0 is no number, matches no band and takes the last share too; a single figure stays.
  expect([figuresKept(10, 0, 0), figuresKept(1, 1, 1000)]).toEqual([5, 1]);
});

it('flies each kind of shot in its own time and curve', () => {
  const to = { x: -600, y: 0 };
  expect(straight(from, { x: 460, y: 0 }).duration).toBe(200);
  // The control point lies 300 above the middle, and the curve reaches half of that.
  expect([arc(from, to, 600).duration, arc(from, to, 600).at(0.5)]).toEqual([1000, { x: -300, y: 150 }]);
  // A span below 180 bulges by 1 only.
  expect(arc(from, { x: 179, y: 0 }, 179).at(0.5).y).toBeLessThan(1);

  const lob = ballistic(from, to, 600);
  expect(lob.duration).toBeCloseTo(1205, 0);
  expect(lob.at(0.5).y).toBeCloseTo(32);
  expect(lob.at(1)).toBe(to);
  expect(ballistic(from, { x: 600, y: -100 }, 600).duration).toBeCloseTo(1826, 0);
  expect(ballistic(from, to, 0).duration).toBe(0);
});

it.each([
  [5, 'senlin1', ['senlin1', 'pingyuan1']],
  [7, 'senlin1', ['senlin1_deep', 'senlin1', 'pingyuan1_deep', 'pingyuan1']],
])('seeks a picture for %i rows of %s', (rows, background, names) => {
  const report = parseReport(sampleReport());
  expect(backdropsOf({ ...report, rows, background })).toEqual(names.map((name) => `fight/bg/${name}`));
});
