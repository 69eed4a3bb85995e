/*
 * Gathers the war news of a nation from two sources. Finished conquests are stored by
 * recordConquest, in the feeds of both the victor's and the loser's nation, while running sieges
 * are not stored but read from the current marches whenever feedOf is called.
 */
import { AttackCityBean, NationStatBean } from '@/protocol';
import { CITY_TAKEN, DEFENCE_FAILED } from '@/rules/nations/outcomes';
import { type Realm, realmState } from '../../core';
import { profileOf } from '../lord/profile';
import { stationBean } from '../marches/marchRecords';
import { ATTACKING, marchesOf, ownerOf, RETURNING } from '../marches/marchState';
import { cityById } from '../world/world';

const KEPT_PER_NATION = 20;

interface Conquest {
  cityId: number;
  /** The victor's. */
  nationId: number;
  legionName: string;
  reportUrl?: string;
}

/** By nation id, newest first. */
export const conquestsOf = realmState('conquests', (): Record<number, (Conquest & { time: number })[]> => ({}));

export function recordConquest(
  realm: Realm,
  { loserId, ...conquest }: Conquest & { loserId: number },
  time = realm.now,
): void {
  const feeds = conquestsOf(realm);
  // The set keeps a city taken within one nation from entering its feed twice.
  for (const nationId of new Set([conquest.nationId, loserId])) {
    // Sorted because a caller may pass an earlier time than those already stored; the cut then
    // drops the oldest.
    feeds[nationId] = [{ ...conquest, time }, ...(feeds[nationId] ?? [])]
      .sort((a, b) => b.time - a.time)
      .slice(0, KEPT_PER_NATION);
  }
}

/** The marches that are bound for a city to take it, or stand before it. */
export const besiegersIn = (realm: Realm) =>
  marchesOf(realm).filter(
    ({ errand, status, target }) => target.kind === 'city' && errand === ATTACKING && status !== RETURNING,
  );

/** The running sieges by or against a nation, one for each city, and then the finished ones. */
export function feedOf(realm: Realm, nationId: number): NationStatBean[] {
  // Several marches may go for one city. The nation filter runs first, so the march that stands
  // for the city is the first that concerns this nation.
  const running = besiegersIn(realm)
    .filter((march) =>
      [profileOf(ownerOf(realm, march)), cityById(realm, march.target.id)].some((side) => side?.nationId === nationId),
    )
    .filter((march, index, all) => all.findIndex(({ target }) => target.id === march.target.id) === index)
    .map((march) => NationStatBean.create({ time: march.startTime, bsBean: stationBean(realm, march) }));
  const finished = (conquestsOf(realm)[nationId] ?? []).map((conquest) => {
    // Both nations store the same record, so the victor's id decides whether it reads as a gain or
    // a loss.
    const type = conquest.nationId === nationId ? CITY_TAKEN : DEFENCE_FAILED;
    return NationStatBean.create({ time: conquest.time, acBean: AttackCityBean.create({ ...conquest, type }) });
  });
  return [...running, ...finished];
}
