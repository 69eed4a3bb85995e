import { type HeroBean, HeroConstants } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import type { Cell } from '@/rules/world/MapConst';
import { type MarchPace, marchSeconds } from '@/rules/world/marchSeconds';
import { deeds, job, type Lord, type Realm, refuse } from '../../core';
import { ADDED, REMOVED, UPDATED } from '../changes';
import { techValue } from '../fief/techs';
import { idleHeroOf, updateHero } from '../heroes/heroes';
import { isPupil } from '../lord/guide';
import { locationOf } from '../lord/location';
import { hideMarch, setFire, showMarch } from '../world/mapTraffic';
import { fightStation } from './marchBattle';
import { mapMarch, marchBean, stationBean } from './marchRecords';
import {
  ATTACKING,
  followersOf,
  heroesIn,
  leadsBattle,
  type March,
  type MarchTarget,
  marchById,
  marchesOf,
  ownerOf,
  RETURNING,
  STATIONED,
  VISITING,
  victimOf,
} from './marchState';

declare module '../../core/deeds' {
  interface Deeds {
    marchSent: March;
    /** It has reached a city, to attack or to garrison it as its `errand` says. From here the siege moves it. */
    marchStationed: March;
    /** A stationed march has set out for home. */
    marchWithdrew: March;
    /** Its hero has finished a visit to a city. */
    visitEnded: March;
  }
}

export const MARCH_PACES: Record<MarchTarget['kind'], MarchPace> = {
  field: { step: 5, base: 15 },
  fief: { step: 4, base: 90 },
  city: { step: 4, base: 30 },
};
const MARCH_STAMINA = 5;
const MOST_HEROES = 5;
/** The middle of a siege map. */
const CITY_POST: Cell = { x: 9, y: 9 };

/** In the tutorial a lord can do nothing but watch his army go. */
const PUPILS_MARCH_SECONDS = 8;

const cellOf = ({ x, y }: Cell): Cell => ({ x, y });

/** As the client reckons it. Only an attack that opens a battle takes the base time. */
export function travelSeconds(lord: Lord, heroes: readonly HeroBean[], target: MarchTarget, opensBattle: boolean) {
  if (isPupil(lord)) return PUPILS_MARCH_SECONDS;
  const { step, base } = MARCH_PACES[target.kind];
  const troopIds = heroes.map(({ troopId }) => troopId);
  return marchSeconds(
    { from: locationOf(lord), to: target, troopIds, techValue: (type) => techValue(lord, type) },
    { step, base: opensBattle ? base : 0 },
  );
}

export const isFitToMarch = ({ strength }: HeroBean) => strength >= MARCH_STAMINA;

/** The heroes of an order, if they are all idle, rested and, unless they only visit, at the head of soldiers. */
export function musterHeroes(lord: Lord, heroIds: readonly number[], errand: number): HeroBean[] {
  const heroes = [...new Set(heroIds)].map((id) => idleHeroOf(lord, id));
  if (heroes.length === 0 || heroes.length > MOST_HEROES) refuse(`请选择一至${MOST_HEROES}名武将`);
  for (const hero of heroes) {
    if (!isFitToMarch(hero)) refuse(`${hero.name}体力不足`);
    if (hero.currTroop <= 0 && errand !== VISITING) refuse(`${hero.name}没有带兵`);
  }
  return heroes;
}

function announce(realm: Realm, march: March, updateType: number): void {
  if (updateType === REMOVED || march.status === STATIONED) hideMarch(realm, march.id);
  else showMarch(realm, mapMarch(realm, march));
  ownerOf(realm, march).push('MarchUpdate', { march: marchBean(realm, march), updateType });
}

function announceStation(realm: Realm, leader: March, updateType: number): void {
  const { x, y } = leader.target;
  const isOther = (march: March) => march !== leader && leadsBattle(march) && march.to.x === x && march.to.y === y;
  setFire(realm, leader.target, updateType !== REMOVED || marchesOf(realm).some(isOther));
  const station = stationBean(realm, leader);
  for (const lord of new Set([leader, ...followersOf(realm, leader)].map((march) => ownerOf(realm, march)))) {
    lord.push('BattleStationUpdate', { battleStation: station, updateType });
  }
  victimOf(realm, leader)?.push('AlarmStationUpdate', { alarmStation: station, updateType });
}

/** Changes a march and tells its lord. The siege uses it for a stationed march's `post` and times. */
export function updateMarch(realm: Realm, march: March, changes: Partial<March>): void {
  announce(realm, Object.assign(march, changes), UPDATED);
}

function setHeroStatus(realm: Realm, march: March, status: number): void {
  for (const hero of heroesIn(realm, march)) updateHero(ownerOf(realm, march), hero, { status });
}

const arrival = job('marchArrival', (realm, marchId: number) => {
  const march = marchById(realm, marchId);
  if (march) arrive(realm, march);
});

