/*
 * Declares the shapes for legions: the legion itself, its members and applicants, its cities and
 * its event log. `LegionBean` is the centre and nests the donations, shop, bonuses and levels, so
 * both a single legion and each entry of a legion list have room for all of them. The long lists
 * come in pages, with `currPage` and `maxPage` beside the entries; applicants and cities come
 * without paging.
 */
import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { PlayerInfoBean } from './player';

/** A bonus that a legion gives its members' soldiers. */
export const LegionAddBean = record('LegionAddBean', {
  /** `HP`, `DEF` or `ATK` of `LegionConstants`. */
  type: int,
  /** 100 is 1%. */
  value: int,
});
export type LegionAddBean = Infer<typeof LegionAddBean>;

/**
 * One way to donate, told apart by `type`; `curNum` is counted against `curMax`.
 */
export const LegionDonateBean = record('LegionDonateBean', {
  boom: int,
  contribution: int,
  curMax: int,
  curNum: int,
  type: int,
});
export type LegionDonateBean = Infer<typeof LegionDonateBean>;

export const LegionLvBean = record('LegionLvBean', { lv: int, value: int });
export type LegionLvBean = Infer<typeof LegionLvBean>;

/**
 * Stock has to be worked out: with `countMax` 5 and `count` 3, two are left. With `countMax` 0 the
 * same subtraction gives -3, so test for a positive limit first.
 */
export const LegionShopBean = record('LegionShopBean', {
  /** Sold already, out of `countMax`. */
  count: int,
  /** Unlimited unless positive. */
  countMax: int,
  icon: string,
  id: int,
  itemId: string,
  /** Lower legions cannot buy it. */
  lv: int,
  moneyType: int,
  price: int,
});
export type LegionShopBean = Infer<typeof LegionShopBean>;

/**
 * Beware of `isAtk` and `isJoin`: they are numbers in which 0 permits, so a plain truth test reads
 * them backwards. `changeName` and `aapply` are real booleans.
 */
export const LegionBean = record('LegionBean', {
  announce: string,
  currMember: int,
  id: int,
  leaderName: string,
  maxMember: int,
  name: string,
  nationId: int,
  nationRank: int,
  prestige: long,
  worldRank: int,
  changeName: bool,
  level: int,
  cityNum: int,
  contribution: long,
  exp: int,
  /** 0 lets members attack cities, 1 forbids it. */
  isAtk: int,
  /** 0 lets players apply, 1 forbids it. */
  isJoin: int,
  leaderCityId: int,
  maxExp: int,
  /** The player's application is pending. */
  aapply: bool,
  donateList: list(LegionDonateBean),
  shopList: list(LegionShopBean),
  addList: list(LegionAddBean),
  levelList: list(LegionLvBean),
});
export type LegionBean = Infer<typeof LegionBean>;

/**
 * How many members hold a title, against how many may.
 */
export const MemberTitleBean = record('MemberTitleBean', { currCount: int, maxCount: int, titleId: int });
export type MemberTitleBean = Infer<typeof MemberTitleBean>;

/**
 * `legionEffectVal` is in hundredths of a percent: 250 means 2.5%, a factor of 0.025, so divide by
 * 10000 before multiplying.
 */
export const LegionMapCityBean = record('LegionMapCityBean', {
  /** The defenders' strength, against the attackers' `redSize`. */
  blueSize: int,
  boomName: string,
  cityId: int,
  cityName: string,
  cityType: int,
  legionEffectType: int,
  /** 100 is 1%. */
  legionEffectVal: int,
  maxRoad: int,
  maxWall: int,
  redSize: int,
  road: int,
  wall: int,
  x: int,
  y: int,
});
export type LegionMapCityBean = Infer<typeof LegionMapCityBean>;

/** `content` is markup. */
export const LegionEventBean = record('LegionEventBean', { content: string, time: long });
export type LegionEventBean = Infer<typeof LegionEventBean>;

export const LegionResponse = reply('LegionResponse', { legion: LegionBean });
export type LegionResponse = Infer<typeof LegionResponse>;

export const LegionListResponse = reply('LegionListResponse', {
  currPage: int,
  maxPage: int,
  legions: list(LegionBean),
});
export type LegionListResponse = Infer<typeof LegionListResponse>;

/**
 * Serves two purposes, a page of members and the result of a promotion, so `bean` has a meaning
 * only in the second case.
 */
export const LegionMembersResponse = reply('LegionMembersResponse', {
  /** After a promotion: the promoted member. */
  bean: PlayerInfoBean,
  currPage: int,
  maxPage: int,
  legionTitleBeans: list(MemberTitleBean),
  members: list(PlayerInfoBean),
});
export type LegionMembersResponse = Infer<typeof LegionMembersResponse>;

export const LegionApplysResponse = reply('LegionApplysResponse', { applyers: list(PlayerInfoBean) });
export type LegionApplysResponse = Infer<typeof LegionApplysResponse>;

export const LegionCityResponse = reply('LegionCityResponse', { cityList: list(LegionMapCityBean) });
export type LegionCityResponse = Infer<typeof LegionCityResponse>;

export const LegionEventsResponse = reply('LegionEventsResponse', {
  currPage: int,
  maxPage: int,
  events: list(LegionEventBean),
});
export type LegionEventsResponse = Infer<typeof LegionEventsResponse>;
