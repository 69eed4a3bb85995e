/*
 * Builds an emblem for each lord skill and writes it under `skill/` with the skill's id. An emblem
 * is a medal in the colour of one of the four arms, bearing a device put together from glyphs,
 * weapons, animals and engines. The devices are drawn once, as the module loads, and are keyed by
 * skill name; the maker then joins them to ids through the skill table. `medal` shrinks its device
 * to 0.78, so devices are laid out at full icon size.
 */
import { hue, placed } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { maker } from '../pipeline/maker';
import { join } from '../pipeline/svg';
import { LORD_SKILLS } from '../tables/lordSkills';
import { ARMS } from './arms';
import { horse } from './beasts';
import { glyph, medal, writeIcons } from './icon';
import { ballista, catapult, crossed, shield } from './objects';

const { infantry, archers, cavalry, machines } = ARMS;
const { red, orange, gold, silver, straw, white, yellow } = hue;

/**
 * Larger than the usual 108, so that flames still show round the crossed sabres laid over it. In
 * the medal it becomes 124 * 0.78, about 97 units, which fits the enamel field of 104.
 */
const BLAZE = glyph('flame', orange, 124);

/** Each on the colour of its arm. */
const EMBLEMS: Record<(typeof LORD_SKILLS)[number]['name'], string> = {
  盾墙: medal(infantry.color, join([-32, 32, 0].map((x) => placed(x, x ? -4 : 6, x ? 0.62 : 0.78, shield(red))))),
  死战: medal(infantry.color, BLAZE + crossed('sabre')),
  陷阵: medal(
    infantry.color,
    placed(-6, 6, 0.85, glyph('broken-shield', straw)) + placed(4, -4, 0.9, weapon('halberd'), 42),
  ),
  不动如山: medal(infantry.color, placed(0, -10, 0.95, glyph('mountains', hue.jade)) + placed(0, 28, 0.5, shield(red))),
  齐射: medal(archers.color, glyph('striking-arrows', silver, 96)),
  火矢: medal(archers.color, glyph('flaming-arrow', orange, 100)),
  穿杨: medal(archers.color, glyph('archery-target', gold, 100)),
  连弩: medal(
    archers.color,
    join([-18, 18].map((x) => placed(x * 1.5, -26, 0.4, weapon('spear'), x))) + placed(0, 8, 0.8, weapon('crossbow')),
  ),
  冲锋: medal(cavalry.color, placed(-6, -4, 0.88, horse(white)) + placed(4, 30, 0.72, weapon('spear'), 78)),
  迂回: medal(cavalry.color, glyph('clockwise-rotation', gold, 120) + placed(0, 2, 0.5, horse(white))),
  铁蹄: medal(cavalry.color, glyph('horseshoe', silver, 92)),
  七进七出: medal(cavalry.color, crossed('spear') + placed(0, 4, 0.72, horse(white, gold))),
  贯甲: medal(machines.color, placed(0, 0, 0.85, shield(hue.iron)) + glyph('broadhead-arrow', gold, 96)),
  机括: medal(machines.color, ballista(straw) + placed(30, 30, 0.44, glyph('cog', gold))),
  飞石: medal(machines.color, placed(-8, 12, 0.8, catapult(straw)) + placed(26, -28, 0.4, glyph('rock', silver))),
  霹雳惊雷: medal(machines.color, glyph('lightning-storm', yellow, 98)),
};

export default maker(async (out) => {
  // The name is the only link between a skill and its emblem, while the id alone names the
  // picture. Renaming a skill therefore means renaming its key above, but changing an id needs no
  // edit here.
  await writeIcons(out, 'skill/', Object.fromEntries(LORD_SKILLS.map(({ id, name }) => [id, EMBLEMS[name]])));
});
