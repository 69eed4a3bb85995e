/*
 * Paints the writing table seen from above: wood grain, a pool of lamplight, and on it a bamboo
 * book, an inkstone, a brush and an oil lamp. Each object is drawn upright around its own origin
 * and only turned and moved when the table is put together. Objects begin with their own shadow,
 * slightly offset, so they seem to lie on the wood.
 */
import { HEIGHT, INK, WIDTH } from '../art/landscape';
import { palette } from '../art/palette';
import { circle, ellipse, group, moved, outlined, rect, repeat, shape, stroke, wash } from '../art/svg';
import { script } from '../paint/lettering';
import type { Random } from '../pipeline/random';

/** The opening of the Art of War. */
const TREATISE = [
  ...'兵者国之大事死生之地存亡之道不可不察也故经之以五事校之以计而索其情一曰道二曰天三曰地四曰将五曰法',
];
/**
 * Characters on one bamboo slip. They are 32 apart from 56 down, so the tenth stands at 344, still
 * above the lower cord at 374.
 */
const SLIP_LENGTH = 10;
const SHADE = { opacity: 0.4 };
const EDGE = outlined('#1d1008', 2);

function slips(dice: Random): string {
  const slip = (index: number) =>
    rect(index * 34, 0, 31, 400, dice.pick(['#c9a462', '#bb9452', '#d3b070']), { rx: 6 }) +
    rect(index * 34, 0, 31, 400, wash.round, { rx: 6, opacity: 0.6 }) +
    repeat(SLIP_LENGTH, (place) => {
      // Columns are read from right to left, so the rightmost slip, index 11, takes characters 0
      // to 9 and index 10 takes 10 to 19. The twelve slips need 120 characters and the text has
      // 48, so the remainder starts it again, first on index 7 after its eighth character.
      const character = TREATISE[((11 - index) * SLIP_LENGTH + place) % TREATISE.length] ?? '';
      return shape(script(character, index * 34 + 15, 56 + place * 32, 28), '#2a170c');
    });
  // The shadow is as wide as the book, 12 slips of 34 making 408. The two cords come last because
  // they run over the slips.
  return rect(8, 12, 408, 400, INK, SHADE) + repeat(12, slip) + stroke('M0 30H408M0 374H408', '#6b2a18', 5);
}

const brush = () =>
  stroke('M-40 16H384', INK, 14, SHADE) +
  rect(0, -8, 380, 16, palette.timber, { rx: 8, ...EDGE }) +
  stroke('M40-3H360', '#e9c78c', 3) +
  stroke('M130-7V7M250-7V7', palette.wood, 4) +
  stroke('M384 0q26-18 34 0q-8 18-34 0', palette.lacquer, 4) +
  shape('M4-10Q-40-20-84 0Q-40 20 4 10Z', '#d9c9a4') +
  shape('M-26-13Q-56-12-86 0Q-56 12-26 13Q-38 0-26-13Z', INK) +
  rect(0, -11, 34, 22, '#5d2016', { rx: 4, ...EDGE }) +
  rect(356, -9, 28, 18, '#5d2016', { rx: 4, ...EDGE });

/**
 * The ink stick is turned about a point near its own middle, so it lies slantwise across the stone
 * instead of swinging away from it.
 */
const inkstone = () =>
  rect(10, 14, 170, 250, INK, { rx: 26, ...SHADE }) +
  rect(0, 0, 170, 250, '#55505e', { rx: 26, ...EDGE }) +
  rect(14, 70, 142, 166, '#37343f', { rx: 40, ...outlined('#7d7788', 3) }) +
  ellipse([85, 170], 56, 52, '#0c0b10') +
  stroke('M46 160Q52 132 82 128', '#b9a78a', 4, { opacity: 0.6 }) +
  stroke('M24 46q10-30 34-16q-16 2-8 16M146 46q-10-30-34-16q16 2 8 16M68 40q17-26 34 0', '#8d8798', 3) +
  group(
    { transform: 'rotate(24 100 110)' },
    rect(92, 60, 26, 96, '#17141a', EDGE),
    stroke('M105 72V124', palette.gold, 4),
  );

/**
 * The glow is laid over the bronze before wick and flame are painted, which keeps the flame the
 * brightest part.
 */
const lamp = () =>
  circle([12, 16], 74, INK, SHADE) +
  circle([0, 0], 74, '#a57f3c', EDGE) +
  circle([0, 0], 64, 'none', { ...outlined('#5c4420', 7), 'stroke-dasharray': '3 14' }) +
  circle([0, 0], 52, '#5a3410', outlined('#e9c878', 4)) +
  circle([0, -14], 190, wash.glow) +
  stroke('M-26 26Q-2 26 0 4', '#3a2414', 5) +
  shape('M0 10C-30 0-12-36 2-66C10-36 30 0 0 10Z', '#ffc24a') +
  shape('M0 8C-14 0-6-18 1-34C6-18 14 0 0 8Z', '#fffbe8');

/** A writing table by lamplight, on which the scrolls unroll. */
export function desk(dice: Random): string {
  const grain = repeat(150, () => {
    // A function and not a value, because each of the three uses below needs a new draw.
    const sway = () => dice.range(-22, 22);
    // The t command mirrors the last control point, so the second half goes on smoothly from the
    // first. A vein is 2400 long, starting at the left edge.
    const vein = `M0 ${dice.range(0, HEIGHT)}q600 ${sway()} 1200 ${sway()}t1200 ${sway()}`;
    return stroke(vein, dice.pick(['#1c0c08', '#7a4424']), dice.range(1, 4), { opacity: 0.25 });
  });
  // The light falls on the grain before the objects are added, so they are not tinted by it. The
  // grain has already used the dice by now, and the slips take what follows.
  return [
    rect(0, 0, WIDTH, HEIGHT, '#43200f'),
    grain,
    ellipse([700, 260], 1100, 800, wash.glow, { opacity: 0.35 }),
    group({ transform: 'translate(190 700) rotate(-14)' }, slips(dice)),
    group({ transform: 'translate(1985 60) rotate(8)' }, inkstone()),
    group({ transform: 'translate(1660 1030) rotate(-8)' }, brush()),
    moved([355, 150], lamp()),
  ].join('');
}
