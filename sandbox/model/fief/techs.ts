/*
 * Keeps the level and running research of each tech, and works out what they yield. Other modules
 * read effects through `techValue`, which looks up the current level in the rules. Changes go
 * through `updateTech`, which alters the state in place, pushes the new record and reports a level
 * change so that the lord's rates are worked out again.
 */
import { BuildingConstants, CityConstants, TechBean, TechConstants } from '@/protocol';
import { TechTypeManager } from '@/rules/tech/TechTypeManager';
import { upTo } from '../../../content/tables/rows';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { fiefBonus } from '../world/fiefBonus';
import { outputOf } from './fief';

export interface TechState {
  type: number;
  level: number;
  /** When the running research ends; 0 when none runs. */
  finishTime: number;
  /** Its full length before the cuts of VIP and city. */
  seconds: number;
}

export const techsOf = lordState('techs', (): TechState[] =>
  upTo(TechConstants.MAX_TECH_ID).map((type) => ({ type, level: 0, finishTime: 0, seconds: 0 })),
);

export function techOf(lord: Lord, type: number): TechState {
  return techsOf(lord).find((tech) => tech.type === type) ?? refuse('没有这项科技');
}

/** A percentage, or for army size a number of troops. */
export function techValue(lord: Lord, type: number): number {
  return TechTypeManager.instance.getFuncValue(type, techOf(lord, type).level);
}

export function hourlyTechPoints(lord: Lord): number {
  const output = outputOf(lord, BuildingConstants.ACADEMY_BUILDING_TYPE);
  const science = 100 + techValue(lord, TechConstants.SCIENCE_TECH_TYPE_HP);
  const city = 100 + fiefBonus(lord, CityConstants.EFFECT_TYPE_TECH);
  // The two bonuses multiply, and rounding happens once at the end: an output of 100 with 10 and
  // 20 percent gives 100 * 110 * 120 / 10000 = 132, not 130.
  return Math.floor((output * science * city) / 100 ** 2);
}

function techRecord(lord: Lord, { type, level, finishTime, seconds }: TechState): TechBean {
  // Cost and requirements shown are those of the next level. Past the last rule `next` is
  // undefined, and the fields fall back or stay unset.
  const next = TechTypeManager.instance.getRule(type, level + 1);
  return TechBean.create({
    type,
    level,
    finishTime,
    fiefId: finishTime > 0 ? lord.id : 0,
    startTime: seconds || next?.cd,
    needpoint: next?.needpoint,
    prepose: next?.prepose ?? '',
  });
}

export const techRecords = (lord: Lord) => techsOf(lord).map((tech) => techRecord(lord, tech));

export function updateTech(lord: Lord, type: number, changes: Partial<Omit<TechState, 'type'>>): void {
  const tech = Object.assign(techOf(lord, type), changes);
  lord.push('TechUpdate', { tech: techRecord(lord, tech), everyTechNum: hourlyTechPoints(lord) });
  // Starting or shortening research leaves the rates as they are, so a change without `level` does
  // not announce an estate change.
  if ('level' in changes) deeds.emit(lord, 'estateChanged', undefined);
}
