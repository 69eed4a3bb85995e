import { CityMapInfoBean, SiegeBattleTroopsBelongs } from '@/protocol';
import { isCity, isSpawn, type RelationMap, relationsOf } from '@/rules/siege/cells';
import { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { texts } from '@/rules/text';
import type { Cell } from '@/rules/world/MapConst';

const t = texts('SiegeBattle');
const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;

export const GRID = new SiegeGrid(10);
export const CITY: Cell = { x: 5, y: 5 };
const WALLS = 1000;
const NOBODY = -1;

/** The cells' kinds, a row for each y. */
const mapData = [
  [19, 19, 19, 19, 22, 19, 19, 20, 19, 19],
  [19, 19, 20, 19, 19, 19, 19, 19, 19, 19],
  [19, 19, 19, 19, 19, 19, 19, 19, 19, 27],
  [24, 19, 19, 13, 19, 19, 19, 19, 27, 35],
  [19, 19, 19, 19, 19, 19, 19, 19, 19, 23],
  [19, 19, 18, 19, 19, 9, 19, 19, 19, 19],
  [19, 19, 18, 18, 19, 19, 19, 19, 19, 19],
  [19, 19, 19, 19, 5, 19, 19, 19, 19, 5],
  [19, 19, 21, 19, 19, 19, 19, 21, 19, 19],
  [19, 19, 19, 19, 19, 25, 19, 19, 19, 19],
];

/** What the defenders still hold outside the city, as x_y. */
const defendmap = ['6_3', '6_4', '6_6', '7_3', '7_4', '7_5', '7_6', '8_5'];

export interface Owner {
  playerId: number;
  playerName: string | undefined;
}

export const systemOwner = (): Owner => ({ playerId: NOBODY, playerName: t('siegebattleGuide.系统') });

/** The map as the siege begins. Chance deals the attackers' cells out between the player and his allies. */
export function openingCells({ playerId, playerName }: Owner): CityMapInfoBean[] {
  return mapData.flatMap((row, y) =>
    row.map((type, x) => {
      const isHeld = defendmap.includes(`${x}_${y}`) || isSpawn({ type }) || isCity({ type });
      const owner = !isHeld && Math.random() < 0.5 ? { playerId, playerName } : systemOwner();
      const host = isHeld ? Defense_City : Attack_City;
      return CityMapInfoBean.create({ x, y, type, host, ...owner, nationId: NOBODY, walls: WALLS });
    }),
  );
}

/** The player attacks, and every other attacker is of his nation. */
export const openingRelations = (cells: readonly CityMapInfoBean[], { playerId }: Owner): RelationMap =>
  relationsOf(cells, { playerId, host: Attack_City, legionId: 0, nationId: NOBODY });
