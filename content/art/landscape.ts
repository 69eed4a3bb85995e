/*
 * Paints the layers of a wide backdrop as SVG strings: sky, sun or moon, stars, mountain ranges,
 * ground, smoke, sparks and a darkened rim. The caller joins them from back to front. Hills take
 * their profile from one fixed noise field, while the scattered details draw from the caller's
 * `dice`, so changing the order of those calls changes the picture. Gradients are referred to by
 * id across the drawing, so a second `sky` or `ranges` would define the same ids again.
 */
import type { Random } from '../pipeline/random';
import { noise } from './land';
import { mix } from './palette';
import {
  circle,
  ellipse,
  linearGradient,
  moved,
  type Point,
  polygon,
  radialGradient,
  rect,
  repeat,
  type Stop,
  spread,
} from './svg';

export const HEIGHT = 1080;
/** Wide enough to pan; a still scene shows the middle. */
export const WIDTH = 2400;
export const INK = '#120e16';

const SOOT = '#1a1216';

/**
 * Keeps the colour and fades only the opacity, so the edge melts away without a rim.
 */
const puff = (color: string, opacity: number): Stop[] => [
  [0, color, opacity],
  [1, color, 0],
];

const rough = noise('story', 5);

/** From the zenith down to the horizon, with streaks of cloud. It also defines the paint of a `plume`. */
export function sky(dice: Random, colors: readonly string[], cloud: string): string {
  // Spreads the colours over the top 68%: three land at 0, 0.34 and 0.68. At least two are needed,
  // as one would divide zero by zero.
  const stops = colors.map((color, index) => [(index / (colors.length - 1)) * 0.68, color] as const);
  const streak = () =>
    ellipse([dice.range(0, WIDTH), dice.range(40, 480)], dice.range(180, 460), dice.range(10, 34), 'url(#cloud)');
  return (
    linearGradient('sky', stops) +
    radialGradient('cloud', puff(cloud, 0.5)) +
    radialGradient('soot', puff(SOOT, 1)) +
    rect(0, 0, WIDTH, HEIGHT, 'url(#sky)') +
    repeat(34, streak)
  );
}

export const orb = (place: Point, radius: number, halo: string) =>
  circle(place, radius * 4.5, halo, { opacity: 0.4 }) + circle(place, radius, '#fff4d6');

export const stars = (dice: Random) =>
  repeat(150, () =>
    circle([dice.range(0, WIDTH), dice.range(0, 460)], dice.range(0.8, 2.2), '#ffffff', {
      opacity: dice.range(0.2, 0.9),
    }),
  );

function crest(seed: number, foot: number, height: number, breadth: number): Point[] {
  // Noise below 0.22 is cut to flat land and the power sharpens the peaks: 0.5 gives about 0.44 of
  // `height`. The seed picks another row of the field.
  const rise = (x: number) => Math.max(rough(x / breadth, seed * 7) - 0.22, 0) ** 1.5 * 3 * height;
  return spread(-10, WIDTH + 10, 5).map((x): Point => [x, foot - rise(x)]);
}

const under = (line: Point[], bottom: number): Point[] => [...line, [WIDTH + 10, bottom], [-10, bottom]];

/** Three ranges, each darker than the one behind, whose feet are lost in the haze. */
export function ranges(seed: number, horizon: number, color: string, haze: string): string {
  return repeat(3, (nearness) => {
    // Nearness 0 is the farthest range; the feet stand 90, 45 and 0 above the horizon.
    const [id, foot] = [`range${nearness}`, horizon - 90 + nearness * 45];
    const ink = mix(haze, color, 0.3 + nearness * 0.32);
    const stops = [
      [0, ink],
      [1, mix(ink, haze, 0.75)],
    ] as const;
    const line = crest(seed + nearness, foot, 340 - nearness * 70, 330 - nearness * 40);
    return linearGradient(id, stops) + polygon(under(line, horizon + 60), `url(#${id})`);
  });
}

/** Rolling ground from `top` to the picture's foot. */
export function ground(top: number, far: string, near: string): string {
  const stops = [
    [0, far],
    [1, near],
  ] as const;
  // `top` serves as seed and as part of the id, so grounds at different heights can share a
  // picture.
  return linearGradient(`ground${top}`, stops) + polygon(under(crest(top, top, 34, 420), HEIGHT), `url(#ground${top})`);
}

/** A column of smoke that leans with the wind. */
export const plume = (dice: Random, foot: Point, size: number, opacity: number) =>
  moved(
    foot,
    repeat(16, (rise) =>
      circle([rise ** 1.7 * 3 + dice.range(-14, 14), -rise * 32], 36 + rise * 9, 'url(#soot)', { opacity }),
    ),
    size,
  );

export const embers = (dice: Random, count: number) =>
  repeat(count, () =>
    ellipse([dice.range(0, WIDTH), dice.range(120, 900)], dice.range(1.5, 4), dice.range(1, 2.4), '#ffc46b', {
      opacity: dice.range(0.3, 1),
    }),
  );

/**
 * The ellipse reaches just past the picture's corners, so its own edge stays out of sight.
 */
export const vignette = () =>
  radialGradient('vignette', [
    [0.55, INK, 0],
    [1, INK, 0.55],
  ]) + ellipse([WIDTH / 2, HEIGHT / 2], WIDTH * 0.72, HEIGHT * 0.74, 'url(#vignette)');
