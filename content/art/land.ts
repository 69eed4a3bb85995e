import sharp from 'sharp';
import { random } from '../pipeline/random';
import { el } from '../pipeline/svg';
import { type Frame, lerp, type Point, spread, times } from './svg';

/** A smooth field over the plane, from 0 to 1, with features about one unit across. */
type Noise = (x: number, y: number) => number;

const LATTICE = 64;

export function noise(seed: number | string, octaves = 3): Noise {
  const rng = random(seed);
  const values = times(LATTICE * LATTICE, rng.next);
  const corner = (x: number, y: number) => values[(y & (LATTICE - 1)) * LATTICE + (x & (LATTICE - 1))] ?? 0;
  const ease = (share: number) => share * share * (3 - 2 * share);
  const layer: Noise = (x, y) => {
    const [left, top] = [Math.floor(x), Math.floor(y)];
    const row = (at: number) => lerp(corner(left, at), corner(left + 1, at), ease(x - left));
    return lerp(row(top), row(top + 1), ease(y - top));
  };
  return (x, y) => {
    let sum = 0;
    for (let octave = 0; octave < octaves; octave++)
      sum += layer(x * 2 ** octave + octave * 7.3, y * 2 ** octave) / 2 ** octave;
    return sum / (2 - 2 ** (1 - octaves));
  };
}

export type Rgba = readonly [red: number, green: number, blue: number, alpha: number];

/** An `<image>` over the frame, computed at one sample every `step` units: far cheaper than an SVG filter. */
export async function computedImage(
  frame: Frame,
  step: number,
  colorAt: (x: number, y: number) => Rgba,
): Promise<string> {
  const [width, height] = [Math.ceil(frame.width / step), Math.ceil(frame.height / step)];
  const pixels = new Uint8ClampedArray(width * height * 4);
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      pixels.set(colorAt(frame.left + column * step, frame.top + row * step), (row * width + column) * 4);
    }
  }
  const png = await sharp(pixels, { raw: { width, height, channels: 4 } })
    .png({ compressionLevel: 1 })
    .toBuffer();
  return el('image', {
    x: frame.left,
    y: frame.top,
    width: frame.width,
    height: frame.height,
    href: `data:image/png;base64,${png.toString('base64')}`,
  });
}

/** Rounds the corners of a path, keeping its ends, and sets a point about every `gap` units. */
export function winding(corners: readonly Point[], gap = 14): Point[] {
  const between = (a: Point, b: Point, share: number): Point => [lerp(a[0], b[0], share), lerp(a[1], b[1], share)];
  const legs = (points: readonly Point[]) => points.slice(1).map((to, index) => [points[index] ?? to, to] as const);
  let points = corners;
  for (let pass = 0; pass < 2; pass++) {
    const cut = legs(points).flatMap(([a, b]) => [between(a, b, 0.25), between(a, b, 0.75)]);
    points = [...corners.slice(0, 1), ...cut, ...corners.slice(-1)];
  }
  return legs(points).flatMap(([a, b]) =>
    spread(0, 1, gap / Math.hypot(b[0] - a[0], b[1] - a[1]))
      .slice(1)
      .map((share) => between(a, b, share)),
  );
}

const wobble = noise('edges');

/** The outline of a band along `course` with naturally uneven edges. */
export function ribbon(course: readonly Point[], width: number, roughness = 10): Point[] {
  const edge = (side: number) =>
    course.map(([x, y], index): Point => {
      const [before, after] = [course[index - 1] ?? [x, y], course[index + 1] ?? [x, y]];
      const heading = Math.atan2(after[1] - before[1], after[0] - before[0]);
      const reach = side * (width / 2 + (wobble(x / 60 + side * 9, y / 60) - 0.5) * 2 * roughness);
      return [x - Math.sin(heading) * reach, y + Math.cos(heading) * reach];
    });
  return [...edge(1), ...edge(-1).reverse()];
}

/** The outline of a pond or a clearing; the same centre gives the same bays at every radius. */
export function blot([x, y]: Point, radius: number, roughness = 0.22): Point[] {
  return spread(0, 2 * Math.PI, 0.09).map((angle) => {
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const reach = radius * (1 + (wobble(x + dx * 1.4, y + dy * 1.4) - 0.5) * 2 * roughness);
    return [x + dx * reach, y + dy * reach];
  });
}
