import { AttackCityBean, NationStatBean } from '@/protocol';
import { type Realm, realmState } from '../core';
import { stationBean } from './marchRecords';
import { ATTACKING, marchesOf, ownerOf, RETURNING } from './marchState';
import { profileOf } from './profile';
import { cityById } from './world';

const CITY_TAKEN = 1;
const DEFENCE_FAILED = 2;
const KEPT_PER_NATION = 20;

export interface Conquest {
  cityId: number;
  /** The victor's. */
  nationId: number;
  legionName: string;
  reportUrl?: string;
}

/** By nation id, newest first. */
export const conquestsOf = realmState('conquests', (): Record<number, (Conquest & { time: number })[]> => ({}));

export function recordConquest(realm: Realm, { loserId, ...conquest }: Conquest & { loserId: number }): void {
  const feeds = conquestsOf(realm);
  for (const nationId of new Set([conquest.nationId, loserId])) {
    feeds[nationId] = [{ ...conquest, time: realm.now }, ...(feeds[nationId] ?? [])].slice(0, KEPT_PER_NATION);
  }
}

/** The marches that are bound for a city to take it, or stand before it. */
export const besiegersIn = (realm: Realm) =>
  marchesOf(realm).filter(
    ({ errand, status, target }) => target.kind === 'city' && errand === ATTACKING && status !== RETURNING,
  );

/** The running sieges by or against a nation, one for each city, and then the finished ones. */
export function feedOf(realm: Realm, nationId: number): NationStatBean[] {
  const running = besiegersIn(realm)
    .filter((march) =>
      [profileOf(ownerOf(realm, march)), cityById(realm, march.target.id)].some((side) => side?.nationId === nationId),
    )
    .filter((march, index, all) => all.findIndex(({ target }) => target.id === march.target.id) === index)
    .map((march) => NationStatBean.create({ time: march.startTime, bsBean: stationBean(realm, march) }));
  const finished = (conquestsOf(realm)[nationId] ?? []).map((conquest) => {
    const type = conquest.nationId === nationId ? CITY_TAKEN : DEFENCE_FAILED;
    return NationStatBean.create({ time: conquest.time, acBean: AttackCityBean.create({ ...conquest, type }) });
  });
  return [...running, ...finished];
}
