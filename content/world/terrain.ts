import { WATER } from '@/rules/world/layers';
import type { Cell } from '@/rules/world/MapConst';
import { bearingOf, hash, noise } from './land';

/** The ornaments' values in the layers. */
export const ORNAMENTS = {
  grove: 18,
  forest: 19,
  pines: 20,
  pineForest: 21,
  bamboo: 22,
  blossom: 23,
  maples: 24,
  hill: 25,
  mountain: 26,
  crag: 27,
  snowPeak: 28,
  karst: 29,
  water: WATER,
  reeds: 31,
  rocks: 32,
  meadow: 33,
} as const;

export const isPeak = (value: number) => value >= ORNAMENTS.mountain && value <= ORNAMENTS.karst;

/** From 0 in the far north to 1 in the far south, with ragged zones between. */
const warmth = (cell: Cell) => bearingOf(cell).south + (noise(11, 12, cell) - 0.5) * 0.25;

/** The mountain, hill or lake on a cell, or 0. Ranges follow the creases of the noise, and rise toward the west. */
export function reliefAt(cell: Cell): number {
  const crease = 1 - Math.abs(noise(1, 11, cell) * 2 - 1);
  const height = crease * (0.62 + 0.38 * noise(2, 17, cell)) + (0.5 - bearingOf(cell).east) * 0.12;
  const luck = hash(3, cell.x, cell.y);
  if (height > 0.77) {
    if (warmth(cell) > 0.78) return luck < 0.7 ? ORNAMENTS.karst : ORNAMENTS.hill;
    if (height > 0.84 && warmth(cell) < 0.3 && luck < 0.7) return ORNAMENTS.snowPeak;
    return luck < 0.45 ? ORNAMENTS.crag : ORNAMENTS.mountain;
  }
  if (height > 0.71 && luck < 0.55) return luck < 0.42 ? ORNAMENTS.hill : ORNAMENTS.rocks;
  return height < 0.45 && noise(4, 4, cell) > 0.87 ? ORNAMENTS.water : 0;
}

/** The plants on a cell, or 0. */
export function growthAt(cell: Cell): number {
  const damp = noise(5, 5, cell) * 0.7 + noise(6, 19, cell) * 0.3;
  const luck = hash(8, cell.x, cell.y);
  const north = warmth(cell) < 0.33;
  if (damp > 0.62) {
    if (north) return luck < 0.8 ? ORNAMENTS.pineForest : ORNAMENTS.pines;
    if (warmth(cell) > 0.6 && noise(9, 7, cell) > 0.55) return ORNAMENTS.bamboo;
    return luck < 0.75 ? ORNAMENTS.forest : ORNAMENTS.grove;
  }
  if (damp > 0.5 && luck < 0.55) {
    if (noise(10, 6, cell) > 0.62) return north ? ORNAMENTS.maples : ORNAMENTS.blossom;
    return north ? ORNAMENTS.pines : ORNAMENTS.grove;
  }
  if (luck > 0.9) return ORNAMENTS.meadow;
  if (luck > 0.85) return north ? ORNAMENTS.pines : ORNAMENTS.grove;
  return luck > 0.83 ? ORNAMENTS.rocks : 0;
}
