/*
 * Computes a hero's attributes, troop limit and battle figures from the hero's record and the
 * bonuses passed in. Attack, defence and health go through one shared formula, which needs the
 * troop tables to be loaded, and the battle value then weighs the three into one number. Nothing
 * is stored or changed here.
 */
import {
  type HeroBean,
  HeroConstants,
  type PlayerEquipBean,
  type PlayerInfoBean,
  TechConstants,
  TroopConstants,
} from '@/protocol';
import { sumBy } from '../numbers';
import type { TechValues } from '../tech/TechTypeManager';
import { BarracksTypeManager } from '../troops/BarracksTypeManager';

type Bonus = 'powerAdd' | 'intelliAdd' | 'manageAdd' | 'attackAdd' | 'defendAdd' | 'hpAdd';
export type WornPieces = readonly Pick<PlayerEquipBean, Bonus>[];

/** All that counts towards a hero's figures beside the hero's own record. */
export interface HeroBonuses {
  worn: WornPieces;
  techValue: TechValues;
  lord: Pick<PlayerInfoBean, 'soldierlimit' | 'rankAtk' | 'rankDef'>;
}

/** The lord's bonuses come in ten-thousandths. */
const BONUS_SCALE = 10_000;
const EQUIPMENT_WEIGHT = 100;

const TECH_OF_TROOP_TYPE: Record<number, number> = {
  [TroopConstants.TYPE_INFANTRY]: TechConstants.INFANTRYSKILL_TECH_TYPE,
  [TroopConstants.TYPE_ARCHERS]: TechConstants.MECHANICAL_TECH_TYPE,
  [TroopConstants.TYPE_CAVALRY]: TechConstants.CAVALRYSKILL_TECH_TYPE,
  [TroopConstants.TYPE_MECHANICS]: TechConstants.GEAR_TECH_TYPE,
};

const TECHS_OF_STAT = {
  attack: [TechConstants.CASTIRON_TECH_TYPE, TechConstants.HARNESSMAKE_TECH_TYPE],
  defend: [TechConstants.CASTIRON_TECH_TYPE, TechConstants.PROTECTSKILL_TECH_TYPE],
  hp: [TechConstants.WARLANDREMDY_TECH_TYPE, TechConstants.PROTECTSKILL_TECH_TYPE],
};

/**
 * This and totalOf are called while HeroUtil is being built, so both must stay above it.
 */
const sumOf = (bonus: Bonus) => (worn: WornPieces) => sumBy(worn, (piece) => piece[bonus]);

const totalOf =
  (attribute: 'power' | 'intelli' | 'manage') =>
  (hero: HeroBean, worn: WornPieces = []) =>
    hero[attribute] + hero[`${attribute}Add`] + sumOf(`${attribute}Add`)(worn);

/**
 * An unknown troop gives 0, whatever the hero wears.
 */
function statValue(stat: keyof typeof TECHS_OF_STAT, hero: HeroBean, bonuses: HeroBonuses, rankBonus = 0): number {
  const troop = BarracksTypeManager.instance.getTroopData(hero.troopId);
  if (!troop) return 0;
  const { techValue, worn } = bonuses;
  // Technology percentages are added together, not multiplied: 10 and 5 here and 20 for the troop
  // type's own make a factor of 1.35.
  const common = TECHS_OF_STAT[stat].reduce((sum: number, type) => sum + techValue(type) / 100, 1);
  const factor = common + HeroUtil.getTroopTechValue(troop.type, techValue);
  // Only the troop's own figure grows with the number of soldiers and the technologies; equipment
  // and rank are added flat.
  return troop[stat] * hero.currTroop * factor + EQUIPMENT_WEIGHT * sumOf(`${stat}Add`)(worn) + rankBonus / BONUS_SCALE;
}

/**
 * A hero without soldiers, held captive or with fief 0 has no battle value, even if his equipment
 * would give him one.
 */
