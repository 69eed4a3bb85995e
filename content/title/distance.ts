/*
 * Paints the distant layers of the title picture as SVG strings: sky and sun, mountain ranges,
 * river, boats and geese. The sun's streaks on the water, the lit sides of the mountains and the
 * discs in the sky all refer to the same SUN point, so moving it moves the light everywhere at
 * once. The random draws come from one generator that the foreground also uses, so one draw more
 * or less changes whatever is painted afterwards.
 */
import { mix } from '../art/palette';
import {
  circle,
  ellipse,
  line,
  linearGradient,
  moved,
  type Point,
  polygon,
  radialGradient,
  rect,
  repeat,
  shape,
  spread,
  stroke,
  wash,
} from '../art/svg';
import { CRIMSON, HAZE, HEIGHT, HORIZON, NIGHT, rng, rough, SUN, WIDTH } from './dusk';

export function sky(): string {
  const streak = (color: string, top: number, bottom: number) =>
    repeat(26, () =>
      ellipse([rng.range(0, WIDTH), rng.range(top, bottom)], rng.range(160, 420), rng.range(7, 24), `url(#${color})`),
    );
  return [
    linearGradient('sky', [
      [0, '#1f2c48'],
      [0.26, '#5d5670'],
      [0.5, '#d08a6c'],
      [0.72, '#fac47e'],
      [1, '#ffe6b0'],
    ]),
    radialGradient('rose', [
      [0, '#ffc596', 0.55],
      [1, '#ffb48a', 0],
    ]),
    radialGradient('slate', [
      [0, '#2b2c4a', 0.45],
      [1, '#2b2c4a', 0],
    ]),
    rect(0, 0, WIDTH, HORIZON + 10, 'url(#sky)'),
    streak('slate', 20, 260),
    ellipse(SUN, 760, 480, wash.glow, { opacity: 0.7 }),
    circle(SUN, 170, wash.mist, { opacity: 0.6 }),
    circle(SUN, 92, '#fff4d0'),
    streak('rose', 150, 520),
  ].join('');
}

/** A range whose ink is dark at the crest and thins into mist; each summit is its x, height and half width. */
export function range(id: number, foot: number, color: string, summits: [number, number, number][]): string {
  // The tallest summit at x wins rather than the sum, so neighbouring peaks keep their own
  // heights. A summit of 300 stands 300 high at its centre and about 110 one half width away (300
  // / e). Noise then scales this, and a noise value of 0.5 leaves it unchanged, as 0.72 + 0.28 =
  // 1.
  const heightAt = (x: number) =>
    Math.max(...summits.map(([centre, height, half]) => height * Math.exp(-(Math.abs((x - centre) / half) ** 1.9)))) *
    (0.72 + rough(x / 95, id * 5) * 0.56);
  const crest = spread(-10, WIDTH + 10, 4).map((x): Point => [x, foot - heightAt(x)]);
  const folds = crest
    .filter(([, y]) => foot - y > 70 && rng.chance(0.2))
    .map(([x, y]) => {
      // Positive where the ground falls to the right. Heights of 200 and 135 on the two sides give
      // 65 / 130 = 0.5, which carries a fold 10 to the right by the time it is 50 down.
      const lean = (heightAt(x - 30) - heightAt(x + 30)) / 130;
      // The wobble grows in over the first 30 units, so a fold starts close under its crest point
      // instead of beside it.
      const fold = spread(4, (foot - y) * rng.range(0.25, 0.7), 9).map(
        (down): Point => [
          x + lean * down * 0.4 + (rough(x, down / 40) - 0.5) * 26 * Math.min(1, down / 30),
          y + down + 6,
        ],
      );
      // At x 500 the sun at 800 lies to the right, so only a slope falling to the right counts as
      // lit.
      const facesSun = lean * (SUN[0] - x) > 0;
      return line(fold, facesSun ? HAZE : NIGHT, rng.range(1.5, 7), { opacity: rng.range(0.04, 0.11) });
    });
  return (
    linearGradient(`range${id}`, [
      [0, color],
      [0.5, mix(color, HAZE, 0.16)],
      [0.88, mix(color, HAZE, 0.6)],
      [1, HAZE, 0],
    ]) +
    polygon([...crest, [WIDTH + 10, foot + 24], [-10, foot + 24]], `url(#range${id})`) +
    folds.join('')
  );
}

export function river(): string {
  const glints = repeat(190, () => {
    // The power crowds the glints towards the horizon: a draw of 0.5 becomes about 0.38.
    const down = rng.next() ** 1.4;
    return ellipse(
      [SUN[0] + rng.range(-1, 1) * rng.next() * (90 + down * 330), HORIZON + 20 + down * 340],
      rng.range(10, 34 + down * 50),
      0.8 + down * 1.4,
      '#fff0c0',
      { opacity: rng.range(0.25, 0.8) },
    );
  });
  return (
    linearGradient('river', [
      [0, '#fbd9a0'],
      [0.3, '#d69a76'],
      [0.65, '#62566a'],
      [1, '#232a40'],
    ]) +
    rect(0, HORIZON - 10, WIDTH, HEIGHT - HORIZON + 10, 'url(#river)') +
    ellipse([SUN[0], 790], 260, 220, wash.glow, { opacity: 0.55 }) +
    glints
  );
}

export function junk(place: Point, size: number): string {
  // The size is also the share of the dark colour, so a boat at 0.4 stays pale and one at 0.95 is
  // nearly black.
  const color = mix('#8a6668', '#2c2230', size);
  const sail =
    shape('M-20-14L-24-74L14-90Q28-50 22-14Z', mix(color, CRIMSON, 0.4)) +
    stroke('M-22-30H23M-23-46L23-50M-23-60L20-70M0-8V-98', color, 1.6);
  return moved(
    place,
    ellipse([0, 9], 54, 6, color, { opacity: 0.3 }) +
      sail +
      shape('M-56-20L-34-16L-30-9H36L58-17Q46 4 30 5H-38Z', color),
    size,
  );
}

/**
 * The bird at index 3 is the tip of the wedge, with three behind it on one arm and five on the
 * other.
 */
export const geese = () =>
  repeat(9, (index) =>
    moved(
      [960 + index * 26, 345 + Math.abs(index - 3) * 15 + rng.range(-4, 4)],
      shape('M-13-5Q-5-7 0-1Q5-9 14-8Q5-4 0 3Q-5-3-13-5Z', '#43333f'),
      rng.range(0.7, 1.1),
    ),
  );
