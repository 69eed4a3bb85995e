/*
 * Draws a horse's head and a wooden ox as strings of SVG for use inside icons. Both are built from
 * back to front, so the order of the parts decides what covers what. The ox's legs come before its
 * body, which hides their tops, and fall into two pairs: at 0 and 14, and at 46 and 60, the extra
 * 18 parting front from hind.
 */
import { shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { along, bothSides, oval, shift, star, tapered, whole } from '../paint/curves';
import { bead, brush, cord, flat, haze, hue, line, metal, placed, solid } from '../paint/paint';
import { lock } from '../people/hair';
import { join } from '../pipeline/svg';

/** A bridled horse's head and neck, facing right. A war horse has a face plate of the metal `barding`. */
export function horse(coat = '#b8703a', barding?: string): string {
  const mane = '#3a2622';
  // Follows the back of the neck; a lock of mane is shifted to each point of it.
  const crest = along('M2 -44Q-36 -34 -42 34', 9);
  // The mane and far ear go under the neck, and the near ear over it. With barding a metal plate
  // covers the face, otherwise a forelock falls there. The bridle comes after both, so it lies
  // over the plate too.
  return join(
    crest.map(([x, y]) => lock(shift('M6 0Q-12 -4 -18 18', x, y), mane, 13)),
    solid('M8 -40L16 -60L22 -36Z', shaded(coat)),
    solid(
      'M-46 58C-44 10 -30 -36 4 -44C20 -44 26 -34 32 -22L56 14Q60 26 50 31Q40 35 34 26Q24 16 12 12Q12 36 28 58Z',
      coat,
      haze(-16, 6, 16, 36, '#ffffff', 0.3),
      haze(52, 24, 18, 16, hue.ink, 0.7),
      brush('M-2 -16Q-4 8 16 12', hue.ink, 2.6, 0.6),
      brush('M4 14Q0 38 8 58', hue.ink, 7, 0.25),
    ),
    solid('M-4 -36Q-8 -52 0 -62Q10 -52 8 -38Z', coat, brush('M1 -40L0 -56', hue.ink, 4, 0.5)),
    barding ? metal('M12 -44Q24 -44 34 -24L51 3L42 8L28 -20Z', barding) : lock('M6 -44Q24 -44 28 -24', mane, 10),
    cord('M2 -36Q8 -6 36 16M48 2L30 22M2 -34L26 -32', hue.red, 2.8),
    cord('M36 17Q0 50 -40 26', hue.red, 2.4),
    bead(36, 16, 3.6, hue.gold),
    bead(3, -33, 3.4, hue.gold),
    bead(21, -19, 3.8, hue.ink),
    flat(oval(51, 17, 2, 3), hue.ink),
    line('M41 25L50 29', hue.ink),
  );
}

/**
 * Drawn around x 0 so that bothSides can mirror the horns and ears. The nostrils are flat shapes
 * inside the muzzle.
 */
const oxHead = () =>
  bothSides(
    (side) =>
      solid(side(tapered('M8 -14Q36 -14 24 -42', 11, 0.25)), hue.white) + solid(side(oval(21, -5, 9, 5)), hue.wood),
  ) +
  solid(whole('M0 -20L14 -18Q20 -4 11 16L0 18'), hue.straw) +
  solid(oval(0, 17, 13, 9), hue.paper, flat(oval(-5, 17, 2) + oval(5, 17, 2), hue.ink)) +
  bead(-8, -4, 2.8, hue.ink) +
  bead(8, -4, 2.8, hue.ink);

/** Zhuge Liang's wooden ox, laden with grain. */
export const woodenOx = () =>
  repeat(4, (leg) =>
    cord(shift(`M-22 20L${leg % 2 ? -16 : -28} 38L-22 52`, leg * 14 + (leg > 1 ? 18 : 0), 0), hue.wood, 7),
  ) +
  solid(oval(20, -22, 26, 17), hue.paper, line('M10 -40L10 -6M30 -40L30 -6', hue.red, 2.5)) +
  solid('M-34 -14L44 -14Q54 -12 54 0L50 28L-30 28Z', '#b07a44', line('M-34 0L54 0M-34 14L54 14', hue.ink, 1, 0.5)) +
  metal(star([26, 10], 10, 14, 10), hue.bronze) +
  bead(26, 10, 4, hue.iron) +
  placed(-30, -12, 1, oxHead());
