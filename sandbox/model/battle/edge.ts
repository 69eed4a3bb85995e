import { BuffConstants, type HeroBean, present } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { traitPercent } from '../../../content/tables/traits';
import type { Lord } from '../../core';
import { buffPercent } from '../lord/buffs';
import { hasSkillInUse } from '../lord/lordSkills';
import { profileOf } from '../lord/profile';
import { weatherAt } from './weather';

const LORD_SKILL_PERCENT = 10;

type Backing = (lord: Lord) => number;
const backings: Backing[] = [];

/** Lets what a lord belongs to add its percentage to his units. Call it at the top of a module. */
export function addBacking(backing: Backing): void {
  backings.push(backing);
}

/** What traits, a lord skill, a military title, buffs and his legion add to a unit, in percent: all plain strength. */
export function edgeOf(lord: Lord, hero: HeroBean): number {
  const weather = weatherAt(lord.realm.now).type;
  const traits = sumBy(present(hero.skills), (trait) => traitPercent(trait, weather));
  const skill = hasSkillInUse(lord, hero) ? LORD_SKILL_PERCENT : 0;
  const { rankAtk, rankDef } = profileOf(lord);
  const attack = rankAtk / 100 + buffPercent(lord, BuffConstants.PLAYER_INCREASE_ATTACK);
  const defence = rankDef / 100 + buffPercent(lord, BuffConstants.PLAYER_INCREASE_DEFEND);
  return traits + skill + attack + defence + sumBy(backings, (backing) => backing(lord));
}
