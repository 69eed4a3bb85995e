import { type Cell, cellKey } from '../world/MapConst';
import { isSameCell } from './cells';

const MAX_STEPS = 500;

/** The four neighbours, in the order that decides between ways of equal length. */
export const neighboursOf = ({ x, y }: Cell): Cell[] => [
  { x, y: y - 1 },
  { x: x + 1, y },
  { x, y: y + 1 },
  { x: x - 1, y },
];

export const stepsBetween = (a: Cell, b: Cell) => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);

interface RoadNode {
  readonly cell: Cell;
  /** Steps from the start. */
  g: number;
  parent?: RoadNode;
}

const wayTo = ({ cell, parent }: RoadNode): Cell[] => (parent ? [...wayTo(parent), cell] : []);

/**
 * A shortest way, without its start and empty if there is none. It may end on any cell, but crosses only those that
 * `isPass` allows. The way to the start itself is that one cell.
 */
export function seekPath(
  start: Cell,
  target: Cell,
  isPass: (cell: Cell) => boolean,
  log?: (text: string, steps: number) => void,
): Cell[] {
  if (isSameCell(start, target)) return [start];
  const f = ({ cell, g }: RoadNode) => g + stepsBetween(cell, target);
  const open: RoadNode[] = [{ cell: start, g: 0 }];
  const closed = new Set<string>();

  for (let step = 0; step <= MAX_STEPS; step++) {
    const current = open.sort((a, b) => f(a) - f(b)).shift();
    if (!current || isSameCell(current.cell, target)) {
      log?.(current ? '找到目标计算步骤为：' : '没找到目标计算步骤为：', step);
      return current ? wayTo(current) : [];
    }
    closed.add(cellKey(current.cell));
    const reached = { g: current.g + 1, parent: current };
    for (const cell of neighboursOf(current.cell)) {
      if (closed.has(cellKey(cell)) || !(isSameCell(cell, target) || isPass(cell))) continue;
      const known = open.find((node) => isSameCell(node.cell, cell));
      if (!known) open.push({ cell, ...reached });
      else if (reached.g < known.g) Object.assign(known, reached);
    }
  }
  log?.('超出计算步骤为：', MAX_STEPS + 1);
  return [];
}
