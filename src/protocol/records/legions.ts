import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { PlayerInfoBean } from './player';

/** A bonus that a legion gives its members' soldiers. */
export const LegionAddBean = record('LegionAddBean', {
  /** `HP`, `DEF` or `ATK` of `LegionConstants`. */
  type: int,
  /** In hundredths of a percent. */
  value: int,
});
export type LegionAddBean = Infer<typeof LegionAddBean>;

export const LegionDonateBean = record('LegionDonateBean', {
  boom: int,
  contribution: int,
  curMax: int,
  curNum: int,
  type: int,
});
export type LegionDonateBean = Infer<typeof LegionDonateBean>;

/** The value of one legion level. */
export const LegionLvBean = record('LegionLvBean', { lv: int, value: int });
export type LegionLvBean = Infer<typeof LegionLvBean>;

/** One good of the legion's shop. */
export const LegionShopBean = record('LegionShopBean', {
  /** Pieces bought so far. */
  count: int,
  /** The stock; 0 or less for no limit. */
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

/** One legion. */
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
  /** Whether members may attack cities: 0 means yes. */
  isAtk: int,
  /** Whether players may apply: 0 means yes. */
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

/** One rank of a legion, and how many hold it. */
export const MemberTitleBean = record('MemberTitleBean', { currCount: int, maxCount: int, titleId: int });
export type MemberTitleBean = Infer<typeof MemberTitleBean>;

export const LegionMapCityBean = record('LegionMapCityBean', {
  /** The defenders' strength, against the attackers' `redSize`. */
  blueSize: int,
  boomName: string,
  cityId: int,
  cityName: string,
  cityType: int,
  legionEffectType: int,
  /** In hundredths of a percent. */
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

/** One entry of a legion's log, in markup. */
export const LegionEventBean = record('LegionEventBean', { content: string, time: long });
export type LegionEventBean = Infer<typeof LegionEventBean>;

/** A legion as a request has left it. */
export const LegionResponse = reply('LegionResponse', { legion: LegionBean });
export type LegionResponse = Infer<typeof LegionResponse>;

/** A page of legions. */
export const LegionListResponse = reply('LegionListResponse', {
  currPage: int,
  maxPage: int,
  legions: list(LegionBean),
});
export type LegionListResponse = Infer<typeof LegionListResponse>;

/** A page of a legion's members. */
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

/** The cities that a legion holds. */
export const LegionCityResponse = reply('LegionCityResponse', { cityList: list(LegionMapCityBean) });
export type LegionCityResponse = Infer<typeof LegionCityResponse>;

/** A page of a legion's log. */
export const LegionEventsResponse = reply('LegionEventsResponse', {
  currPage: int,
  maxPage: int,
  events: list(LegionEventBean),
});
export type LegionEventsResponse = Infer<typeof LegionEventsResponse>;
