import { computedImage, type Rgba } from '../art/land';
import { lerp, repeat, stroke, svgDocument, times } from '../art/svg';
import { random } from '../pipeline/random';

const SIDE = 1280;
/** Neighbouring tiles overlap by this much, so that no seam opens between them at any scale. */
const BLEED = 2;

/**
 * A sum of waves from about -1 to 1 that repeats as the tiles are laid: every side downward, and every side across
 * with a shift of half a side.
 */
function repeating(seed: string, fewest: number, most: number) {
  const dice = random(seed);
  const waves = times(14, () => {
    const [angle, count] = [dice.range(0, 2 * Math.PI), dice.range(fewest, most)];
    // Twice as many down as across: the land is seen at a slant.
    const down = Math.round(Math.sin(angle) * count * 2);
    return { down, across: Math.round(Math.cos(angle) * count + down / 2) - down / 2, phase: dice.next() };
  });
  return (x: number, y: number) =>
    waves.reduce(
      (sum, { across, down, phase }) => sum + Math.sin(((across * x + down * y) / SIDE + phase) * 2 * Math.PI),
      0,
    ) / 6;
}

const LUSH = [112, 156, 78] as const;
const DRY = [170, 182, 104] as const;

/** One tile of grassland. */
export async function groundTile(): Promise<string> {
  const dice = random('ground');
  const [swathes, patches, mottle] = [
    repeating('swathes', 0.8, 2.5),
    repeating('patches', 3, 8),
    repeating('mottle', 12, 34),
  ];
  const colorAt = (x: number, y: number): Rgba => {
    const dryness = 0.48 + swathes(x, y) * 0.34 + patches(x, y) * 0.2;
    const light = mottle(x, y) * 4 + dice.range(-4, 4);
    const channel = (index: 0 | 1 | 2) => lerp(LUSH[index], DRY[index], dryness) + light;
    return [channel(0), channel(1), channel(2), 255];
  };
  const grass = await computedImage({ left: -12, top: -12, width: SIDE + 24, height: SIDE + 24 }, 4, colorAt);
  const tufts = (color: string) =>
    stroke(
      repeat(420, () => `M${dice.int(8, SIDE - 12)} ${dice.int(10, SIDE - 4)}l-3-5m4 5l1-7m1 7l4-5`),
      color,
      1.3,
      { opacity: 0.45 },
    );
  const frame = { left: -BLEED, top: -BLEED, width: SIDE + 2 * BLEED, height: SIDE + 2 * BLEED };
  return svgDocument(frame, grass + tufts('#4f7f3e') + tufts('#d3dc8e'));
}
