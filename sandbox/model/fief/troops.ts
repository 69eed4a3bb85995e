/*
 * Keeps the soldiers whom no hero leads, idle or wounded, and moves them between the two. Public
 * functions check the request, then leave the writing and the push to `changeIdle` or
 * `changeWounded`. Soldiers of both sorts eat and count as population, so a change in their number
 * must end in `estateChanged`. Hospitals set how many wounded fit and how fast they heal.
 */
import {
  BuildingConstants,
  CityConstants,
  ExceptionCode,
  InjurePlayerTroop,
  PlayerTroop,
  PlayerTroopRule,
  TechConstants,
  type TroopDataBean,
} from '@/protocol';
import { sum } from '@/rules/numbers';
import { HeroLogic } from '@/rules/pricing/HeroLogic';
import { MINUTE_MS } from '@/rules/time';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { TROOPS } from '../../../content/tables/troops';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { type Counts, countsIn, requireAmount } from '../counts';
import { fiefBonus } from '../world/fiefBonus';
import { buildingsOfType, capacityOf } from './fief';
import { techValue } from './techs';

declare module '../../core/deeds' {
  interface Deeds {
    troopsWounded: { troopId: number; count: number };
  }
}

const HOSPITAL = BuildingConstants.GOD_BUILDING_TYPE;
const CURES_PER_HOSPITAL_LEVEL = 2;

/** The food that a soldier eats in an hour. */
export const RATION = 1;

/** The troops that no hero leads, by troop id. */
export const troopsOf = lordState('troops', (): Record<'idle' | 'wounded', Counts> => ({ idle: {}, wounded: {} }));

export function troopKind(troopId: number): TroopDataBean {
  return BarracksTypeManager.instance.getTroopData(troopId) ?? refuse('没有这个兵种');
}

export const upkeepRules = () =>
  TROOPS.map(({ id }) => PlayerTroopRule.create({ troopId: id, count: RATION, time: 60 }));

export function playerTroops(troops?: Counts): PlayerTroop[] {
  // Object keys are strings, so the troop id is turned back into a number for the record.
  return countsIn(troops).map(([troopId, count]) => PlayerTroop.create({ troopId: Number(troopId), count }));
}

export const idleTroops = (lord: Lord) => playerTroops(troopsOf(lord).idle);
export const countTroops = (lord: Lord, troopId: number) => troopsOf(lord).idle[troopId] ?? 0;

/**
 * Writes the sum unchecked: callers make sure that a negative change does not exceed what is
 * there.
 */
function changeIdle(lord: Lord, troopId: number, change: number): void {
  troopsOf(lord).idle[troopId] = countTroops(lord, troopId) + change;
  lord.push('PlayerTroopsUpdate', { fiefId: lord.id, playerTroops: idleTroops(lord) });
  deeds.emit(lord, 'estateChanged', undefined);
}

export function addTroops(lord: Lord, troopId: number, count: number): void {
  requireAmount(count);
  // `troopKind` refuses an unknown id before anything is stored. A count of zero changes nothing
  // and sends no update.
  if (count > 0) changeIdle(lord, troopKind(troopId).id, count);
}

export function takeTroops(lord: Lord, troopId: number, count: number): void {
  requireAmount(count);
  if (countTroops(lord, troopId) < count) refuse('空闲士兵不足', ExceptionCode.NOT_IDLE_TROOP);
  if (count > 0) changeIdle(lord, troopId, -count);
}

export const hospitalBeds = (lord: Lord) => capacityOf(lord, HOSPITAL);

/** How many of each kind the hospitals cure in a minute. */
export function cureRate(lord: Lord, extraLevels = 0): number {
  const levels = extraLevels + sum(buildingsOfType(lord, HOSPITAL).map(({ level }) => level));
  const percent = 100 + techValue(lord, TechConstants.MEDICAL_TECH_TYPE_HP);
  // Rounded down after the bonus: hospital levels adding up to 3, with 10 percent from research,
  // cure 2 * 3 * 110 / 100 = 6.6, so 6.
  return Math.floor((CURES_PER_HOSPITAL_LEVEL * levels * percent) / 100);
}

/** A cure step takes a minute, or less in a healing city. */
export function nextCureTime(lord: Lord): number {
  // A bonus of 20 percent shortens the step from 60,000 to 48,000 ms. It has to stay below 100, as
  // a step of zero yields no valid time.
  const step = (MINUTE_MS * (100 - fiefBonus(lord, CityConstants.EFFECT_TYPE_INJURE))) / 100;
  // Steps are counted on the realm's clock, not from when a soldier was wounded, so all troops of
  // a lord share the same moment. The result lies after the present even on an exact boundary:
  // with a step of 60,000, a clock at 120,000 gives 180,000.
  return (Math.floor(lord.realm.now / step) + 1) * step;
}

export function woundedTroops(lord: Lord): InjurePlayerTroop[] {
  return playerTroops(troopsOf(lord).wounded).map(({ troopId, count }) =>
    InjurePlayerTroop.create({
      troopId,
      count,
      copper: Math.ceil(HeroLogic.cureInjureTroopNeedCopper(1, troopKind(troopId).copper)),
      mins: 1,
      num: cureRate(lord),
      nextTime: nextCureTime(lord),
    }),
  );
}

/**
 * Does not emit `estateChanged`; that is left to the caller, because a cure changes two counts and
 * should be reported once both are written.
 */
function changeWounded(lord: Lord, troopId: number, change: number): void {
  const { wounded } = troopsOf(lord);
  wounded[troopId] = (wounded[troopId] ?? 0) + change;
  lord.push('InjureTroopsUpdate', { fiefId: lord.id, playerTroops: woundedTroops(lord) });
}

/** Takes in soldiers whom a hero has lost, and returns how many found a bed. */
export function addWounded(lord: Lord, troopId: number, count: number): number {
  // With 100 beds, 90 of them taken, 25 lost soldiers yield 10 admitted. If the wounded already
  // outnumber the beds, the difference is negative and nobody is taken in.
  const admitted = Math.min(count, hospitalBeds(lord) - sum(Object.values(troopsOf(lord).wounded)));
  if (admitted <= 0) return 0;
  changeWounded(lord, troopId, admitted);
  deeds.emit(lord, 'estateChanged', undefined);
  deeds.emit(lord, 'troopsWounded', { troopId, count: admitted });
  return admitted;
}

/** Returns up to so many wounded to the idle troops, and tells how many there were. */
export function cureWounded(lord: Lord, troopId: number, count: number): number {
  // Asking for more than there are is no error here, unlike in `takeWounded`: the count is cut to
  // what is there.
  const cured = Math.min(count, troopsOf(lord).wounded[troopId] ?? 0);
  if (cured <= 0) return 0;
  changeWounded(lord, troopId, -cured);
  // Also emits the `estateChanged` that `changeWounded` leaves out, at a point where the cured
  // have left one count and joined the other.
  addTroops(lord, troopId, cured);
  return cured;
}

/** Sends wounded soldiers home. */
export function takeWounded(lord: Lord, troopId: number, count: number): void {
  requireAmount(count);
  // Checked before the change, so a refusal leaves the wounded untouched.
  if ((troopsOf(lord).wounded[troopId] ?? 0) < count) refuse('伤兵数量不足');
  if (count === 0) return;
  changeWounded(lord, troopId, -count);
  deeds.emit(lord, 'estateChanged', undefined);
}
