/*
 * Draws patches of floor and field as flat SVG strings, seen straight from above and left for the
 * caller to project. Each patch starts with a base area and adds detail over it, such as slabs,
 * pebbles or crop rows. Scattered detail is seeded from the dimensions, so a patch looks the same
 * whenever it is drawn again.
 */
import { random } from '../pipeline/random';
import { blot } from './land';
import { lit, mix, palette, shaded } from './palette';
import { circle, ellipse, outlined, polygon, rect, repeat, spread, stroke, trace } from './svg';

// Floors in ground coordinates, for `onGround`.

const SLAB = 16;

export function paving(left: number, top: number, width: number, depth: number, color = '#d8cfb8'): string {
  const rng = random(left + top * 7 + width);
  // Slabs are resized to fill the area exactly: a width of 100 gives 6 columns of 16.67. A side
  // under 8 rounds to none, and then just the base shows.
  const [columns, rows] = [Math.round(width / SLAB), Math.round(depth / SLAB)];
  const [across, down] = [width / columns, depth / rows];
  const slabs = repeat(columns * rows, (index) => {
    const tone = mix(shaded(color, 0.1), lit(color, 0.25), rng.next());
    // The half-unit inset leaves joints one unit wide, through which the darker base shows.
    return rect(
      left + (index % columns) * across + 0.5,
      top + Math.floor(index / columns) * down + 0.5,
      across - 1,
      down - 1,
      tone,
    );
  });
  return rect(left, top, width, depth, shaded(color, 0.22), outlined(shaded(color, 0.22), 3)) + slabs;
}

export const courtyard = (half: number, color?: string) => paving(-half, -half, half * 2, half * 2, color);

const pebbles = (half: number, color: string) => {
  // `half` sets both the seed and the number of pebbles, so two yards of equal size get the same
  // pattern.
  const rng = random(half);
  return repeat(half, () =>
    circle(
      [rng.range(-half, half), rng.range(-half, half)],
      rng.range(0.7, 2),
      rng.chance(0.5) ? shaded(color, 0.18) : lit(color, 0.3),
    ),
  );
};

/** A square of beaten earth. */
export function beatenEarth(half: number, color: string = palette.earth): string {
  // `grow` widens the square on each side; the faint one drawn 5 larger softens the border.
  const square = (grow: number, fill: string, opacity = 1) =>
    rect(-half - grow, -half - grow, 2 * (half + grow), 2 * (half + grow), fill, { rx: 12, opacity });
  return (
    square(5, color, 0.4) +
    square(0, color) +
    ellipse([0, 0], half * 0.8, half * 0.8, lit(color, 0.15), { opacity: 0.6 }) +
    pebbles(half - 6, color)
  );
}

/** Ground worn bare by a camp. */
export const clearing = (radius: number, color = '#b99f6c') =>
  polygon(blot([0, 0], radius * 1.12), color, { opacity: 0.45 }) +
  polygon(blot([0, 0], radius), color) +
  pebbles(radius * 0.6, color);

/** A field in furrows, or with a water colour a paddy. */
export function furrows(left: number, top: number, width: number, depth: number, soil: string, crop: string): string {
  // Rows keep 7 units clear of the edges. A depth of 100 leaves 86, which gives 9 gaps of about
  // 9.6.
  const rows = spread(top + 7, top + depth - 7, 10)
    .map((y) =>
      trace([
        [left + 6, y],
        [left + width - 6, y],
      ]),
    )
    .join('');
  // Short dashes with round caps read as single plants. The lighter copy, moved up and left,
  // leaves the dark one showing as shade.
  return [
    rect(left, top, width, depth, soil, { rx: 5, ...outlined('#a99a5c', 5) }),
    stroke(rows, shaded(crop, 0.35), 6, { 'stroke-dasharray': '1 6' }),
    stroke(rows, crop, 4.4, { 'stroke-dasharray': '1 6', transform: 'translate(-2 -1.5)' }),
  ].join('');
}
