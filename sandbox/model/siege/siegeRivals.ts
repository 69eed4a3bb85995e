/*
 * Brings computer lords into a siege and plays their marches. `summonRivals` picks an ally and an
 * opponent for the player, places them and starts a turn for each. A turn seeks a target, gives
 * the same order a player would, and schedules the next turn, until the march is no longer
 * stationed.
 */
import type { CityMapInfoBean } from '@/protocol';
import { isAllied, isDefended, isPoint, isSameCell } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { neighboursOf, stepsBetween } from '@/rules/siege/seekPath';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { job, type Lord, type Realm } from '../../core';
import { totalBattleValue } from '../heroes/heroes';
import { isFitToMarch, startMarch } from '../marches/marches';
import { homeGuard } from '../marches/marchRecords';
import { ATTACKING, DEFENDING, type March, marchById, ownerOf, STATIONED } from '../marches/marchState';
import { isHostileCity } from '../world/world';
import { marchesHolding } from './siegeBattles';
import { allegianceOf, besieged, cellsOf, SEAT, siegeOf, troopOf } from './siegeMap';
import { battleAt, isFriendlyTo, orderMarch, stepsTo } from './siegeOrders';

/** What the ally holds when he arrives; he stands on the first. */
const FOOTHOLD: readonly [Cell, ...Cell[]] = [
  { x: 10, y: 13 },
  { x: 10, y: 14 },
  { x: 11, y: 13 },
  { x: 11, y: 14 },
  { x: 12, y: 13 },
];
/** The defender sallies from inside the gate. */
const GATE: Cell = { x: 10, y: 11 };

const fitHeroes = (lord: Lord) => homeGuard(lord).filter(isFitToMarch);

/** The nearest empty cell of the other side that it can reach. An ally leaves the city and its road to the players. */
function nextTarget(realm: Realm, march: March): Cell | undefined {
  const city = besieged(realm, march);
  const { at } = troopOf(realm, march);
  // The column of the seat holds the city and the road from the camp, so an ally passes over all
  // of it. A defender wants back whatever has been taken, there too.
  const isWanted = (cell: CityMapInfoBean) =>
    march.errand === ATTACKING ? isDefended(cell) && cell.x !== SEAT.x : !isDefended(cell);
  // Of two cells equally far from the troop, the one nearer the seat comes first.
  const remoteness = (cell: Cell) => stepsBetween(at, cell) + stepsBetween(SEAT, cell) / SiegeConst.grid.size;
  // These tests foresee the refusals of `orderMarch`: one thrown there would end the turn before
  // the next is scheduled. The path search stands last, so it runs just for cells that pass the
  // rest.
  return cellsOf(realm, city)
    .filter((cell) => isPoint(cell) && isWanted(cell))
    .sort((a, b) => remoteness(a) - remoteness(b))
    .find(
      (cell) =>
        neighboursOf(cell).some((beside) => isSameCell(beside, at) || isFriendlyTo(realm, march, beside)) &&
        marchesHolding(realm, city.id, cell).length === 0 &&
        !battleAt(realm, city.id, cell) &&
        stepsTo(realm, march, cell) > 0,
    );
}

const turn = job('siegeTurn', (realm, marchId: number) => {
  const march = marchById(realm, marchId);
  if (march?.status !== STATIONED) return;
  const { sortie, restUntil } = troopOf(realm, march);
  // While the troop is under way or resting, the turn passes without an order.
  const target = !sortie && restUntil <= realm.now && nextTarget(realm, march);
  if (target) orderMarch(realm, march, target);
  turn.at(realm, realm.now + SiegeConst.STEP_MS, marchId);
});

/** Sends a computer lord to help a player's attack, and another to resist it. */
export function summonRivals(realm: Realm, attack: March): void {
  const [player, city] = [ownerOf(realm, attack), besieged(realm, attack)];
  // Weakest first: `findLast` below thus gives the strongest ally, and `find` the weakest
  // opponent.
  const free = realm.lords
    .filter((lord) => !lord.account && fitHeroes(lord).length > 0)
    .sort((a, b) => totalBattleValue(a) - totalBattleValue(b));
  const isAlly = (lord: Lord) => isAllied(allegianceOf(lord), allegianceOf(player));
  const send = (lord: Lord | undefined, errand: number, at: Cell) => {
    if (!lord) return;
    const march = startMarch(lord, { heroes: fitHeroes(lord), target: attack.target, errand, seconds: 0 });
    // Replaces the camp or the seat, where `troopOf` puts a new troop.
    troopOf(realm, march).at = at;
    turn.at(realm, realm.now + SiegeConst.STEP_MS, march.id);
  };

  const ally = free.findLast((lord) => isAlly(lord) && isHostileCity(lord, city));
  if (ally) {
    const { holders } = siegeOf(realm, city.id);
    const footing = cellsOf(realm, city).filter(
      (cell) => isPoint(cell) && FOOTHOLD.some((place) => isSameCell(place, cell)),
    );
    // Taken without a battle, so that the ally has friendly ground under him and around him; an
    // earlier holder is overwritten.
    for (const cell of footing) holders[cellKey(cell)] = ally.id;
  }
  send(ally, ATTACKING, FOOTHOLD[0]);
  // Neither search can return the ally again, as he is both hostile to the city and allied to the
  // player.
  send(free.find((lord) => !isHostileCity(lord, city)) ?? free.find((lord) => !isAlly(lord)), DEFENDING, GATE);
}
