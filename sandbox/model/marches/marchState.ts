import { BattleConstants } from '@/protocol';
import type { Cell } from '@/rules/world/MapConst';
import { type Lord, type Realm, realmState } from '../../core';
import { type Army, armyOf } from '../battle/armies';
import { heroesOf } from '../heroes/heroes';

export const {
  MARCH_STATUS_BATTLE: ATTACKING,
  MARCH_STATUS_DEFENDING: DEFENDING,
  MARCH_STATUS_VISIT: VISITING,
  MARCH_STATUS_DEFENDED_MAP: STATIONED,
  MARCH_STATUS_BACK: RETURNING,
} = BattleConstants;

export interface MarchTarget extends Cell {
  kind: 'field' | 'fief' | 'city';
  /** The fief's or the city's; 0 for a field. */
  id: number;
}

export interface March {
  id: number;
  lordId: number;
  heroIds: number[];
  /** What it was sent to do: `ATTACKING`, `DEFENDING` or `VISITING`. */
  errand: number;
  /** Its errand while it is on its way; then `STATIONED` or `RETURNING`. */
  status: number;
  target: MarchTarget;
  /** The two ends of its present way. */
  from: Cell;
  to: Cell;
  startTime: number;
  endTime: number;
  /** When it would have arrived had it not been sped up. */
  plannedEnd: number;
  /** The attack whose battle it has joined, on either side. */
  leaderId?: number;
  /** Where a stationed march stands on the city's siege map. */
  post?: Cell;
  jobId?: number;
}

export const marchesOf = realmState('marches', (): March[] => []);

export const marchById = (realm: Realm, id: number) => marchesOf(realm).find((march) => march.id === id);
export const marchesBy = (lord: Lord) => marchesOf(lord.realm).filter(({ lordId }) => lordId === lord.id);

export const marchesStationedIn = (realm: Realm, cityId: number) =>
  marchesOf(realm).filter(({ status, target }) => status === STATIONED && target.id === cityId);

/** An attack on a field or a fief holds a battle station open, under its own id, until it arrives. */
export const leadsBattle = ({ status, leaderId, target }: March) =>
  status === ATTACKING && leaderId === undefined && target.kind !== 'city';

export const followersOf = (realm: Realm, leader: March) =>
  marchesOf(realm).filter(({ leaderId }) => leaderId === leader.id);

export function sidesOf(realm: Realm, leader: March): { attackers: March[]; defenders: March[] } {
  const followers = followersOf(realm, leader);
  return {
    attackers: [leader, ...followers.filter(({ errand }) => errand === ATTACKING)],
    defenders: followers.filter(({ errand }) => errand === DEFENDING),
  };
}

export function ownerOf(realm: Realm, march: March): Lord {
  const lord = realm.lordById(march.lordId);
  if (!lord) throw new Error(`March ${march.id} has no lord`);
  return lord;
}

/** The lord whose fief a march is bound for. */
export const victimOf = (realm: Realm, { target }: March) =>
  target.kind === 'fief' ? realm.lordById(target.id) : undefined;

export function heroesIn(realm: Realm, march: March) {
  const heroes = heroesOf(ownerOf(realm, march));
  return march.heroIds.flatMap((heroId) => heroes.find(({ id }) => id === heroId) ?? []);
}

export const marchArmy = (realm: Realm, march: March): Army => armyOf(ownerOf(realm, march), march.heroIds);
