/*
 * Draws the ornaments of the land, such as woods, mountains and water, as SVG fragments around a
 * centre at 0,0. Each kind is a function of the dice, and some are made by `wood` or `massif`,
 * which fix the traits and leave the chances to the dice. The order of draws is part of the
 * result: adding, dropping or moving one changes what follows in that picture. The table's type
 * demands a picture for each key of ORNAMENTS, so a new kind there does not compile without one.
 */
import { arrange, at, onGround, type Piece, paint, unproject } from '../art/iso';
import { blot } from '../art/land';
import { bush, lotus, mountain, rock, type TreeKind, tree } from '../art/nature';
import { lit, mix, shaded } from '../art/palette';
import {
  circle,
  ellipse,
  lerp,
  linearGradient,
  moved,
  type Point,
  polygon,
  rect,
  repeat,
  shape,
  spread,
  stroke,
  times,
  wash,
} from '../art/svg';
import type { Random } from '../pipeline/random';
import { el } from '../pipeline/svg';
import type { ORNAMENTS } from './terrain';

/** Evenly but not regularly over a round patch of ground. */
function scattered(dice: Random, count: number, radius: number, make: (index: number) => Piece, scale: number): Piece {
  const start = dice.range(0, 6);
  const pieces = times(count, (index) => {
    // Turning 2.4 radians each time, about the golden angle, keeps pieces from lining up in
    // spokes, and the square root gives each an equal share of the area rather than crowding the
    // middle. With 4 pieces and radius 46, the first lies about 16 out and the last about 43.
    const [angle, reach] = [start + index * 2.4, radius * Math.sqrt((index + 0.5) / count)];
    return at(Math.cos(angle) * reach, Math.sin(angle) * reach, make(index), scale * dice.range(0.82, 1.18));
  });
  return arrange(...pieces);
}

/**
 * Repeating a kind in the list weights the pick: oak, elm, elm gives elm two entries of three.
 */
const wood = (kinds: readonly TreeKind[], count: number, radius: number) => (dice: Random) =>
  paint(scattered(dice, count, radius, () => tree(dice.pick(kinds), dice.int(0, 99)), 0.62));

/** A massif of faceted summits, the tallest at the back, with woods at its foot. */
const massif = (height: number, stone: string, snow: boolean) => (dice: Random) => {
  // The first draw of the picture. It names the gradients, and the faces refer to them as this id
  // followed by 0 to 3.
  const id = `slope${dice.int(0, 1e6)}`;
  const summit = (centre: number, foot: number, half: number, tall: number) => {
    // Runs from the peak down to the foot. The squared term makes the slope flare: halfway down it
    // has gone only 0.39 of its way out. At `down` 0 the `&&` skips the jitter and its draw, so
    // all five edges start at exactly the same peak.
    const edge = (to: number, sag: number, rough: number) =>
      spread(0, 1, 0.125).map(
        (down): Point => [
          centre + to * half * (0.55 * down + 0.45 * down ** 2) + (down && dice.range(-rough, rough)),
          foot - tall + (tall + sag) * down,
        ],
      );
    const [left, spur, ridge, gully, right] = [
      edge(-1, 0, 6),
      edge(-0.5, 26, 7),
      edge(0.08, 38, 11),
      edge(0.55, 26, 7),
      edge(1, 0, 6),
    ];
    // Goes down one edge and back up the other; `rows` keeps only the top points, for the snow.
    // Neighbouring faces share an edge, so no gap opens between them, and `slice` copies it first
    // because `reverse` works in place.
    const between = (a: Point[], b: Point[], fill: string, rows = a.length) =>
      polygon([...a.slice(0, rows), ...b.slice(0, rows).reverse()], fill);
    const cap =
      between(left, spur, '#ffffff', 4) +
      between(spur, ridge, '#eef4f8', 5) +
      between(ridge, gully, '#b5c8dc', 4) +
      between(gully, right, '#9fb5cf', 4);
    // Snow needs more than 0.6 of the massif's height. At 235 the limit is 141: the main summit
    // has it, while the lowest, 99 to 127 tall, never does.
    return [
      between(left, spur, `url(#${id}0)`),
      between(spur, ridge, `url(#${id}1)`),
      between(ridge, gully, `url(#${id}2)`),
      between(gully, right, `url(#${id}3)`),
      snow && tall > height * 0.6 ? cap : '',
    ].join('');
  };
  // Brightest on the left, darkest on the right. The stone holds to 0.45, then turns to turf,
  // which thins out at the foot so that the mountain blends into the land.
  const faces = [lit(stone, 0.42), lit(stone, 0.16), shaded(stone, 0.3), shaded(stone, 0.44)].map((color, face) => {
    const turf = face < 2 ? '#86a854' : '#4d7a4a';
    return linearGradient(id + face, [
      [0, color],
      [0.45, color],
      [0.8, mix(color, turf, 0.8)],
      [1, turf, 0.35],
    ]);
  });
  const side = dice.pick([-1, 1]);
  const woods = times(7, (index) => {
    const x = lerp(-140, 140, index / 6) + dice.range(-14, 14);
    // The row is laid out on the screen, bending from 64 in the middle to about 25 at the ends,
    // but `at` takes ground coordinates, hence `unproject`.
    return at(
      ...unproject([x, 64 - Math.abs(x) * 0.28 + dice.range(-6, 6)]),
      tree('fir', index),
      dice.range(0.3, 0.44),
    );
  });
  return [
    el('defs', {}, faces),
    ellipse([30, 24], 200, 72, wash.dusk, { opacity: 0.35 }),
    summit(dice.range(-16, 16), 4, 135, height),
    summit(side * 78, 18, 96, height * dice.range(0.6, 0.74)),
    summit(-side * 70, 26, 90, height * dice.range(0.42, 0.54)),
    paint(arrange(...woods)),
  ].join('');
};

