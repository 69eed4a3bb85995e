/*
 * Turns points, colours and sizes into SVG markup, working in plain strings throughout. Filled and
 * stroked figures end in `figure`, which treats opacity in one place, while `moved` and `mirrored`
 * wrap finished markup in a group. Results are joined by concatenation, and `svgDocument` finally
 * wraps them together with the shared gradients that the `wash` fills refer to. A drawing that
 * uses a wash therefore needs those definitions in its document.
 */
import { type Attributes, el } from '../pipeline/svg';

export type Point = readonly [x: number, y: number];

/**
 * Two decimals keep the markup small. `moved` and `trace` apply it; path data written by hand
 * passes through unrounded.
 */
const short = (value: number) => Math.round(value * 100) / 100;

export const group = (attributes: Attributes, ...children: string[]) => el('g', attributes, ...children);

export const moved = ([x, y]: Point, content: string, scale = 1) =>
  group({ transform: `translate(${short(x)} ${short(y)}) scale(${short(scale)})` }, content);

/**
 * Flips about x 0, so content has to be centred on its own origin to stay in place.
 */
export const mirrored = (content: string) => group({ transform: 'scale(-1 1)' }, content);

/** The right half of a thing, and its mirror image. */
export const symmetric = (right: string) => right + mirrored(right);

/** Path data through the points, in straight lines. */
export const trace = (points: readonly Point[]) => `M${points.map(([x, y]) => `${short(x)} ${short(y)}`).join('L')}`;

/** A shape's own `opacity` is rendered through a layer as large as the picture; that of its paints costs nothing. */
const figure = (name: string, { opacity, ...attributes }: Attributes) =>
  el(name, { 'fill-opacity': opacity, 'stroke-opacity': opacity, ...attributes });

/**
 * `more` is spread last, so it can replace the fill or any other attribute set here.
 */
export const shape = (d: string, fill: string, more: Attributes = {}) => figure('path', { d, fill, ...more });

export const polygon = (points: readonly Point[], fill: string, more: Attributes = {}) =>
  shape(`${trace(points)}Z`, fill, more);

export const stroke = (d: string, color: string, width: number, more: Attributes = {}) =>
  shape(d, 'none', { stroke: color, 'stroke-width': width, ...more });

export const line = (points: readonly Point[], color: string, width: number, more: Attributes = {}) =>
  stroke(trace(points), color, width, more);

export const rect = (x: number, y: number, width: number, height: number, fill: string, more: Attributes = {}) =>
  figure('rect', { x, y, width, height, fill, ...more });

export const ellipse = ([cx, cy]: Point, rx: number, ry: number, fill: string, more: Attributes = {}) =>
  figure('ellipse', { cx, cy, rx, ry, fill, ...more });

/**
 * Uses an ellipse with equal radii, so `more` must speak of `rx` and `ry` rather than `r`.
 */
export const circle = (centre: Point, radius: number, fill: string, more: Attributes = {}) =>
  ellipse(centre, radius, radius, fill, more);

export const outlined = (color: string, width = 0.8): Attributes => ({ stroke: color, 'stroke-width': width });

/**
 * The count may be fractional and is rounded, 2.5 giving three items; a negative count gives an
 * empty list.
 */
export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: Math.round(count) }, (_, index) => make(index));

export const repeat = (count: number, draw: (index: number) => string) => times(count, draw).join('');

/** Evenly spaced values about `gap` apart, both ends included. */
export function spread(from: number, to: number, gap: number): number[] {
  // The gap is stretched or squeezed to fit whole steps: from 0 to 1 with gap 0.17 gives 6 steps
  // and 7 values, 0.1667 apart. At least one step is kept, so equal ends yield the same value
  // twice and the division below stays defined.
  const steps = Math.max(1, Math.round(Math.abs(to - from) / gap));
  return times(steps + 1, (index) => lerp(from, to, index / steps));
}

/**
 * Amounts outside 0 to 1 are not clamped and run past the ends.
 */
export const lerp = (from: number, to: number, amount: number) => from + (to - from) * amount;

export type Stop = readonly [offset: number, color: string, opacity?: number];

const stops = (list: readonly Stop[]) =>
  list.map(([offset, color, opacity]) => el('stop', { offset, 'stop-color': color, 'stop-opacity': opacity }));

/** Runs from top to bottom unless `more` says otherwise. */
export const linearGradient = (id: string, list: readonly Stop[], more: Attributes = {}) =>
  el('linearGradient', { id, x2: 0, y2: 1, ...more }, ...stops(list));

export const radialGradient = (id: string, list: readonly Stop[]) => el('radialGradient', { id }, ...stops(list));

/** Translucent fills that every document defines, laid over a flat colour to model it. */
export const wash = {
  darkTop: 'url(#darkTop)',
  darkFoot: 'url(#darkFoot)',
  round: 'url(#round)',
  glow: 'url(#glow)',
  mist: 'url(#mist)',
  dusk: 'url(#dusk)',
} as const;

/**
 * The ids must match the names in `wash`. Gradients default to the bounding box of the shape they
 * fill, so one definition suits figures of any size.
 */
const WASHES = [
  linearGradient('darkTop', [
    [0, '#1d1020', 0.7],
    [1, '#1d1020', 0],
  ]),
  linearGradient('darkFoot', [
    [0, '#fff8dc', 0.14],
    [0.4, '#1d1a33', 0],
    [1, '#1d1a33', 0.26],
  ]),
  linearGradient(
    'round',
    [
      [0, '#fff8dc', 0.3],
      [0.4, '#fff8dc', 0],
      [1, '#1d1a33', 0.45],
    ],
    { x2: 1, y2: 0 },
  ),
  radialGradient('glow', [
    [0, '#ffe9a0', 0.95],
    [0.4, '#ffb040', 0.45],
    [1, '#ff8020', 0],
  ]),
  radialGradient('mist', [
    [0, '#ffffff', 1],
    [0.5, '#ffffff', 0.6],
    [1, '#ffffff', 0],
  ]),
  radialGradient('dusk', [
    [0, '#12261c', 1],
    [0.55, '#12261c', 0.6],
    [1, '#12261c', 0],
  ]),
].join('');

/** The part of the plane that a picture shows. */
export interface Frame {
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * `scale` changes the size of the output but not the `viewBox`, so a frame 400 wide at scale 0.5
 * becomes 200 wide and still shows the same part of the plane. Round caps are inherited by the
 * content, and drawings with very short dashes rely on them to get dots.
 */
export function svgDocument({ left, top, width, height }: Frame, content: string, scale = 1): string {
  return el(
    'svg',
    {
      xmlns: 'http://www.w3.org/2000/svg',
      width: Math.round(width * scale),
      height: Math.round(height * scale),
      viewBox: `${left} ${top} ${width} ${height}`,
      'stroke-linejoin': 'round',
      'stroke-linecap': 'round',
    },
    el('defs', {}, WASHES),
    content,
  );
}
