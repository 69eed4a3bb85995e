/*
 * Draws the festive scenery that activity pictures are put together from: a sky, a lantern, a
 * treasure, brush lettering and a stamp. Each function returns a piece of SVG as a string, with
 * later parts painted over earlier ones. The lantern, the treasure and the stamp are drawn around
 * (0, 0) for the caller to place, while the sky and the lettering take their positions as
 * arguments. Chance details come from dice seeded with the colour or the text.
 */
import { ranges } from '../art/landscape';
import { mix } from '../art/palette';
import { repeat, trace } from '../art/svg';
import { chest, coin, heap, ingot } from '../icons/wealth';
import { around, box, oval } from '../paint/curves';
import { gilded, script } from '../paint/lettering';
import { bead, brush, cord, flat, gradient, haze, hue, line, metal, placed, solid, sparkle } from '../paint/paint';
import { random } from '../pipeline/random';

const RAYS = 24;
const BRISTLES = 44;

/** Hills under a sky of one colour, with rays from a glow at `sun`. */
export function festiveSky(width: number, height: number, color: string, sun: readonly [number, number]): string {
  // Skies of one colour share a seed. The hills take the first throw and the sparkles the rest, so
  // a throw added in between would move every sparkle.
  const dice = random(`festive ${color}`);
  const glow = mix(color, '#ffd68a', 0.62);
  const night = mix(color, hue.ink, 0.72);
  // A ray starts every 360 / 24 = 15 degrees and covers 0.45 of that, 6.75 degrees. Its length of
  // 1600 takes it past the edges even of a 1146 by 780 picture, whose diagonal is about 1386.
  const ray = (index: number) =>
    trace([sun, around(sun, 1600, index / RAYS), around(sun, 1600, (index + 0.45) / RAYS)]);
  // The number of sparkles follows the area: 1146 by 220 gives 15.8, rounded to 16.
  return (
    flat(box(0, 0, width, height), glow) +
    flat(box(0, 0, width, height * 1.5), gradient('fade', mix(color, hue.ink, 0.3))) +
    repeat(RAYS, (index) => flat(`${ray(index)}Z`, '#ffe6a8', 0.07)) +
    haze(...sun, 280, 240, '#ffe2a0', 0.8) +
    placed(0, height - 350, 0.5, ranges(dice.int(1, 99), 730, night, mix(glow, color, 0.5))) +
    repeat(Math.round((width * height) / 16_000), () =>
      sparkle(dice.range(0, width), dice.range(0, height), dice.range(3, 9)),
    )
  );
}

/**
 * The origin is the middle of the body, and the cord ends 120 above it. Placed at y = 52 and scale
 * 0.7, the cord ends at 52 - 84 = -32, out of sight above the picture.
 */
export const lantern = () =>
  cord('M0 -120L0 -30', hue.gold, 1.5) +
  haze(0, 0, 70, 70, hue.orange, 0.6) +
  repeat(5, (thread) => line(`M${thread * 3 - 6} 34L${thread * 4 - 8} 68`, hue.yellow, 2)) +
  solid(
    oval(0, 0, 38, 31),
    hue.red,
    haze(0, 0, 30, 28, hue.yellow, 0.8),
    line(oval(0, 0, 24, 31) + oval(0, 0, 9, 31), hue.gold, 1),
  ) +
  metal(box(-14, -36, 28, 8) + box(-14, 28, 28, 8), hue.gold);

/** A chest among the gold that did not fit. */
export const hoard = (color: string) =>
  haze(0, 0, 120, 90, '#ffd866', 0.8) +
  placed(0, -6, 1.1, chest(color, hue.gold)) +
  placed(-68, 30, 0.62, heap(3, ingot(hue.gold))) +
  placed(66, 38, 0.5, ingot(hue.gold), 8) +
  repeat(4, (index) => placed(index * 20 - 26, 54 + (index % 2) * 4, 0.2, coin(hue.gold))) +
  sparkle(-40, -44, 14) +
  sparkle(56, -20, 10);

/** Gilded brush writing on a sweep of dry ink, whose every bristle leaves a streak of its own. */
export const headline = (text: string, x: number, y: number, size: number) => {
  const dice = random(text);
  const bristle = (index: number) => {
    // Runs from -1 at the top bristle to about 0.95 at the lowest.
    const across = (index / BRISTLES - 0.5) * 2;
    // Called once for each end, so the two ends of a streak differ. With four characters a middle
    // bristle reaches 2.2 to 3 sizes from the centre and the top one 1.7 to 2.5, which rounds the
    // sweep.
    const reach = () => (text.length / 2 + dice.range(0.2, 1) - 0.5 * across ** 2) * size;
    const level = y + across * size * 0.56;
    const streak = `M${x - reach()} ${level + 12}Q${x} ${level - 8} ${x + reach()} ${level - 6}`;
    return brush(streak, hue.ink, size * dice.range(0.04, 0.13), dice.range(0.2, 0.42), 0.25);
  };
  // The dark copy, shifted by (3, 5), lies between the ink and the gilded text as its shadow.
  return (
    repeat(BRISTLES, bristle) + flat(script(text, x + 3, y + 5, size), hue.ink, 0.7) + gilded(script(text, x, y, size))
  );
};

/** A round vermilion seal. */
export const stampMark = (text: string) =>
  flat(oval(0, 0, 58), hue.red) +
  line(oval(0, 0, 52), hue.paper, 2.4) +
  flat(script(text, 0, 0, 92 / text.length), hue.white) +
  line(script(text, 0, 0, 92 / text.length), hue.white, 1) +
  bead(0, -36, 3, hue.paper) +
  bead(0, 36, 3, hue.paper);
