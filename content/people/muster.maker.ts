/*
 * Paints one wide scene of an army with banners before a low sun. The shapes are listed from back
 * to front: sky, glow and rays, mountains, the far host, the banners, the near host and last the
 * embers. Both hosts come from one function, told apart by height, scale and colour.
 */
import { ranges } from '../art/landscape';
import { mirrored, repeat, trace } from '../art/svg';
import { around, box, oval } from '../paint/curves';
import { brush, canvas, cord, curl, flat, gradient, haze, hue, line, placed, solid } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';

/**
 * Puts x = 0 in the middle, so that mirroring a wing of banners lands it on the opposite side.
 */
const FRAME = { left: -960, top: 0, width: 1920, height: 1080 };
const SUN = [0, 560] as const;
const RAYS = 28;
const NIGHT = '#160a10';
const SWALLOWTAIL = 'M0 0Q70 -14 150 14L128 44L156 78L126 104L150 142L116 160L132 204Q60 176 0 196Z';

const banner = (color: string) =>
  placed(0, 20, 1, weapon('spear', { butt: 620 })) +
  placed(
    4,
    56,
    1,
    solid(
      SWALLOWTAIL,
      color,
      line(SWALLOWTAIL, hue.gold, 12),
      line(oval(62, 96, 36), hue.gold, 3),
      placed(60, 96, 1.7, curl(0, 0, hue.gold, 1)),
      ['M20 0Q36 100 16 196', 'M104 0Q90 100 108 190'].map((fold) => brush(fold, hue.ink, 16, 0.2)),
    ) + cord('M0 0L0 196', hue.gold, 3),
  );

/** The spears and helmets of an army, against the light. */
function host(y: number, scale: number, color: string): string {
  // The height also names the dice, so the two hosts sway differently.
  const dice = random(`host ${y}`);
  const soldier = () =>
    flat(`${oval(0, 0, 11, 13)}M0 -24L3 -10L-3 -10Z`, color) +
    flat('M-12 4L12 4L28 26L30 400L-30 400L-28 26Z', color) +
    placed(22, 30, 1, line('M0 0L0 -110', color, 2.4) + flat('M0 -134L5 -112L0 -106L-5 -112Z', color), dice.int(-6, 6));
  // At scale 0.7 soldiers stand 32.2 apart, so 1920 / 32.2 rounds up to 60. The extra one stands
  // at x = 972, just past the right edge, and leaves no gap there.
  const count = Math.ceil(FRAME.width / (46 * scale));
  return repeat(count + 1, (index) => placed(FRAME.left + index * 46 * scale, y + dice.int(-6, 6), scale, soldier()));
}

/**
 * Banners grow towards the picture's edge, and the largest is drawn last to lie in front.
 */
const wing = () =>
  placed(400, 440, 1, banner(hue.wine), 4) +
  placed(560, 310, 1.35, banner(hue.navy), 6) +
  placed(740, 150, 1.8, banner(hue.red), 8);

export default maker(async (out) => {
  const dice = random('embers');
  const muster = canvas(
    FRAME,
    1,
    flat(box(-960, 0, 1920, 1080), '#b5502a'),
    flat(box(-960, 0, 1920, 900), gradient('fade', NIGHT)),
    haze(0, 620, 900, 520, '#ffc266', 0.75),
    repeat(RAYS, (ray) =>
      flat(`${trace([SUN, around(SUN, 1200, ray / RAYS), around(SUN, 1200, (ray + 0.4) / RAYS)])}Z`, '#ffd98a', 0.08),
    ),
    placed(-960, 60, 1, ranges(7, 760, '#40161a', '#c8703c')),
    host(830, 0.7, '#4a1c18'),
    wing(),
    mirrored(wing()),
    host(940, 1.2, NIGHT),
    repeat(70, () => flat(oval(dice.int(-960, 960), dice.int(80, 900), dice.range(1, 3.4)), '#ffd98a', 0.7)),
  );
  await out.picture('heroes/muster', muster);
});
