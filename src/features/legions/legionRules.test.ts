/*
 * Checks the legion rules that need no screen: member order, rights, names, recruiting, grades and
 * bonus lines. The tables are loaded from disk once, before the first case.
 */
import { beforeAll, expect, it } from 'vitest';
import { LegionBean, PlayerInfoBean } from '@/protocol';
import { legionNameFault } from '@/rules/legions/legionName';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { bonusLine, gradeOf, isRecruiting, rightsOver, sortMembers } from './legionRules';

beforeAll(loadTables);

const NOW = Date.UTC(2026, 0, 1);
const members = [
  { playerName: '甲', legionTitle: 5, level: 20, legionContribution: 9, lastlogintime: NOW - 60_000 },
  { playerName: '乙', legionTitle: 5, level: 40, legionContribution: 1, lastlogintime: NOW - 900_000, online: true },
  { playerName: '丙', legionTitle: 6, level: 30, legionContribution: 5, lastlogintime: NOW - 60_001 },
].map((member) => PlayerInfoBean.create(member));

it('sorts members by presence, level, contribution and rank', () => {
  const names = (order: number) =>
    sortMembers(members, order)
      .map(({ playerName }) => playerName)
      .join('');
  // By presence 乙 leads because he is online, and 甲 beats 丙 by a single millisecond. By rank 丙
  // leads with 6, and the tie at 5 goes to 乙, whose level is 40 against 20.
  expect([0, 1, 2, 3].map(names)).toEqual(['乙甲丙', '乙丙甲', '甲丙乙', '丙乙甲']);
});

it.each([
  ['the leader', 1, 7, { transfer: true, manage: true }],
  ['his deputy', 1, 6, { transfer: false, manage: true }],
  ['an officer', 1, 5, { transfer: false, manage: false }],
  ['the leader, on his own card', 2, 7, { transfer: false, manage: false }],
])('offers %s his rights', (_, playerId, legionTitle, rights) => {
  // The member is always player 2, so the last case has the viewer looking at himself: his rank
  // counts as 0, although he is the leader.
  expect(rightsOver(PlayerInfoBean.create({ playerId: 2 }), PlayerInfoBean.create({ playerId, legionTitle }))).toEqual(
    rights,
  );
});

it.each([
  ['', /不能为空.*3-8/],
  ['虎贲军', /没有改变/],
  ['虎贲', /长度/],
  ['一二三四五六七八九', /长度/],
  ['虎-贲', /特殊字符/],
  ['Tiger_08', /^$/],
])('judges the name "%s"', (name, fault) => {
  // A name without fault gives undefined, and toMatch needs a string. The lengths 2 and 9 lie just
  // outside the allowed 3 to 8.
  expect(legionNameFault(name, '虎贲军') ?? '').toMatch(fault);
});

it('stops only a legion without a city at five members', () => {
  // The limit is exclusive: four members without a city may still take one more, five may not. A
  // single city lifts it altogether.
  const recruits = (cityNum: number, currMember: number) => isRecruiting(LegionBean.create({ cityNum, currMember }));
  expect([recruits(0, 4), recruits(0, 5), recruits(1, 300)]).toEqual([true, false, true]);
});

it('writes grades and bonuses', () => {
  // The shares 0.7 and 0.3 belong to the better grade, so 70 and 30 of 100 sit on the borders and
  // 69 and 29 just below them.
  expect([70, 69, 30, 29].map((wall) => gradeOf(wall, 100).text)).toEqual(['高', '中', '中', '低']);
  // A cap of 0 counts as a share of 0, which avoids dividing by it.
  expect(gradeOf(5, 0).text).toBe('低');
  // The value 250 is in hundredths of a percent, hence 2.5%. Type 0 has no text and so gives no
  // line.
  expect([String(bonusLine(1, 250)), bonusLine(0, 0)]).toEqual(['士兵生命+2.5%', undefined]);
});
