/*
 * Builds SVG markup for treasure and goods as plain strings. Shapes are joined in painting order,
 * so a later part covers an earlier one, and the darker and lighter faces are derived from the
 * colour passed in. The drawings sit around the origin, which lets placed move, scale and turn
 * them, and lets heap pile up copies of one. Symmetrical outlines are written as a right half and
 * completed by whole or bothSides, so those halves must start and end on x 0.
 */
import { lit, shaded } from '../art/palette';
import { type Point, repeat, trace } from '../art/svg';
import { along, around, bothSides, box, oval, shift, tapered, whole } from '../paint/curves';
import { gilded, inked, script } from '../paint/lettering';
import { brush, cord, curl, flat, haze, hue, inkOf, jewel, line, metal, placed, solid, sparkle } from '../paint/paint';
import { join } from '../pipeline/svg';

/** A five-zhu cash coin. */
export const coin = (color: string = hue.copper) =>
  metal(oval(0, 0, 50), color) +
  flat(oval(0, 0, 42), shaded(color, 0.4), 0.5) +
  line(oval(0, 0, 42), inkOf(color), 1.4) +
  metal(box(-15, -15, 30, 30), color) +
  flat(box(-10, -10, 20, 20), hue.ink) +
  inked(script('五', 28, 0, 26) + script('铢', -28, 0, 26), lit(color, 0.65));

/**
 * The smaller coin comes first so that the larger one overlaps it.
 */
export const coins = () => placed(22, -20, 0.7, coin(), 20) + placed(-12, 10, 0.92, coin(), -10);

/**
 * The dark hollow is painted first, then the dome, and the front wall last, which hides the lower
 * part of both.
 */
export const ingot = (color: string) =>
  solid(oval(0, -12, 50, 17), shaded(color, 0.2)) +
  metal(oval(0, -14, 26, 26), color, haze(-9, -28, 12, 8, '#ffffff')) +
  metal(
    whole('M0 2Q34 2 58 -22C58 4 42 14 34 32Q20 40 0 40'),
    color,
    line('M-54 -14Q0 28 54 -14', '#ffffff', 2.4, 0.6),
    curl(0, 24, inkOf(color)),
  );

/**
 * Listed from the top down, so lower pieces overlap those above. heap takes the last `count`
 * entries: 5 drops only [0, -30], and 1 leaves [0, 30]. Three has a layout of its own with bigger
 * pieces. Counts start at 1, because slice(-0) would return the whole list.
 */
const HEAP: Point[] = [
  [0, -30],
  [-20, -6],
  [20, -6],
  [-34, 22],
  [34, 22],
  [0, 30],
];

/** One to six of a thing, piled up. */
export const heap = (count: number, thing: string) =>
  count === 3
    ? placed(0, -18, 0.62, thing) + placed(-26, 20, 0.62, thing) + placed(26, 22, 0.62, thing)
    : join(HEAP.slice(-count).map(([x, y]) => placed(x, y, 0.48, thing)));

/**
 * Five rows of grains step down by 10, mirrored to both sides, under a single upright grain at the
 * tip.
 */
const ear = () =>
  cord('M0 56L0 -30', hue.straw, 2.4) +
  solid(tapered('M0 -34L0 -58', 10), hue.yellow) +
  repeat(5, (row) =>
    bothSides((side) => solid(side(shift(tapered('M0 -26Q8 -32 13 -46', 10), 0, row * 10)), hue.yellow)),
  );

/**
 * The upright ear comes last to lie over the two leaning ones. At 34 degrees an ear moves 34 / 3.4
 * = 10 sideways and about 4.9 down; the red band then covers the crossing stalks.
 */
export const sheaf = () =>
  join([-34, 34, 0].map((degrees) => placed(degrees / 3.4, Math.abs(degrees) / 7, 0.98, ear(), degrees))) +
  solid(box(-11, 22, 22, 11, 4), hue.red);

