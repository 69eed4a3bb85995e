/*
 * Checks the siege rules on small hand-made beans: the geometry of the grid, the relations and
 * orders of cells, the path search, the progress of marches and the telling of results. The tables
 * are loaded once beforehand because refusals and outcomes are compared as finished texts. Times
 * are in milliseconds going in and in seconds coming out.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { CityMapBattleResultUpdate, CityMapInfoBean, CityMapPlayerInfoBean, MapMarchBean } from '@/protocol';
import { loadTables } from '../loadTablesFromDisk';
import { cellKey } from '../world/MapConst';
import { countPoints, orderFor, Relation, relationOf } from './cells';
import { progressOf, refusalOf } from './marches';
import { foughtIn, isVictor, outcomeText, sideIn } from './results';
import { SiegeConst } from './SiegeConst';
import { seekPath } from './seekPath';

const attacker = { playerId: 1, legionId: 7, nationId: 0, host: 2 };
/**
 * Shares every id with the attacker, so differing results come from the host alone.
 */
const defender = { ...attacker, host: 1 };
/**
 * Unless overridden, a cell that can be held, on the attackers' side.
 */
const cell = (values: Partial<CityMapInfoBean>) => CityMapInfoBean.create({ type: 19, host: 2, ...values });

beforeAll(loadTables);

it('lays the cells out from the top corner, and finds them again up to their edges', () => {
  const { grid } = SiegeConst;
  // With 19 cells a side the top corner lies 18 half-heights of 64 above the middle, at 1152.
  expect([grid.pointOf({ x: 0, y: 0 }), grid.pointOf({ x: 18, y: 0 })]).toEqual([
    { x: 0, y: 1152 },
    { x: 2304, y: 0 },
  ]);
  // The middle cell reaches 128 to the right, so 127 is still inside it and 129 is in the next
  // one.
  expect([127, 129].map((x) => grid.cellAt({ x, y: 0 }))).toEqual([
    { x: 9, y: 9 },
    { x: 10, y: 8 },
  ]);
  // The top cell ends at 1152 + 64 = 1216; one pixel higher gives the cell (-1, -1).
  expect(grid.has(grid.cellAt({ x: 0, y: 1217 }))).toBe(false);
});

describe('cells', () => {
  it.each([
    ['his own', attacker, { playerId: 1 }, Relation.OWN, 'move'],
    ["his legion's", attacker, { playerId: 2, legionId: 7 }, Relation.ALLY, 'move'],
    ["another attacker's, both without a nation", attacker, { playerId: 2 }, Relation.ENEMY, 'attack'],
    ["the defenders', though of his legion", attacker, { host: 1, legionId: 7 }, Relation.ENEMY, 'attack'],
    ["any defender's, to a defender", defender, { host: 1, playerId: 9 }, Relation.OWN, 'move'],
    ['a spawn cell', defender, { type: 23 }, Relation.SPAWN, undefined],
    ['a blocking cell', attacker, { type: 18 }, undefined, undefined],
  ])('%s', (_, viewer, values, relation, order) => {
    expect([relationOf(cell(values), viewer), orderFor(cell(values), viewer, false)]).toEqual([relation, order]);
    // Cells without an order stay without one even when burning.
    expect(orderFor(cell(values), viewer, true)).toBe(order && 'join');
  });

  it('count for the attackers unless defended, blocking or spawn cells', () => {
    const cells = [{ host: 0 }, { host: 1 }, { type: 18 }, { type: 22 }].map(cell);
    expect(countPoints(cells)).toEqual({ attack: 1, defend: 1 });
  });
});

