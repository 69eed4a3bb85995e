import { signal } from '@preact/signals';
import { Port } from '@/game/Port';
import type { Cell } from '@/rules/world/MapConst';

export interface WorldMap {
  /** Glides to a map pixel, `factor` times slower than usual. A glide that another replaces never calls `done`. */
  moveto(x: number, y: number, done?: () => void, factor?: number): void;
  /** Glides to the march with this id if the map shows it, else to its target. */
  MoveHeroXY(marchId: number, target: Cell | undefined): void;
  /** Zooms about the centre of the view, in steps or at once. The usual scale is 1. */
  zoomTo(scale: number, atOnce?: boolean): void;
}

/** The world map, for as long as the main scene lives. */
export const worldMap = new Port<WorldMap>();

/** The cell in the middle of the world map's view. */
export const viewedCell = signal<Cell>({ x: 0, y: 0 });
