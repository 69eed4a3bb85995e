/*
 * Checks the pure decisions behind the nation screens: who may manage, what a title offers, how
 * ranks form rows, what bars a move or a founding, and when the next invasion comes. Small beans
 * are built by hand and the functions called directly, without views or a server. Text keys are
 * compared as they are, so renaming one in the code breaks the matching case.
 */
import { expect, it } from 'vitest';
import {
  CreateNationBean,
  CreateNationResponse,
  CreateNationTime,
  NationBean,
  PlayerInfoBean,
  SimpleCityBean,
  TitleBean,
  TitleFightRankBean,
  TitleInfoResponse,
} from '@/protocol';
import { pyramid } from '@/rules/nations/pyramid';
import { HOUR_MS } from '@/rules/time';
import { changeObstacle } from './allegiance';
import { foundingObstacle, nextInvasion } from './founding';
import { ladderOf, mayManage, offerFor } from './offices';

/**
 * The player has id 7 unless a case overrides it; a nation with playerId 7 therefore has him as
 * king.
 */
const player = (fields: Partial<PlayerInfoBean>) => PlayerInfoBean.create({ playerId: 7, ...fields });
const title = (titleId: number) => TitleBean.create({ titleId });
/**
 * The common state: the player holds title 2, the offices have fixed ids, and title 101 is the one
 * military record.
 */
const titles = TitleInfoResponse.create({
  ...{ daChenXiangJieId: 14, taishiJieId: 13, taifuJieId: 12, situJieId: 11, daDuduJieId: 101 },
  currTitle: title(2),
  nextTitles: [20, 3, 1, 2, 12].map(title),
  fightRanks: [TitleFightRankBean.create({ titleId: 101 })],
});

// Kingship goes by playerId, the other offices by title id. Title 12 sits just below the lowest
// civil one that may manage. In the last case the player is both king and chancellor, yet nation 0
// refuses him.
it.each([
  ['the king', { nationId: 1, playerId: 7 }, {}, true],
  ['the chancellor', { nationId: 1 }, { titleId: 14 }, true],
  ['the grand preceptor', { nationId: 1 }, { titleId: 13 }, true],
  ['the chief general', { nationId: 1 }, { titleFightId: 101 }, true],
  ['the grand tutor', { nationId: 1 }, { titleId: 12 }, false],
  ['anyone in the default realm', { nationId: 0, playerId: 7 }, { titleId: 14 }, false],
])('the right to manage: %s', (_, nation, lord, expected) => {
  expect(mayManage(player(lord), NationBean.create(nation), titles)).toBe(expected);
});

it('grants nothing for a chief general of whom there is no record', () => {
  // Only the general's data change; the civil office ids stay. Title 1 is none of those, so a true
  // result could come only from the missing general.
  const vacant = TitleInfoResponse.create({ ...titles, fightRanks: [], daDuduJieId: 0 });
  expect(mayManage(player({ titleId: 1 }), NationBean.create({ nationId: 1 }), vacant)).toBe(false);
});

it('offers nothing for a passed title or the last one', () => {
  // In the order sent, 12 follows 2, yet 3 is expected to be the promotion, so the ladder must not
  // rely on that order. Title 1 lies behind the player and 20 is the last, hence nothing for both.
  const offers = [1, 2, 3, 12, 20].map((id) => offerFor(title(id), titles, ladderOf(titles)));
  expect(offers).toEqual(['nothing', 'salary', 'promotion', 'election', 'nothing']);
});

it.each([
  [
    [2, 1],
    [[1], [2]],
  ],
  [
    [9, 8, 7, 6, 5, 4, 3, 2, 1],
    [[1], [2, 3, 4], [5, 6, 7, 8], [9]],
  ],
])('cuts the ranks %j into a pyramid', (ranks, rows) => {
  // The ranks go in from highest number to lowest and must come out ascending, row by row.
  expect(pyramid(ranks.map((rank) => ({ rank }))).map((row) => row.map(({ rank }) => rank))).toEqual(rows);
});

// The player's own nation is 1. The first two cases also have legion rank 1, which would bar the
// move by itself, so they fix that the nation is judged before the legion.
it.each([
  [1, 1, 'nation_change.自己国家'],
  [0, 1, 'nation_change.大汉'],
  [2, 1, 'nation_change.换国必须退出军团'],
  [2, 0, undefined],
])('a move to nation %i with legion rank %i meets %s', (nationId, legionTitle, key) => {
  expect(changeObstacle(NationBean.create({ nationId }), 1, player({ legionTitle }))).toBe(key);
});

// The capital to be founded is city 11. The first case fails on all three counts and the second on
// two, which fixes the order: holding the capital, then leading the legion, then not belonging to
// that nation already.
it.each([
  [12, { legionTitle: 1, nationId: 10 }, 'nation_create.未占领都城提示'],
  [11, { legionTitle: 1, nationId: 10 }, 'nation_create.非军团长不能开启建国'],
  [11, { legionTitle: 7, nationId: 10 }, 'nation_create.不能建立所属国家'],
  [11, { legionTitle: 7, nationId: 1 }, undefined],
])('founding with city %i as %j meets %s', (id, lord, key) => {
  const page = CreateNationResponse.create({ myCapitalCitys: [SimpleCityBean.create({ id })] });
  expect(foundingObstacle(NationBean.create({ nationId: 10, capitalCityId: 11 }), page, player(lord))).toBe(key);
});

it('takes the first future invasion in the order sent', () => {
  const page = CreateNationResponse.create({
    myCreateNation: CreateNationBean.create({ startTime: HOUR_MS }),
    createNationTimeList: [5, 53, 29].map((hour) => CreateNationTime.create({ hour, min: 30 })),
  });
  // The start is at hour 1, so the invasions fall at hours 6.5, 54.5 and 30.5. At exactly 6.5 the
  // first no longer counts as future, and 54.5 is chosen although 30.5 is sooner, because it was
  // sent earlier. At 54.5 none is left.
  const next = [0, 6.5, 54.5].map((hours) => nextInvasion(page, hours * HOUR_MS));
  expect(next).toEqual([6.5 * HOUR_MS, 54.5 * HOUR_MS, undefined]);
});
