/*
 * Draws women's hair in two layers, one to go behind the face and shoulders and one to go in
 * front. Small helpers build the loose hair, buns, fringes and ornaments from the shared paint
 * functions, and the table combines them for each style. Every entry takes the whole look but
 * reads only its hair and accent colours. The pieces are joined as text in painting order, so
 * moving a term changes what covers what.
 */
import { repeat } from '../art/svg';
import { bothSides, oval, tapered, whole } from '../paint/curves';
import { bead, blossom, brush, cord, hue, jewel, line, metal, solid } from '../paint/paint';
import { lock, tresses } from './hair';
import { ribbons } from './hats';
import type { Coiffure, Headgear, Look } from './Look';

/**
 * The hair reaches y = 160, well below the shoulders, so it belongs in the layer behind them.
 */
const flowing = ({ hair }: Look) =>
  tresses(
    whole('M0 -70L50 -50C70 -10 56 40 72 90Q80 130 60 160L0 150'),
    hair,
    'M-54 -30L54 -30',
    'M-70 160L70 160',
    29,
  );

/**
 * The two wings meet along x = 0 from -80 to -52, which makes the parting. The single earring is
 * drawn before them so that the hair can fall over its thread.
 */
const parted = ({ hair, accent }: Look) =>
  line('M-51 20L-52 36', hue.gold, 1.2) +
  bead(-52, 39, 3.8, accent) +
  bothSides(
    (side) =>
      tresses(
        side('M0 -80C40 -82 64 -54 57 -12Q54 4 47 10C44 -18 24 -30 0 -52Z'),
        hair,
        side('M0 -80L0 -52'),
        side('M66 -44L46 4'),
        13,
      ) +
      brush(side('M10 -66Q34 -62 48 -38'), '#c9d2ea', 6, 0.22) +
      lock(side('M42 -26C52 10 38 44 46 84'), hair, 6),
  );

/**
 * The locks start close together and fan out: their roots run from x = -9 to 9 in steps of 3,
 * their tips from -30 to 30 in steps of 10.
 */
const fringe = ({ hair }: Look) =>
  repeat(7, (index) => lock(`M${index * 3 - 9} -62Q${index * 10 - 30} -46 ${index * 10 - 30} -20`, hair, 12));

const sweptFringe = ({ hair }: Look) =>
  lock('M12 -60Q-6 -26 -46 -12', hair, 20) + lock('M10 -56Q4 -32 -16 -18', hair, 8);

/**
 * The guide lines are worked out from the centre and radii, so a bun can be moved or stretched
 * without new paths.
 */
const bun = (x: number, y: number, rx: number, ry: number, hair: string) =>
  tresses(
    oval(x, y, rx, ry),
    hair,
    `M${x - 8} ${y - ry}L${x + 8} ${y - ry}`,
    `M${x - rx} ${y + ry / 2}Q${x} ${y + ry * 2} ${x + rx} ${y + ry / 2}`,
    13,
  );

/** A pin whose strings of pearls swing as she walks. */
const pendant = (x: number, y: number, color: string) =>
  cord(`M${x / 2} ${y + 14}L${x} ${y}`, hue.gold, 2.2) +
  repeat(2, (string) =>
    repeat(5 + string * 2, (row) => bead(x - 3 + string * 6, y + 7 + row * 5.5, 2, row % 3 === 2 ? color : hue.white)),
  ) +
  blossom(x, y, 7, hue.gold);

const diadem = (gem: string) =>
  metal(whole('M0 -98L7 -84L17 -90L20 -79L33 -80L34 -66Q16 -74 0 -68'), hue.gold) + jewel(0, -78, 4, gem);

/**
 * The record type makes the compiler ask for an entry whenever `Coiffure` gains a name.
 */
export const COIFFURES: Record<Coiffure, Headgear> = {
  highBun: (look) => ({
    behind: flowing(look) + bun(-14, -110, 25, 22, look.hair) + bun(0, -86, 42, 24, look.hair),
    front:
      pendant(70, -82, look.accent) +
      parted(look) +
      diadem(look.accent) +
      blossom(-44, -66, 18, look.accent) +
      blossom(-58, -44, 11, hue.white),
  }),
  twinBuns: (look) => ({
    behind: flowing(look) + ribbons(look.accent) + bun(-46, -72, 25, 25, look.hair) + bun(46, -72, 25, 25, look.hair),
    front:
      parted(look) +
      fringe(look) +
      [-1, 1].map((side) => blossom(side * 40, -58, 13, look.accent) + blossom(side * 55, -44, 8, hue.white)).join(''),
  }),
  loops: (look) => ({
    behind:
      flowing(look) + bothSides((side) => cord(side('M6 -76C-4 -140 66 -142 46 -98Q36 -80 14 -74'), look.hair, 15)),
    front:
      pendant(-72, -70, look.accent) +
      pendant(72, -70, look.accent) +
      parted(look) +
      diadem(hue.red) +
      blossom(-40, -64, 14, look.accent),
  }),
  // The one style without `flowing`: the hair is gathered up, and two locks swing out to the left
  // instead.
  ponytail: (look) => ({
    behind:
      ribbons(look.accent) +
      lock('M0 -84C-50 -156 -112 -70 -78 70', look.hair, 38) +
      lock('M0 -88C-60 -140 -96 -60 -104 30', look.hair, 15),
    front:
      parted(look) +
      sweptFringe(look) +
      solid(oval(-6, -84, 15, 8), look.accent) +
      cord('M-54 -32Q-26 -58 0 -50Q26 -58 54 -32', hue.gold, 3.6) +
      jewel(0, -49, 4.4, look.accent),
  }),
  phoenix: (look) => ({
    behind: flowing(look) + bun(0, -84, 54, 30, look.hair),
    front:
      pendant(-76, -74, hue.red) +
      pendant(76, -74, hue.red) +
      parted(look) +
      [-3, 3, -2, 2, -1, 1, 0]
        .map((place) => {
          // The plumes come outermost first so that the middle one ends up in front. Place 0 peaks
          // at (0, -130) and place 3 ends at (57, -99.4); the jewel then hides where they meet.
          const [x, y] = [place * 19, place * place * 3.4 - 130];
          return (
            metal(tapered(`M0 -64Q${place * 8} -96 ${x} ${y}`, 16, 0.7), hue.gold) +
            bead(x * 0.88, y + 11, 3.4, look.accent)
          );
        })
        .join('') +
      jewel(0, -72, 7, hue.red),
  }),
};
