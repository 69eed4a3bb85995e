/*
 * Builds the helmets from two colours, the plate and the accent, each as a string for behind the
 * head and one for in front. Small functions draw the neck guard, bowl, cheek plates and
 * ornaments, and HELMETS stacks them. Metal trim is derived from the plate, while tufts, plumes
 * and gems take the accent. Later parts paint over earlier ones, so the bowl comes before the
 * ornaments fixed to it.
 */
import { lit, shaded } from '../art/palette';
import { along, bothSides, box, oval, tapered, whole } from '../paint/curves';
import { bead, brush, cord, curl, haze, hue, jewel, line, metal, placed, scales, solid } from '../paint/paint';
import { join } from '../pipeline/svg';
import { lock } from './hair';
import type { Headgear, Helmet, Look } from './Look';

/**
 * Helmets draw none of the wearer's own hair, so these two fields are all they may read.
 */
type Colours = Pick<Look, 'plate' | 'accent'>;

/**
 * Used for both the rim and its studs, which keeps them on the same line.
 */
const BROW = 'M-57 -20Q-32 -42 0 -30Q32 -42 57 -20';

/**
 * Keeps the trim distinct from the plate: gold plate gets a paler gold, any other plate gets
 * hue.gold.
 */
export const trimOf = (plate: string) => (plate === hue.gold ? '#f6d97e' : hue.gold);

const neckGuard = ({ plate }: Colours) =>
  solid(
    whole('M0 -40L56 -36Q66 20 82 66Q50 88 0 80'),
    shaded(plate),
    scales(-84, -30, 168, 116, shaded(plate, 0.25), 11),
  ) + bothSides((side) => cord(side('M58 -26Q66 20 82 66Q66 78 44 80'), hue.bronze, 3));

/**
 * The trim is a parameter because the casque passes a shaded plate colour instead of the result of
 * trimOf.
 */
const bowl = ({ plate }: Colours, trim: string) =>
  metal(
    whole('M0 -96C34 -94 59 -68 58 -22Q32 -40 0 -30'),
    plate,
    bothSides((side) => line(side('M3 -96Q24 -76 22 -34M6 -96Q46 -76 44 -28'), hue.ink, 1.1, 0.5)),
    haze(-26, -68, 14, 20, '#ffffff', 0.6),
  ) +
  cord(BROW, trim, 8) +
  join(along(BROW, 11).map(([x, y]) => bead(x, y, 1.7, lit(trim))));

/**
 * Must be drawn before the bowl, whose thick rim then covers the top edges.
 */
const cheekPlates = ({ plate }: Colours) =>
  bothSides((side) =>
    metal(side('M46 -24L60 -22Q65 14 52 44Q44 30 46 -24Z'), plate, line(side('M53 -16Q56 10 51 30'), hue.gold, 1.6)),
  );

/**
 * The base reaches y -88, below the bowl's top at -96, so no gap shows between them.
 */
const spike = (trim: string) => metal(whole('M0 -128L4 -112L2 -104Q12 -100 14 -91L0 -88'), trim);

/**
 * Feathers are listed from the lowest tip, y -48, to the highest, -140, so each overlaps the one
 * before; shades alternate to separate them.
 */
const plume = (color: string) =>
  [
    'M0 -104C-30 -120 -66 -100 -80 -48',
    'M0 -106C-26 -134 -76 -122 -98 -70',
    'M0 -106C-14 -146 -70 -142 -102 -104',
    'M0 -104C0 -136 -28 -148 -62 -140',
  ]
    .map((d, index) =>
      solid(tapered(d, 22), index % 2 ? color : shaded(color, 0.15), brush(d, lit(color, 0.5), 2, 0.7)),
    )
    .join('');

/**
 * Outer locks come first, so the inner ones overlap them: places 3, 2 and 1 end at x 36, 24 and 12
 * on each side.
 */
const tuft = (color: string) =>
  [-3, 3, -2, 2, -1, 1].map((place) => lock(`M0 -106Q${place * 11} -116 ${place * 12} -80`, color, 11)).join('');

/** A beast's mask, as worn on the brow, the shoulder or the belt. */
export const beastMask = (color: string, eyes: string) =>
  metal(whole('M0 -15L7 -18L12 -14L21 -21Q25 -8 19 -3Q21 10 10 14L0 18'), color) +
  bothSides((side) => brush(side('M2 -3Q8 -10 17 -9'), hue.ink, 3) + solid(side('M5 8L10 7L8 16Z'), hue.white)) +
  line('M-12 6Q-6 9 0 5Q6 9 12 6M-3 2L3 2', hue.ink, 1.5) +
  bead(-9, -2, 2.7, eyes) +
  bead(9, -2, 2.7, eyes);

/**
 * The oval boss follows the three feathers because it covers their roots.
 */
const wings = (trim: string) =>
  bothSides((side) =>
    join(
      ['M54 -12Q78 -18 88 -42', 'M54 -16Q80 -32 86 -66', 'M52 -18Q74 -46 74 -88'].map((d) =>
        metal(side(tapered(d, 13)), trim),
      ),
      metal(side(oval(57, -18, 8, 10)), trim),
    ),
  );

const crest = (trim: string, gem: string) =>
  metal(whole('M0 -84L8 -64L20 -70Q22 -54 14 -46L22 -40Q8 -36 0 -22'), trim) + jewel(0, -49, 5, gem);

/**
 * satisfies checks that each Helmet has an entry yet keeps the narrower parameter type, so callers
 * need only a plate and an accent.
 */
export const HELMETS = {
  casque: (look: Colours) => ({
    behind: neckGuard(look),
    front: bowl(look, shaded(look.plate, 0.15)) + spike(look.plate) + tuft(look.accent),
  }),
  helmet: (look: Colours) => ({
    behind: neckGuard(look) + plume(look.accent),
    front:
      cheekPlates(look) +
      bowl(look, trimOf(look.plate)) +
      spike(trimOf(look.plate)) +
      crest(trimOf(look.plate), look.accent),
  }),
  wingedHelmet: (look: Colours) => ({
    behind: neckGuard(look) + plume(look.accent),
    front:
      bowl(look, trimOf(look.plate)) +
      wings(trimOf(look.plate)) +
      curl(-30, -56, hue.ink) +
      metal(box(-6, -110, 12, 18, 4), trimOf(look.plate)) +
      crest(trimOf(look.plate), look.accent),
  }),
  // The mask is last because it sits over the rim and the base of the horns.
  hornedHelmet: (look: Colours) => ({
    behind: neckGuard(look),
    front:
      cheekPlates(look) +
      bowl(look, trimOf(look.plate)) +
      spike(trimOf(look.plate)) +
      tuft(look.accent) +
      bothSides((side) => metal(side(tapered('M8 -46C50 -52 80 -76 62 -128', 17, 0.25)), trimOf(look.plate))) +
      placed(2, -50, 1.1, beastMask(trimOf(look.plate), look.accent)),
  }),
} satisfies Record<Helmet, Headgear>;
