/*
 * Classifies the cells of a siege map and derives from that what a viewer sees and may do there.
 * The cell's type decides first, since spawn and blocking cells cannot be held; then its host, the
 * side holding it, is compared with the viewer's, and for attackers the player, legion and nation
 * ids as well. `relationOf` yields the look of a cell and `orderFor` its order, both resting on
 * `isAllied`. Nothing here keeps state, so the results must be worked out again when cells change.
 */
import type { CityMapInfoBean } from '@/protocol';
import { SiegeBattleFiledType, SiegeBattleTroopsBelongs } from '@/protocol/EnumType';
import { sumBy } from '../numbers';
import { texts } from '../text';
import { type Cell, cellKey } from '../world/MapConst';

const t = texts('SiegeBattle');
const { Defense_City } = SiegeBattleTroopsBelongs;

export interface Allegiance {
  playerId: number;
  legionId: number;
  nationId: number;
}

/** A lord and the side that he is on. */
export interface Viewer extends Allegiance {
  host: number | undefined;
}

/** How a cell looks to the player. */
export const Relation = { ENEMY: 1, ALLY: 2, OWN: 3, SPAWN: 4 } as const;
export type Relation = (typeof Relation)[keyof typeof Relation];

/** By `cellKey`. Blocking cells have no entry. */
export type RelationMap = ReadonlyMap<string, Cell & { type: Relation }>;

/** What a cell's pop-up offers. */
export type CellOrder = 'attack' | 'move' | 'join';

export interface Points {
  attack: number;
  defend: number;
}

type Kind = Pick<CityMapInfoBean, 'type'>;

/**
 * Relies on the four spawn types having consecutive numbers.
 */
export const isSpawn = ({ type }: Kind) =>
  type >= SiegeBattleFiledType.chushenggezi1 && type <= SiegeBattleFiledType.chushenggezi4;
const isBlocking = ({ type }: Kind) => type === SiegeBattleFiledType.zudanggezi;
export const isCity = ({ type }: Kind) => type === SiegeBattleFiledType.city;
/** Whether a side can hold it. */
export const isPoint = (cell: Kind) => !isSpawn(cell) && !isBlocking(cell);
export const isDefended = ({ host }: CityMapInfoBean) => host === Defense_City;
export const isSameCell = (a: Cell, b: Cell) => a.x === b.x && a.y === b.y;
export const kindName = ({ type }: Kind) => t.maybe(`siegebattle_filed.${type}`) ?? '';
/** The number of the square ring around `centre` in which a cell lies. */
export const ringOf = (cell: Cell, centre: Cell) => Math.max(Math.abs(cell.x - centre.x), Math.abs(cell.y - centre.y));

/** The same player, or one of his legion or nation. */
export function isAllied(other: Allegiance, { playerId, legionId, nationId }: Allegiance): boolean {
  if (other.playerId === playerId) return true;
  // An id of 0 stands for no legion or nation; without these checks two players who both lack one
  // would count as allies.
  return (legionId !== 0 && other.legionId === legionId) || (nationId !== 0 && other.nationId === nationId);
}

/** Whether the viewer's marches may cross it. */
export function isFriend(cell: CityMapInfoBean, viewer: Viewer): boolean {
  // Defenders share all their cells, whereas attackers pass only through those of allies.
  return isPoint(cell) && cell.host === viewer.host && (isDefended(cell) || isAllied(cell, viewer));
}

export function relationOf(cell: CityMapInfoBean, viewer: Viewer): Relation | undefined {
  if (isSpawn(cell)) return Relation.SPAWN;
  if (isBlocking(cell)) return undefined;
  // To a defender every defended cell is his own, whoever holds it, so he never sees `ALLY`.
  if (viewer.host === Defense_City) return isDefended(cell) ? Relation.OWN : Relation.ENEMY;
  // The side is tested before the alliance: a defended cell stays hostile to an attacker even if
  // its holder is in his legion.
  if (isDefended(cell) || !isAllied(cell, viewer)) return Relation.ENEMY;
  return cell.playerId === viewer.playerId ? Relation.OWN : Relation.ALLY;
}

export function relationsOf(cells: readonly CityMapInfoBean[], viewer: Viewer): RelationMap {
  return new Map(
    cells.flatMap((cell) => {
      const type = relationOf(cell, viewer);
      // The relations start at 1, so only `undefined` is dropped here.
      return type ? [[cellKey(cell), { x: cell.x, y: cell.y, type }] as const] : [];
    }),
  );
}

export function orderFor(cell: CityMapInfoBean, viewer: Viewer, isBurning: boolean): CellOrder | undefined {
  if (!isPoint(cell)) return undefined;
  // Burning outranks the relation, so friendly and hostile points alike offer joining.
  if (isBurning) return 'join';
  return isFriend(cell, viewer) ? 'move' : 'attack';
}

export function countPoints(cells: readonly CityMapInfoBean[]): Points {
  const points = cells.filter(isPoint);
  const defend = points.filter(isDefended).length;
  // Every point that is not defended counts for the attackers, including one with host 0.
  return { attack: points.length - defend, defend };
}

export const wallsOf = (cells: readonly CityMapInfoBean[]) => sumBy(cells, ({ walls }) => walls);
