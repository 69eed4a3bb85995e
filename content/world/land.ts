import { anchorOf, type Cell, MapConst } from '@/rules/world/MapConst';

/** A place as fractions of the land, which is the camera's rectangle, from its north-west corner. */
interface Bearing {
  east: number;
  south: number;
}

export function bearingOf(cell: Cell): Bearing {
  const { x, y } = anchorOf(cell);
  return {
    east: (x - MapConst.getMapDataX()) / MapConst.getMapDataWidth(),
    south: (y - MapConst.getMapDataY()) / MapConst.getMapDataHeight(),
  };
}

/** Whether a cell lies at least `margin`, a fraction of the land, inside its edge. */
export function isInland(cell: Cell, margin: number): boolean {
  const { east, south } = bearingOf(cell);
  return Math.min(east, 1 - east, south, 1 - south) >= margin;
}

export function* allCells(): Generator<Cell> {
  for (let y = 0; y < MapConst.MAP_GRID_HEIGHT; y++) for (let x = 0; x < MapConst.MAP_GRID_WIDTH; x++) yield { x, y };
}

/** A number from 0 to 1 that depends only on its arguments. */
export function hash(seed: number, x: number, y: number): number {
  let mixed = Math.imul(x, 0x27d4eb2d) ^ Math.imul(y, 0x165667b1) ^ Math.imul(seed, 0x9e3779b1);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x85ebca6b);
  mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
}

const blend = (from: number, to: number, part: number) => from + (to - from) * part * part * (3 - 2 * part);

/** Smooth noise from 0 to 1, whose hills are about `size` cells across. */
export function noise(seed: number, size: number, cell: Cell): number {
  const x = Math.floor(cell.x / size);
  const y = Math.floor(cell.y / size);
  const along = (row: number) => blend(hash(seed, x, row), hash(seed, x + 1, row), cell.x / size - x);
  return blend(along(y), along(y + 1), cell.y / size - y);
}
