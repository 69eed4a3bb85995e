import { BuildingConstants, TechConstants } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import type { Lord } from '../core';
import {
  addHero,
  buildingAt,
  createHero,
  type HeroOrder,
  ladderOf,
  NO_PLOT_STAGE,
  PLOTS,
  profileOf,
  putBuilding,
  stagesOfPlot,
  techsOf,
  troopLimit,
  updateHero,
} from '../model';

const {
  HOUSES_BUILDING_TYPE: HOUSES,
  FARM_BUILDING_TYPE: FARM,
  ACADEMY_BUILDING_TYPE: ACADEMY,
  INFANTRY_BUILDING_TYPE: CAMP,
  ARCHER_BUILDING_TYPE: WORKSHOP,
  GOD_BUILDING_TYPE: HOSPITAL,
  NULL_BUILDING_TYPE: EMPTY,
  MAX_BUILDING_LEVEL,
} = BuildingConstants;

const QUARTER = [HOUSES, FARM, CAMP, WORKSHOP];

/** What stands on the plots, from the first on. A fourth camp or workshop would cut recruiting to its least time. */
const TOWN_PLAN = [
  ...[HOUSES, FARM, ACADEMY, CAMP, WORKSHOP, HOSPITAL],
  ...[...QUARTER, ...QUARTER, HOSPITAL, HOUSES, FARM, ACADEMY, HOSPITAL, HOUSES, FARM, HOSPITAL],
];
const FREE_PLOTS = 4;
const LEVELS_PER_TECH_LEVEL = 7;

/** Makes a lord what he would be on reaching a level: his buildings, his research and the stages he has won. */
export function develop(lord: Lord, level: number): void {
  const hall = Math.min(Math.ceil((level * 3) / 7), MAX_BUILDING_LEVEL);
  const plan = TOWN_PLAN.slice(0, Math.ceil((level * 2) / 3));
  const opened = PLOTS.slice(0, plan.length + FREE_PLOTS);
  for (const position of opened) {
    const type = plan[position - 1] ?? EMPTY;
    const built = type === EMPTY ? 0 : Math.max(hall - 1 - ((position * 3) % 7), 1);
    Object.assign(buildingAt(lord, position), { type, level: built, t8: undefined });
  }
  // The client neither offers leadership nor counts it, and its troop limits must be ours.
  for (const tech of techsOf(lord).filter(({ type }) => type !== TechConstants.LEADERSHIP_TECH_TYPE))
    tech.level = Math.max(Math.floor(level / LEVELS_PER_TECH_LEVEL) - (tech.type % 3), 0);
  Object.assign(profileOf(lord), { level, honor: 20 * level ** 2, prestige: 10 * level ** 2 });
  Object.assign(ladderOf(lord), {
    nextStage: level + 1,
    clearedPlotStage: Math.max(NO_PLOT_STAGE, ...opened.flatMap(stagesOfPlot)),
  });
  putBuilding(lord, Plot.hall, { level: hall });
}

/** Adds a hero who leads as many troops as he can. */
export function enlist(lord: Lord, order: HeroOrder, equip?: (heroId: number) => void): void {
  const hero = addHero(lord, createHero(lord.realm, order));
  equip?.(hero.id);
  updateHero(lord, hero, { currTroop: troopLimit(lord, hero) });
}
