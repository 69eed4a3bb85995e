/*
 * Checks a hero's attributes, troop limit, battle value and persuasion coefficient, and the radar
 * chart's limit, with troop data from the real game tables. Each case names only what differs from
 * a plain hero, and the helper fills in the other bonuses as zero.
 */
import { beforeAll, expect, test } from 'vitest';
import { HeroBean, PlayerEquipBean } from '@/protocol';
import { initRules } from '../initRules';
import { loadTables } from '../loadTablesFromDisk';
import { radarFraction } from './HeroPropertyDrawSix';
import { type HeroBonuses, HeroUtil } from './HeroUtil';

interface Case {
  hero?: Partial<HeroBean>;
  piece?: Partial<PlayerEquipBean>;
  techs?: Record<number, number>;
  lord?: Partial<HeroBonuses['lord']>;
}

function bonuses({ piece, techs = {}, lord }: Case): HeroBonuses {
  return {
    worn: [PlayerEquipBean.create(piece)],
    techValue: (type) => techs[type] ?? 0,
    lord: { soldierlimit: 0, rankAtk: 0, rankDef: 0, ...lord },
  };
}

beforeAll(() => loadTables().then(initRules));

test('an attribute counts equipment only when it is passed', () => {
  const hero = HeroBean.create({ power: 50, powerAdd: 5 });
  const worn = [10, 7].map((powerAdd) => PlayerEquipBean.create({ powerAdd, manageAdd: 99 }));
  expect([HeroUtil.getPower(hero), HeroUtil.getPower(hero, worn)]).toEqual([55, 72]);
});

// The plain hero leads 100 + 20 * 10 + 3 * 60 = 480. In the fourth case 200 * 10050 / 10000 is
// exactly 201, where 200 * 1.005 would fall just short and lose a troop. In the last, the
// technology's 10% applies to 60 without the equipment: 300 + 3 * (100 + 6) = 618.
test.each<[number, Case]>([
  [480, {}],
  [504, { lord: { soldierlimit: 500 } }],
  [534, { lord: { soldierlimit: 500 }, techs: { 26: 30 } }],
  [201, { hero: { level: 2, manage: 20, manageAdd: 0 }, lord: { soldierlimit: 50 } }],
  [618, { piece: { manageAdd: 40 }, techs: { 6: 10 } }],
])('a hero leads %i troops with %j', (troops, given) => {
  const hero = HeroBean.create({ level: 10, manage: 50, manageAdd: 10, ...given.hero });
  expect(HeroUtil.getMaxTroop(hero, bonuses(given))).toBe(troops);
});

// The piece adds one point each through attack, defence and health, hence 98. The cases with
// defendAdd 50 show that equipment alone gives no value without a known troop or any soldiers.
test.each<[number, Case]>([
  [95, {}],
  [96, { techs: { 7: 2 } }],
  [142, { techs: { 11: 50 } }],
  [95, { techs: { 12: 50, 13: 50, 14: 50 } }],
  [98, { piece: { attackAdd: 10, defendAdd: 1, hpAdd: 20 } }],
  [96, { lord: { rankDef: 1_000_000 } }],
  [0, { hero: { troopId: 99 }, piece: { defendAdd: 50 } }],
  [0, { hero: { currTroop: 0 }, piece: { defendAdd: 50 } }],
  [0, { hero: { status: 5 } }],
  [0, { hero: { status: 13 } }],
  [0, { hero: { fiefId: 0 } }],
])('the battle value of 100 infantry is %i with %j', (value, given) => {
  const hero = HeroBean.create({ troopId: 1, currTroop: 100, fiefId: 1, ...given.hero });
  expect(HeroUtil.getHeroBattleValue(hero, bonuses(given))).toBe(value);
});

test('each troop type has its own technology', () => {
  // The lookup returns the technology's own number, so each fraction shows which one was read;
  // type 5 has none.
  const values = [1, 2, 3, 4, 5].map((troopType) => HeroUtil.getTroopTechValue(troopType, (tech) => tech));
  expect(values).toEqual([0.11, 0.13, 0.12, 0.14, 0]);
});

test('the persuasion coefficient may be negative', () => {
  const persuader = HeroBean.create({ glamour: 70, glamourAdd: 10 });
  expect([120, 200].map((growth) => HeroUtil.getSuccess(persuader, HeroBean.create({ growth })))).toEqual([60, -20]);
});

test('a radar axis is never overdrawn', () => {
  expect([radarFraction(300, 285, 15), radarFraction(142, 285, 70)]).toEqual([1, 142 / 285]);
});
