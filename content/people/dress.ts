// The body from the shoulders, near y = 90, to below the belt at y = 340.
import { lit, shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { along, bothSides, box, oval, pair, shift, tapered, whole } from '../paint/curves';
import { bead, brush, cord, curl, faint, haze, hue, jewel, line, metal, placed, scales, solid } from '../paint/paint';
import { el, join, type Shapes } from '../pipeline/svg';
import { shadowOf } from './face';
import { ragged, tresses } from './hair';
import { beastMask, trimOf } from './helmets';
import type { Dress, Look } from './Look';

/**
 * A dress sees only these colours, so nothing about the face or the pose can alter it.
 */
type Colours = Pick<Look, 'cloth' | 'accent' | 'plate'>;

/**
 * Both outlines are right halves that start and end on x = 0 and are completed by mirroring. At
 * the foot this one is 166 wide to each side, the slender one 120.
 */
const BROAD = whole('M0 128L36 78Q60 94 104 104C140 114 150 170 166 340L0 340');
const SLENDER = whole('M0 230L32 86Q48 100 76 110C104 120 112 160 126 210L120 340L0 340');

/**
 * Columns run from x = -150 to 126, and odd rows move by 23, half a step. The pattern ignores the
 * garment's outline, so pass it as a marking of a solid shape, which clips it.
 */
const embroidery = (color: string, top = 116, rows = 7) =>
  repeat(rows, (row) => repeat(7, (column) => curl(column * 46 - 150 + (row % 2) * 23, top + row * 30, color, 0.45)));

/**
 * A gown is embroidered in a lighter tone of its own cloth. Elsewhere the thread is gold, except
 * on white, where gold would hardly show. The test is for exactly `hue.white`; a nearly white
 * cloth still gets gold.
 */
function threadOf(dress: Dress, cloth: string): string {
  if (dress === 'gown') return lit(cloth, 0.8);
  return cloth === hue.white ? hue.iron : hue.gold;
}

/** A gauze stole that floats behind the shoulders. */
const stole = (color: string) =>
  faint(
    0.75,
    bothSides((side) =>
      solid(tapered(side('M10 120C110 50 160 110 122 190C110 230 196 240 170 350'), 34, 0.35), color),
    ),
  );

/** A collar of cloud-shaped lappets, hung with pearls. */
const cloudCollar = (color: string) =>
  bothSides((side) => {
    // The same path serves as outline and as gold border. As a marking the border is clipped to
    // the shape, so only the inner half of its width of 5 is seen.
    const lappets = side('M34 88Q54 100 80 106Q102 116 102 138Q88 150 78 138Q78 166 58 160Q54 184 30 178Z');
    return (
      solid(lappets, color, line(lappets, hue.gold, 5)) +
      join(along(side('M94 150Q74 180 44 188'), 4).map(([x, y]) => bead(x, y, 2.8, hue.white)))
    );
  });

/**
 * The folds follow the caller's markings and therefore darken the embroidery as well. The shade
 * below the chin sits at x = 20, a little to the right, away from the light.
 */
const torso = (outline: string, cloth: string, ...markings: Shapes[]) =>
  solid(
    outline,
    cloth,
    markings,
    bothSides((side) =>
      ['M100 140Q88 220 92 340', 'M122 170Q118 240 136 320', 'M66 112Q78 140 70 180']
        .map((d) => brush(side(d), shaded(cloth, 0.7), 6, 0.55))
        .join(''),
    ),
    haze(20, 110, 90, 40, hue.ink, 0.35),
  );

/** The left lapel closes over the right, as the Han wore it. */
const lapels = (color: string, edge: string) =>
  solid('M-32 72Q-20 108 22 132L8 150Q-34 120 -42 80Z', hue.white) +
  solid('M-39 76Q-28 116 14 142L-2 160Q-46 128 -57 90Z', color, line('M-52 88Q-42 124 2 154', edge, 1.6)) +
  solid('M32 72Q26 116 -52 182L-44 192Q34 130 42 80Z', hue.white) +
  solid('M39 76Q34 126 -74 212L-72 238Q50 142 58 90Z', color, line('M53 88Q46 138 -72 231', edge, 1.6));

/**
 * `half` is half the width and should match the body: 92 for the broad outline, 66 for the slender
 * one. The band runs from y = 262 to 292, so the jewel at 277 is in its middle.
 */
const sash = (color: string, half: number) =>
  solid(
    box(-half, 262, half * 2, 30, 5),
    color,
    line(`M${-half} 268L${half} 268M${-half} 286L${half} 286`, hue.gold, 1.4),
  ) +
  cord('M-4 284Q-16 310 -12 340M4 284Q16 310 14 340', hue.red, 4) +
  jewel(0, 277, 9, hue.jade);

/**
 * Painted from back to front: the hanging ends, the loop round the neck, then the knot that hides
 * where they join.
 */
const scarf = (color: string) =>
  solid('M4 124Q-18 140 -22 168L-4 158L6 132L18 164L32 156Q24 134 10 124Z', shaded(color, 0.1)) +
  solid(
    'M-38 68Q-20 98 6 100Q28 96 38 68L60 90Q44 124 6 130Q-42 124 -60 90Z',
    color,
    ['M-46 84Q-28 112 4 116', 'M48 84Q34 110 8 120', 'M-54 94Q-36 118 -6 124'].map((d) =>
      brush(d, shaded(color, 0.65), 3, 0.7),
    ),
  ) +
  solid(oval(6, 125, 9, 8), color);

/**
 * The rows start at y = 92 and span 250, just past the hem at 340. With plates of size 13 that
 * makes 25 rows, and the outline trims the surplus.
 */
const coatOfScales = (color: string) =>
  solid(whole('M0 120L44 92L88 102Q84 200 90 340L0 340'), color, scales(-92, 92, 184, 250, color, 13));

/**
 * The lowest plate is drawn first and the top one last, so they overlap downwards. Each lower
 * plate also moves outwards by an eighth of its drop: 6 for 48 and 3 for 24.
 */
const pauldrons = (plate: string, trim: string) =>
  bothSides((side) =>
    join(
      [48, 24].map(
        (drop) =>
          metal(side(shift('M84 116Q124 100 152 146Q120 144 90 164Z', drop / 8, drop)), plate) +
          cord(side(shift('M152 146Q120 144 90 164', drop / 8, drop)), trim, 3),
      ),
      metal(side('M62 96C100 78 140 98 154 144Q116 140 84 160Q80 120 62 96Z'), plate),
      cord(side('M62 96Q80 120 84 160Q116 140 154 144'), trim, 4.5),
    ),
  );

/** Scale armour with its shoulder guards, breast mirror and belt. */
function harness({ plate, accent }: Omit<Colours, 'cloth'>): string {
  // One trim colour, taken from the plate, ties together the cords, the mirror's rim, the shoulder
  // guards and the beast masks.
  const trim = trimOf(plate);
  return join(
    coatOfScales(plate),
    cord(pair('M82 170Q50 190 26 186'), trim, 5),
    metal(oval(4, 188, 31), trim),
    metal(oval(4, 188, 23), hue.silver),
    pauldrons(plate, trim),
    [-1, 1].map((side) => placed(side * 110, 118, 0.95, beastMask(trim, accent), side * 22)),
    solid(box(-92, 258, 184, 30, 5), accent),
    placed(4, 274, 1.5, beastMask(trim, accent)),
  );
}

/**
 * Each entry lists its layers from the back to the front, and the string order is the painting
 * order. The arms are not included; `arms` draws them separately.
 */
export const DRESSES: Record<Dress, (colours: Colours) => string> = {
  robe: ({ cloth, accent }) =>
    torso(BROAD, cloth, embroidery(threadOf('robe', cloth))) + lapels(accent, hue.gold) + sash(accent, 92),
  armour: (colours) => torso(BROAD, colours.cloth) + harness(colours) + scarf(colours.cloth),
  // The cloak is a second torso laid over the full harness. Its outline slants from the neck to
  // the left hip, so the armour stays visible on one side, and the gold cord follows that slanting
  // edge.
  mantled: (colours) =>
    torso(BROAD, colours.cloth) +
    harness(colours) +
    torso(
      'M36 76Q64 86 108 90C160 104 166 180 174 340L-70 340L-70 262Q20 180 36 76Z',
      colours.cloth,
      embroidery(hue.gold),
    ) +
    solid('M-34 72Q-20 106 14 124L4 140Q-40 120 -52 86Z', colours.cloth) +
    cord('M39 80Q24 180 -68 262', hue.gold, 7) +
    sash(colours.accent, 92),
  // The straps follow the breastplate and lie over its upper edge, with the beads as their studs.
  // The accent colours the scarf here, whereas `armour` cuts it from the cloth.
  cuirass: ({ cloth, plate, accent }) =>
    torso(BROAD, cloth) +
    solid(box(-76, 134, 152, 210, 8), plate, scales(-78, 134, 156, 210, plate, 15)) +
    bothSides((side) => solid(side('M54 92L74 98L70 146L50 146Z'), hue.leather)) +
    bead(-60, 138, 4, hue.bronze) +
    bead(60, 138, 4, hue.bronze) +
    solid(box(-82, 262, 164, 22), hue.leather) +
    scarf(accent),
  // The fur keeps its own colour whatever the look says; only the garment beneath takes the cloth.
  pelt: ({ cloth }) =>
    torso(BROAD, cloth) +
    lapels(hue.leather, hue.straw) +
    bothSides((side) =>
      tresses(
        side(`${ragged('M40 76C120 80 150 130 60 190', 'M54 68C144 72 168 144 44 204', 19)}Q54 130 40 76Z`),
        '#b39a78',
        side('M40 80L52 170'),
        side('M70 70C150 90 160 150 60 200'),
        27,
      ),
    ) +
    join(
      along('M-40 110Q2 170 42 110', 7).map(
        ([x, y]) => solid(shift('M-4 0L4 0Q5 11 -1 19Z', x, y), hue.white) + bead(x, y, 3.6, hue.red),
      ),
    ) +
    sash(hue.leather, 92),
  // The stole goes behind everything. The pale panel has to come before the torso, whose outline
  // dips to y = 230 in the middle and leaves the panel showing in the opening.
  gown: ({ cloth, accent }) =>
    stole(accent) +
    solid(box(-50, 136, 100, 204), lit(accent, 0.55), line('M-50 142L50 142', hue.gold, 4), curl(0, 158, accent, 1)) +
    line('M-21 88Q2 128 22 88', hue.gold, 1.8) +
    jewel(1, 112, 3.6, hue.jade) +
    torso(SLENDER, cloth, embroidery(threadOf('gown', cloth))) +
    cloudCollar(shaded(cloth, 0.25)) +
    bothSides((side) =>
      solid(
        side('M27 82Q36 150 -2 240L12 250Q52 160 42 92Z'),
        accent,
        line(side('M37 90Q46 156 7 246'), hue.gold, 1.5),
      ),
    ) +
    sash(accent, 66),
};

/** Forearms that meet before the waist: tucked into wide sleeves, or in bracers with fist laid in palm. */
export function arms({ dress, cloth, accent, plate, skin }: Look): string {
  // The other four dresses go on to the bracers and bare hands below.
  if (dress === 'robe' || dress === 'gown') {
    // Each sleeve holds its folds and cuff as markings, so they are cut off at its outline. The
    // cuffs meet at the middle and hide the hands.
    const sleeves = bothSides((side) =>
      solid(
        side('M146 196Q140 240 104 244Q50 216 0 226Q-6 290 10 340L150 340Q182 290 146 196Z'),
        cloth,
        embroidery(threadOf(dress, cloth), 244, 4),
        ['M104 246Q104 300 76 340', 'M70 236Q70 286 50 330', 'M128 240Q146 290 116 340'].map((d) =>
          brush(side(d), shaded(cloth, 0.7), 6, 0.5),
        ),
        solid(side('M24 220Q18 290 34 344L0 344L-8 220Z'), accent, line(side('M19 220Q13 290 29 344'), hue.gold, 1.6)),
      ),
    );
    // The sleeves are drawn for the broad body. Squeezed to 0.84 in width, a point at x = 150
    // comes to 126, the widest point of the slender outline; heights stay the same.
    return dress === 'gown' ? el('g', { transform: 'scale(0.84 1)' }, sleeves) : sleeves;
  }
  // The sleeves and bracers mirror each other, but the hands do not, so they are drawn singly
  // afterwards. The second hand overlaps the first, and this order must stay for the one to rest
  // in the other.
  return (
    bothSides(
      (side) =>
        solid(
          side('M154 240Q172 300 140 308Q108 306 82 284L100 244Q128 262 154 240Z'),
          cloth,
          brush(side('M108 254Q112 284 132 304'), shaded(cloth, 0.7), 5, 0.5),
        ) +
        metal(
          side('M104 244L38 222L24 256L86 292Q104 272 104 244Z'),
          plate,
          line(side('M48 224L34 262M94 240Q94 266 76 288'), hue.gold, 4),
        ),
    ) +
    solid(
      'M-36 224Q-20 208 2 212Q16 232 4 254Q-12 260 -26 254Z',
      skin,
      line('M-14 226L4 224M-14 236L6 235M-12 246L4 245', shadowOf(skin), 1.6),
    ) +
    solid(
      'M37 224Q24 204 0 202Q-12 204 -8 212L0 216Q-6 240 2 254Q14 260 26 254Z',
      skin,
      line('M0 216L16 220M-2 229L14 231M-1 242L13 243', shadowOf(skin), 1.6),
    )
  );
}
