// The manner that portraits and icons share: inked shapes, lit from the upper left.
import { createHash } from 'node:crypto';
import { lit, mix, shaded } from '../art/palette';
import { type Frame, linearGradient, radialGradient, repeat, shape, stroke, svgDocument } from '../art/svg';
import { el, join, type Shapes } from '../pipeline/svg';
import { around, oval, shift, star, tapered } from './curves';

/**
 * Colours are written as a hash and six lowercase hex digits because `canvas` finds gradients by
 * that pattern; a short or uppercase code would leave its fill without a definition.
 */
export const hue = {
  ink: '#1c110d',
  white: '#f4efe4',
  paper: '#efdfb6',
  gold: '#e8b440',
  bronze: '#b67a3a',
  copper: '#d0803e',
  silver: '#c6d0dc',
  iron: '#77828f',
  black: '#34323f',
  wood: '#8a5630',
  leather: '#94592f',
  straw: '#d2ac62',
  red: '#bf2c22',
  wine: '#7d1d28',
  orange: '#e57a26',
  yellow: '#ebc02e',
  green: '#2f8149',
  jade: '#58c09a',
  teal: '#22797f',
  sky: '#6db5e3',
  blue: '#2f5fb0',
  navy: '#27386b',
  purple: '#753ca6',
  pink: '#ec8fae',
} as const;

const DIAGONAL = { x2: 0.75, y2: 1 };
/**
 * A square far larger than a drawing. `rim` puts a shape's path after it and fills by the even-odd
 * rule, so that shape becomes a hole and the rest is painted.
 */
const EVERYWHERE = 'M-600 -600L600 -600L600 600L-600 600Z';

/**
 * Each key is both the kind that `gradient` accepts and the prefix of the ids it writes, and
 * `canvas` searches for the same keys. A new kind therefore needs only an entry here.
 */
const GRADIENTS = {
  matt: (id: string, color: string) =>
    linearGradient(
      id,
      [
        [0, lit(color, 0.2)],
        [0.45, color],
        [1, shaded(color, 0.32)],
      ],
      DIAGONAL,
    ),
  // The colour returns to its plain value at 0.46 and at 1, with a bright band before and a dark
  // one between, which reads as a reflection on metal where `matt` simply darkens.
  polished: (id: string, color: string) =>
    linearGradient(
      id,
      [
        [0, color],
        [0.22, lit(color, 0.68)],
        [0.46, color],
        [0.76, mix(color, hue.ink, 0.45)],
        [1, color],
      ],
      DIAGONAL,
    ),
  haze: (id: string, color: string) =>
    radialGradient(id, [
      [0, color, 1],
      [0.45, color, 0.55],
      [1, color, 0],
    ]),
  fade: (id: string, color: string) =>
    linearGradient(id, [
      [0, color, 1],
      [1, color, 0],
    ]),
};

/** A fill made from one colour. `canvas` defines those that a drawing uses. */
export const gradient = (kind: keyof typeof GRADIENTS, color: string) => `url(#${kind}-${color.slice(1)})`;

/**
 * The shapes are joined first because the definitions are read off the finished text. Anything
 * that uses `gradient` or `blurred` has to end up in a drawing made here, or its reference points
 * at nothing.
 */
export function canvas(frame: Frame, scale: number, ...shapes: Shapes[]): string {
  const content = join(shapes);
  // The text `url(#matt-2f8149)` yields the id `matt-2f8149`, whose last six characters give back
  // the colour `#2f8149`. The set keeps one definition for repeated uses, and a kind that is not
  // found gives null, hence an empty set.
  const definitions = Object.entries(GRADIENTS).map(([kind, define]) =>
    [...new Set(content.match(new RegExp(`${kind}-[0-9a-f]{6}`, 'g')))].map((id) => define(id, `#${id.slice(-6)}`)),
  );
  // The region reaches 30% past the shape on each side, since SVG's default of 10% would cut off
  // the blur of small shapes.
  const blur = el(
    'filter',
    { id: 'blur', x: '-30%', y: '-30%', width: '160%', height: '160%' },
    el('feGaussianBlur', { stdDeviation: 2.2 }),
  );
  return svgDocument(frame, el('defs', {}, definitions, blur) + content, scale);
}

export const blurred = (...shapes: Shapes[]) => el('g', { filter: 'url(#blur)' }, shapes);
export const faint = (opacity: number, ...shapes: Shapes[]) => el('g', { opacity }, shapes);

/**
 * SVG applies the list from right to left: the content is scaled, then turned about its own
 * origin, then moved. So x and y are not affected by the scale.
 */
export const placed = (x: number, y: number, scale: number, content: Shapes, degrees = 0) =>
  el('g', { transform: `translate(${x} ${y}) rotate(${degrees}) scale(${scale})` }, content);

/**
 * The id comes from the path itself, so it is the same on every run, and using one path twice
 * merely repeats an identical clip instead of clashing with another.
 */
export function within(d: string, ...shapes: Shapes[]): string {
  const id = `clip${createHash('sha1').update(d).digest('hex').slice(0, 10)}`;
  return el('clipPath', { id }, el('path', { d })) + el('g', { 'clip-path': `url(#${id})` }, shapes);
}

