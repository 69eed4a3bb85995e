import type { MapPixel } from './MapConst';

/** A closed line. What it encloses lies to its right, with y downward. */
export type Outline = readonly MapPixel[];

/** For each side of a square, clockwise: where its neighbour lies, and the corners between which it runs. */
const SIDES = [
  { beside: [0, -1], from: [0, 0], to: [1, 0] },
  { beside: [1, 0], from: [1, 0], to: [1, 1] },
  { beside: [0, 1], from: [1, 1], to: [0, 1] },
  { beside: [-1, 0], from: [0, 1], to: [0, 0] },
] as const;

/** Uses up the edges, which are listed by the corner that they leave. */
function joinUp(edges: Map<number, number[]>, cornersInRow: number): Outline[] {
  const outlines: Outline[] = [];
  for (const [start, ends] of edges) {
    const outline: MapPixel[] = [];
    for (let corner = ends.pop(); corner !== undefined; corner = edges.get(corner)?.pop()) {
      outline.push({ x: corner % cornersInRow, y: Math.floor(corner / cornersInRow) });
      if (corner === start && ends.length === 0) break;
    }
    if (outline.length > 0) outlines.push(outline);
  }
  return outlines;
}

/** The outlines of each colour on a square board, which is given row by row. */
export function outlinesOf(board: readonly (string | undefined)[], side: number): Map<string, Outline[]> {
  const edgesByColor = new Map<string, Map<number, number[]>>();
  const colorAt = (x: number, y: number) => (x >= 0 && x < side ? board[y * side + x] : undefined);
  board.forEach((color, index) => {
    if (!color) return;
    const [x, y] = [index % side, Math.floor(index / side)];
    for (const { beside, from, to } of SIDES) {
      if (colorAt(x + beside[0], y + beside[1]) === color) continue;
      const edges = edgesByColor.get(color) ?? new Map<number, number[]>();
      const start = (y + from[1]) * (side + 1) + x + from[0];
      edges.set(start, [...(edges.get(start) ?? []), (y + to[1]) * (side + 1) + x + to[0]]);
      edgesByColor.set(color, edges);
    }
  });
  return new Map([...edgesByColor].map(([color, edges]) => [color, joinUp(edges, side + 1)]));
}

const around = (outline: Outline, index: number) => outline.at(index % outline.length) ?? { x: 0, y: 0 };

/** Each point moves to the mean of those within `reach` of it. */
export function rounded(outline: Outline, reach: number): Outline {
  const count = 2 * reach + 1;
  return outline.map((_, index) => {
    const mean = { x: 0, y: 0 };
    for (let step = -reach; step <= reach; step++) {
      const { x, y } = around(outline, index + step);
      mean.x += x / count;
      mean.y += y / count;
    }
    return mean;
  });
}

/** The line that runs this far inside. */
export function inset(outline: Outline, depth: number): Outline {
  return outline.map(({ x, y }, index) => {
    const [before, after] = [around(outline, index - 1), around(outline, index + 1)];
    const heading = Math.atan2(after.y - before.y, after.x - before.x);
    return { x: x - Math.sin(heading) * depth, y: y + Math.cos(heading) * depth };
  });
}
