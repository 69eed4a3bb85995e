import { integer } from '../tables/cells';
import { properties, texts } from '../text';

const property = properties('properties_battle').maybe;
const text = texts('language_battle').maybe;

const numberAt = (prefix: string) => (id: number) => integer(property(`${prefix}.${id}`), Number.NaN);
const idAt = (prefix: string) => (id: number) => integer(property(`${prefix}.${id}`), -1);
const nameAt = (prefix: string) => (id: number) => property(`${prefix}.${id}`)?.trim();
const soundAt = (prefix: string) => (id: number) => property(`${prefix}.${id}`)?.replace(/\s/g, '');

/** How troops and skills look and sound in a replay, and the words for missions and marches. */
export const BattleInfo = {
  TYPE_NEAR: 0,
  TYPE_ARROW: 1,
  TYPE_CANNON_BALL: 2,

  // By troop id. A number that the table lacks is NaN.
  getTroopCritSkillId: numberAt('暴击技能'),
  getTroopNormalSkillId: numberAt('普通攻击技能'),
  getTroopType: numberAt('兵种类型'),
  getTroopZheng: numberAt('兵种阵型'),
  getBulletMv: numberAt('子弹动画'),
  getSkillSound: soundAt('兵种音效'),
  getSkillHitSound: soundAt('兵种受击音效'),
  /** The troop whose figures stand for this one: only the regulars have their own. */
  getTroopFigure: (troopId: number) => integer(property(`兵种模型.${troopId}`), troopId),

  // By skill id. An id that the table lacks is -1.
  getSkillGunId: idAt('技能子弹'),
  getSkillEffect: nameAt('技能伤害效果'),
  getSkillAttackSound: idAt('技能音效'),
  getSkillEffectSound: idAt('技能伤害音效'),

  // By projectile id.
  getButtleEffectName: numberAt('子弹落地动画'),
  getBulletTime: numberAt('子弹时间'),
  getBulletType: numberAt('子弹类型'),
  getButtleShootSound: idAt('子弹射出时音效'),
  getButtleGroundSound: idAt('子弹落地时音效'),

  getEffectAniName: nameAt('动画特效'),

  getMissionName: (kind: number, values?: { name: string }) => text(`任务.${kind}`, values),
  getActionName: (kind: number) => text(`行动.${kind}`),
  getActionDoneName: (kind: number) => text(`行动完毕.${kind}`),
  getMarchStatus: (type: number) => text(`行军部队.${type}.状态`),
  getSiegeBattleMarchStatus: (type: number) => text(`siegebattle_Troops_status.${type}`),
};
