/*
 * Draws hair and beards as SVG strings in coordinates centred on x 0, with y growing downward.
 * Larger masses go through tresses, single strands through lock, and ragged supplies jagged
 * outlines. mouthAndBeard sandwiches the mouth between the two layers of a beard, while the
 * exported hair shapes are combined by the headgear in hats.ts. Later strings paint over earlier
 * ones, so the order of concatenation is the stacking order.
 */
import { mix } from '../art/palette';
import { repeat, trace } from '../art/svg';
import { along, bothSides, pair, tapered, whole } from '../paint/curves';
import { brush, flat, gradient, hue, line, within } from '../paint/paint';
import { join } from '../pipeline/svg';
import { mouth } from './face';
import type { Beard, Look } from './Look';

const glossOf = (hair: string) => mix(hair, '#c9d2ea', 0.36);
const depthOf = (hair: string) => mix(hair, hue.ink, 0.5);

/** A mass of hair, combed from the points of one guide line to those of another. */
export function tresses(d: string, hair: string, roots: string, tips: string, count = 15): string {
  // Root and tip are paired by index, so both guide lines must run the same way, or the strands
  // would cross.
  const ends = along(tips, count);
  const strands = along(roots, count).map(([x, y], index) => {
    const [endX, endY] = ends[index] ?? [x, y];
    // The factor 0.6, where 0.5 would be the midpoint, bows strands away from the centre: ends at
    // x 10 and 30 put the control point at 24 instead of 20.
    const strand = `M${x} ${y}Q${(x + endX) * 0.6} ${(y + endY) / 2} ${endX} ${endY}`;
    // Dark and glossy strands alternate, and the last value cycles through 0.3, 0.45 and 0.6 so
    // that neighbours differ.
    return brush(strand, index % 2 ? depthOf(hair) : glossOf(hair), 1.7, 0.7, 0.3 + (index % 3) * 0.15);
  });
  // The outline comes last, or the fill and strands would cover its inner edge.
  return flat(d, gradient('matt', hair)) + within(d, strands) + line(d, depthOf(hair), 1.1);
}

/** One pointed lock along a path. */
export const lock = (d: string, hair: string, width: number, belly = 0.3) =>
  flat(tapered(d, width, belly), hair) +
  line(tapered(d, width, belly), depthOf(hair), 0.7) +
  brush(d, glossOf(hair), width / 5, 0.7, belly);

/** A ragged outline between two guide lines: the notches lie on the first, the points on the second. */
export function ragged(notches: string, points: string, count: number): string {
  const tips = along(points, count);
  // Notches and points alternate, so a count of 23 traces 46 points. Callers append the rest of
  // the outline and the closing Z, so the path must stay open here.
  return trace(along(notches, count).flatMap((notch, index) => [notch, tips[index] ?? notch]));
}

/** A man's hair, drawn up from the brow. */
export const combedBack = ({ hair }: Look) =>
  tresses(
    whole('M0 -78C34 -78 55 -58 54 -18L49 14L44 -14Q36 -24 36 -40Q16 -48 0 -41'),
    hair,
    'M-12 -80L12 -80',
    'M-58 -6C-40 -50 40 -50 58 -6',
    25,
  );

/**
 * The two locks differ in width and shape to avoid a mirrored look. Any age but 'young' gives an
 * empty string, which is harmless when concatenated.
 */
export const forelocks = ({ hair, age }: Look) =>
  age === 'young' ? lock('M-4 -46C-30 -44 -44 -20 -42 22', hair, 9) + lock('M2 -46C26 -44 42 -24 43 10', hair, 7) : '';

/**
 * The path describes one half, starting at x 1 beside the centre line; bothSides supplies the
 * placing for each half.
 */
const moustache = (hair: string, d: string, width: number) => bothSides((side) => lock(side(d), hair, width));
const DROOPING = 'M1 37C14 35 22 42 25 62';
const SWEEPING = 'M1 37C12 36 20 46 33 39';

/**
 * width is half the tuft's breadth and end the y of its tip. For 11 and 98 the side curves through
 * (13, 82) down to (0, 98). The tips guide is only 6 wide, which draws the strands to a point.
 */
