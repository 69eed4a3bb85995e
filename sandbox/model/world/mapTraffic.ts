import type { MapMarchBean } from '@/protocol';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { type Realm, realmState } from '../../core';

/** A march as the map shows it. Its colour is worked out for each viewer from `playerId` and `nationId`. */
export type MapMarch = Partial<Omit<MapMarchBean, 'heroes' | 'state'>> &
  Pick<MapMarchBean, 'id' | 'playerId' | 'startX' | 'startY' | 'targetX' | 'targetY' | 'startTime' | 'endTime'>;

/** What moves and burns on the world map. */
export const trafficOf = realmState('mapTraffic', () => ({ marches: [] as MapMarch[], fires: [] as Cell[] }));

/** Shows a march until it arrives, in place of any other with its id. */
export function showMarch(realm: Realm, march: MapMarch): void {
  hideMarch(realm, march.id);
  trafficOf(realm).marches.push(march);
}

export function hideMarch(realm: Realm, id: number): void {
  const traffic = trafficOf(realm);
  traffic.marches = traffic.marches.filter((march) => march.id !== id && march.endTime > realm.now);
}

/** Lights or puts out the fire of a battle on a cell. */
export function setFire(realm: Realm, { x, y }: Cell, burning: boolean): void {
  const traffic = trafficOf(realm);
  const others = traffic.fires.filter((fire) => cellKey(fire) !== cellKey({ x, y }));
  traffic.fires = burning ? [...others, { x, y }] : others;
}
