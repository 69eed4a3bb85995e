/*
 * Works out what a fief produces in an hour and whether one of its buildings can be upgraded. Both
 * start from the rule for a building's type and level, so BuildingTypeManager must be initialised
 * first. Food and copper share one calculation and differ only in the source record passed to it.
 */
import {
  BuffConstants,
  type BuildingBean,
  BuildingConstants,
  CityConstants,
  type FiefDataBean,
  present,
  TechConstants,
} from '@/protocol';
import { sumBy } from '../numbers';
import type { TechValues } from '../tech/TechTypeManager';
import { BuildingTypeManager } from './BuildingTypeManager';
import { FieldInfoUtil, hasFiefBuff, isInBuildQueue } from './FieldInfoUtil';

const { HALL_BUILDING_TYPE, FARM_BUILDING_TYPE } = BuildingConstants;
const OUTPUT_BUFF_PERCENT = 25;

/** What raises a fief's output beyond its buildings and buffs. */
export interface OutputBonuses {
  techValue: TechValues;
  /** The percentage that the fief's city adds to whatever its effect is on. */
  cityPercent: number;
}

type OutputSource = Record<'building' | 'tech' | 'buff' | 'cityEffect', number>;

const FOOD: OutputSource = {
  building: FARM_BUILDING_TYPE,
  tech: TechConstants.CROP_TECH_TYPE,
  buff: BuffConstants.FIEF_INCREASE_FOOD_PRODUCE,
  cityEffect: CityConstants.EFFECT_TYPE_FOOD,
};

const COPPER: OutputSource = {
  building: HALL_BUILDING_TYPE,
  tech: TechConstants.FINANCING_TECH_TYPE,
  buff: BuffConstants.FIEF_INCREASE_COPPER_PRODUCE,
  cityEffect: CityConstants.EFFECT_TYPE_COPPER,
};

function hourlyOutput(source: OutputSource, fief: FiefDataBean, bonuses: OutputBonuses): number {
  // Only the type is compared, so a producer that is being upgraded still counts, at its current
  // level.
  const producers = present(fief.buildings).filter(({ type }) => type === source.building);
  const base = sumBy(
    producers,
    ({ type, level }) => BuildingTypeManager.instance.getRule(type, level)?.effectNumber ?? 0,
  );
  const raises = [
    bonuses.techValue(source.tech),
    hasFiefBuff(fief, source.buff) ? OUTPUT_BUFF_PERCENT : 0,
    fief.effect?.effectType === source.cityEffect ? bonuses.cityPercent : 0,
  ];
  // The raises multiply one after another: a base of 100 with 20, 25 and 0 becomes 120, then 150,
  // and stays 150. The result is not rounded.
  return raises.reduce((output, percent) => (output * (100 + percent)) / 100, base);
}

/**
 * Gives 0 without a fief or a hall, which holds back the other buildings.
 */
export function hallLevel(fief: FiefDataBean | undefined): number {
  return (
    present(fief?.buildings).find(({ type, position }) => type === HALL_BUILDING_TYPE && position >= 0)?.level ?? 0
  );
}

export const FiefUtil = {
  /** Whether the building can be upgraded now. The level cap is the caller's to apply. */
  getIsBuild(building: BuildingBean, fief: FiefDataBean, store: { food: number; copper: number }): boolean {
    // The next level's rule carries the price and the level to compare with the hall. Past the end
    // of the table there is none, and the upgrade is refused.
    const next = BuildingTypeManager.instance.getRule(building.type, building.level + 1);
    if (!next || building.position < 0 || isInBuildQueue(building)) return false;
    const affordable = store.food >= next.food && store.copper >= next.copper;
    // The hall is exempt, since its next level is always above its own current one.
    const hallAllows = building.type === HALL_BUILDING_TYPE || hallLevel(fief) >= next.level;
    return affordable && hallAllows && FieldInfoUtil.hasQueueRoom(fief);
  },

  getFoodHour: (fief: FiefDataBean, bonuses: OutputBonuses) => hourlyOutput(FOOD, fief, bonuses),
  getCopperHour: (fief: FiefDataBean, bonuses: OutputBonuses) => hourlyOutput(COPPER, fief, bonuses),
};