const chinTuft = (hair: string, width: number, end: number) =>
  tresses(
    whole(`M0 56L4 56Q5 63 ${width} 63Q${width + 2} ${(end + 66) / 2} 0 ${end}`),
    hair,
    `M${-width} 58L${width} 58`,
    `M-3 ${end}L3 ${end}`,
    9,
  );

/**
 * A path fragment, not a path: it starts with L and must follow an edge that ends near (51, 2). It
 * leads back along the cheek to the centre under the mouth.
 */
const CHEEK_LINE = 'L45 4Q42 34 26 42Q20 58 7 57L0 54';
/**
 * The edge climbs from (0, end) to the ear. The tips guide bottoms out at end + 2, so 88 gives 90
 * and the strands reach the rim of the beard.
 */
const jawBeard = (hair: string, edge: string, end: number) =>
  tresses(
    whole(`M0 ${end}${edge}${CHEEK_LINE}`),
    hair,
    'M-52 10Q0 90 52 10',
    `M-44 ${end - 36}Q0 ${end + 40} 44 ${end - 36}`,
    31,
  );

/** What grows under the mouth, then what grows over it. */
const BEARDS: Record<Beard, (hair: string) => [string, string]> = {
  none: () => ['', ''],
  moustache: (hair) => [lock('M0 55L0 68', hair, 7), moustache(hair, SWEEPING, 6)],
  goatee: (hair) => [chinTuft(hair, 11, 98), moustache(hair, 'M1 38C12 35 20 42 24 52', 5.5)],
  wisps: (hair) => [chinTuft(hair, 9, 128), moustache(hair, 'M1 38C18 34 23 50 22 88', 5)],
  trimmed: (hair) => [jawBeard(hair, 'Q24 84 41 60Q54 40 51 2', 88), moustache(hair, DROOPING, 7.5)],
  // The edge dips back at each step, from y 108 to 113 and from 90 to 94, which makes the jagged
  // rim.
  full: (hair) => [
    jawBeard(hair, 'L9 108L14 113Q24 102 28 90L33 94Q44 76 45 64L49 66Q57 40 51 2', 122),
    moustache(hair, 'M1 37C16 34 26 46 34 64', 10),
  ],
  // The two side locks come first so that the main beard covers their inner edges.
  long: (hair) => [
    bothSides((side) => lock(side('M48 6C52 50 40 90 42 132'), hair, 11)) +
      tresses(
        whole('M0 55Q18 60 28 48L40 40C42 90 34 120 24 150L21 138Q16 170 0 196'),
        hair,
        'M-36 48Q0 66 36 48',
        'M-24 140Q0 240 24 140',
        23,
      ),
    moustache(hair, 'M1 37C20 33 27 54 27 96', 8),
  ],
  // The ragged outline ends at the right cheek, and the appended path returns under the mouth to
  // close it. The two moustache rows end at y 32 and 54, one bristling up and one down.
  bristling: (hair) => [
    tresses(
      `${ragged('M-50 2C-70 112 70 112 50 2', 'M-66 16C-92 140 96 136 52 0', 23)}L45 4Q42 32 24 38Q22 60 0 60Q-22 60 -24 38Q-42 32 -45 4Z`,
      hair,
      'M-44 14C-36 76 36 76 44 14',
      'M-68 18C-92 140 92 140 68 18',
      33,
    ),
    repeat(2, (row) => moustache(hair, `M1 37Q18 ${35 + row * 3} ${42 - row * 6} ${32 + row * 22}`, 8)),
  ],
};

export function mouthAndBeard(look: Look): string {
  // Each beard returns a pair, empty strings for 'none', so the mouth is drawn whatever the beard.
  const [under, over] = BEARDS[look.beard](look.hair);
  return join(under, mouth(look), over);
}

export const looseHair = ({ hair }: Look) =>
  tresses(pair('M0 -60L52 -40C66 0 58 40 74 96L60 84L58 108L0 90Z'), hair, 'M-54 -30L54 -30', 'M-70 110L70 110', 27);
