import type { Cell } from '../world/MapConst';

/** A place on a siege map, in pixels from its middle with y upward. */
interface SiegePoint {
  readonly x: number;
  readonly y: number;
}

export const GRID_WIDTH = 256;
export const GRID_HEIGHT = 128;

/** A square of diamond cells: (0, 0) is the top corner, x grows to the lower right and y to the lower left. */
export class SiegeGrid {
  constructor(readonly size: number) {}

  /** The centre of a cell. Fractions give the places between cells. */
  pointOf({ x, y }: Cell): SiegePoint {
    return { x: ((x - y) * GRID_WIDTH) / 2, y: ((this.size - 1 - x - y) * GRID_HEIGHT) / 2 };
  }

  /** The cell under a point, which may lie outside the grid. */
  cellAt(point: SiegePoint): Cell {
    const across = point.x / GRID_WIDTH;
    const down = (this.size - 1) / 2 - point.y / GRID_HEIGHT;
    return { x: Math.floor(down + across + 0.5), y: Math.floor(down - across + 0.5) };
  }

  has({ x, y }: Cell): boolean {
    return Math.min(x, y) >= 0 && Math.max(x, y) < this.size;
  }

  indexOf({ x, y }: Cell): number {
    return x * this.size + y;
  }
}
