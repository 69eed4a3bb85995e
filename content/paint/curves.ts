// Path data as geometry. Every path here is written in absolute M, L, Q, C and Z, so its numbers are x, y pairs.
import { lerp, type Point, times, trace } from '../art/svg';

const NUMBER = /-?\d*\.?\d+/g;
const PAIR = /(-?\d*\.?\d+)[ ,]+(-?\d*\.?\d+)/g;
const CIRCLE_HANDLE = 0.552;
const SAMPLES_PER_SEGMENT = 10;

const written = ([x, y]: Point) => `${Math.round(x * 100) / 100} ${Math.round(y * 100) / 100}`;

export const warp = (d: string, move: (point: Point) => Point) =>
  d.replace(PAIR, (_, x, y) => written(move([Number(x), Number(y)])));

export const shift = (d: string, dx: number, dy: number) => warp(d, ([x, y]) => [x + dx, y + dy]);
export const flip = (d: string) => warp(d, ([x, y]) => [-x, y]);

/** The path and its mirror image, as two separate figures. */
export const pair = (d: string) => d + flip(d);

/** Draws on the right of the axis and again on the left. `side` carries a path written for the right to either. */
export const bothSides = (draw: (side: (d: string) => string) => string) => draw(flip) + draw((d) => d);

/** The control points of each segment of an open path, the segment's start included. */
function segmentsOf(d: string): Point[][] {
  const [first = [], ...runs] = d
    .split(/[MLQC]/)
    .filter(Boolean)
    .map((run) => {
      const numbers = (run.match(NUMBER) ?? []).map(Number);
      return times(numbers.length / 2, (index): Point => [numbers[index * 2] ?? 0, numbers[index * 2 + 1] ?? 0]);
    });
  return runs.map((run, index) => [...(runs[index - 1] ?? first).slice(-1), ...run]);
}

/** A closed, symmetrical figure from its right half, which starts and ends on the axis. */
export function whole(half: string): string {
  const wayBack = segmentsOf(flip(half))
    .reverse()
    .map((points) => 'LQC'.charAt(points.length - 2) + points.reverse().slice(1).map(written).join(' '));
  return `${half}${wayBack.join('')}Z`;
}

export function oval(x: number, y: number, rx: number, ry = rx): string {
  const k = CIRCLE_HANDLE;
  const unit = whole(`M0 -1C${k} -1 1 -${k} 1 0C1 ${k} ${k} 1 0 1`);
  return warp(unit, ([u, v]) => [x + u * rx, y + v * ry]);
}

export function box(left: number, top: number, width: number, height: number, radius = 2): string {
  const [x, y, r] = [width / 2, height, radius];
  return shift(whole(`M0 0L${x - r} 0Q${x} 0 ${x} ${r}L${x} ${y - r}Q${x} ${y} ${x - r} ${y}L0 ${y}`), left + x, top);
}

/** The point that lies `turns` of a circle clockwise from straight above the centre. */
export const around = ([x, y]: Point, radius: number, turns: number): Point => [
  x + radius * Math.sin(turns * 2 * Math.PI),
  y - radius * Math.cos(turns * 2 * Math.PI),
];

export const star = (centre: Point, points: number, outer: number, inner: number) =>
  `${trace(times(points * 2, (index) => around(centre, index % 2 ? inner : outer, index / points / 2)))}Z`;

function pointOn([first = [0, 0], ...rest]: readonly Point[], amount: number): Point {
  if (rest.length === 0) return first;
  const nearer = rest.map(([x, y], index): Point => {
    const [fromX, fromY] = rest[index - 1] ?? first;
    return [lerp(fromX, x, amount), lerp(fromY, y, amount)];
  });
  return pointOn(nearer, amount);
}

/** That many points along an open path, both ends included. */
export function along(d: string, count: number): Point[] {
  const segments = segmentsOf(d);
  return times(count, (index) => {
    const position = (index / (count - 1)) * segments.length;
    const segment = Math.min(Math.floor(position), segments.length - 1);
    return pointOn(segments[segment] ?? [], position - segment);
  });
}

/** The outline of a brush stroke along an open path: pointed at both ends, and widest at `belly` of its length. */
export function tapered(d: string, width: number, belly = 0.4): string {
  const spine = along(d, segmentsOf(d).length * SAMPLES_PER_SEGMENT + 5);
  const edge = (sign: number) =>
    spine.map((point, index): Point => {
      const [fromX, fromY] = spine[index - 1] ?? point;
      const [toX, toY] = spine[index + 1] ?? point;
      const amount = index / (spine.length - 1);
      const swell = Math.sin((Math.PI / 2) * (amount < belly ? amount / belly : (1 - amount) / (1 - belly)));
      const reach = (sign * swell * width) / 2 / (Math.hypot(toX - fromX, toY - fromY) || 1);
      return [point[0] - (toY - fromY) * reach, point[1] + (toX - fromX) * reach];
    });
  return `${trace([...edge(1), ...edge(-1).reverse()])}Z`;
}