function isFighting({ currTroop, status, fiefId }: HeroBean): boolean {
  const isCaptive =
    status === HeroConstants.HERO_STATUS_MY_CAPTIVE || status === HeroConstants.HERO_STATUS_LEGEION_CAPTIVE;
  return currTroop > 0 && !isCaptive && fiefId !== 0;
}

/** A hero's figures, from inputs alone. An attribute counts equipment only when the worn pieces are passed. */
export const HeroUtil = {
  getPower: totalOf('power'),
  getIntelli: totalOf('intelli'),
  getManage: totalOf('manage'),
  getGlamour: (hero: HeroBean) => hero.glamour + hero.glamourAdd,
  getPolitics: (hero: HeroBean) => hero.politics + hero.politicsAdd,

  getPowerEquip: sumOf('powerAdd'),
  getIntelliEquip: sumOf('intelliAdd'),
  getManageEquip: sumOf('manageAdd'),
  getHeroEquipAttack: sumOf('attackAdd'),
  getHeroEquipDefence: sumOf('defendAdd'),
  getHeroEquipHp: sumOf('hpAdd'),

  /** The bonus of a troop type's own technology, as a fraction. */
  getTroopTechValue(troopType: number, techValue: TechValues): number {
    const tech = TECH_OF_TROOP_TYPE[troopType];
    return tech === undefined ? 0 : techValue(tech) / 100;
  },

  /** Multiplies whole numbers before it divides, so that no rounding error costs a troop. */
  getMaxTroop(hero: HeroBean, { worn, techValue, lord }: HeroBonuses): number {
    // The leadership percentage applies to the attribute without equipment and is rounded down
    // before it is tripled below.
    const lead = Math.floor((HeroUtil.getManage(hero) * techValue(TechConstants.LEADERSHIP_TECH_TYPE)) / 100);
    const base = 100 + 20 * hero.level + 3 * (HeroUtil.getManage(hero, worn) + lead);
    // A base of 480 with a soldierlimit of 500, which is 5%, becomes 504.
    const raised = Math.floor((base * (BONUS_SCALE + lord.soldierlimit)) / BONUS_SCALE);
    // This technology's value is a plain number of troops, added last so that the lord's
    // percentage does not raise it.
    return raised + techValue(TechConstants.TROOP_TECH_TYPE);
  },

  getHeroAttackValue(hero: HeroBean, bonuses: HeroBonuses): number {
    return statValue('attack', hero, bonuses, bonuses.lord.rankAtk);
  },

  getHeroDefenceValue(hero: HeroBean, bonuses: HeroBonuses): number {
    return statValue('defend', hero, bonuses, bonuses.lord.rankDef);
  },

  // There is no rank bonus for health, so the default of 0 applies.
  getHeroHpValue(hero: HeroBean, bonuses: HeroBonuses): number {
    return statValue('hp', hero, bonuses);
  },

  getHeroBattleValue(hero: HeroBean, bonuses: HeroBonuses): number {
    if (!isFighting(hero)) return 0;
    const attack = HeroUtil.getHeroAttackValue(hero, bonuses);
    const defence = HeroUtil.getHeroDefenceValue(hero, bonuses);
    const hp = HeroUtil.getHeroHpValue(hero, bonuses);
    // Ten points of attack or twenty of health weigh as much as one of defence. One defendAdd is
    // worth 100 defence and so adds exactly 1 here. The fraction is dropped only at the end, after
    // the three are summed.
    return Math.trunc((attack / 10 + defence + hp / 20) / 100);
  },

  /** The persuasion coefficient, which has no bounds. */
  getSuccess(persuader: HeroBean, captive: HeroBean): number {
    // With a glamour of 80 in total, a growth of 120 gives 60 and a growth of 200 gives -20, so
    // callers must expect values below 0 and above 100.
    return 100 + HeroUtil.getGlamour(persuader) - captive.growth;
  },
};
