import { bool, float, type Infer, int, list, long, record, reply, string } from '../wire';
import { BattleStationBean } from './battles';
import { PlayerItem } from './common';

/** Nation 0 is the realm of those who have joined none. */
export const NationBean = record('NationBean', {
  announcement: string,
  capitalCityId: int,
  copper: long,
  currCityCount: int,
  currPosition: int,
  dayCopper: long,
  dayFood: long,
  desc: string,
  /** A short text that stands for the nation. */
  flag: string,
  food: long,
  icon: string,
  kingName: string,
  maxCityCount: int,
  name: string,
  nationId: int,
  /** The king's id; 0 unless he is a player. */
  playerId: int,
  population: int,
  /** A fraction, shown in percent. */
  rate: float,
  status: int,
  techLv: int,
  totalNationCount: int,
  type: int,
  /** A player's portrait if `playerId` names one, otherwise a hero's. */
  kingIcon: int,
  live: bool,
});
export type NationBean = Infer<typeof NationBean>;

export const NationInfoResponse = reply('NationInfoResponse', { nation: NationBean });
export type NationInfoResponse = Infer<typeof NationInfoResponse>;

/** All nations, those that ask for an alliance, or those that may be asked. */
export const NationListResponse = reply('NationListResponse', { nations: list(NationBean) });
export type NationListResponse = Infer<typeof NationListResponse>;

/** The enemy nations. */
export const NationsResponse = reply('NationsResponse', { nations: list(NationBean) });
export type NationsResponse = Infer<typeof NationsResponse>;

/** The allies; after granting a request, the nations that still ask. */
export const AllyListResponse = reply('AllyListResponse', { nationBeans: list(NationBean) });
export type AllyListResponse = Infer<typeof AllyListResponse>;

export const ChangeNationResponse = reply('ChangeNationResponse', {
  changeNeedGold: int,
  inLegion: bool,
  changeNationDesc: string,
  changeNeedItems: list(PlayerItem),
  nationBeans: list(NationBean),
});
export type ChangeNationResponse = Infer<typeof ChangeNationResponse>;

export const AttackCityBean = record('AttackCityBean', {
  cityId: int,
  /** The attackers' nation. */
  nationId: int,
  playerName: string,
  reportUrl: string,
  time: long,
  /** 1 for a captured city, 2 for one that only lost its defence. */
  type: int,
  legionId: int,
  legionName: string,
});
export type AttackCityBean = Infer<typeof AttackCityBean>;

/** One entry of the nation's news: a finished attack if there is one, else a siege under way. */
export const NationStatBean = record('NationStatBean', {
  acBean: AttackCityBean,
  bsBean: BattleStationBean,
  time: long,
});
export type NationStatBean = Infer<typeof NationStatBean>;

export const NationStatResponse = reply('NationStatResponse', {
  currPage: int,
  maxPage: int,
  beans: list(NationStatBean),
});
export type NationStatResponse = Infer<typeof NationStatResponse>;
