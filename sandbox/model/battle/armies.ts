import { type HeroBean, SimpleHeroBean, TechConstants as Tech, TroopConstants } from '@/protocol';
import { type HeroBonuses, HeroUtil } from '@/rules/heroes/HeroUtil';
import { sum, sumBy } from '@/rules/numbers';
import { random } from '../../../content/pipeline/random';
import { ORDINARY_PORTRAITS, ROLES, type Role } from '../../../content/tables/heroes';
import { ordinaryName } from '../../../content/tables/names';
import type { Lord } from '../../core';
import { troopKind } from '../fief/troops';
import { bonusesOf, heroOf } from '../heroes/heroes';
import { edgeOf } from './edge';

/** One hero with the troops he leads. */
export interface Unit {
  /** Only a lord's hero has one. */
  heroId?: number;
  name: string;
  quality: number;
  level: number;
  icon: number;
  troopId: number;
  count: number;
  /** What the hero, his equipment and his lord's research and bonuses make of each soldier: 1 is a plain one. */
  might: number;
}

/** Plain JSON, so that a march or a garrison can keep one. */
export interface Army {
  name: string;
  lordId?: number;
  units: Unit[];
}

interface NpcOrder {
  name: string;
  level: number;
  /** How many units; they take the troops in turn. */
  units: number;
  troopIds: readonly number[];
  /** Soldiers in each unit. */
  count: number;
  seed?: string | number;
}

/** The power and intelligence, together, that double a unit's worth. */
const DOUBLING_TALENT = 400;
const NPC_TALENT = { base: 70, perLevel: 2 };
const LEVELS_PER_QUALITY = 12;
const TOP_NPC_QUALITY = 5;

/** Might counts twice, in dealing blows and in bearing them, hence the root. */
const mightOf = (talent: number, gear = 1) => Math.sqrt(gear * (1 + talent / DOUBLING_TALENT));

/** Beside attack, which counts whole, the other two stats count by this share of what is added to them. */
const MINOR_SHARE = 1 / 3;

/** The technologies of each arm that `HeroUtil` leaves out. Each raises one of its stats. */
const TECHS_OF_ARM: Record<number, readonly number[]> = {
  [TroopConstants.TYPE_INFANTRY]: [Tech.INFANTRYSKILL_TECH_TYPE_AT, Tech.INFANTRYSKILL_TECH_TYPE_HP],
  [TroopConstants.TYPE_ARCHERS]: [Tech.MECHANICAL_TECH_TYPE_DEF, Tech.MECHANICAL_TECH_TYPE_HP],
  [TroopConstants.TYPE_CAVALRY]: [Tech.CAVALRYSKILL_TECH_TYPE_DEF, Tech.CAVALRYSKILL_TECH_TYPE_HP],
  [TroopConstants.TYPE_MECHANICS]: [Tech.GEAR_TECH_TYPE_DEF, Tech.GEAR_TECH_TYPE_HP],
};

/** How much stronger equipment and research make a soldier: 1 for a plain one. */
function gearOf(hero: HeroBean, bonuses: HeroBonuses): number {
  const { type, attack, defend, hp } = troopKind(hero.troopId);
  const gain = (total: number, plain: number) => total / (plain * hero.currTroop) - 1;
  const defenceGain = gain(HeroUtil.getHeroDefenceValue(hero, bonuses), defend);
  const lifeGain = gain(HeroUtil.getHeroHpValue(hero, bonuses), hp);
  const techs = sumBy(TECHS_OF_ARM[type] ?? [], (tech) => bonuses.techValue(tech) / 100);
  return 1 + gain(HeroUtil.getHeroAttackValue(hero, bonuses), attack) + (defenceGain + lifeGain + techs) * MINOR_SHARE;
}

/** Without bonuses, for a hero who serves nobody. */
export function unitOf(hero: HeroBean, bonuses?: HeroBonuses, edge = 0): Unit {
  const { name = '', quality, level, troopId, currTroop: count } = hero;
  const talent = HeroUtil.getPower(hero, bonuses?.worn) + HeroUtil.getIntelli(hero, bonuses?.worn);
  const gear = bonuses && count > 0 ? gearOf(hero, bonuses) : 1;
  const might = mightOf(talent, gear * (1 + edge / 100));
  return { heroId: hero.id, name, quality, level, icon: hero.iconId, troopId, count, might };
}

/** The heroes as they are now. Ids that are not above 0 are empty places. */
export function armyOf(lord: Lord, heroIds: readonly (number | undefined)[] = []): Army {
  const heroes = [...new Set(heroIds)].flatMap((id = 0) => (id > 0 ? [heroOf(lord, id)] : []));
  return {
    name: lord.name,
    lordId: lord.id,
    units: heroes.map((hero) => unitOf(hero, bonusesOf(lord, hero), edgeOf(lord, hero))),
  };
}

function roleFor(troopId: number): Role {
  const roles = ['infantry', 'cavalry', 'archer'] as const;
  return roles.find((role) => troopKind(ROLES[role].troopId).type === troopKind(troopId).type) ?? 'strategist';
}

/** Made-up defenders, the same for the same order. The first is their chief. */
export function npcArmy({ name, level, units, troopIds, count, seed = name }: NpcOrder): Army {
  const chance = random(seed);
  const unit = (index: number): Unit => {
    const troopId = troopIds[index % troopIds.length] ?? 1;
    return {
      name: ordinaryName(chance, 'male'),
      quality: Math.min(TOP_NPC_QUALITY, 1 + Math.floor(level / LEVELS_PER_QUALITY) + Number(index === 0)),
      level,
      icon: chance.pick(ORDINARY_PORTRAITS.male[roleFor(troopId)]),
      troopId,
      count,
      might: mightOf(NPC_TALENT.base + NPC_TALENT.perLevel * level),
    };
  };
  return { name, units: Array.from({ length: units }, (_, index) => unit(index)) };
}

/** Made-up defenders as a preview shows them. */
export const armyCards = ({ units }: Army) =>
  units.map(({ icon, count, ...unit }) =>
    SimpleHeroBean.create({ ...unit, iconId: icon, troopCount: count, jobTroop: troopKind(unit.troopId).type }),
  );

export const troopsIn = (army: Army) => sum(army.units.map(({ count }) => count));

/** A rough measure: of two armies, the clearly stronger wins. */
export function armyStrength(army: Army): number {
  return Math.round(sum(army.units.map(({ troopId, count, might }) => count * might * troopKind(troopId).value)));
}
