/*
 * Turns the marches of a siege into the records that clients receive. `siegeMarchBean` joins a
 * march with its troop and colours it for one viewer, and `announceMarch` pushes the result to the
 * lords who are online, so it must be called after the troop has changed. `cellStationBean`
 * describes a battle with both its sides.
 */
import { BattleStationBean, type MapMarchBean } from '@/protocol';
import { isAllied } from '@/rules/siege/cells';
import { FIGHTING, GARRISONED, MOVING } from '@/rules/siege/marches';
import { MarchState } from '@/rules/world/marchWay';
import type { Lord, Realm } from '../../core';
import { contingent, mapMarchBean, marchBean } from '../marches/marchRecords';
import { DEFENDING, heroesIn, type March, ownerOf, RETURNING } from '../marches/marchState';
import { isHostileCity } from '../world/world';
import { allegianceOf, besieged, hostOf, troopOf } from './siegeMap';

function stateFor(viewer: Lord, march: March): number {
  const { realm } = viewer;
  if (march.lordId === viewer.id) return MarchState.OWN;
  const defends = march.errand === DEFENDING;
  // To a lord hostile to the city, defenders are foes and only attackers allied to him are
  // friends. To anyone else, defenders are friends and attackers foes.
  const isAlly = isHostileCity(viewer, besieged(realm, march))
    ? !defends && isAllied(allegianceOf(ownerOf(realm, march)), allegianceOf(viewer))
    : defends;
  return isAlly ? MarchState.ALLIED : MarchState.HOSTILE;
}

function statusOf(realm: Realm, march: March): number {
  if (march.status === RETURNING) return RETURNING;
  const { sortie } = troopOf(realm, march);
  if (!sortie) return GARRISONED;
  // A march counts as fighting from the moment it sets out for a battle, not just on arrival.
  return sortie.battleId === undefined ? MOVING : FIGHTING;
}

/** A march as a lord sees it on the siege map. */
export function siegeMarchBean(viewer: Lord, march: March): MapMarchBean {
  const { realm } = viewer;
  const { at, restUntil, sortie } = troopOf(realm, march);
  // Without a sortie the goal is the troop's own cell, so start and target coincide, and the times
  // are those of the march itself.
  const { to, startTime, endTime } = sortie ?? { ...march, to: at };
  return mapMarchBean(realm, march, {
    ...allegianceOf(ownerOf(realm, march)),
    ...{ startX: at.x, startY: at.y, targetX: to.x, targetY: to.y, startTime, endTime, nextTime: restUntil },
    cityId: march.target.id,
    hostId: hostOf(march),
    marchType: statusOf(realm, march),
    state: stateFor(viewer, march),
  });
}

export function announceMarch(realm: Realm, march: March): void {
  // A single broadcast would not do, because `state` differs from viewer to viewer.
  for (const lord of realm.lords.filter(({ online }) => online)) {
    lord.push('CityMapMarchUpdate', { cityId: march.target.id, march: siegeMarchBean(lord, march) });
  }
}

export function cellStationBean(realm: Realm, leader: March, sides: { attackers: March[]; defenders: March[] }) {
  const contingentOf = (march: March) => contingent(ownerOf(realm, march), heroesIn(realm, march));
  const { sortie } = troopOf(realm, leader);
  // The sortie's times replace the leader's own, and its goal becomes the post.
  return BattleStationBean.create({
    ...marchBean(realm, { ...leader, ...sortie, post: sortie?.to }),
    attackMarches: sides.attackers.map(contingentOf),
    defendMarches: sides.defenders.map(contingentOf),
  });
}
