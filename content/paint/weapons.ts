// Each weapon stands upright with its point near y = -80 and its grip, or its shaft, below.
import { lit } from '../art/palette';
import { repeat } from '../art/svg';
import { bothSides, box, oval, shift, tapered, whole } from './curves';
import { bead, brush, cord, curl, flat, hue, jewel, line, metal, solid } from './paint';

/**
 * The first three are colours and `butt` is a y coordinate. `weapon` supplies whatever a caller
 * leaves out.
 */
interface Forging {
  blade: string;
  fittings: string;
  tassel: string;
  /** Where a pole arm's shaft ends. */
  butt: number;
}

/**
 * Drawn about the origin and then moved, so that it hangs from y and ends 34 units lower.
 */
const tassel = (y: number, color: string) =>
  solid(
    shift('M-4 0C-14 6 -17 18 -15 30L-9 23L-6 34L0 25L6 33L9 22L16 28C16 16 13 6 4 0Z', 0, y),
    color,
    line(shift('M-2 2Q-9 12 -9 23M0 2L0 25M2 2Q9 12 9 22', 0, y), hue.ink, 0.9, 0.45),
  );

/**
 * The metal cap straddles the end of the shaft: with a butt of 80 it runs from 72 to 84.
 */
const shaft = (top: number, { fittings, butt }: Forging) =>
  cord(`M0 ${top}L0 ${butt}`, '#6a3320', 6) + metal(box(-4.5, butt - 8, 9, 12), fittings);

/**
 * Covers the joint of blade and shaft, so it has to be drawn after both. The tassel goes first and
 * its top disappears under the collar.
 */
const socket = (y: number, { fittings, tassel: silk }: Forging) =>
  tassel(y + 6, silk) + metal(box(-6.5, y - 3, 13, 11, 4), fittings) + bead(0, y + 2.5, 2.6, silk);

/**
 * `half` is the right half of the blade and must begin and end on x = 0. Closing it with Z runs
 * straight along that axis, so the ink darkens one side only and a ridge appears down the middle.
 */
const twoEdged = (half: string, color: string) => metal(whole(half), color, flat(`${half}Z`, hue.ink, 0.25));

/**
 * The ring is one circle stroked twice: 6 wide in ink, then 3.6 in metal, which leaves an edge of
 * 1.2 on either side. Sword and sabre draw their guard after the grip to hide its upper end.
 */
const grip = ({ fittings, tassel: silk }: Forging) =>
  solid(
    box(-4.5, 38, 9, 28),
    silk,
    repeat(5, (turn) => line(shift('M-5 44L5 40', 0, turn * 5), hue.ink, 1, 0.6)),
  ) +
  line(oval(0, 71, 6), hue.ink, 6) +
  line(oval(0, 71, 6), fittings, 3.6);

/**
 * In each entry later pieces cover earlier ones, so the order of the terms is the order of the
 * layers. `satisfies` checks the functions yet keeps the exact keys, from which `Weapon` is made.
 */
