/*
 * Sets a small ink sign on the map for each cell that passes isInland and whose ornament has one,
 * unless an earlier sign stands too close. The order of the cells thus decides which of two
 * crowded signs remains.
 */
import { cellIndex } from '@/rules/world/MapConst';
import { circle, moved, outlined, shape, stroke } from '../art/svg';
import { allCells, bearingOf, hash, isInland } from './land';
import { ORNAMENTS } from './terrain';

const INK = '#54452f';

const peak = (color: string) =>
  shape('M-11 3Q-6-2-3-11Q0-16 2-10Q6-1 11 3Z', color) +
  shape('M-1-13Q2-5 0 3H11Q6-1 2-10Z', INK, { opacity: 0.35 }) +
  stroke('M-11 3Q-6-2-3-11Q0-16 2-10Q6-1 11 3', INK, 1.2);
const knoll = stroke('M-8 2Q-2-8 3-2Q6-4 9 2', INK, 1.1, { opacity: 0.6 });
const tree = stroke('M0 3V-2', INK, 1) + circle([0, -4], 3.4, '#8fa468', outlined('#56653c', 0.9));
const fir = shape('M0-9L4 2H-4Z', '#74905f', outlined('#46583a', 0.9));

/** Each ornament's sign, and the room that it needs around it. */
const SIGNS: Readonly<Record<number, readonly [drawing: string, room: number]>> = {
  [ORNAMENTS.mountain]: [peak('#b9b48c'), 14],
  [ORNAMENTS.crag]: [peak('#bfae88'), 14],
  [ORNAMENTS.karst]: [peak('#9db391'), 14],
  [ORNAMENTS.snowPeak]: [peak('#f4f1e6'), 14],
  [ORNAMENTS.hill]: [knoll, 18],
  [ORNAMENTS.forest]: [tree, 11],
  [ORNAMENTS.pineForest]: [fir, 11],
  [ORNAMENTS.bamboo]: [fir, 11],
};

/** Ranges and woods as a map maker inks them, from north to south on a square of this side. */
export function chartMarks(side: number, ornamentAt: (index: number) => number): string {
  const marks: { x: number; y: number; svg: string }[] = [];
  for (const cell of allCells()) {
    // Ornaments without a sign, such as water, give undefined and are skipped.
    const sign = SIGNS[ornamentAt(cellIndex(cell))];
    if (!sign || !isInland(cell, 0)) continue;
    const [drawing, room] = sign;
    const { east, south } = bearingOf(cell);
    // With a hash between 0 and 1 the shift is at most 2 either way, enough to break up the rows
    // of the grid.
    const [x, y] = [east * side + hash(3, cell.x, cell.y) * 4 - 2, south * side + hash(4, cell.x, cell.y) * 4 - 2];
    // The room of the new sign counts, not that of the earlier one. A hill needs 18 across or 12.6
    // down: 17 across and 10 down from another mark it is dropped, 17 across and 13 down it stays.
    if (marks.some((mark) => Math.abs(mark.x - x) < room && Math.abs(mark.y - y) < room * 0.7)) continue;
    marks.push({ x, y, svg: moved([x, y], drawing, 0.85 + hash(5, cell.x, cell.y) * 0.4) });
  }
  // Sorting by y draws southern signs later, so they overlap those to the north.
  return marks
    .toSorted((a, b) => a.y - b.y)
    .map(({ svg }) => svg)
    .join('');
}
