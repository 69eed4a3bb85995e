import type { Point } from '@/platform/canvas/geometry';

const places = (...offsets: [number, number][]) => offsets.map(([x, y]) => ({ x, y }));

/**
 * Where the figures stand from their unit's point, by formation kind: a block, two ranks, one engine, a troop of horse.
 * Each keeps well inside its cell, so that neighbours don't merge into one crowd.
 */
const FORMATIONS: readonly (readonly Point[])[] = [
  places([-22, 22], [24, 21], [-46, 1], [0, 0], [46, 2], [-24, -21], [22, -22]),
  places([-32, 18], [8, 19], [48, 18], [-48, -17], [-8, -18], [32, -17]),
  places([0, 0]),
  places([6, 14], [-36, -3], [38, -7], [-6, -26]),
];

/** Above each percentage of its troops, a unit shows this share of its figures, and one more. */
const BANDS = [
  { above: 70, share: 1 },
  { above: 40, share: 0.8 },
  { above: 10, share: 0.6 },
];
const LAST_SHARE = 0.4;

export const formationOf = (kind: number) => FORMATIONS[kind] ?? [];

export function figuresKept(figures: number, left: number, initial: number): number {
  const percent = Math.trunc((left * 100) / initial);
  const band = percent <= 100 ? BANDS.find(({ above }) => percent > above) : undefined;
  return Math.min(figures, Math.floor((band?.share ?? LAST_SHARE) * figures) + 1);
}