export const inkOf = (color: string) => mix(color, hue.ink, 0.78);
export const flat = (d: string, fill: string, opacity?: number) => shape(d, fill, { opacity });
export const line = (d: string, color: string, width = 1.2, opacity?: number) => stroke(d, color, width, { opacity });

/**
 * A filled outline instead of a stroke, because an SVG stroke has one width along its whole
 * length.
 */
export const brush = (d: string, color: string, width: number, opacity?: number, belly?: number) =>
  flat(tapered(d, width, belly), color, opacity);

export const haze = (x: number, y: number, rx: number, ry: number, color: string, opacity = 1) =>
  flat(oval(x, y, rx, ry), gradient('haze', color), opacity);

/** Within a shape, the band along the edges that face away from the offset. */
const rim = (d: string, dx: number, dy: number, color: string, opacity: number) =>
  shape(EVERYWHERE + shift(d, dx, dy), color, { 'fill-rule': 'evenodd', opacity });

/**
 * The rims come after the markings, so light and shade fall on the pattern too. Moving the hole by
 * (-3, -2.5) leaves a dark band at the lower right; moving it by (1.8, 1.8) leaves a light one at
 * the upper left. The outline comes last and covers the clipped edge.
 */
const material =
  (finish: 'matt' | 'polished', gleam: number) =>
  (d: string, color: string, ...markings: Shapes[]) =>
    flat(d, gradient(finish, color)) +
    within(d, markings, rim(d, -3, -2.5, '#1d1024', 0.24), rim(d, 1.8, 1.8, '#fff8dc', gleam)) +
    line(d, inkOf(color), 1.3);

/** A modelled, outlined shape of cloth, wood or hair, with markings that stay inside it. */
export const solid = material('matt', 0.24);
export const metal = material('polished', 0.55);

/** An outlined band along a path: a cord, a hem, a rod. */
export const cord = (d: string, color: string, width: number) =>
  line(d, inkOf(color), width + 2.2) +
  line(d, shaded(color, 0.15), width) +
  line(shift(d, -width / 7, -width / 7), lit(color, 0.35), width * 0.4);

/**
 * The highlight sits up and to the left, in line with the light: a bead of radius 10 at the origin
 * has it at (-3, -3.5) with radius 3.2.
 */
export const bead = (x: number, y: number, radius: number, color: string) =>
  shape(oval(x, y, radius), gradient('matt', color), { stroke: inkOf(color), 'stroke-width': 0.9 }) +
  flat(oval(x - radius * 0.3, y - radius * 0.35, radius * 0.32), '#ffffff', 0.8);

export const jewel = (x: number, y: number, radius: number, color: string) =>
  metal(oval(x, y, radius * 1.5), hue.gold) + bead(x, y, radius, color);

export const sparkle = (x: number, y: number, radius: number) =>
  haze(x, y, radius, radius, '#fff3c0', 0.7) + flat(star([x, y], 4, radius, radius / 6), '#ffffff');

export const blossom = (x: number, y: number, radius: number, color: string) =>
  repeat(5, (petal) =>
    shape(oval(...around([x, y], radius * 0.58, petal / 5), radius * 0.48), gradient('matt', color), {
      stroke: mix(color, hue.wine, 0.55),
      'stroke-width': 0.7,
    }),
  ) + flat(oval(x, y, radius * 0.26), '#ffe07a');

/** Overlapping rows of armour plates that cover a rectangle; meant as the markings of a shape. */
export function scales(left: number, top: number, width: number, height: number, color: string, size = 12): string {
  // At size 12 the sides are 8.4 high and the curved foot reaches 13.8, while rows are 9.6 apart,
  // so each plate hangs 4.2 over the row below.
  const plate = `M0 0L${size} 0L${size} ${size * 0.7}Q${size / 2} ${size * 1.6} 0 ${size * 0.7}Z`;
  const rows = Math.ceil(height / (size * 0.8));
  // Rows are painted from the bottom up, so that the foot of each lies on top of the one beneath
  // it.
  return repeat(rows, (fromBottom) => {
    const y = top + (rows - 1 - fromBottom) * size * 0.8;
    // Odd rows move half a plate to the left, like bricks; the additional column fills the gap
    // this leaves on the right.
    const row = repeat(width / size + 1, (column) => shift(plate, left + (column - (fromBottom % 2) / 2) * size, y));
    return (
      flat(shift(row, 0, 1.6), hue.ink, 0.4) +
      shape(row, gradient('polished', color), { stroke: inkOf(color), 'stroke-width': 0.8 })
    );
  });
}

/** A scrolling cloud, as embroidered on silk and cast on bronze. */
export const curl = (x: number, y: number, color: string, opacity = 0.6) =>
  line(
    shift('M-13 5Q-4 8 4 5C12 1 7 -8 0 -6C-6 -4 -3 3 2 0M-13 5C-15 -1 -9 -4 -6 -2M7 4Q12 6 16 2', x, y),
    color,
    1.3,
    opacity,
  );
