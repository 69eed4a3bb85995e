import { lit, mix, shaded } from '../art/palette';
import { circle, ellipse, line, moved, outlined, type Point, polygon } from '../art/svg';

/** A place on a figure, from the ground between its feet. The weapon side is the one that a profile shows. */
export type Vec = readonly [forward: number, weaponSide: number, up: number];

export const plus = (a: Vec, b: Vec, times = 1): Vec => [a[0] + b[0] * times, a[1] + b[1] * times, a[2] + b[2] * times];
export const between = (a: Vec, b: Vec, share = 0.5): Vec => plus(a, plus(b, a, -1), share);
/** A unit vector raised by this many degrees from straight ahead. */
export const aimed = (degrees: number): Vec => [
  Math.cos((degrees * Math.PI) / 180),
  0,
  Math.sin((degrees * Math.PI) / 180),
];

export const SIDES = [-1, 1] as const;

/** Degrees from facing away, for each heading. A little off the axes, so that no view is quite flat. */
export const HEADINGS = [12, 52, 104, 135, 168];

const GROUND_SQUASH = 0.5;
const EDGE = 1.7;
const edgeOf = (color: string) => mix(color, '#140c10', 0.72);

/** Solid shapes in space, drawn back to front as seen from one heading. */
export class Puppet {
  private readonly parts: { depth: number; svg: string }[] = [];
  private readonly sin: number;
  private readonly cos: number;

  constructor(heading: number) {
    this.sin = Math.sin((heading * Math.PI) / 180);
    this.cos = Math.cos((heading * Math.PI) / 180);
  }

  /** How far towards the viewer a place is, or a direction points. */
  nearness([forward, side]: Vec): number {
    return side * this.sin - forward * this.cos;
  }

  /** A round-ended bar: a limb, a shaft, a horse's barrel. */
  rod(from: Vec, to: Vec, width: number, color: string, bias = 0): void {
    const ends = [this.project(from), this.project(to)];
    const glint = (shift: number) => ends.map(([x, y]): Point => [x - width * shift, y - width * shift]);
    const modelled =
      width > 3 ? line(glint(0.08), color, width * 0.74) + line(glint(0.2), lit(color, 0.28), width * 0.26) : '';
    const body = line(ends, edgeOf(color), width + EDGE) + line(ends, modelled ? shaded(color, 0.28) : color, width);
    this.put(between(from, to), body + modelled, bias);
  }

  ball(at: Vec, radius: number, color: string, bias = 0): void {
    this.rod(at, plus(at, [0, 0, 0.1]), radius * 2, color, bias);
  }

  /** A bowstring, a rein, the arc of a blade: a line without an outline. */
  thread(points: readonly Vec[], color: string, width: number, bias: number): void {
    this.put(
      middleOf(points),
      line(
        points.map((point) => this.project(point)),
        color,
        width,
      ),
      bias,
    );
  }

  sheet(corners: readonly Vec[], color: string, bias = 0): void {
    this.put(
      middleOf(corners),
      polygon(
        corners.map((corner) => this.project(corner)),
        color,
        outlined(edgeOf(color), 1),
      ),
      bias,
    );
  }

  /** The rim of a shield or a wheel, spanned by two radii. */
  disc(centre: Vec, across: Vec, up: Vec, color: string, bias = 0): void {
    const rim = Array.from({ length: 14 }, (_, index) => (index / 7) * Math.PI);
    this.sheet(
      rim.map((angle) => plus(plus(centre, across, Math.cos(angle)), up, Math.sin(angle))),
      color,
      bias,
    );
  }

  dot(at: Vec, radius: number, color: string, bias = 0): void {
    this.put(at, circle(this.project(at), radius, color), bias);
  }

  /** A flat drawing that looks the same from every side. */
  decal(at: Vec, svg: string, bias: number): void {
    this.put(at, moved(this.project(at), svg), bias);
  }

  shadow(length: number, breadth: number): void {
    const rx = Math.hypot(length * this.sin, breadth * this.cos);
    const ry = Math.hypot(length * this.cos, breadth * this.sin) * GROUND_SQUASH;
    this.parts.push({ depth: -Infinity, svg: ellipse([3, 0], rx, ry, '#14202c', { opacity: 0.32 }) });
  }

  draw(): string {
    return this.parts
      .toSorted((a, b) => a.depth - b.depth)
      .map(({ svg }) => svg)
      .join('');
  }

  private project(place: Vec): Point {
    const [forward, side, up] = place;
    return [-forward * this.sin - side * this.cos, this.nearness(place) * GROUND_SQUASH - up];
  }

  private put(at: Vec, svg: string, bias: number): void {
    this.parts.push({ depth: this.nearness(at) + at[2] * GROUND_SQUASH + bias, svg });
  }
}

function middleOf(points: readonly Vec[]): Vec {
  return points.reduce((sum, point) => plus(sum, point, 1 / points.length), [0, 0, 0]);
}
