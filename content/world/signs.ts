/*
 * Draws a nation's blank flag and the frames of a looping fire, each as a complete SVG document.
 */
import { palette } from '../art/palette';
import { flame } from '../art/props';
import { circle, ellipse, moved, outlined, repeat, shape, stroke, svgDocument, wash } from '../art/svg';

/** A nation's standard, left blank for its flag text. */
export function flag(color: string): string {
  const cloth = 'M12 14H68V84L54 76L40 92L26 76L12 84Z';
  return svgDocument(
    { left: 0, top: 0, width: 80, height: 96 },
    shape(cloth, color, outlined(palette.gold, 3)) +
      shape(cloth, wash.darkFoot) +
      stroke('M5 13H75', palette.ink, 7) +
      stroke('M5 13H75', palette.gold, 4) +
      shape('M40 0L46 11H34Z', palette.gold, outlined(palette.ink, 1)),
    2,
  );
}

const BLAZES = [
  { x: -44, y: 0, size: 2.2 },
  { x: 46, y: 4, size: 2 },
  { x: 0, y: 14, size: 3.1 },
];

/** One frame of a battle's fire; `phase` runs from 0 to 1. */
export function fire(phase: number): string {
  // Spreads the particles evenly over one life, so some are always rising. With 6 at phase 0.5,
  // index 3 wraps to age 0 and starts again at the bottom; opacity reaches 0 at age 1, which hides
  // the jump.
  const rising = (count: number, draw: (age: number, index: number) => string) =>
    repeat(count, (index) => draw((phase + index / count) % 1, index));
  const smoke = rising(6, (age, index) =>
    circle([age * 36 + (index % 2) * 24 - 12, -50 - age * 110], 26 + age * 26, wash.dusk, { opacity: 0.6 * (1 - age) }),
  );
  // The multiplication scatters the starting points without dice, at -55, -18, 19, -54 and so on,
  // the same in each frame.
  const sparks = rising(7, (age, index) =>
    circle([((index * 37) % 110) - 55 + age * 14, -30 - age * 100], 2.4, '#ffd866', { opacity: 1 - age }),
  );
  // Offset by thirds so that the blazes do not flicker together; the sum can pass 1.
  const flames = BLAZES.map(({ x, y, size }, index) => moved([x, y], flame(phase + index / 3), size));
  return svgDocument(
    { left: -120, top: -220, width: 240, height: 280 },
    smoke + ellipse([0, 0], 110, 56, wash.glow) + flames.join('') + sparks,
  );
}
