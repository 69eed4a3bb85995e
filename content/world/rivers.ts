import { type Cell, MapConst } from '@/rules/world/MapConst';
import { bearingOf, noise } from './land';

/** How far south a river would run at each fraction of the way east, if nothing stood in its way. */
type Course = (east: number) => number;

const COURSES: readonly Course[] = [
  (east) => 0.3 + 0.1 * Math.sin(east * 9 - 2.6) - 0.03 * east,
  (east) => 0.72 + 0.06 * Math.sin(east * 11 + 0.4) - 0.08 * east,
];

const HALF = MapConst.MAP_GRID_WIDTH / 2;
const OBSTACLE = 1000;
const TURN = 0.15;

interface Reach {
  cell: Cell;
  /** 1 if it came flowing south-east, -1 if north-east. */
  heading: number;
  cost: number;
  before?: Reach;
}

/** The cheapest way from the west edge to the east, a screen column at a time. */
function trace(course: Course, isTaken: (cell: Cell) => boolean): Cell[] {
  const costOf = (cell: Cell) => {
    const { east, south } = bearingOf(cell);
    return (isTaken(cell) ? OBSTACLE : 0) + Math.abs(south - course(east)) * 30 + noise(7, 3, cell) * 3;
  };
  const source = Math.round(course(0) * HALF);
  let front: Reach[] = [{ cell: { x: source - 1, y: source + HALF + 1 }, heading: 1, cost: 0 }];
  for (let column = 0; column < 2 * HALF + 4; column++) {
    const best = new Map<number, Reach>();
    for (const before of front) {
      for (const heading of [1, -1]) {
        const { x, y } = before.cell;
        const cell = heading > 0 ? { x: x + 1, y } : { x, y: y - 1 };
        const cost = before.cost + costOf(cell) + (heading === before.heading ? 0 : TURN);
        const key = cell.x * 2 + (heading > 0 ? 1 : 0);
        if (cost < (best.get(key)?.cost ?? Infinity)) best.set(key, { cell, heading, cost, before });
      }
    }
    front = [...best.values()].sort((a, b) => a.cost - b.cost).slice(0, 40);
  }
  const cells: Cell[] = [];
  for (let reach = front[0]; reach; reach = reach.before) cells.push(reach.cell);
  return cells;
}

/** The cells of the two great rivers, which wind between the cities. */
export function riverCells(isTaken: (cell: Cell) => boolean): Cell[] {
  return COURSES.flatMap((course) => trace(course, isTaken));
}