describe('the path search', () => {
  // Rows are indexed by y, then x. A place outside them is `undefined` and so impassable, which
  // bounds the search.
  const way = (rows: string[], x: number, y: number) =>
    seekPath({ x: 0, y: 0 }, { x, y }, (place) => rows[place.y]?.[place.x] === '.').map(cellKey);

  // In the first case several ways take four steps. The neighbour order tries x + 1 before y + 1,
  // and a later way of equal length does not replace a known one.
  it.each([
    ['prefers x to y among equal ways', ['...', '...', '...'], 2, 2, ['1_0', '2_0', '2_1', '2_2']],
    ['goes round hostile ground, and may start and end on it', ['###', '...'], 2, 0, ['0_1', '1_1', '2_1', '2_0']],
    ['finds none across it', ['.#.'], 2, 0, []],
    ['counts the own cell as one', ['#'], 0, 0, ['0_0']],
  ])('%s', (_, rows, x, y, expected) => expect(way(rows, x, y)).toEqual(expected));
});

describe('marches', () => {
  // The march is first shown at 4000 and now is 5000. A rest until 7300 leaves 2.3 seconds on the
  // card, but the refusal rounds up to 3. The returning march ignores its `endTime`: it ends at
  // 4000 + 10000, so 9 seconds are left.
  it.each([
    [{ marchType: 6 }, { status: 6, left: 0 }, undefined],
    [{ marchType: 6, nextTime: 7300 }, { status: 100, left: 2.3, total: 10 }, '3秒后修整完毕'],
    [{ marchType: 11, endTime: 20_000 }, { status: 11, left: 15, total: 20 }, '部队行军中'],
    [{ type: 4, marchType: 6, endTime: 99_000 }, { status: 4, left: 9, total: 10 }, '部队行军中'],
  ])('%j', (values, progress, refusal) => {
    const march = MapMarchBean.create(values);
    expect(progressOf(march, 4000, 5000)).toMatchObject(progress);
    // An expected `undefined` passes through and demands that there be no refusal.
    expect(refusalOf(march, 5000)).toEqual(refusal && expect.stringContaining(refusal));
  });
});

describe('a result', () => {
  const result = CityMapBattleResultUpdate.create;
  const loner = { playerId: 1, legionId: 0, nationId: 0 };

  it('is no victory for one loser without a legion because the winner has none either', () => {
    // Both legion ids are 0 in the first case, so comparing them without the check for 0 would
    // make the loser a victor.
    const takenBy = (playerId: number, legionId = 0) => result({ legionId, cityMapInfoBean: cell({ playerId }) });
    expect([isVictor(takenBy(2), loner), isVictor(takenBy(1), loner), isVictor(takenBy(2, 7), attacker)]).toEqual([
      false,
      true,
      true,
    ]);
  });

  // `win` speaks for the attackers, so a defender's text is reversed; without a side the
  // attackers' text is used.
  it.each([
    ['attack', true, '西营战斗胜利，成功攻占西营'],
    ['attack', false, '西营战斗失败'],
    ['defend', true, '西营战斗失败'],
    ['defend', false, '西营战斗胜利，成功守住西营'],
    [undefined, true, '西营战斗胜利，成功攻占西营'],
  ] as const)('tells a lord on the side "%s" (the attackers won: %s) %s', (side, win, text) => {
    expect(outcomeText(result({ win, filedName: '西营' }), side)).toBe(text);
  });

  it('names its players by whole ids', () => {
    // Player 1 must not be found inside "12", as a plain substring search would.
    expect([1, 12].map((id) => foughtIn(result({ heroIds: '12#31' }), id))).toEqual([false, true]);
  });

  it("counts the cell's old holder among the defenders", () => {
    const attackList = [CityMapPlayerInfoBean.create({ playerId: 2, legionId: 7 })];
    const fought = result({ attackList, oldMapInfoBean: cell({ playerId: 1 }) });
    // The first viewer is both the old holder by player id and a legion mate of an attacker; the
    // attack list is tried first, so he counts as attacking.
    expect([attacker, loner, { ...loner, playerId: 3 }].map((viewer) => sideIn(fought, viewer))).toEqual([
      'attack',
      'defend',
      undefined,
    ]);
  });
});
