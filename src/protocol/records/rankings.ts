/*
 * Describes the rows of the player, hero, nation and legion rankings and the replies that carry
 * them. The paged replies put the same three page counters before their rows. Values travel
 * without field names, in the order written here, so a field that is moved or inserted shifts
 * everything after it.
 */
import { type Infer, int, list, long, record, reply, string } from '../wire';
import { PlayerInfoBean } from './player';

/**
 * A row has no id for the hero or the player, only their names. With nothing set it takes 42
 * bytes: ten ints of 4 and one byte for each absent string.
 */
export const RankHeroBean = record('RankHeroBean', {
  growth: int,
  heroLv: int,
  heroName: string,
  intelli: int,
  jobTroop: int,
  manage: int,
  playerName: string,
  power: int,
  quality: int,
  rank: int,
  glamour: int,
  politics: int,
});
export type RankHeroBean = Infer<typeof RankHeroBean>;

/**
 * The place is called `ranking` here but `rank` in the hero and legion rows, so code shared
 * between the tables must allow for both.
 */
export const RankNationBean = record('RankNationBean', {
  cityCount: int,
  kingName: string,
  name: string,
  population: int,
  ranking: int,
  techLv: int,
  type: int,
  winCount: int,
  winRate: int,
});
export type RankNationBean = Infer<typeof RankNationBean>;

/**
 * `prestige` is a long of 8 bytes here, while `PlayerInfoBean` has an int under that name.
 */
export const RankLegionBean = record('RankLegionBean', {
  id: int,
  legionName: string,
  memberCount: int,
  nationId: int,
  prestige: long,
  rank: int,
  level: int,
  scores: int,
});
export type RankLegionBean = Infer<typeof RankLegionBean>;

/**
 * The rows are full player cards, so a change to `PlayerInfoBean` changes these bytes too.
 */
export const RankPlayerInfoResponse = reply('RankPlayerInfoResponse', {
  pageNo: int,
  pageSize: int,
  totalPage: int,
  beans: list(PlayerInfoBean),
});
export type RankPlayerInfoResponse = Infer<typeof RankPlayerInfoResponse>;

export const RankHeroInfoResponse = reply('RankHeroInfoResponse', {
  pageNo: int,
  pageSize: int,
  totalPage: int,
  beans: list(RankHeroBean),
});
export type RankHeroInfoResponse = Infer<typeof RankHeroInfoResponse>;

export const RankNationInfoResponse = reply('RankNationInfoResponse', {
  pageNo: int,
  pageSize: int,
  totalPage: int,
  beans: list(RankNationBean),
});
export type RankNationInfoResponse = Infer<typeof RankNationInfoResponse>;

export const RankLegionPageResponse = reply('RankLegionPageResponse', {
  pageNo: int,
  pageSize: int,
  totalPage: int,
  beans: list(RankLegionBean),
});
export type RankLegionPageResponse = Infer<typeof RankLegionPageResponse>;

/** All rows at once, unlike `RankLegionPageResponse`. */
export const RankLegionInfoResponse = reply('RankLegionInfoResponse', { beans: list(RankLegionBean) });
export type RankLegionInfoResponse = Infer<typeof RankLegionInfoResponse>;
