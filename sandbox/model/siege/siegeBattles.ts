/*
 * Settles the battles for single cells of a besieged city and what follows from them. fightForCell
 * is the path through it: sidesAt gathers the two sides, contest fights and mails reports, then
 * the cell's holder changes, the result is broadcast, the marches halt, and takeCity ends the
 * siege if the city's own cell fell. The order matters, because the steps read and change the same
 * siege record and the same troops.
 */
import { type CityMapInfoBean, CityMapPlayerInfoBean } from '@/protocol';
import { isAllied, isCity, isDefended, isPoint, isSameCell, kindName } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { deeds, type Lord, type Realm } from '../../core';
import { npcArmy } from '../battle/armies';
import { fight, type Outcome } from '../battle/fight';
import { sendHome, updateMarch } from '../marches/marches';
import {
  ATTACKING,
  heroesIn,
  type March,
  marchArmy,
  marchesStationedIn,
  ownerOf,
  STATIONED,
} from '../marches/marchState';
import { conquestLine, highlighted, legionOf, logEvent } from '../nations/legions';
import { recordConquest } from '../nations/nationFeed';
import { proclaim } from '../social/herald';
import { sendMail } from '../social/mailbox';
import { type City, sizeOf, transferCity } from '../world/world';
import {
  allegianceOf,
  besieged,
  cellOf,
  cellsOf,
  isPicketed,
  picketsOf,
  siegeOf,
  siegesOf,
  troopOf,
  viewerOf,
  wallBonus,
} from './siegeMap';
import { announceMarch } from './siegeRecords';

declare module '../../core/deeds' {
  interface Deeds {
    /** For every lord on the winning side. */
    cellTaken: { cityId: number };
    cityTaken: { cityId: number };
  }
}

const GUARD = { units: 3, troopIds: [1, 2, 3], levelPerSize: 5, wallsPerSoldier: 4 };
const MERIT_PER_WALL = 0.1;

/**
 * A lord with several marches appears once, in the order of his first march, so the owner of the
 * leading march comes first.
 */
const lordsOf = (realm: Realm, marches: March[]) => [...new Set(marches.map((march) => ownerOf(realm, march)))];
const hasTroops = (realm: Realm, march: March) => heroesIn(realm, march).some(({ currTroop }) => currTroop > 0);

/** Defenders all stand together, attackers only with their legion and their nation. */
function areFoes(realm: Realm, one: March, other: March): boolean {
  // Attackers and defenders of the city are foes; of two marches on the same errand, only
  // attackers who are not allied are.
  if (one.errand !== other.errand) return true;
  return one.errand === ATTACKING && !isAllied(viewerOf(realm, one), viewerOf(realm, other));
}

/** Ends a march's way on a cell. */
export function halt(realm: Realm, march: March, { x, y }: Cell, restMs = 0): void {
  // Without a rest restUntil is 0. Clearing the sortie is what makes marchesHolding count the
  // march on its cell again.
  Object.assign(troopOf(realm, march), { at: { x, y }, restUntil: restMs && realm.now + restMs, sortie: undefined });
  updateMarch(realm, march, { post: { x, y } });
  announceMarch(realm, march);
}

/** Those who are on their way to the battle that a march began. */
export const joinersOf = (realm: Realm, cityId: number, battleId: number) =>
  marchesStationedIn(realm, cityId).filter((march) => troopOf(realm, march).sortie?.battleId === battleId);

export const marchesHolding = (realm: Realm, cityId: number, cell: Cell) =>
  marchesStationedIn(realm, cityId).filter((march) => {
    const { at, sortie } = troopOf(realm, march);
    // A march on a sortie still has its old cell in `at`, but does not hold it while it is away.
    return !sortie && isSameCell(at, cell);
  });

/**
 * The attackers are those who storm the cell, so a defender of the city who leads a sortie to win
 * a cell back stands here too. A battle goes by the id of the march that began it, which is how
 * the joiners are found.
 */
export function sidesAt(realm: Realm, leader: March, cell: Cell) {
  const joiners = joinersOf(realm, leader.target.id, leader.id).filter((march) => march !== leader);
  const joined = (attacks: boolean) => joiners.filter((march) => troopOf(realm, march).sortie?.attacks === attacks);
  // A beaten march falls back to its old cell, even if the other side has taken that meanwhile.
  const holders = marchesHolding(realm, leader.target.id, cell).filter((march) => areFoes(realm, march, leader));
  return { attackers: [leader, ...joined(true)], defenders: [...holders, ...joined(false)] };
}

function guardOf(city: City, cell: CityMapInfoBean) {
  const { units, troopIds, levelPerSize, wallsPerSoldier } = GUARD;
  // Rounded up, so any wall left gives at least one soldier: 500 walls in a city of size 3 make
  // 1500 / 4 = 375, at level 15.
  const count = Math.ceil((cell.walls * sizeOf(city)) / wallsPerSoldier);
  const order = { name: `${city.name}守军`, level: sizeOf(city) * levelPerSize, units, troopIds, count };
  return isDefended(cell) && isPoint(cell) ? [npcArmy({ ...order, seed: cell.id })] : [];
}

/** Puts the fall of the city itself into the two nations' feeds. */
function noteFall(realm: Realm, city: City, cell: CityMapInfoBean, attackers: March[], battle?: Outcome): void {
  const [victor] = lordsOf(realm, attackers);
  if (!victor || !isCity(cell)) return;
  // A victor without a legion name is recorded under his own.
  const { nationId, legionName = victor.name } = allegianceOf(victor);
  recordConquest(realm, { cityId: city.id, nationId, legionName, loserId: city.nationId, reportUrl: battle?.keep() });
}

