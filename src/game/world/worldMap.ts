import { Port } from '@/game/Port';
import { playerState } from '@/game/state/playerState';
import type { Cell } from '@/rules/world/MapConst';

export interface WorldMap {
  /** Glides to a map pixel, `factor` times slower than usual. Returns how long that takes, in milliseconds. */
  moveto(x: number, y: number, factor?: number): number;
  /** Glides to the march with this id if the map shows it, else to its target. */
  MoveHeroXY(marchId: number, target: Cell | undefined): void;
  /** Zooms about the centre of the view, in steps. The usual scale is 1. */
  zoomTo(scale: number): void;
  /** Glides to a field or city, and has the tutorial or a go-to hint point at it. */
  pointAt(place: Cell & { type: number }): void;
  /** Asks the server anew for what lies in view, once for all who want that at the moment. */
  refresh(): void;
}

/** The world map, for as long as the main scene lives. */
export const worldMap = new Port<WorldMap>();

/** The cell in the middle of the world map's view. */
export const viewedCell = playerState<Cell>({ x: 0, y: 0 });
