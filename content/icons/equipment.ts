/*
 * Draws the icon of a piece of equipment from its set, part and quality. The set chooses a style
 * of weapon, helmet and two colours, the part chooses the function that draws, and the quality
 * decides how rich the work is. Pieces of one set therefore match, while better ones gain finer
 * metal, trim and masks. The result is finished by graded, which receives the quality as well.
 */
import { mix, shaded } from '../art/palette';
import { bothSides, box, oval, shift, whole } from '../paint/curves';
import { bead, cord, curl, flat, hue, jewel, line, metal, placed, scales, solid } from '../paint/paint';
import { type Weapon, weapon } from '../paint/weapons';
import { beastMask, HELMETS, trimOf } from '../people/helmets';
import type { Helmet } from '../people/Look';
import { join } from '../pipeline/svg';
import type { Equipment } from '../tables/equipment';
import { graded } from './icon';
import { gem } from './wealth';

interface Style {
  arm: Weapon;
  helmet: Helmet;
  /**
   * The main metal or leather; the trim is derived from it by edging.
   */
  plate: string;
  /**
   * For tassels, cords, belts and gems.
   */
  accent: string;
}

const style = (arm: Weapon, helmet: Helmet, plate: string, accent: string): Style => ({ arm, helmet, plate, accent });

/** By set, from the first. */
const STYLES = [
  style('spear', 'casque', hue.leather, hue.straw),
  style('sabre', 'casque', hue.iron, hue.wine),
  style('halberd', 'helmet', '#8fa0ac', hue.green),
  style('spear', 'helmet', hue.silver, hue.blue),
  style('axe', 'hornedHelmet', '#4c4856', hue.orange),
  style('sword', 'helmet', '#9a66cc', hue.purple),
  style('glaive', 'hornedHelmet', hue.bronze, hue.red),
  style('bow', 'wingedHelmet', '#4a94a0', hue.white),
  style('serpent', 'hornedHelmet', '#4a5c9c', hue.red),
  style('sabre', 'wingedHelmet', hue.gold, hue.blue),
  style('halberd', 'hornedHelmet', '#eceae4', hue.sky),
  style('sword', 'wingedHelmet', '#d8432e', hue.orange),
  style('spear', 'hornedHelmet', '#3fae88', hue.red),
  style('sword', 'hornedHelmet', hue.gold, hue.red),
];

/**
 * From this quality on, armour and greaves carry beast masks and the ring gains wings.
 */
const ORNATE_FROM = 4;

/**
 * Qualities 1 and 2 get a mere shade of the plate, higher ones a trim colour chosen for it.
 */
const edging = ({ plate }: Style, quality: number) => (quality > 2 ? trimOf(plate) : shaded(plate, 0.1));

function arm(look: Style, quality: number): string {
  // The lowest quality has a plain iron blade. Above it the blade takes the set's colour, mixed
  // with silver so that it still looks like steel.
  const forging = {
    blade: quality > 1 ? mix(look.plate, hue.silver, 0.4) : hue.iron,
    fittings: edging(look, quality),
    tassel: look.accent,
  };
  // The bow is drawn smaller than the other arms, and the axe leans less.
  return placed(0, 0, look.arm === 'bow' ? 0.8 : 0.96, weapon(look.arm, forging), look.arm === 'axe' ? 32 : 42);
}

function armour(look: Style, quality: number): string {
  const { plate, accent } = look;
  const trim = edging(look, quality);
  // Built from the skirt upwards, so the breastplate overlaps the skirt and the belt hides their
  // seam. Of each pair of shoulder plates the lower, dropped by 13, comes first and the upper
  // covers its edge. Tests that fail leave false in the list, which join has to pass over.
  return join(
    solid(whole('M0 16L28 16L40 52Q20 60 0 56'), plate, scales(-42, 16, 84, 44, plate, 8)),
    solid(whole('M0 -36Q12 -38 15 -52L36 -46Q30 -10 27 20L0 20'), plate, scales(-38, -54, 76, 76, plate, 8)),
    cord('M-15 -51Q0 -24 15 -51', accent, 6),
    bothSides((side) =>
      [13, 0]
        .map(
          (drop) =>
            metal(side(shift('M26 -48Q54 -54 59 -22L36 -16Z', 0, drop)), plate) +
            cord(side(shift('M59 -22L36 -16', 0, drop)), trim, 2.6),
        )
        .join(''),
    ),
    solid(box(-30, 13, 60, 11), accent),
    quality > 1 && metal(oval(0, -12, 14), trim) + bead(0, -12, 8, quality > 2 ? accent : plate),
    quality >= ORNATE_FROM &&
      [
        [-42, -36],
        [42, -36],
        [0, 20],
      ].map(([x = 0, y = 0]) => placed(x, y, 0.52, beastMask(trim, accent))),
  );
}

function helmet(look: Style): string {
  // The dark oval between the two halves stands for the hollow where a face would be. It must stay
  // between them, or it would cover the front or vanish behind the back.
  const { behind, front } = HELMETS[look.helmet](look);
  return placed(2, 16, 0.52, behind + flat(oval(0, 6, 48, 64), hue.ink, 0.75) + front);
}

function greaves(look: Style, quality: number): string {
  const trim = edging(look, quality);
  // One boot serves for both feet. It is drawn once here and placed twice below.
  const boot = join(
    solid('M-14 20L14 20L16 34Q34 38 36 34Q40 46 32 52L-16 52Z', hue.black, line('M-16 50L34 50', hue.paper, 4)),
    metal(
      'M-20 -40Q0 -52 20 -40Q20 0 14 30Q0 36 -14 30Q-22 0 -20 -40Z',
      look.plate,
      scales(-22, -20, 44, 40, look.plate, 8),
    ),
    cord('M-19 -18Q0 -12 19 -18M-15 24Q0 30 15 24', look.accent, 4),
    quality >= ORNATE_FROM ? placed(0, -37, 0.85, beastMask(trim, look.accent)) : metal(oval(0, -36, 14, 12), trim),
  );
  // The second boot stands lower and is painted last, so it looks nearer.
  return placed(18, -4, 0.98, boot) + placed(-26, 4, 1, boot);
}

/**
 * The negative radius turns the inner oval the other way round, which cuts the hole for the
 * finger. Qualities 1 and 2 carry a jewel sized 7 or 10; higher ones have a full gem in a setting.
 */
const ring = (look: Style, quality: number) =>
  join(
    metal(oval(0, 14, 40) + oval(0, 16, -27, 28), quality > 1 ? look.plate : hue.paper, curl(0, 48, hue.ink)),
    quality >= ORNATE_FROM &&
      bothSides((side) => metal(side('M8 -12Q40 -8 48 -42Q34 -32 28 -44L10 -36Z'), trimOf(look.plate))),
    quality > 2
      ? metal(oval(0, -26, 26), trimOf(look.plate)) + placed(0, -26, 0.42, gem(look.accent))
      : jewel(0, -22, 4 + quality * 3, look.accent),
  );

/**
 * The order matches the part numbers, from 1. Helmet takes no quality and ignores the one it is
 * passed.
 */
const PARTS = [arm, armour, helmet, greaves, ring];

export function equipmentIcon({ id, set, part, quality }: Equipment): string {
  // Sets and parts count from 1, the arrays from 0. A number outside either gives undefined and
  // ends in the error, which names the piece.
  const [look, draw] = [STYLES[set - 1], PARTS[part - 1]];
  if (!look || !draw) throw new Error(`The equipment "${id}" has no drawing`);
  return graded(quality, draw(look, quality));
}
