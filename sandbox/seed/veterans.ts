/*
 * Gives three named heroes honed attributes, ranks, a skill and in one case a deputy, then adds a
 * few heroes without a post. The named heroes are looked up in the roster, so they must have been
 * enlisted before.
 */
import { attributesFrom } from '@/rules/heroes/attributes';
import type { Lord } from '../core';
import {
  addHero,
  appointDeputy,
  carrySkill,
  createHero,
  type HeroOrder,
  HONE_BOOST,
  rosterOf,
  troopLimit,
  updateHero,
} from '../model';

const HISTORIES: readonly { name: string; hones: number; ranks: number; skill: number; deputy?: HeroOrder }[] = [
  { name: '赵云', hones: 7, ranks: 12, skill: 11, deputy: { quality: 4, role: 'cavalry', level: 20 } },
  { name: '黄忠', hones: 3, ranks: 6, skill: 7 },
  { name: '张飞', hones: 2, ranks: 4, skill: 3 },
];

/** Heroes without a post, to be made deputies or given up in a hone. */
const RESERVES: readonly HeroOrder[] = [
  { quality: 3, role: 'cavalry', level: 12 },
  { quality: 2, role: 'infantry', level: 8 },
  { quality: 1, role: 'archer', level: 3 },
];

/** Gives a seasoned lord's best heroes a past. */
export function seedVeterans(lord: Lord): void {
  for (const { name, hones, ranks, skill, deputy } of HISTORIES) {
    const hero = rosterOf(lord).find((serving) => serving.name === name);
    // A hero who is not in the roster is passed over, and no deputy is made for him.
    if (!hero) continue;
    // Seven hones add seven times the boost to each attribute, in step with the `segmentCount`
    // stored below.
    const honed = attributesFrom((attribute) => hero[attribute] + hones * HONE_BOOST);
    updateHero(lord, hero, { ...honed, segmentCount: hones, wineCount: ranks, currExp: Math.floor(hero.needExp / 2) });
    carrySkill(lord, hero, skill);
    // The deputy joins the roster first, because the appointment needs his id.
    if (deputy) appointDeputy(lord, hero, 1, addHero(lord, createHero(lord.realm, deputy)).id);
    // Comes last, so that his troops are filled up to the limit after the changes above.
    updateHero(lord, hero, { currTroop: troopLimit(lord, hero) });
  }
  for (const order of RESERVES) addHero(lord, createHero(lord.realm, order));
}
