import { HOUR_MS } from '@/rules/time';
import type { Realm } from '../core';
import { fight, npcArmy } from '../model';
import { legionsOf } from '../model/nations/legions';
import { conquestsOf, recordConquest } from '../model/nations/nationFeed';
import { citiesOf } from '../model/world/world';

/** The victor's and the loser's nation, the oldest first. */
const WARS = [
  [1, 0],
  [2, 1],
  [1, 5],
  [4, 2],
  [9, 1],
  [1, 9],
  [2, 4],
  [1, 2],
] as const;

const host = (name: string, count: number) => npcArmy({ name, level: 30, units: 3, troopIds: [1, 2, 5], count });

/** Gives the great nations a recent past of sieges, each with a battle to watch. */
export function seedConquests(realm: Realm): void {
  const cities = citiesOf(realm);
  // Players may have taken cities before anyone asked for a feed, and theirs are the newer deeds.
  const dawn = Math.min(
    realm.now,
    ...Object.values(conquestsOf(realm))
      .flat()
      .map(({ time }) => time),
  );
  for (const [index, [nationId, loserId]] of WARS.entries()) {
    const city = cities.filter((held) => held.nationId === nationId)[index + 1];
    const legions = legionsOf(realm, nationId);
    const legion = legions[index] ?? legions[0];
    if (!city || !legion) continue;
    const battle = fight(realm, host(legion.name, 3000), host(`${city.name}守军`, 1800), { field: 'city' });
    const conquest = { cityId: city.id, nationId, loserId, legionName: legion.name, reportUrl: battle.keep() };
    recordConquest(realm, conquest, dawn - (WARS.length - index) * HOUR_MS);
  }
}
