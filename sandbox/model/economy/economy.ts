import { BuffConstants, BuildingConstants, present, TechConstants } from '@/protocol';
import { sum } from '@/rules/numbers';
import type { Lord } from '../../core';
import { capacityOf, fiefOf, hallLevel, outputOf } from '../fief/fief';
import { hourlyTechPoints, techValue } from '../fief/techs';
import { RATION, troopsOf } from '../fief/troops';
import { heroesOf } from '../heroes/heroes';
import { buffPercent } from '../lord/buffs';

const { HOUSES_BUILDING_TYPE: HOUSES, FARM_BUILDING_TYPE: FARM, ACADEMY_BUILDING_TYPE: ACADEMY } = BuildingConstants;

/** What a fief has before anything is built. */
const BARE_FIEF = { copper: 300, food: 3200, people: 3000 };
/** Of copper, and of food besides what the farms hold. */
const STORE_PER_HALL_LEVEL = 300_000;

/** The hourly rates, the caps and the population that follow from a lord's estate. */
export function economyOf(lord: Lord) {
  const raised = (output: number, tech: number, buff: number) =>
    Math.floor((output * (100 + techValue(lord, tech)) * (100 + buffPercent(lord, buff))) / 100 ** 2);
  const { idle, wounded } = troopsOf(lord);
  const led = heroesOf(lord).map(({ currTroop }) => currTroop);
  const soldiers = sum([...Object.values(idle), ...Object.values(wounded), ...led]);
  const recruits = fiefOf(lord).production.flatMap(({ produces }) => present(produces).map(({ number }) => number));
  const taxes = BARE_FIEF.copper + outputOf(lord, HOUSES);
  const crops = BARE_FIEF.food + outputOf(lord, FARM);
  const store = STORE_PER_HALL_LEVEL * hallLevel(lord);
  const harvest = raised(crops, TechConstants.CROP_TECH_TYPE, BuffConstants.FIEF_INCREASE_FOOD_PRODUCE);
  return {
    hourCopper: raised(taxes, TechConstants.FINANCING_TECH_TYPE, BuffConstants.FIEF_INCREASE_COPPER_PRODUCE),
    // The client counts its store up by this rate alone, so the rations are already off it.
    hourFood: Math.max(harvest - RATION * soldiers, 0),
    hourTech: hourlyTechPoints(lord),
    copperMax: store,
    foodMax: store + capacityOf(lord, FARM),
    techMax: capacityOf(lord, ACADEMY),
    maxPeople: BARE_FIEF.people + capacityOf(lord, HOUSES),
    usedPeople: soldiers + sum(recruits),
  };
}
