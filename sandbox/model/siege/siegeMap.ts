/*
 * Works out the map of a siege around a city and keeps what changes on it. The kind and walls of a
 * cell are computed on each call from its place and the city; what is stored, per city, is who has
 * taken a cell and where the troop of each march stands. `cellOf` joins the two, and the full map
 * and the pickets are built on it, so a capture shows in them at the next call. `siegeOf` and
 * `troopOf` create their entry on first use and hand out the stored object, which callers change
 * in place.
 */
import { CityMapInfoBean, SiegeBattleFiledType as Kind, MapNpcAtkBean, SiegeBattleTroopsBelongs } from '@/protocol';
import { isCity, isDefended, isPoint, isSameCell, ringOf, type Viewer, wallsOf } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { random } from '../../../content/pipeline/random';
import { type Lord, type Realm, realmState } from '../../core';
import { profileOf } from '../lord/profile';
import { ATTACKING, type March, ownerOf } from '../marches/marchState';
import { type City, cityById, sizeOf } from '../world/world';

const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;
const { grid, TOWN_REACH } = SiegeConst;

export const SEAT: Cell = { x: 9, y: 9 };
/** Where the attackers arrive. */
export const CAMP: Cell = { x: 9, y: 15 };
/** In the order of their kinds. */
const SPAWNS: readonly Cell[] = [{ x: 9, y: 3 }, { x: 15, y: 9 }, { x: 3, y: 9 }, CAMP];
/**
 * The position in this list gives a picket its id and its type: the six types run 1, 2, 3, 4, 1,
 * 2.
 */
const PICKETS: readonly Cell[] = [
  { x: 9, y: 13 },
  { x: 13, y: 9 },
  { x: 5, y: 9 },
  { x: 9, y: 5 },
  { x: 9, y: 10 },
  { x: 10, y: 9 },
];
/**
 * A kind that is listed more often is drawn more often: three of the 20 entries are `shuling`.
 * Kinds are not stored, so a change here also redraws the ground of sieges under way.
 */
const COUNTRYSIDE = [
  ...[Kind.longtian, Kind.longtian, Kind.dalongtian, Kind.dalongtian, Kind.shuling, Kind.shuling, Kind.shuling],
  ...[Kind.senling, Kind.senling, Kind.zudanggezi, Kind.zudanggezi, Kind.zeibingyingdi1, Kind.zeibingyingdi2],
  ...[Kind.huangjinshanying, Kind.huangjinshanzhai, Kind.huangjinyingzhang, Kind.huangjinyingdi],
  ...[Kind.jintiekuang, Kind.jingtiekuang, Kind.wujingkuang],
];
const SETTLED_SHARE = 0.5;
/** For each size of city. */
const WALLS = { seat: 400, town: 100, country: 20 };
/**
 * Multiplied by the share of the walls still defended: with half of the total left, 30 * 0.5 gives
 * 15.
 */
const FULL_WALLS_BONUS = 30;

/** A way that a march is on. */
export interface Sortie {
  to: Cell;
  startTime: number;
  endTime: number;
  /** The march that began the battle at its end; absent on a move over friendly ground. */
  battleId?: number;
  attacks?: boolean;
}

export interface Troop {
  /**
   * Setting out leaves this as it is, so during a sortie it is the cell of departure.
   */
  at: Cell;
  /**
   * No new way is begun while this lies in the future; 0 means no rest.
   */
  restUntil: number;
  sortie?: Sortie;
}

interface Siege {
  /** The lord who has taken a cell from the defenders, by `cellKey`. */
  holders: Record<string, number>;
  /** By march. */
  troops: Record<number, Troop>;
}

export const siegesOf = realmState('sieges', (): Record<number, Siege> => ({}));

export function siegeOf(realm: Realm, cityId: number): Siege {
  const sieges = siegesOf(realm);
  sieges[cityId] ??= { holders: {}, troops: {} };
  return sieges[cityId];
}