function arrive(realm: Realm, march: March): void {
  const lord = ownerOf(realm, march);
  if (march.status === RETURNING) {
    marchesOf.set(
      realm,
      marchesOf(realm).filter((other) => other !== march),
    );
    setHeroStatus(realm, march, HeroConstants.HERO_STATUS_IDLE);
    announce(realm, march, REMOVED);
  } else if (march.errand === VISITING) {
    deeds.emit(lord, 'visitEnded', march);
    sendHome(realm, march);
  } else if (march.target.kind === 'city') {
    setHeroStatus(realm, march, HeroConstants.HERO_STATUS_DEFEND);
    updateMarch(realm, march, { status: STATIONED, post: CITY_POST });
    deeds.emit(lord, 'marchStationed', march);
  } else {
    fightStation(realm, march);
    sendHome(realm, march);
  }
}

interface MarchOrder {
  heroes: readonly HeroBean[];
  target: MarchTarget;
  errand: number;
  /** In place of the time that the way takes. */
  seconds?: number;
  /** The attack whose battle it joins; it arrives together with that. */
  leader?: March;
}

/** Sends out heroes whom `musterHeroes` has passed. */
export function startMarch(lord: Lord, { heroes, target, errand, seconds, leader }: MarchOrder): March {
  const { realm } = lord;
  const travelMs = (seconds ?? travelSeconds(lord, heroes, target, errand === ATTACKING && !leader)) * SECOND_MS;
  if (leader && realm.now + travelMs > leader.endTime) refuse('路途遥远，部队无法在开战前赶到');
  const endTime = leader?.endTime ?? realm.now + travelMs;
  const march: March = {
    ...{ id: realm.nextId(), lordId: lord.id, heroIds: heroes.map(({ id }) => id), leaderId: leader?.id },
    ...{ errand, status: errand, target, from: cellOf(locationOf(lord)), to: cellOf(target) },
    ...{ startTime: realm.now, endTime, plannedEnd: endTime },
  };
  if (!leader) march.jobId = arrival.at(realm, endTime, march.id);
  marchesOf(realm).push(march);
  for (const hero of heroes) {
    updateHero(lord, hero, { status: HeroConstants.HERO_STATUS_MARCH, strength: hero.strength - MARCH_STAMINA });
  }
  announce(realm, march, ADDED);
  if (leader) announceStation(realm, leader, UPDATED);
  else if (leadsBattle(march)) announceStation(realm, march, ADDED);
  deeds.emit(lord, 'marchSent', march);
  return march;
}

/** The share of its way that a march has behind it. */
function progressOf({ status, startTime, endTime, plannedEnd }: March, now: number): number {
  if (status === STATIONED || now >= endTime) return 1;
  return 1 - (endTime - now) / (plannedEnd - startTime);
}

/** Turns a march round where it is. A battle that it led is over, and all who joined it go home too. */
export function sendHome(realm: Realm, march: March): void {
  const { from, to, status, leaderId, jobId } = march;
  const lord = ownerOf(realm, march);
  if (jobId !== undefined) arrival.cancel(realm, jobId);
  if (leadsBattle(march)) announceStation(realm, march, REMOVED);

  const progress = progressOf(march, realm.now);
  const reached = {
    x: Math.round(from.x + (to.x - from.x) * progress),
    y: Math.round(from.y + (to.y - from.y) * progress),
  };
  const seconds = travelSeconds(lord, heroesIn(realm, march), march.target, false) * progress;
  const endTime = realm.now + Math.max(1, Math.ceil(seconds)) * SECOND_MS;
  setHeroStatus(realm, march, HeroConstants.HERO_STATUS_MARCH);
  updateMarch(realm, march, {
    ...{ status: RETURNING, from: reached, to: cellOf(locationOf(lord)), post: undefined, leaderId: undefined },
    ...{ startTime: realm.now, endTime, plannedEnd: endTime, jobId: arrival.at(realm, endTime, march.id) },
  });

  for (const follower of followersOf(realm, march)) sendHome(realm, follower);
  const leader = leaderId === undefined ? undefined : marchById(realm, leaderId);
  if (leader && leadsBattle(leader)) announceStation(realm, leader, UPDATED);
  if (status === STATIONED) deeds.emit(lord, 'marchWithdrew', march);
}

/** Brings the arrival forward, and with it that of all who have joined its battle. */
export function hastenMarch(realm: Realm, march: March, seconds: number): void {
  const endTime = Math.max(realm.now, march.endTime - seconds * SECOND_MS);
  for (const one of [march, ...followersOf(realm, march)]) updateMarch(realm, one, { endTime });
  if (leadsBattle(march)) announceStation(realm, march, UPDATED);
  if (march.jobId !== undefined) arrival.reschedule(realm, march.jobId, endTime);
}

export function fiefTarget(owner: Lord): MarchTarget {
  return { kind: 'fief', id: owner.id, ...cellOf(locationOf(owner)) };
}

export const cityTarget = (city: Cell & { id: number }): MarchTarget => ({
  kind: 'city',
  id: city.id,
  ...cellOf(city),
});
