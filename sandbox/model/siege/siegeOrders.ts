/*
 * Takes the orders of marches in a siege and carries them out when their time comes. An order is
 * first checked and timed by `wayTo`, then `setOut` stores the sortie, schedules its arrival and
 * announces it. At the arrival the march either halts or fights, and a battle is led by the march
 * whose own id is its `battleId`. Those who join carry the leader's id and share one end time.
 */
import { isFriend, isPoint, isSameCell } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { seekPath } from '@/rules/siege/seekPath';
import type { Cell } from '@/rules/world/MapConst';
import { job, type Realm, refuse } from '../../core';
import { type March, marchById, marchesStationedIn, STATIONED } from '../marches/marchState';
import { fightForCell, halt, joinersOf } from './siegeBattles';
import { besieged, cellOf, type Sortie, troopOf, viewerOf } from './siegeMap';
import { announceMarch } from './siegeRecords';

const { grid, STEP_MS } = SiegeConst;

export function isFriendlyTo(realm: Realm, march: March, place: Cell): boolean {
  return grid.has(place) && isFriend(cellOf(realm, besieged(realm, march), place), viewerOf(realm, march));
}

/** How many cells a march must go; 0 if it cannot get there. */
export const stepsTo = (realm: Realm, march: March, place: Cell) =>
  seekPath(troopOf(realm, march).at, place, (cell) => isFriendlyTo(realm, march, cell)).length;

/** The march that has begun a battle for this cell. */
export const battleAt = (realm: Realm, cityId: number, place: Cell) =>
  marchesStationedIn(realm, cityId).find((march) => {
    const { sortie } = troopOf(realm, march);
    // Joiners carry the id of another march, so this finds the leader alone.
    return sortie?.battleId === march.id && isSameCell(sortie.to, place);
  });

const arrival = job('siegeArrival', (realm, marchId: number) => {
  const march = marchById(realm, marchId);
  if (march?.status !== STATIONED) return;
  // Prolonging a sortie schedules a second arrival and leaves the first in place, so a job that
  // comes too early must do nothing.
  const { sortie, at } = troopOf(realm, march);
  // The way has since been prolonged or given up.
  if (!sortie || sortie.endTime > realm.now) return;
  // The leader's arrival settles the battle for everyone, so a joiner's own does nothing. A mover
  // whose goal has been lost on the way stays where it set out.
  if (sortie.battleId === march.id) fightForCell(realm, march, sortie.to);
  else if (sortie.battleId === undefined) halt(realm, march, isFriendlyTo(realm, march, sortie.to) ? sortie.to : at);
});

/**
 * The sortie must be stored before the announcement, which reads it from the troop.
 */
function setOut(realm: Realm, march: March, sortie: Sortie): void {
  troopOf(realm, march).sortie = sortie;
  arrival.at(realm, sortie.endTime, march.id);
  announceMarch(realm, march);
}

function wayTo(realm: Realm, march: March, { x, y }: Cell): Sortie {
  const { sortie, restUntil } = troopOf(realm, march);
  if (sortie) refuse('部队正在行军');
  if (restUntil > realm.now) refuse('部队正在休整');
  const isTarget = grid.has({ x, y }) && isPoint(cellOf(realm, besieged(realm, march), { x, y }));
  // Zero steps stand for a bad target as well as for one out of reach, so both get the same
  // refusal.
  const steps = isTarget ? stepsTo(realm, march, { x, y }) : 0;
  if (steps === 0) refuse('无法到达');
  return { to: { x, y }, startTime: realm.now, endTime: realm.now + steps * STEP_MS };
}

/** Moves to a friendly cell, or begins a battle for any other. */
export function orderMarch(realm: Realm, march: March, place: Cell): void {
  const way = wayTo(realm, march, place);
  if (battleAt(realm, march.target.id, place)) refuse('此处正在交战，请加入战局');
  setOut(realm, march, isFriendlyTo(realm, march, place) ? way : { ...way, battleId: march.id, attacks: true });
}

/** A battle waits for the last of those who join it. */
export function joinBattle(realm: Realm, march: March, leader: March | undefined, attacks: boolean): void {
  const battle = leader && troopOf(realm, leader).sortie;
  if (!leader || battle?.battleId !== leader.id) refuse('战斗已经结束');
  const way = wayTo(realm, march, battle.to);
  // Attackers must share the leader's errand; defenders need only be friends of the cell.
  const mayJoin = attacks ? march.errand === leader.errand : isFriendlyTo(realm, march, battle.to);
  if (!mayJoin) refuse('不能加入敌军一方');
  // If the battle is due in 2 steps and the newcomer needs 5, it is put off to 5; if he needs 1,
  // he waits until 2.
  const endTime = Math.max(way.endTime, battle.endTime);
  for (const other of joinersOf(realm, march.target.id, leader.id)) {
    const { sortie } = troopOf(realm, other);
    if (sortie && sortie.endTime < endTime) setOut(realm, other, { ...sortie, endTime });
  }
  setOut(realm, march, { ...way, endTime, battleId: leader.id, attacks });
}