/**
 * The gathered top is painted before the body, which hides its lower edge, and the cord goes over
 * the place where they meet.
 */
export const pouch = (color: string, character: string) =>
  solid('M-14 -26L-28 -50Q-14 -44 -9 -54Q0 -46 10 -54Q14 -44 28 -50L14 -26Z', shaded(color, 0.12)) +
  solid(
    whole('M0 -30L14 -30C42 -12 56 22 44 42Q34 54 0 54'),
    color,
    bothSides((side) => brush(side('M8 -28Q28 -10 34 18'), shaded(color, 0.6), 3, 0.6)),
  ) +
  gilded(script(character, 0, 20, 44)) +
  cord('M-17 -28Q0 -22 17 -28M6 -26Q26 -34 34 -20Q24 -14 6 -26Q30 -10 40 -2', hue.gold, 3.4);

/**
 * The grains are scattered by remainders instead of random numbers, so each run draws the same
 * sack. Grain 5 starts at x 85 % 64 - 32 = -11 and y -24 - 35 % 26 = -33. The cord follows,
 * covering the edge between grain and cloth.
 */
export const sack = (color: string) =>
  solid(whole('M0 -26L36 -26C52 0 54 34 42 48Q24 56 0 54'), color) +
  solid(
    'M-38 -24Q0 -74 38 -24Z',
    hue.yellow,
    repeat(40, (grain) => line(shift('M0 0L2 -2', ((grain * 17) % 64) - 32, -24 - ((grain * 7) % 26)), hue.wood, 1.2)),
  ) +
  cord('M-39 -24Q0 -12 39 -24', color, 10) +
  solid('M0 -6L27 20L0 46L-27 20Z', hue.red) +
  gilded(script('粮', 0, 20, 28));

/**
 * The end panels are painted before the front and the lid, and `contents` comes last, so it must
 * be drawn in the chest's own coordinates and lies over the fittings.
 */
export const chest = (color: string, fittings: string, contents = '') =>
  solid('M34 -4L56 -18L56 28L34 48Z', shaded(color, 0.35)) +
  solid('M34 -4Q32 -36 46 -42Q58 -38 56 -18Z', shaded(color, 0.25)) +
  solid(box(-54, -4, 88, 52), color, curl(-10, 34, fittings, 0.9)) +
  solid('M-54 -4Q-56 -36 -32 -42L46 -42Q32 -36 34 -4Z', lit(color, 0.08), line('M-46 -28L34 -28', '#ffffff', 4, 0.25)) +
  cord('M-42 46L-42 -4Q-43 -34 -22 -41M22 46L22 -4Q21 -34 36 -41', fittings, 6) +
  cord('M-54 -3L34 -3L56 -17M-54 47L34 47L56 28', fittings, 3.6) +
  metal(oval(-10, 2, 14), fittings) +
  jewel(-10, 2, 5, hue.jade) +
  contents;

/**
 * `side` has to wrap the loop and the dark oval inside it alike, or the hollow would stay on one
 * side. The jewel covers the point where both loops meet.
 */
export const gift = (color: string) =>
  solid(box(-42, -12, 84, 62, 4), color, curl(-24, 26, hue.gold), curl(24, 26, hue.gold)) +
  solid(box(-49, -26, 98, 20, 4), lit(color, 0.1)) +
  metal(box(-8, -26, 16, 76), hue.gold) +
  bothSides((side) =>
    metal(side('M0 -28C8 -62 46 -60 36 -36Q26 -26 0 -28Z'), hue.gold, flat(side(oval(21, -39, 9, 4)), hue.ink, 0.45)),
  ) +
  jewel(0, -29, 5, hue.red);