const WEAPONS = {
  spear: (forging) =>
    shaft(-30, forging) + twoEdged('M0 -84Q5 -62 13 -44Q5 -36 4 -24L0 -24', forging.blade) + socket(-24, forging),
  serpent: (forging) =>
    shaft(-20, forging) +
    metal(tapered('M0 -10Q-9 -26 0 -35Q9 -44 0 -53Q-8 -62 0 -70Q4 -76 1 -88', 13, 0.25), forging.blade) +
    socket(-16, forging),
  halberd: (forging) =>
    shaft(-40, forging) +
    cord('M-16 -42L16 -42M-16 -28L16 -28', forging.fittings, 3.4) +
    bothSides((side) => metal(side('M31 -63C8 -52 8 -18 31 -7C21 -24 21 -46 31 -63Z'), forging.blade)) +
    twoEdged('M0 -86L8 -58L3 -48L3 -20L0 -20', forging.blade) +
    socket(-18, forging),
  glaive: (forging) =>
    shaft(-20, forging) +
    metal(
      'M-6 -10L-7 -36L-17 -46L-7 -48Q-7 -68 -16 -88C14 -74 26 -44 11 -10Z',
      forging.blade,
      line('M-10 -80C10 -66 19 -42 8 -14', '#ffffff', 2.5, 0.7),
      curl(2, -34, hue.ink),
    ) +
    socket(-10, forging),
  axe: (forging) =>
    shaft(-60, forging) +
    metal(
      'M0 -54Q16 -54 24 -72C48 -56 48 -22 24 -8Q18 -28 0 -30L-10 -33L-26 -42L-10 -51Z',
      forging.blade,
      line('M26 -67C43 -54 43 -26 26 -13', '#ffffff', 4, 0.65),
      curl(18, -41, forging.fittings, 1),
    ) +
    twoEdged('M0 -80L6 -62L0 -54', forging.blade) +
    jewel(0, -42, 4.5, forging.tassel),
  sword: (forging) =>
    twoEdged('M0 -84L9 -68L9 32L0 32', forging.blade) +
    grip(forging) +
    metal(whole('M0 22L9 29Q17 29 22 22Q25 38 8 40L0 43'), forging.fittings) +
    bead(0, 33, 4, forging.tassel),
  sabre: (forging) =>
    metal(
      'M-6 34Q-3 -30 -14 -84C16 -62 17 -20 9 34Z',
      forging.blade,
      line('M-7 -74C11 -56 12 -20 6 32', '#ffffff', 3, 0.6),
      line('M-3 -50Q1 -10 -1 28', hue.ink, 1.4, 0.4),
    ) +
    grip(forging) +
    metal(box(-14, 31, 30, 8, 4), forging.fittings),
  // The string lies behind the stave, and the arrow crosses in front with its head to the left.
  // `butt` has no effect here.
  bow: ({ blade, fittings, tassel: silk }) =>
    line('M16 -70L16 70', hue.white, 1.4) +
    cord('M22 -80C8 -66 14 -58 -4 -44C-24 -28 -16 -10 -14 0C-16 10 -24 28 -4 44C14 58 8 66 22 80', fittings, 6.5) +
    solid(box(-20, -11, 11, 22), silk) +
    cord('M-36 0L44 0', hue.straw, 2) +
    solid('M28 0L36 -7L50 -7L44 0L50 7L36 7Z', silk) +
    metal('M-52 0L-32 -7L-36 0L-32 7Z', blade),
  crossbow: ({ blade, fittings }) =>
    line('M-50 -22L0 8L50 -22', hue.white, 1.5) +
    solid(box(-7, -54, 14, 120, 4), hue.wood) +
    cord('M-52 -20Q-32 -48 0 -44Q32 -48 52 -20', fittings, 7) +
    cord('M0 -60L0 8', hue.straw, 2.4) +
    twoEdged('M0 -80L7 -58L0 -61', blade) +
    metal(box(-9, 6, 18, 16), fittings),
  fan: ({ fittings, tassel: silk }) =>
    [-4, 4, -3, 3, -2, 2, -1, 1, 0]
      .map((place) => {
        // The feathers are listed from the outermost inwards, so the middle one lies on top. Their
        // tips form an arch: place 0 ends at (0, -72) and place 4 at (40, -36.8).
        const quill = `M0 30Q${place * 8} -10 ${place * 10} ${place * place * 2.2 - 72}`;
        return solid(tapered(quill, 21, 0.75), lit(hue.white)) + brush(quill, hue.iron, 1.4, 0.7);
      })
      .join('') +
    cord('M0 24L0 74', hue.wood, 7) +
    metal(whole('M0 4Q14 4 19 12Q14 30 0 34'), fittings) +
    bead(0, 17, 5.5, silk),
} satisfies Record<string, (forging: Forging) => string>;

export type Weapon = keyof typeof WEAPONS;

const PLAIN: Forging = { blade: hue.silver, fittings: hue.gold, tassel: hue.red, butt: 80 };

/**
 * The given values are spread last and win over the plain ones. A key that is present but
 * undefined also wins, so leave a key out to get its default.
 */
export const weapon = (kind: Weapon, forging: Partial<Forging> = {}) => WEAPONS[kind]({ ...PLAIN, ...forging });
