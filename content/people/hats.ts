/*
 * Builds the headgear that is not a helmet, each as two SVG strings: one for behind the head and
 * one for in front. Hair is part of the headgear, so most entries lay down combedBack first and
 * stack cloth, metal and jewels over it. Shared pieces such as the band, knot, ribbons and folds
 * come first, then the HATS table combines them from the colours in a Look. Within each string,
 * later parts cover earlier ones, so reordering the terms changes what is visible.
 */
import { lit, shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { along, bothSides, box, oval, shift, tapered, whole } from '../paint/curves';
import { bead, brush, cord, curl, flat, hue, jewel, line, metal, placed, solid } from '../paint/paint';
import { join } from '../pipeline/svg';
import { combedBack, forelocks, lock, looseHair, ragged, tresses } from './hair';
import { beastMask } from './helmets';
import type { Hat, Headgear, Look } from './Look';

/**
 * Lies across the brow. Several hats reuse it with a small vertical shift, from 7 up for the crown
 * to 3 down for the headband, so changing it moves all of them.
 */
const BAND = whole('M0 -52Q34 -52 55 -38L54 -22Q30 -36 0 -35');

/**
 * Sits above the hairline at y -90. Hats that show it draw it before combedBack, which then covers
 * its base.
 */
const knot = ({ hair }: Look) => tresses(oval(0, -90, 19, 19), hair, 'M-6 -110L6 -110', 'M-22 -74L22 -74', 9);
/**
 * Tilted by 4 across its length: for y -86 it runs from -84 on the left to -88 on the right, and
 * the bead sits on the left end.
 */
const hairpin = (y: number, color: string) => cord(`M-40 ${y + 2}L40 ${y - 2}`, color, 3) + bead(-40, y + 2, 4, color);
const chinCords = (color: string) => bothSides((side) => line(side('M52 -30Q54 40 22 84L26 116'), color, 2.2));

/**
 * The shaded ribbon goes first so that the brighter one overlaps it where they meet at the knot.
 */
export const ribbons = (color: string) =>
  solid(tapered('M-40 -50C-84 -40 -66 10 -104 44', 17, 0.6), shaded(color, 0.2)) +
  solid(tapered('M-40 -54C-76 -72 -86 -26 -122 -26', 15, 0.6), color);

/**
 * Each crease is a dark stroke plus a thinner light one moved up and to the left, which reads as a
 * raised fold. The result is a list, so inside a bothSides callback it goes through join first.
 */
const folds = (color: string, ...paths: string[]) =>
  paths.map((d) => brush(d, shaded(color, 0.6), 3, 0.7) + brush(shift(d, -1.5, -2.5), lit(color, 0.5), 2, 0.45));

/**
 * Also used by the pheasant headgear. The pin is drawn before the metal, which hides its middle
 * and leaves the ends showing, since the metal spans x -22 to 22 and the pin -40 to 40.
 */
const coronet = (gem: string) =>
  hairpin(-86, hue.gold) +
  metal(
    whole('M0 -120L9 -106L22 -114Q28 -92 22 -73Q10 -77 0 -76'),
    hue.gold,
    line('M-12 -104L-13 -78M12 -104L13 -78', hue.ink, 1, 0.5),
  ) +
  jewel(0, -92, 5, gem);

/**
 * The 26 thin bars are ovals set on points of the plume's own path, so they follow any curve; the
 * pale shaft is drawn last, over them.
 */
const pheasantPlume = (d: string) =>
  solid(
    tapered(d, 12, 0.35),
    '#d99a48',
    along(d, 26).map(([x, y]) => flat(oval(x, y, 6, 1.6), '#4a2414', 0.85)),
    line(d, hue.paper, 0.9),
  );

/**
 * The ragged fringe runs left to right over the head, and the appended points close it along the
 * brow at y -30.
 */
const wildHair = ({ hair }: Look) =>
  tresses(
    `${ragged('M-52 -10C-70 -98 70 -98 52 -10', 'M-72 -26C-88 -130 84 -124 54 -10', 15)}L44 -30L-44 -30Z`,
    hair,
    'M-48 -30Q0 -50 48 -30',
    'M-72 -26C-88 -130 88 -130 72 -26',
    23,
  );

/** Hair tied high, with its tail in the wind. */
const flyingTail = ({ hair }: Look) =>
  ['M0 -92C-40 -112 -70 -70 -84 -16', 'M0 -94C-44 -126 -72 -84 -112 -48', 'M0 -96C-34 -134 -70 -104 -108 -92']
    .map((d) => lock(d, hair, 22, 0.35))
    .join('');

/**
 * The Record type makes the compiler demand an entry for each Hat, so a new name in that type
 * needs its drawing here. Entries are functions because colours, age and hair come from the
 * wearer.
 */
export const HATS: Record<Hat, Headgear> = {
  topknot: (look) => ({
    behind: ribbons(look.cloth),
    front:
      knot(look) +
      combedBack(look) +
      solid(box(-18, -84, 36, 11, 4), look.cloth) +
      hairpin(-92, hue.jade) +
      forelocks(look),
  }),
  // The brackets around the choice matter: + binds tighter than ?:, so without them the chin cords
  // would be drawn only for wearers who are not young.
  coronet: (look) => ({
    behind: (look.age === 'young' ? looseHair(look) : '') + chinCords(look.accent),
    front: knot(look) + combedBack(look) + coronet(look.accent) + forelocks(look),
  }),
  // The plumes follow the loose hair in the back layer so that they are not hidden by it.
  // look.cloth is not used here, so it does not alter this headgear.
  pheasant: (look) => ({
    behind: looseHair(look) + bothSides((side) => pheasantPlume(side('M8 -96C30 -160 140 -160 132 10'))),
    front:
      combedBack(look) +
      coronet(look.accent) +
      metal(whole('M0 -62L12 -52Q36 -54 55 -36L54 -26Q30 -42 10 -38L0 -30'), hue.gold) +
      jewel(0, -46, 4.5, look.accent) +
      bead(-30, -84, 8, hue.red) +
      bead(30, -84, 8, hue.red),
  }),
  // The front builds upward from the hair: tied tail, peak, wrap over the brow, then gold cords
  // covering the seams and the jewel last.
  kerchief: (look) => ({
    behind: solid(
      whole('M0 -60L54 -46Q66 20 84 84L0 80'),
      shaded(look.cloth, 0.25),
      folds(look.cloth, 'M-58 -10Q-62 40 -72 80', 'M58 -10Q62 40 72 80'),
    ),
    front:
      combedBack(look) +
      solid(tapered('M-14 -84Q-44 -100 -64 -78', 15), look.cloth) +
      solid(
        whole('M0 -116Q22 -118 27 -108Q28 -92 18 -78L0 -78'),
        look.cloth,
        folds(look.cloth, 'M-12 -110Q-16 -96 -8 -80', 'M8 -112Q14 -96 8 -80'),
      ) +
      solid(
        whole('M0 -84C36 -84 59 -62 56 -22Q30 -38 0 -35'),
        look.cloth,
        folds(look.cloth, 'M-10 -82Q-36 -70 -46 -38', 'M10 -82Q36 -70 46 -38', 'M-4 -80Q-20 -64 -22 -44'),
      ) +
      cord('M-20 -82Q0 -77 20 -82', hue.gold, 3.4) +
      cord('M-55 -25Q-30 -40 0 -37Q30 -40 55 -25', hue.gold, 3.4) +
      jewel(0, -52, 6, look.accent),
  }),
  // The body stays black for each wearer; look.cloth colours only the band and look.accent only
  // the chin cords.
  courtCap: (look) => ({
    behind: chinCords(look.accent) + solid(whole('M0 -84L26 -92L44 -112Q54 -80 54 -40L0 -40'), shaded(hue.black)),
    front:
      combedBack(look) +
      solid(whole('M0 -80Q44 -80 54 -56L55 -26Q30 -42 0 -40'), hue.black) +
      solid(
        whole('M0 -130L23 -126L17 -54L0 -54'),
        hue.black,
        line('M-11 -128L-8 -54M0 -130L0 -54M11 -128L8 -54', hue.gold, 1.8),
      ) +
      solid(shift(BAND, 0, -4), look.cloth, line('M-55 -32Q0 -54 55 -32', hue.gold, 1.2)) +
      metal(whole('M0 -68L10 -58L8 -42L0 -39'), hue.gold) +
      bead(0, -53, 3.6, hue.jade),
  }),
  // The cap takes the accent, not the cloth. A look made with robed('silkCap', white, navy)
  // therefore wears a navy cap with a white robe.
  silkCap: (look) => ({
    behind: ribbons(look.accent) + looseHair(look),
    front:
      combedBack(look) +
      solid(
        whole('M0 -122Q16 -124 22 -116Q38 -116 42 -102Q54 -96 53 -76L53 -36L0 -42'),
        look.accent,
        bothSides((side) =>
          join(
            folds(look.accent, side('M7 -122L6 -48'), side('M22 -116Q25 -80 20 -46'), side('M42 -102Q42 -70 36 -40')),
          ),
        ),
      ) +
      solid(shift(BAND, 0, -3), shaded(look.accent, 0.4)) +
      metal(box(-8, -54, 16, 15, 4), hue.jade),
  }),
  // Apart from the hair, nothing here depends on the look, so cloth and accent leave the crown as
  // it is. The beads hang in 9 strings of 7: x runs from -66 to 66 in steps of 16.5, y from -95 to
  // about -51. The rows repeat white, red, jade, and they are drawn last so that they hang in
  // front of the crown.
  crown: (look) => ({
    behind: chinCords(hue.red),
    front:
      combedBack(look) +
      solid(whole('M0 -104L34 -104L42 -56L0 -56'), hue.black, curl(0, -80, hue.gold, 1)) +
      cord('M-62 -72L62 -76', hue.gold, 3.6) +
      metal(shift(BAND, 0, -7), hue.gold) +
      jewel(0, -52, 5, hue.red) +
      solid(whole('M0 -122L52 -122L72 -104L0 -104'), hue.black) +
      metal(box(-72, -106, 144, 7), hue.gold) +
      repeat(9, (string) =>
        repeat(7, (row) =>
          bead(string * 16.5 - 66, row * 7.4 - 95, 2.9, row % 3 === 1 ? hue.red : row % 3 ? hue.jade : hue.white),
        ),
      ),
  }),
  // The oval is drawn last because it is the knot that covers the point where the two cloth ends
  // leave the wrap.
  turban: (look) => ({
    behind: ribbons(look.accent) + looseHair(look),
    front:
      combedBack(look) +
      solid(
        whole('M0 -88C40 -88 64 -62 57 -20Q30 -38 0 -32'),
        look.accent,
        folds(
          look.accent,
          'M-58 -36Q-10 -44 40 -80',
          'M-56 -54Q-20 -60 14 -88',
          'M58 -34Q30 -48 -2 -48',
          'M56 -52Q40 -60 20 -62',
        ),
      ) +
      solid(tapered('M-6 -80Q-22 -96 -36 -104', 17), look.accent) +
      solid(tapered('M-4 -80Q4 -100 20 -110', 17), look.accent) +
      solid(oval(-5, -80, 9, 8), look.accent),
  }),
  // The brow plate uses look.plate, so it matches the armour. The single lock is last so that it
  // falls over the band.
  headband: (look) => ({
    behind: flyingTail(look) + ribbons(look.accent) + looseHair(look),
    front:
      knot(look) +
      combedBack(look) +
      solid(box(-17, -85, 34, 10, 4), look.accent) +
      solid(shift(BAND, 0, 3), look.accent, folds(look.accent, 'M-50 -28Q0 -52 50 -30')) +
      metal(box(-13, -48, 26, 15, 4), look.plate) +
      lock('M-14 -62Q-36 -50 -36 -20', look.hair, 9),
  }),
  // Fur is drawn with tresses, giving a fur colour in place of hair. In the side flaps the outline
  // and both guide lines go through side, which keeps the strands inside the flap on each half. No
  // hair is drawn under this hat.
  furHat: (look) => ({
    behind: bothSides((side) =>
      tresses(side(tapered('M54 -40Q78 20 66 104', 30)), '#cdbba0', side('M48 -30L66 -30'), side('M56 100L84 90')),
    ),
    front:
      metal(whole('M0 -128L6 -106L0 -100'), hue.gold) +
      solid(
        whole('M0 -110Q40 -96 52 -50L0 -50'),
        look.cloth,
        line('M0 -110L0 -50M-4 -108Q-26 -86 -28 -50M4 -108Q26 -86 28 -50', hue.gold, 1.5),
      ) +
      tresses(
        `${ragged('M-60 -28C-64 -78 64 -78 60 -28', 'M-68 -34C-68 -86 70 -84 62 -22', 23)}Q0 -46 -60 -20Z`,
        '#cdbba0',
        'M-56 -22Q0 -48 56 -22',
        'M-68 -34C-68 -86 68 -86 68 -34',
        37,
      ) +
      jewel(0, -50, 5, look.accent),
  }),
  // The horns are in the back layer, so wildHair and the band in front cover their roots.
  // beastMask is drawn around its own origin and needs placed to bring it to the brow, here
  // slightly off centre at x 8.
  buffaloHorns: (look) => ({
    behind:
      looseHair(look) +
      bothSides((side) =>
        metal(
          side(tapered('M10 -52C70 -52 104 -84 78 -136', 26, 0.25)),
          hue.silver,
          line(side('M36 -70L42 -46M56 -78L66 -56M70 -90L88 -74'), hue.ink, 1.4, 0.5),
        ),
      ),
    front:
      combedBack(look) +
      wildHair(look) +
      solid(
        whole('M0 -66Q36 -66 56 -46L54 -22Q30 -36 0 -35'),
        look.accent,
        line('M-56 -46Q0 -72 56 -46', hue.gold, 2),
      ) +
      join(along('M-48 -32Q0 -52 48 -32', 9).map(([x, y]) => bead(x, y, 3.6, hue.silver))) +
      placed(8, -62, 1.05, beastMask(hue.gold, hue.red)) +
      line(oval(-55, 30, 8, 10), hue.gold, 3),
  }),
  // The 15 ribs fan out from the peak to x -98 through 98 in steps of 14. The 6 rings are one
  // curve moved up by 10 each time, and the bead hides where the ribs meet.
  rattanHat: (look) => ({
    behind: looseHair(look),
    front:
      combedBack(look) +
      solid(
        whole('M0 -108Q36 -80 94 -34Q50 -40 0 -34'),
        hue.straw,
        repeat(15, (rib) => line(`M0 -108L${rib * 14 - 98} -30`, hue.wood, 1.2)),
        repeat(6, (ring) => line(shift('M-90 -50Q0 -34 90 -50', 0, -ring * 10), hue.wood, 1.2)),
      ) +
      bead(0, -108, 7, look.accent),
  }),
};