/** A cut stone, its facets lit from the upper left. */
export function gem(color: string): string {
  const sides = 8;
  // The half step turns the stone so that an edge, not a corner, is on top: corners 0 and 1 lie
  // 22.5 degrees to either side of the vertical.
  const corner = (radius: number, index: number) => around([0, 0], radius, (index - 0.5) / sides);
  const ring = (radius: number) => `${trace(Array.from({ length: sides }, (_, index) => corner(radius, index)))}Z`;
  const facets = repeat(sides, (index) => {
    // Brightest at index 7, the upper left facet, where 7 / 8 + 0.125 is a full turn and the
    // cosine is 1. Index 3, opposite, gives -1 and the darkest shade.
    const light = Math.cos((index / sides + 0.125) * 2 * Math.PI);
    // For the last facet index + 1 is 8, which the sine and cosine bring back to corner 0. The
    // outline needs no Z, since a fill closes it.
    const outline = trace([corner(50, index), corner(50, index + 1), corner(28, index + 1), corner(28, index)]);
    return flat(outline, light > 0 ? lit(color, light * 0.6) : shaded(color, -light * 0.55));
  });
  // The inner ring covers the facets' inner edges, and the outline goes over their outer ones.
  return facets + metal(ring(28), color) + line(ring(50), inkOf(color), 1.8) + sparkle(-18, -20, 15);
}

/**
 * Five nuggets follow a curve across the rock; the odd ones are 1.4 times as large, and each is
 * turned 50 degrees further than the last, so one shape doesn't look repeated.
 */
export const ore = (rock: string, vein: string) =>
  solid(
    'M-54 24L-42 -14L-14 -42L20 -36L46 -10L56 28L26 48L-28 46Z',
    rock,
    flat('M-42 -14L-14 -42L20 -36L8 -8L-22 4Z', '#ffffff', 0.22),
    flat('M8 -8L46 -10L56 28L26 48L14 22Z', hue.ink, 0.35),
    line('M-42 -14L-22 4L8 -8L20 -36M8 -8L14 22L26 48M-22 4L-28 46', hue.ink, 1.2, 0.5),
  ) +
  join(
    along('M-34 22Q-18 -50 30 20', 5).map(([x, y], index) =>
      placed(x, y, 1 + (index % 2) * 0.4, metal('M0 -14L10 -5L8 9L-6 11L-11 -3Z', vein), index * 50),
    ),
  ) +
  sparkle(-16, -14, 11);

/**
 * The foot rests on y 0 with the tip at -96, so crystals can set the shards down by their feet and
 * fan them out.
 */
const shard = (color: string) =>
  metal('M0 -96L17 -72L13 0L-13 0L-17 -72Z', color, flat('M0 -96L17 -72L13 0L2 0L3 -70Z', hue.ink, 0.3));

/**
 * The side shards go behind the upright one, and the iron base is painted last to hide the three
 * feet.
 */
export const crystals = (color: string) =>
  placed(-10, 42, 0.72, shard(color), -32) +
  placed(10, 42, 0.76, shard(color), 32) +
  placed(0, 42, 1, shard(color)) +
  solid('M-38 52L-26 34L0 40L26 34L40 52Z', hue.iron);

/**
 * The front spans x -48 to 28 and y 6 to 50; the side and top faces share its edges, so moving one
 * means moving all three. The gold triangle covers its lower right corner.
 */
export const seal = (color: string) =>
  solid('M28 6L50 -8L50 30L28 50Z', shaded(color, 0.35)) +
  solid('M-48 6L-24 -8L50 -8L28 6Z', lit(color, 0.3)) +
  metal(box(-48, 6, 76, 44), color) +
  inked(script('受命', -10, 28, 32), shaded(color, 0.65)) +
  metal(
    'M-26 0C-36 -16 -26 -26 -20 -28L-36 -32L-38 -42L-24 -46L-16 -58L-12 -48Q0 -44 -2 -32C14 -38 24 -32 26 -24Q38 -30 32 -44C50 -34 42 -12 30 -10L30 -2L16 0L12 -12L-8 -10L-12 0Z',
    color,
    curl(8, -22, hue.ink),
    flat(oval(-24, -39, 2), hue.ink),
  ) +
  metal('M28 50L28 32L12 50Z', hue.gold);
