// The painted backdrop of a portrait, which spans about 160 units to each side of the face.
import { lit, mix, shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { along, around, box, oval, shift, star } from '../paint/curves';
import { blossom, brush, curl, faint, flat, gradient, haze, hue, line, placed } from '../paint/paint';
import { type Random, random } from '../pipeline/random';
import { join } from '../pipeline/svg';
import type { Look, Scenery } from './Look';

/**
 * Runs past the picture's sides, so the second ridge, moved 26 to the right, still starts at -174,
 * outside the left edge of a portrait at -152.
 */
const RIDGE =
  'M-200 60Q-170 -30 -146 -34Q-130 -20 -118 16Q-104 -16 -90 -4Q-40 80 40 60Q84 30 100 -26Q114 -60 128 -22Q140 6 150 -4Q170 -10 200 60L200 200L-200 200Z';
const PENNANT = 'M0 0Q24 10 56 4L46 18L56 30L42 40L50 56Q22 62 0 52Z';

const clouds = (color: string) =>
  placed(-112, -96, 2.4, curl(0, 0, color, 0.5)) + placed(116, -44, 2, curl(0, 0, color, 0.5));
const ridges = (sky: string) =>
  flat(RIDGE, gradient('fade', shaded(sky, 0.4))) + flat(shift(RIDGE, 26, 54), gradient('fade', shaded(sky, 0.68)));
const disc = (color: string) => haze(96, -84, 80, 80, color, 0.5) + flat(oval(96, -84, 36), color, 0.9);

/**
 * Each scenery gets the sky colour and dice, and takes its tints mostly from that sky so that it
 * suits the livery. The record must cover every Scenery, and so must the table of lights that
 * staging keeps.
 */
const SCENERY: Record<Scenery, (sky: string, dice: Random) => string> = {
  peaks: (sky) => ridges(sky) + clouds(lit(sky, 0.8)),
  moon: (sky) => disc('#fff2cc') + ridges(sky) + clouds(lit(sky, 0.8)),
  banners: (sky, dice) =>
    repeat(7, (index) =>
      placed(
        index * 50 - 160,
        dice.int(-120, -20),
        1,
        line('M0 -16L0 280', shaded(sky, 0.7), 2.6, 0.8) + flat(PENNANT, shaded(sky, index % 2 ? 0.55 : 0.3), 0.85),
        dice.int(-12, 12),
      ),
    ),
  // The strokes of fire start 20 apart from x = -170 to 170, in two alternating colours; the
  // sparks go on top.
  flames: (_, dice) =>
    haze(0, 130, 260, 170, '#ff8a2a', 0.85) +
    repeat(18, (index) =>
      brush(
        shift('M0 120C-30 50 28 20 4 -70', index * 20 - 170, dice.int(-10, 80)),
        index % 2 ? '#ffc84a' : '#f2601e',
        30,
        0.42,
      ),
    ) +
    repeat(26, () => flat(oval(dice.int(-160, 160), dice.int(-150, 40), dice.range(0.8, 2.2)), '#ffdf8a', 0.85)),
  // Two stems stand on each side, clear of the face. Joints are 47 tall but 50 apart, which leaves
  // the thin gaps between them. Leaves sprout in threes, at heights -120, -60 and 0.
  bamboo: (sky, dice) =>
    join(
      [-140, -108, 104, 138].map((x) =>
        placed(
          x,
          dice.int(-30, 10),
          1,
          faint(
            dice.range(0.4, 0.75),
            repeat(7, (joint) => flat(box(-4, joint * 50 - 170, 8, 47), shaded(sky, 0.7))),
            repeat(9, (leaf) =>
              brush(
                shift(`M0 0Q${dice.int(-24, 24)} 4 ${dice.int(-46, 46)} 30`, 0, Math.floor(leaf / 3) * 60 - 120),
                shaded(sky, 0.7),
                8,
              ),
            ),
          ),
          dice.int(-7, 7),
        ),
      ),
    ),
  // Blossoms are scattered around nine points along each bough, not set exactly on it.
  blossoms: (sky, dice) =>
    disc(lit(sky, 0.8)) +
    join(
      ['M-170 -20Q-120 -60 -116 -100Q-90 -120 -60 -150', 'M170 70Q120 40 126 0Q104 -24 110 -56'].map(
        (bough) =>
          line(bough, shaded(sky, 0.7), 3.5) +
          join(
            along(bough, 9).map(([x, y]) =>
              blossom(x + dice.int(-14, 14), y + dice.int(-8, 8), dice.int(6, 11), '#ffd9e2'),
            ),
          ),
      ),
    ),
  // Rows lie 15 apart while the ovals reach 20 up and down, so each row covers part of the one
  // before. This needs the rows painted from top to bottom.
  waves: (sky) =>
    disc(lit(hue.orange, 0.55)) +
    repeat(7, (row) =>
      repeat(8, (column) => {
        // Odd rows shift by half a step, so crests fall between those of the row above. Row 3,
        // column 2 gives x = 100 - 175 + 25 = -50 and y = 30 + 45 = 75.
        const [x, y] = [column * 50 - 175 + (row % 2) * 25, 30 + row * 15];
        return (
          flat(oval(x, y, 27, 20), shaded(sky, 0.25 + row * 0.05)) +
          repeat(3, (ring) => line(oval(x, y, 27 - ring * 8, 20 - ring * 6), lit(sky, 0.6), 1, 0.5))
        );
      }),
    ),
};

/**
 * Depends on no look, so it is built once and shared by all radiant portraits.
 */
const HALO =
  haze(0, -14, 170, 170, '#ffd970', 0.55) +
  repeat(24, (petal) => flat(star(around([0, -14], 117, petal / 24), 4, petal % 2 ? 3.5 : 6.5, 1.8), '#fff3c8', 0.9)) +
  line(oval(0, -14, 104), '#ffe9a8', 2.6, 0.85) +
  line(oval(0, -14, 110), '#ffe9a8', 1, 0.7);

/**
 * The ground reaches beyond the portrait's frame on all sides. The last haze lies over the
 * scenery, which pales it behind the head. Sky and cloth name the dice, so a change to either
 * colour can also move the banners, flames, bamboo or blossoms.
 */
export const backdrop = ({ scenery, sky, cloth, radiant }: Look) =>
  flat(box(-200, -200, 400, 400), mix(sky, hue.ink, 0.3)) +
  haze(0, -10, 230, 230, lit(sky, 0.3)) +
  SCENERY[scenery](sky, random(sky + cloth)) +
  haze(0, -10, 125, 135, lit(sky, 0.75), 0.6) +
  (radiant ? HALO : '');
