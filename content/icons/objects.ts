/*
 * Builds the drawings of objects that several kinds of icon share, each as a string of SVG laid
 * out around the origin. Parts are joined in painting order, so what comes later covers what came
 * before, and moving a term in a sum changes the picture. Most functions take one colour for the
 * main part and keep the other materials fixed. Callers scale, turn and combine the results, often
 * inside a medal or as a badge.
 */
import { lit, shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { along, bothSides, box, oval, shift, star, whole } from '../paint/curves';
import { gilded, inked, script } from '../paint/lettering';
import { bead, brush, cord, curl, flat, haze, hue, line, metal, placed, solid } from '../paint/paint';
import { type Weapon, weapon } from '../paint/weapons';
import { beastMask } from '../people/helmets';
import { join } from '../pipeline/svg';

/**
 * The crossed cords and their red beads come first, so the body hides their lower ends. The gold
 * studs are set on points taken from two curves, one below the drumhead and one near the foot;
 * reshape the body and those curves must move with it.
 */
export const drum = (color: string) =>
  cord('M-12 -30L-50 -54M12 -30L50 -54', hue.wood, 4) +
  bead(-50, -53, 7, hue.red) +
  bead(50, -53, 7, hue.red) +
  solid(whole('M0 -22L44 -22Q60 10 44 40Q26 54 0 54'), color) +
  solid(oval(0, -22, 44, 17), hue.paper, line(oval(0, -22, 16, 6), hue.red, 2.4)) +
  join(
    ['M-44 -10Q0 12 44 -10', 'M-42 35Q0 58 42 35']
      .flatMap((d) => along(d, 9))
      .map(([x, y]) => bead(x, y, 2.4, hue.gold)),
  ) +
  placed(0, 23, 0.8, beastMask(hue.gold, hue.red));

/**
 * The last bead stands outside `placed`, so it is neither shifted by -8 nor tilted by -12 with the
 * gourd. Its position is in plain icon units.
 */
export const gourd = (color: string) =>
  placed(
    -8,
    0,
    1,
    solid(box(-6, -60, 12, 14, 3), hue.wood) +
      metal(whole('M0 -50C26 -50 28 -22 13 -14C50 -2 46 56 0 56'), color) +
      gilded(script('丹', 0, 23, 36)) +
      cord('M-14 -14Q0 -9 14 -14Q34 -22 38 2', hue.red, 3.4),
    -12,
  ) + bead(40, 42, 13, lit(color, 0.2));

/**
 * Painted from back to front: lid, cushion, glow, pill, then the front of the box. The front
 * starts at 24 while the cushion ends at 26, and this overlap hides the cushion's lower edge. The
 * glow reaches 44 units against the pill's 25, so it shows as a ring of light.
 */
export const pill = (color: string) =>
  solid('M-40 10L-34 -46L34 -46L40 10Z', hue.wine, line('M-32 4L-28 -39L28 -39L32 4', hue.gold, 1.4)) +
  solid('M-40 6L40 6L52 26L-52 26Z', hue.yellow) +
  haze(0, -4, 44, 44, lit(color, 0.5)) +
  bead(0, -2, 25, color) +
  curl(2, 4, '#ffffff') +
  solid(box(-52, 24, 104, 26, 3), hue.wine) +
  metal(oval(0, 34, 8), hue.gold);

/**
 * The glow and the spark share the point (36, -47), just beyond the end of the fuse at (32, -48).
 * If the fuse is redrawn, both must move with it. There is no colour to pass, so the grade shows
 * only through what `graded` adds.
 */
export const keg = () =>
  cord('M0 -36Q6 -58 32 -48', hue.straw, 3) +
  haze(36, -47, 18, 18, hue.orange) +
  flat(star([36, -47], 8, 13, 4), '#ffe36a') +
  solid(
    whole('M0 -34L32 -34Q54 8 32 48Q18 56 0 56'),
    hue.wood,
    bothSides((side) => line(side('M8 -34Q13 8 8 56M22 -34Q36 8 22 54'), hue.ink, 1.1, 0.5)),
  ) +
  solid(oval(0, -34, 32, 10), shaded(hue.wood)) +
  cord('M-39 -17Q0 -3 39 -17M-38 34Q0 50 38 34', hue.iron, 5) +
  solid('M0 -8L24 16L0 40L-24 16Z', hue.red) +
  inked(script('火', 0, 15, 28), hue.paper);

/** The tiger tally, by which troops were moved. */
export const tally = (color: string) =>
  cord('M44 4C66 2 62 -26 50 -30C40 -32 40 -20 48 -21', color, 6) +
  metal(
    'M-60 -10Q-58 -22 -46 -25Q-44 -35 -36 -31L-33 -25Q-20 -24 -10 -13Q10 -5 28 -12C50 -16 56 8 48 22L52 32L14 32Q12 25 24 23L16 18Q0 22 -14 18L-16 32L-56 32Q-58 24 -38 22L-38 11Q-50 12 -56 5L-45 -1L-59 -3Z',
    color,
    repeat(5, (stripe) => brush(shift('M-22 -22Q-10 -8 -19 10', stripe * 11, 0), hue.ink, 4.5, 0.75)),
    line(
      'M-30 -24Q-24 -6 -38 8M18 16C18 -4 44 -4 42 18M-50 27L-50 32M-44 27L-44 32M20 27L20 32M26 27L26 32',
      hue.ink,
      1.5,
      0.7,
    ),
    line('M-12 13Q2 16 14 12', hue.gold, 2),
  ) +
  flat('M-56 -3L-53 3L-51 -2Z', hue.white) +
  brush('M-53 -14L-39 -20', hue.ink, 3.4) +
  bead(-46, -13, 2.4, hue.gold);

/**
 * Three separate pieces of one ring, with gaps left between their broken edges. Only the largest
 * bears curls.
 */
export const jadeShard = () =>
  metal(
    'M-8 -52C-70 -44 -70 46 -4 52L8 38L-4 30L4 18C-26 18 -26 -18 -2 -18L-12 -28L0 -38Z',
    hue.jade,
    curl(-36, 0, hue.white, 0.9),
    curl(-22, 32, hue.white, 0.9),
  ) +
  metal('M14 -52Q50 -46 58 -8L42 -2L26 -8Q22 -16 12 -18L4 -28L18 -38Z', hue.jade) +
  metal('M28 12L44 14L54 8Q50 40 22 50L26 36L18 28Z', hue.jade);

/**
 * The gold outline is laid first and the coloured field over it, 9 units lower at the top and 7
 * higher at the foot, which leaves a gold rim.
 */
export const shield = (color: string) =>
  metal(whole('M0 -60Q8 -48 24 -50Q42 -44 36 -20Q30 0 40 24Q44 52 20 54L0 58'), hue.gold) +
  solid(
    whole('M0 -51Q8 -42 22 -44Q34 -40 30 -20Q24 0 34 26Q36 46 18 48L0 51'),
    color,
    curl(0, -30, hue.gold),
    curl(0, 36, hue.gold),
  ) +
  placed(0, 3, 1.15, beastMask(hue.gold, hue.red));

/**
 * The same weapon twice, turned 42 degrees each way. The one leaning right is painted last and
 * lies on top.
 */
export const crossed = (kind: Weapon) => placed(0, 0, 0.9, weapon(kind), -42) + placed(0, 0, 0.9, weapon(kind), 42);

/**
 * Each cord is a full diameter, so four of them at steps of 45 degrees make eight spokes. The rim
 * follows to cover their ends, and the hub covers the crossing.
 */
const wheel = (x: number, y: number, radius: number) =>
  repeat(4, (spoke) => placed(x, y, 1, cord(`M${-radius} 0L${radius} 0`, hue.straw, 2), spoke * 45)) +
  cord(oval(x, y, radius), hue.wood, 4.5) +
  bead(x, y, 4, hue.iron);

/**
 * The wheels come last, so they stand in front of the bed. Their lowest point is 41 + 14 = 55, the
 * same ground line as the ballista's 40 + 15. The shot and its glow sit at the end of the arm,
 * near (-42, -44), and must follow it if it moves.
 */
export const catapult = (color: string) =>
  cord('M-30 30L0 -18L30 30M-18 12L18 12', hue.wood, 6) +
  cord('M28 2L-42 -44', lit(hue.wood), 6) +
  solid(box(20, -2, 24, 22), color) +
  haze(-42, -48, 18, 16, hue.orange) +
  bead(-42, -49, 10, hue.iron) +
  bead(0, -17, 5, hue.gold) +
  solid(box(-52, 26, 104, 11), color) +
  wheel(-32, 41, 14) +
  wheel(32, 41, 14);

export const ballista = (color: string) =>
  cord('M-18 28L0 -6L18 28', hue.wood, 7) +
  placed(0, -14, 0.76, weapon('crossbow', { fittings: color }), -64) +
  solid(box(-46, 24, 92, 12), color) +
  wheel(-28, 40, 15) +
  wheel(28, 40, 15);

/**
 * Drawn upright and then turned 38 degrees as a whole, so the parts can be edited on a straight
 * grid. The head is iron when no colour is given.
 */
export const mallet = (color: string = hue.iron) =>
  placed(
    0,
    0,
    1,
    cord('M0 -40L0 64', lit(hue.wood), 10) +
      solid(box(-6, 34, 12, 24), hue.red) +
      metal(box(-34, -52, 68, 36, 6), color, line('M-22 -52L-22 -16M22 -52L22 -16', hue.gold, 4)),
    38,
  );

/**
 * Two copies of one flame, the second smaller and lighter. The shift of 54 - scale * 54 holds the
 * height 54 still while the rest shrinks: at 0.74 it is 14.04, so the foot moves only from 56 to
 * 55.48 while the tip drops from -62 to about -31.8. Without it the inner flame would shrink
 * towards the origin and float.
 */
export const spiritFlame = (color: string) =>
  haze(0, 0, 62, 62, color) +
  [1, 0.74]
    .map((scale, layer) =>
      placed(
        0,
        54 - scale * 54,
        scale,
        solid(
          'M0 56C-50 56 -52 10 -34 -20Q-30 -4 -22 -2C-26 -30 -8 -42 6 -62C8 -38 26 -34 26 -12Q34 -18 36 -28C54 10 48 56 0 56Z',
          lit(color, layer * 0.6),
        ),
      ),
    )
    .join('');

/**
 * The offsets keep the rows centred. Six merlons start at -51 and the last ends at 51; four
 * windows run from -25 to 25. The roof ribs are twice as far apart at the eaves as at the ridge,
 * so they fan out: the first runs from -20 to -40, the middle one stays at 0 and the last runs
 * from 20 to 40.
 */
export const gatehouse = (roof: string) =>
  solid(
    'M-56 54L-50 6L50 6L56 54Z',
    '#aaa596',
    repeat(4, (course) => line(shift('M-56 16L56 16', 0, course * 10), hue.ink, 0.8, 0.35)),
  ) +
  solid(whole('M0 20Q15 20 15 36L15 54L0 54'), hue.wine, line('M0 20L0 54', hue.ink)) +
  solid(
    box(-30, -22, 60, 26),
    hue.red,
    repeat(4, (bay) => flat(box(bay * 14 - 25, -14, 8, 12), '#ffdf8a')),
  ) +
  repeat(6, (merlon) => solid(box(merlon * 18 - 51, -1, 12, 10), '#c2bdac')) +
  solid(
    whole('M0 -48L22 -48L27 -55Q32 -28 56 -28Q48 -16 30 -17L0 -17'),
    roof,
    repeat(9, (rib) => line(`M${rib * 5 - 20} -48L${rib * 10 - 40} -17`, hue.ink, 0.9, 0.4)),
  );

const villager = (cloth: string) =>
  solid(whole('M0 4Q34 4 38 54L0 54'), cloth, line('M12 6L-12 36M-12 6L0 21', hue.white, 4)) +
  solid(
    oval(0, -12, 19, 21),
    '#f3cba5',
    flat(oval(-7, -10, 2) + oval(7, -10, 2), hue.ink),
    line('M-5 -1Q0 3 5 -1', hue.wine),
  ) +
  solid(whole('M0 -48L36 -20Q18 -17 0 -19'), hue.straw);

/**
 * The middle villager is larger, lower and painted last, so he stands in front of the other two.
 */
export const villagers = () =>
  placed(-30, -10, 0.78, villager(hue.green)) +
  placed(30, -10, 0.78, villager(hue.red)) +
  placed(0, 6, 0.98, villager(hue.blue));