export const hostOf = ({ errand }: March) => (errand === ATTACKING ? Attack_City : Defense_City);

/**
 * A new troop's `at` is the shared `CAMP` or `SEAT` object itself, so replace it whole: changing
 * its x or y would move the constant.
 */
export function troopOf(realm: Realm, march: March): Troop {
  const { troops } = siegeOf(realm, march.target.id);
  const troop = troops[march.id] ?? { at: march.errand === ATTACKING ? CAMP : SEAT, restUntil: 0 };
  troops[march.id] = troop;
  return troop;
}

export function besieged(realm: Realm, { target }: March): City {
  const city = cityById(realm, target.id);
  if (!city) throw new Error(`There is no city ${target.id}`);
  return city;
}

export function allegianceOf(lord: Lord) {
  const { legionId, legionName, nationId } = profileOf(lord);
  return { playerId: lord.id, playerName: lord.name, legionId, legionName, nationId };
}

export const viewerOf = (realm: Realm, march: March): Viewer => ({
  ...allegianceOf(ownerOf(realm, march)),
  host: hostOf(march),
});

/** The town, the ground before its walls and the four roads are open; the rest is countryside. */
function kindAt(city: City, place: Cell): number {
  // Spawns come first because they lie on the roads and would otherwise turn out as open ground.
  const spawn = SPAWNS.findIndex((cell) => isSameCell(cell, place));
  if (spawn >= 0) return Kind.chushenggezi1 + spawn;
  if (isSameCell(place, SEAT)) return Kind.city;
  const isOpen = ringOf(place, SEAT) <= TOWN_REACH + 2 || place.x === SEAT.x || place.y === SEAT.y;
  // The seed names the city and the cell, so repeated calls agree on a kind that is nowhere saved.
  const dice = random(`siege ${city.id} ${cellKey(place)}`);
  return !isOpen && dice.chance(SETTLED_SHARE) ? dice.pick(COUNTRYSIDE) : Kind.suijigezi;
}

function wallsAt(cell: Cell & { type: number }): number {
  if (!isPoint(cell)) return 0;
  if (isCity(cell)) return WALLS.seat;
  return ringOf(cell, SEAT) <= TOWN_REACH ? WALLS.town : WALLS.country;
}

/**
 * A cell without a holder, or whose holder is not found, counts as the garrison's. Walls grow with
 * the city: the seat of a capital has 400 * 6 = 2400, that of a fort 400.
 */
export function cellOf(realm: Realm, city: City, { x, y }: Cell): CityMapInfoBean {
  const cell = { x, y, id: grid.indexOf({ x, y }), type: kindAt(city, { x, y }) };
  const holder = realm.lordById(siegesOf(realm)[city.id]?.holders[cellKey(cell)] ?? 0);
  const owner = holder
    ? { ...allegianceOf(holder), host: Attack_City }
    : { nationId: city.nationId, playerName: `${city.name}守军`, host: Defense_City };
  return CityMapInfoBean.create({ ...cell, ...owner, walls: wallsAt(cell) * sizeOf(city) });
}

export const cellsOf = (realm: Realm, city: City): CityMapInfoBean[] =>
  Array.from({ length: grid.size ** 2 }, (_, index) =>
    cellOf(realm, city, { x: index % grid.size, y: Math.floor(index / grid.size) }),
  );

/** In percent; it falls with the walls. */
export const wallBonus = (cells: readonly CityMapInfoBean[]) =>
  Math.round((FULL_WALLS_BONUS * wallsOf(cells.filter(isDefended))) / wallsOf(cells));

export const isPicketed = (place: Cell) => PICKETS.some((cell) => isSameCell(cell, place));

/** The garrison's pickets, who stand on the roads for as long as it holds their cells. */
export const picketsOf = (realm: Realm, city: City): MapNpcAtkBean[] =>
  PICKETS.map((cell, id) => MapNpcAtkBean.create({ ...cell, id, type: (id % 4) + 1 })).filter((npc) =>
    isDefended(cellOf(realm, city, npc)),
  );
