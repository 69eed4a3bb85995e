import { HeroBean, HeroConstants, HeroSkillBean } from '@/protocol';
import type { Random } from '../../../content/pipeline/random';
import {
  type Attributes,
  FAMOUS_HEROES,
  type FamousHero,
  growthRange,
  ORDINARY_PORTRAITS,
  ROLES,
  type Role,
} from '../../../content/tables/heroes';
import { ordinaryName } from '../../../content/tables/names';
import { drawTraits } from '../../../content/tables/traits';
import type { Realm } from '../../core';
import { heroExpFor } from '../lord/levels';

/** What is left out is drawn by chance. The name of a famous hero gives that hero, whatever role or quality is asked. */
export interface HeroOrder {
  name?: string;
  quality?: number;
  role?: Role;
  level?: number;
  /** By default the first troop of his own arm. */
  troopId?: number;
  troops?: number;
}

const FULL_STAMINA = 100;
const FIRST_TOP_LEVEL = 40;
const LEVELS_PER_REBIRTH = 10;
const SHARE_OF_WOMEN = 0.12;

/** How far each role stands above or below its quality's average. */
const TALENTS: Record<Role, Attributes> = {
  infantry: { manage: 10, power: 8, intelli: -10, politics: -8, glamour: 0 },
  archer: { manage: 2, power: 10, intelli: 0, politics: -6, glamour: 0 },
  cavalry: { manage: 5, power: 14, intelli: -12, politics: -10, glamour: 2 },
  strategist: { manage: 0, power: -22, intelli: 16, politics: 12, glamour: 4 },
};

function ordinaryFigure(chance: Random, order: HeroOrder): Omit<FamousHero, 'faction'> {
  const { quality = 1, role = chance.pick<Role>(['infantry', 'archer', 'cavalry', 'strategist']) } = order;
  const sex = order.name === undefined && chance.chance(SHARE_OF_WOMEN) ? 'female' : 'male';
  const draw = (attribute: keyof Attributes) => 34 + 8 * quality + TALENTS[role][attribute] + chance.int(-6, 6);
  return {
    id: 0,
    name: order.name ?? ordinaryName(chance, sex),
    sex,
    role,
    quality,
    portrait: chance.pick(ORDINARY_PORTRAITS[sex][role]),
    growth: chance.int(...growthRange(quality)),
    manage: draw('manage'),
    power: draw('power'),
    intelli: draw('intelli'),
    politics: draw('politics'),
    glamour: draw('glamour'),
    traits: drawTraits(chance, ROLES[role].jobTroop, quality),
  };
}

/** The level at which a hero must be reborn to rise further. */
export const topLevelOf = (hero: HeroBean) => FIRST_TOP_LEVEL + LEVELS_PER_REBIRTH * hero.rebirthCount;

/** The fields that change when a hero rises to a level: he grows by his `growth`, and gets a point a level to allot. */
export function atLevel(hero: HeroBean, level: number): Partial<HeroBean> {
  const grownBy = (reached: number) => Math.floor(((reached - 1) * hero.growth) / 100);
  const gain = grownBy(level) - grownBy(hero.level);
  return {
    level,
    needExp: heroExpFor(level),
    fullLv: level >= topLevelOf(hero),
    remainPoint: hero.remainPoint + level - hero.level,
    manage: hero.manage + gain,
    power: hero.power + gain,
    intelli: hero.intelli + gain,
  };
}

/** A hero who serves nobody yet: an offer, a guard, or one for `addHero`. Pass `chance` to get the same one again. */
export function createHero(realm: Realm, order: HeroOrder = {}, chance = realm.random): HeroBean {
  const figure = FAMOUS_HEROES.find(({ name }) => name === order.name) ?? ordinaryFigure(chance, order);
  const { jobTroop, troopId } = ROLES[figure.role];
  const hero = HeroBean.create({
    ...figure,
    id: realm.nextId(),
    namedId: figure.id,
    type: figure.id > 0 ? HeroConstants.HERO_TYPE_NAMED : HeroConstants.HERO_TYPE_NOMAL,
    iconId: figure.portrait,
    jobTroop,
    troopId: order.troopId ?? troopId,
    currTroop: order.troops,
    level: 1,
    loyalty: HeroConstants.MAX_LOYALTY,
    strength: FULL_STAMINA,
    strengthMax: FULL_STAMINA,
    lastRegainStrengthTime: realm.now,
    skills: figure.traits.map((trait) => HeroSkillBean.create(trait)),
  });
  return Object.assign(hero, atLevel(hero, order.level ?? 1));
}
