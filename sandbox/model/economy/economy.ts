import { BuildingConstants, present } from '@/protocol';
import { sum } from '@/rules/numbers';
import type { Lord } from '../../core';
import { capacityOf, fiefOf, hallLevel, outputOf } from '../fief/fief';
import { hourlyTechPoints } from '../fief/techs';
import { RATION, troopsOf } from '../fief/troops';
import { heroesOf } from '../heroes/heroes';
import { raised } from './gains';

const { HOUSES_BUILDING_TYPE: HOUSES, FARM_BUILDING_TYPE: FARM, ACADEMY_BUILDING_TYPE: ACADEMY } = BuildingConstants;

/** What a fief has before anything is built. */
const BARE_FIEF = { copper: 300, food: 3200, people: 3000 };
/** Of copper, and of food besides what the farms hold. */
const STORE_PER_HALL_LEVEL = 300_000;

/** The hourly rates, the caps and the population that follow from a lord's estate. */
export function economyOf(lord: Lord) {
  const { idle, wounded } = troopsOf(lord);
  const led = heroesOf(lord).map(({ currTroop }) => currTroop);
  const soldiers = sum([...Object.values(idle), ...Object.values(wounded), ...led]);
  const recruits = fiefOf(lord).production.flatMap(({ produces }) => present(produces).map(({ number }) => number));
  const taxes = BARE_FIEF.copper + outputOf(lord, HOUSES);
  const crops = BARE_FIEF.food + outputOf(lord, FARM);
  const store = STORE_PER_HALL_LEVEL * hallLevel(lord);
  return {
    hourCopper: Math.floor(raised(lord, 'copper', taxes)),
    // The client counts its store up by this rate alone, so the rations are already off it.
    hourFood: Math.max(Math.floor(raised(lord, 'food', crops)) - RATION * soldiers, 0),
    hourTech: hourlyTechPoints(lord),
    copperMax: store,
    foodMax: store + capacityOf(lord, FARM),
    techMax: capacityOf(lord, ACADEMY),
    maxPeople: BARE_FIEF.people + capacityOf(lord, HOUSES),
    usedPeople: soldiers + sum(recruits),
  };
}