function hill(dice: Random): string {
  const mound = (x: number, y: number, half: number, tall: number) => {
    const outline = `M${-half} 0C${-half * 0.5} ${-tall * 0.4} ${-half * 0.42} ${-tall} 0 ${-tall}S${half * 0.5} ${-tall * 0.4} ${half} 0Q0 ${half * 0.5} ${-half} 0Z`;
    const lee = `M0 ${-tall}C${half * 0.42} ${-tall} ${half * 0.5} ${-tall * 0.4} ${half} 0Q${half * 0.5} ${half * 0.25} 0 ${half * 0.25}Q${half * 0.34} ${-tall * 0.4} 0 ${-tall}Z`;
    return moved([x, y], shape(outline, 'url(#turf)') + shape(lee, 'url(#lee)'));
  };
  // Both mounds refer to these two gradients by fixed name.
  return [
    linearGradient('turf', [
      [0, '#b9c873'],
      [0.6, '#8fb058'],
      [1, '#8fb058', 0],
    ]),
    linearGradient('lee', [
      [0, '#2f5a48', 0.5],
      [0.7, '#2f5a48', 0.35],
      [1, '#2f5a48', 0],
    ]),
    mound(dice.range(10, 40), -4, 120, dice.range(66, 84)),
    mound(dice.range(-60, -30), 24, 92, dice.range(44, 56)),
    paint(
      at(
        60,
        10,
        scattered(dice, 3, 30, (index) => tree('pine', index), 0.42),
      ),
    ),
  ].join('');
}

/**
 * The wider filter region leaves room for the blur, which would else be cut off at the edge. The
 * id is fixed, so use this once in a drawing.
 */
const softened = (radius: number, content: string) =>
  el(
    'filter',
    { id: 'soft', x: '-20%', y: '-20%', width: '140%', height: '140%' },
    el('feGaussianBlur', { stdDeviation: radius }),
  ) + el('g', { filter: 'url(#soft)' }, content);

/** Nearly square on the ground, so that the cells of a river run together. */
const pool = (half: number, fill: string) =>
  onGround(rect(-half, -half, 2 * half, 2 * half, fill, { rx: half * 0.62 }));

function water(dice: Random): string {
  const ripples = repeat(7, () => `M${dice.range(-90, 50)} ${dice.range(-32, 32)}q8-4 16 0t16 0`);
  return (
    softened(4, pool(86, '#4aa0ae')) +
    stroke(ripples, '#d5f1ee', 1.8, { opacity: 0.5 }) +
    (dice.chance(0.3) ? moved([40, 10], lotus(1), 0.7) : '')
  );
}

/** Drawn under all water, so that only the outer edge of a river or a lake shows it. */
export const shore = (dice: Random) =>
  softened(5, onGround(polygon(blot([dice.range(-1, 1), 0], 128, 0.16), '#cfc590')));

function reeds(dice: Random): string {
  const clump = (): Piece => ({
    body: repeat(9, () => {
      const [lean, tall] = [dice.range(-13, 13), dice.range(20, 36)];
      const blade = stroke(
        `M${lean / 3} 0Q${lean / 2} ${-tall * 0.6} ${lean} ${-tall}`,
        mix('#4e7d3c', '#b9c060', dice.next()),
        1.8,
      );
      return blade + (dice.chance(0.4) ? ellipse([lean, -tall], 2, 5, '#eadfb4') : '');
    }),
  });
  return paint(arrange(scattered(dice, 8, 52, clump, 1), at(-10, -20, tree('willow', dice.int(0, 9)), 0.7)));
}

function meadow(dice: Random): string {
  const petals = dice.pick(['#fff6dc', '#ffd95a', '#f7b0c8']);
  // Adding two ranges gathers the flowers toward the middle and leaves few near the limits of 95
  // across and 44 down.
  const flowers = repeat(46, () =>
    circle(
      [dice.range(-45, 45) + dice.range(-50, 50), dice.range(-22, 22) + dice.range(-22, 22)],
      dice.range(1.4, 2.6),
      petals,
    ),
  );
  return flowers + paint(scattered(dice, 2, 50, () => bush(dice.int(0, 99)), 0.8));
}

/** Each call with other dice gives another picture of the kind. */
export const ORNAMENT_PICTURES: Readonly<Record<keyof typeof ORNAMENTS, (dice: Random) => string>> = {
  grove: wood(['oak', 'elm', 'elm'], 4, 46),
  forest: wood(['oak', 'oak', 'elm'], 13, 76),
  pines: wood(['pine', 'fir'], 4, 46),
  pineForest: wood(['fir', 'fir', 'fir', 'pine'], 15, 76),
  bamboo: wood(['bamboo'], 13, 72),
  blossom: wood(['blossom', 'blossom', 'elm'], 6, 56),
  maples: wood(['maple', 'ginkgo'], 6, 56),
  hill,
  mountain: massif(160, '#7d9a7c', false),
  crag: massif(205, '#94968a', false),
  snowPeak: massif(235, '#8793a3', true),
  // Takes only the body, so a shadow on the piece would not be drawn.
  karst: (dice) => moved([0, 20], mountain(dice.int(0, 999), 300, 200).body),
  water,
  reeds,
  rocks: (dice) => paint(scattered(dice, 4, 38, (index) => (index < 3 ? rock(dice.int(0, 99)) : bush(index)), 0.95)),
  meadow,
};
