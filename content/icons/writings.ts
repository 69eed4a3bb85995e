/*
 * Draws written things as SVG strings: tablets, talismans, books, scrolls, flags and badges. Each
 * piece is drawn upright around the origin, and several are then tilted as a whole by an outer
 * placed, so text and ornaments turn with the object. Vertical text goes through column, which
 * centres the characters on a point. Layers are painted in the order they are joined. In trigrams
 * the lowest three bits of the index pick a whole or a broken bar, counting outwards from the
 * centre.
 */
import { lit, shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { around, box, oval, shift, whole } from '../paint/curves';
import { gilded, inked, script } from '../paint/lettering';
import { bead, cord, curl, flat, hue, line, metal, placed, solid } from '../paint/paint';
import { join } from '../pipeline/svg';

/** Characters written downwards, centred on a point. */
const column = (text: string, x: number, y: number, size: number) =>
  join(
    [...text].map((character, index) => script(character, x, y + (index - (text.length - 1) / 2) * size * 0.92, size)),
  );

/**
 * The position is the knot, not the middle: the fringe hangs 26 below it, and the bead covers its
 * narrow top.
 */
const tassel = (x: number, y: number) =>
  solid(shift('M-3 0L3 0L8 26L-8 26Z', x, y), hue.red, line(shift('M-1 4L-3 26M1 4L3 26', x, y), hue.ink, 0.8, 0.5)) +
  bead(x, y, 4, hue.gold);

/** A tablet that carries an order. */
export const tablet = (color: string, text: string) =>
  cord('M8 -48Q44 -62 46 -10', hue.red, 2.4) +
  tassel(46, -8) +
  placed(
    -4,
    0,
    1,
    metal(whole('M0 -60Q10 -50 24 -48L33 -34L29 46L0 60'), hue.gold) +
      solid(whole('M0 -40L19 -40L26 -31L23 42L0 52'), shaded(color, 0.15)) +
      bead(0, -48, 3.4, hue.red) +
      gilded(column(text, 0, 4, text.length > 1 ? 40 : 46)),
    10,
  );

/**
 * The ribbon is painted after the paper to cover its top edge. It ends at y -44, just above the
 * red frame, which starts at -40.
 */
export const talisman = (ribbon: string, text: string) =>
  placed(
    0,
    0,
    1,
    solid(
      'M-28 -54L28 -54Q24 0 31 54L14 49L2 57L-10 50L-25 56Q-32 0 -28 -54Z',
      '#f2cf5a',
      line(box(-22, -40, 44, 84), hue.red, 1.3),
    ) +
      inked(column(text, 0, 2, 40), '#a5180f') +
      solid(box(-32, -58, 64, 14, 4), ribbon) +
      bead(0, -51, 4, hue.gold),
    -10,
  );

/**
 * The title is centred on the paper label. With two characters of size 29 they land 0.5 * 29 *
 * 0.92 = 13.34 above and below y -14.
 */
export const book = (color: string, title: string) =>
  placed(
    0,
    0,
    1,
    solid('M-38 44L-32 54L44 54L44 -42L36 -52Z', hue.paper, line('M-34 49L40 49L40 -46', hue.wood, 0.8)) +
      solid(
        box(-40, -52, 76, 97, 3),
        color,
        curl(-12, 28, hue.gold),
        line('M-29 -52L-29 45M-40 -36L-29 -36M-40 -14L-29 -14M-40 8L-29 8M-40 30L-29 30', hue.paper, 1.6),
      ) +
      solid(box(-4, -45, 33, 62), hue.paper) +
      inked(column(title, 12, -14, 29)),
    -8,
  );

/**
 * Seven slips, 12 wide, fill x -52 to 32, the odd ones 2 lower and the tint running through three
 * steps. The rolled end starts at 28, so it overlaps the last slip and must follow it, with its
 * own ties on top.
 */
export const slips = (tie: string, title: string) =>
  placed(
    0,
    0,
    1,
    repeat(7, (slip) => solid(box(slip * 12 - 52, -44 + (slip % 2) * 2, 12, 88, 3), lit(hue.straw, (slip % 3) * 0.1))) +
      cord('M-52 -30L34 -30M-52 32L34 32', tie, 2.6) +
      inked(script(title, -11, 1, 38)) +
      solid(box(28, -48, 26, 96, 7), hue.straw, line('M36 -48L36 48M46 -48L46 48', hue.wood, 1.2)) +
      cord('M28 -30L54 -30M28 32L54 32', tie, 4),
    -8,
  );

/**
 * The rod is 9 longer than the silk at either end, so its gold tips show.
 */
const roller = (x: number, silk: string) =>
  metal(box(x - 4, -52, 8, 104, 4), hue.gold) + solid(box(x - 8, -43, 16, 86, 4), silk);

/**
 * `picture` must be centred on the origin and fit the paper, 84 by 62. The rollers come last,
 * hiding the silk's side edges.
 */
export const scroll = (silk: string, picture: string) =>
  placed(
    0,
    0,
    1,
    solid(box(-48, -39, 96, 78), silk) +
      solid(box(-42, -31, 84, 62), hue.paper) +
      picture +
      roller(-49, silk) +
      roller(49, silk),
    -7,
  );

/**
 * The red stamp ends at x 36 and y 28, inside the paper's corner at 42 and 31.
 */
export const edict = (silk: string, text: string) =>
  scroll(silk, inked(script(text, 0, 0, 39)) + flat(box(26, 18, 10, 10), hue.red));

/** The eight trigrams about the circle of yin and yang. */
export const trigrams = () =>
  repeat(8, (trigram) =>
    placed(
      0,
      0,
      1,
      repeat(3, (bar) =>
        line(shift((trigram >> bar) & 1 ? 'M-6 0L6 0' : 'M-6 0L-2 0M2 0L6 0', 0, -20 - bar * 3.8), hue.ink, 2),
      ),
      trigram * 45,
    ),
  ) +
  flat(oval(0, 0, 15), hue.ink) +
  flat('M0 -14C-19 -14 -19 14 0 14C-9 14 -9 0 0 0C9 0 9 -14 0 -14Z', hue.white) +
  flat(oval(0, -7, 2.2), hue.ink) +
  flat(oval(0, 7, 2.2), hue.white);

/**
 * The coloured field is smaller than the gold one beneath, which leaves a ragged border. The
 * spearhead is written on the axis, as whole requires, and only then shifted onto the staff at x
 * -40.
 */
export const pennant = (color: string, character: string) =>
  solid('M-38 -48Q10 -44 60 -14L48 -10L50 0L36 2L35 13L21 13L17 24L4 22L-2 33L-14 29L-22 38L-38 36Z', hue.gold) +
  solid('M-38 -42Q4 -38 44 -15Q10 14 -38 28Z', color) +
  gilded(script(character, -10, -9, 38)) +
  cord('M-40 -48L-40 58', hue.wood, 5) +
  metal(shift(whole('M0 -64L6 -50L0 -45'), -40, 0), hue.silver);

/**
 * Twelve petals circle the point 0, -10 at radius 38; the disc of radius 36 covers their inner
 * halves, and the ribbons hang behind.
 */
export const rosette = (color: string, character: string) =>
  solid('M-26 10L-36 58L-18 49L-6 60L0 20L6 60L18 49L36 58L26 10Z', hue.red) +
  repeat(12, (petal) => metal(oval(...around([0, -10], 38, petal / 12), 11), hue.gold)) +
  solid(oval(0, -10, 36), color) +
  gilded(script(character, 0, -10, 52));
