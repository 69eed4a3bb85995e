import type { Point } from '@/platform/canvas/geometry';

const places = (...offsets: [number, number][]) => offsets.map(([x, y]) => ({ x, y }));

/** Where the figures stand from their unit's point, by formation kind: a block, two ranks, one engine, a troop of horse. */
const FORMATIONS: readonly (readonly Point[])[] = [
  places([-34, 26], [4, 26], [42, 26], [-46, 0], [-8, 0], [30, 0], [-38, -26], [0, -26], [38, -26]),
  places([-22, 27], [30, 27], [-40, 9], [12, 9], [-18, -9], [36, -9], [-38, -27], [14, -27]),
  places([0, 0]),
  places([-30, 24], [34, 22], [0, 0], [-36, -22], [30, -26]),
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
