/*
 * Records which lord skill each hero carries, one at most, and tells the client who carries what.
 * `requireLearnable` only checks and `carrySkill` only writes, so the check has to come first. A
 * skill's record is derived from the lord's level and the carriers, and is pushed again when
 * either changes it.
 */
import { type HeroBean, PlayerSkillBean, SkillBean } from '@/protocol';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { LORD_SKILLS } from '../../../content/tables/lordSkills';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { profileOf } from './profile';

type Skill = (typeof LORD_SKILLS)[number];

/** The skill that each hero carries, by his id. */
const carriedBy = lordState('lordSkills', (): Record<number, number> => ({}));

function skillRecord(lord: Lord, skill: Skill): PlayerSkillBean {
  return PlayerSkillBean.create({
    skill: SkillBean.create({ ...skill, conDesc: `主公等级达到${skill.level}级` }),
    able: profileOf(lord).level >= skill.level,
    heroIds: Object.entries(carriedBy(lord)).flatMap(([heroId, id]) => (id === skill.id ? [Number(heroId)] : [])),
  });
}

function announce(lord: Lord, hasChanged: (skill: Skill) => boolean): void {
  for (const skill of LORD_SKILLS.filter(hasChanged))
    lord.push('PlayerSkillUpdate', { skill: skillRecord(lord, skill) });
}

// Only skills of exactly the level reached are announced, so a rise of several levels needs a deed
// for each of them.
deeds.on('levelReached', (lord, { level }) => announce(lord, (skill) => skill.level === level));

export const skillRecords = (lord: Lord) => LORD_SKILLS.map((skill) => skillRecord(lord, skill));

export function requireLearnable(lord: Lord, hero: HeroBean, skillId: number): void {
  const skill = LORD_SKILLS.find(({ id }) => id === skillId) ?? refuse('没有这个技能');
  if (profileOf(lord).level < skill.level) refuse('该技能尚未解锁');
  // A skill whose troop has no data gives undefined here, which fails to match the hero's type and
  // is refused.
  if (BarracksTypeManager.instance.getTroopData(skill.troopId)?.type !== hero.jobTroop) refuse('武将类型不符');
  if (carriedBy(lord)[hero.id] === skillId) refuse('已学习该技能');
}

/** Whether the hero carries a skill, and leads the troops that it is for. */
export function hasSkillInUse(lord: Lord, hero: HeroBean): boolean {
  // Changing the hero's troops can switch this on or off while the skill he carries stays the
  // same.
  return LORD_SKILLS.some(({ id, troopId }) => id === carriedBy(lord)[hero.id] && troopId === hero.troopId);
}

/** Without a skill, the hero forgets the one he has. */
export function carrySkill(lord: Lord, hero: HeroBean, skillId = 0): void {
  // Read before it is overwritten, because the old skill loses a carrier just as the new one gains
  // one, and both records must be pushed.
  const former = carriedBy(lord)[hero.id];
  carriedBy(lord)[hero.id] = skillId;
  announce(lord, ({ id }) => id === former || id === skillId);
}
