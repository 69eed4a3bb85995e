// Backdrops in the manner of the title: things against the light, around x 0, dark enough to be written on.

import { noise } from '../art/land';
import { mix } from '../art/palette';
import {
  circle,
  ellipse,
  type Frame,
  linearGradient,
  moved,
  type Point,
  polygon,
  radialGradient,
  rect,
  repeat,
  spread,
  wash,
} from '../art/svg';
import { random } from '../pipeline/random';
import { spearman, streamer } from './skyline';

export const SILHOUETTE = '#170f14';

interface Twilight {
  readonly zenith: string;
  readonly glow: string;
  /**
   * Measured down from the top of the picture. The sun, the clouds and the ranges are sized by it
   * too: a horizon of 400 gives a sun of radius 52.
   */
  readonly horizon: number;
  readonly sun: Point;
}

/** Sky, sun, three ranges in the haze, and dark ground from the horizon down. */
export function twilight({ left, width, height }: Frame, { zenith, glow, horizon, sun }: Twilight): string {
  // The zenith colour is the seed, so backdrops with the same zenith share the same clouds and the
  // same noise.
  const dice = random(zenith);
  const rough = noise(zenith, 5);
  // The right edge is taken as -left here and in the ranges, so the frame has to be centred on x
  // 0.
  const cloud = () =>
    ellipse(
      [dice.range(left, -left), dice.range(0, horizon * 0.7)],
      dice.range(120, 320),
      dice.range(6, 18),
      'url(#streak)',
    );
  const range = (nearness: number) => {
    // Cutting off at 0 makes flat gaps between the hills and keeps a negative number away from the
    // fractional power, which would give NaN. With a horizon of 500, noise of 0.74 lifts the
    // farthest range by 0.5 ** 1.4 * 500 * 1.5, about 284.
    const rise = (x: number) =>
      Math.max(rough((x - left) / 210, nearness * 7) - 0.24, 0) ** 1.4 * horizon * (1.5 - nearness * 0.42);
    const crest = spread(left, -left, 5).map((x): Point => [x, horizon - 6 - rise(x)]);
    return polygon([...crest, [-left, horizon + 1], [left, horizon + 1]], mix(glow, zenith, 0.42 + nearness * 0.2));
  };
  return [
    linearGradient('heaven', [
      [0, zenith],
      [1, glow],
    ]),
    linearGradient('earth', [
      [0, mix(glow, SILHOUETTE, 0.62)],
      [1, SILHOUETTE],
    ]),
    radialGradient('streak', [
      [0, glow, 0.45],
      [1, glow, 0],
    ]),
    rect(left, 0, width, horizon, 'url(#heaven)'),
    circle(sun, horizon * 0.8, wash.glow, { opacity: 0.6 }),
    circle(sun, horizon * 0.13, '#ffeab8'),
    repeat(22, cloud),
    repeat(3, range),
    rect(left, horizon, width, height - horizon, 'url(#earth)'),
  ].join('');
}

/** A rank of spearmen, with a banner over every ninth. */
export function host(from: number, to: number, foot: number, scale: number, color: string, cloth: string): string {
  // Seeded by its start and its foot, so a rank looks the same whenever it is drawn with these two
  // unchanged.
  const dice = random(`host ${from} ${foot}`);
  const man = (x: number, index: number) =>
    moved(
      [x, foot + dice.range(0, 8) * scale],
      (index % 9 === 4 ? streamer(170, 0.7, cloth, color) : '') + spearman(color),
      scale * dice.range(0.94, 1.06),
    );
  return spread(from, to, 24 * scale)
    .map(man)
    .join('');
}
