import { type HeroBean, PlayerSkillBean, SkillBean } from '@/protocol';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { profileOf } from './profile';

/** The troop, the lord's level that opens the skill, its name and its effect. */
const SKILL_ROWS = [
  [1, 5, '盾墙', '结盾成墙，受到的远程伤害降低15%'],
  [1, 15, '死战', '兵力不足一半时，攻击提升20%'],
  [3, 30, '陷阵', '攻击时有20%的几率无视敌军防御'],
  [3, 45, '不动如山', '首回合受到的伤害降低40%'],
  [5, 5, '齐射', '万箭齐发，首次攻击的伤害提升25%'],
  [5, 15, '火矢', '攻击时有20%的几率点燃敌军'],
  [7, 30, '穿杨', '暴击几率提升10%'],
  [7, 45, '连弩', '攻击时有25%的几率再射一轮'],
  [2, 5, '冲锋', '首次接敌时伤害提升30%'],
  [2, 15, '迂回', '对弓兵与器械的伤害提升15%'],
  [4, 30, '铁蹄', '攻击时有15%的几率践踏相邻敌军'],
  [4, 45, '七进七出', '每击溃一队敌军，攻击提升10%'],
  [6, 5, '贯甲', '对步兵的伤害提升15%'],
  [6, 15, '机括', '攻击速度提升12%'],
  [8, 30, '飞石', '攻击时有20%的几率波及相邻敌军'],
  [8, 45, '霹雳惊雷', '攻击时有15%的几率使敌军停顿一回合'],
] as const;

const SKILLS = SKILL_ROWS.map(([troopId, level, name, desc], index) => ({ id: index + 1, troopId, level, name, desc }));
type Skill = (typeof SKILLS)[number];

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
  for (const skill of SKILLS.filter(hasChanged)) lord.push('PlayerSkillUpdate', { skill: skillRecord(lord, skill) });
}

deeds.on('levelReached', (lord, { level }) => announce(lord, (skill) => skill.level === level));

export const skillRecords = (lord: Lord) => SKILLS.map((skill) => skillRecord(lord, skill));

export function requireLearnable(lord: Lord, hero: HeroBean, skillId: number): void {
  const skill = SKILLS.find(({ id }) => id === skillId) ?? refuse('没有这个技能');
  if (profileOf(lord).level < skill.level) refuse('该技能尚未解锁');
  if (BarracksTypeManager.instance.getTroopData(skill.troopId)?.type !== hero.jobTroop) refuse('武将类型不符');
  if (carriedBy(lord)[hero.id] === skillId) refuse('已学习该技能');
}

/** Whether the hero carries a skill, and leads the troops that it is for. */
export function hasSkillInUse(lord: Lord, hero: HeroBean): boolean {
  return SKILLS.some(({ id, troopId }) => id === carriedBy(lord)[hero.id] && troopId === hero.troopId);
}

/** Without a skill, the hero forgets the one he has. */
export function carrySkill(lord: Lord, hero: HeroBean, skillId = 0): void {
  const former = carriedBy(lord)[hero.id];
  carriedBy(lord)[hero.id] = skillId;
  announce(lord, ({ id }) => id === former || id === skillId);
}