/** Fights unless the cell stands empty, and mails the report; true if the attackers won. */
function contest(realm: Realm, city: City, cell: CityMapInfoBean, attackers: March[], defenders: March[]): boolean {
  const armiesOf = (marches: March[]) => marches.map((march) => marchArmy(realm, march));
  const guards = [...guardOf(city, cell), ...armiesOf(defenders)];
  // An empty cell falls without a battle, so there is no loot, no mail and no report to link.
  if (guards.length === 0) {
    noteFall(realm, city, cell, attackers);
    return true;
  }
  // Merit is rounded up: a cell with 45 walls brings 45 exp and 5 merit.
  const loot = { exp: cell.walls, merit: Math.ceil(cell.walls * MERIT_PER_WALL) };
  const outcome = fight(realm, armiesOf(attackers), guards, { field: 'city', loot });
  const { won } = outcome;
  if (won) noteFall(realm, city, cell, attackers, outcome);
  const tell = (marches: March[], title: string) => {
    // Lords without an account get no mail.
    for (const lord of lordsOf(realm, marches).filter(({ account }) => account)) {
      sendMail(lord, { title, text: outcome.summary(lord), report: outcome.keep(lord) });
    }
  };
  tell(attackers, `进攻${city.name}${won ? '胜利' : '失败'}`);
  tell(defenders, `防守${city.name}${won ? '失败' : '胜利'}`);
  return won;
}

function takeCity(realm: Realm, city: City, victor: Lord, victors: Lord[]): void {
  const { nationId, legionId, legionName } = allegianceOf(victor);
  // Sends home the marches stationed in the city, the winners' included, since the siege is over.
  for (const march of marchesStationedIn(realm, city.id)) sendHome(realm, march);
  delete siegesOf(realm)[city.id];
  transferCity(realm, city.id, { nationId, legionId, legionName, dukeId: victor.id });
  const legion = legionOf(victor);
  if (legion) logEvent(legion, realm.now, conquestLine(highlighted(victor.name), city));
  proclaim(realm, `捷报：${victor.name}率军攻克${city.name}！`);
  // The city goes to the leader's owner alone, but the deed counts for the lords who fought beside
  // him as well.
  for (const lord of victors) deeds.emit(lord, 'cityTaken', { cityId: city.id });
}

function announceResult(realm: Realm, city: City, old: CityMapInfoBean, win: boolean, sides: [Lord[], Lord[]]): void {
  // Read again after the holder has changed, so that the broadcast carries the cell both before
  // and after. This has to happen before takeCity deletes the siege.
  const cell = cellOf(realm, city, old);
  const [attackList, defendList] = sides.map((lords) =>
    lords.map((lord) => CityMapPlayerInfoBean.create(allegianceOf(lord))),
  );
  realm.broadcast('CityMapBattleResultUpdate', {
    ...{
      cityId: city.id,
      x: cell.x,
      y: cell.y,
      cityMapInfoBean: cell,
      oldMapInfoBean: old,
      win,
      attackList,
      defendList,
    },
    atkNum: wallBonus(cellsOf(realm, city)),
    filedName: isCity(cell) ? city.name : kindName(cell),
    heroIds: sides.flatMap((lords) => lords.map(({ id }) => id)).join('#'),
    legionId: cell.legionId,
    timer: realm.now,
  });
  if (win && isPicketed(cell))
    realm.broadcast('CityMapNpcUpdate', { cityId: city.id, npcList: picketsOf(realm, city) });
}

/** The winners rest on the cell. Beaten defenders go home, and beaten attackers back to where they set out. */
export function fightForCell(realm: Realm, leader: March, place: Cell): void {
  const city = besieged(realm, leader);
  // Kept from before the fight, for the broadcast and for the check whether the city itself fell.
  const old = cellOf(realm, city, place);
  const { attackers, defenders } = sidesAt(realm, leader, place);
  const [victor, victors] = [ownerOf(realm, leader), lordsOf(realm, attackers)];
  const won = contest(realm, city, old, attackers, defenders);
  const { holders } = siegeOf(realm, city.id);
  // A cell won by an attacker is entered under the leader's owner. One won back by a defender
  // loses its entry, and a failed assault changes nothing.
  if (won && leader.errand === ATTACKING) holders[cellKey(place)] = victor.id;
  else if (won) delete holders[cellKey(place)];

  announceResult(realm, city, old, won, [victors, lordsOf(realm, defenders)]);
  if (won) for (const lord of victors) deeds.emit(lord, 'cellTaken', { cityId: city.id });
  // On defeat `at` is still the cell that the march set out from, as a sortie leaves it untouched.
  // Attackers have to rest whether they won or lost.
  for (const march of attackers) halt(realm, march, won ? place : troopOf(realm, march).at, SiegeConst.REST_MS);
  // Defenders who came to help are placed on the cell too, without a rest. If the cell was lost,
  // the rout below sends them home.
  for (const march of defenders) halt(realm, march, place);
  if (won && isCity(old)) takeCity(realm, city, victor, victors);

  // A lost cell routs its defenders whatever they have left. Any other march goes home only when
  // none of its heroes has troops, so a beaten attacker with survivors stays in the siege.
  const isRouted = (march: March) => (won && defenders.includes(march)) || !hasTroops(realm, march);
  for (const march of [...attackers, ...defenders].filter(isRouted)) {
    // The city's fall, or a player's leaving, may already have sent it home.
    if (march.status === STATIONED) sendHome(realm, march);
  }
}
