import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { BufferBean } from './common';

/** A player's card: the player's own, or that of anyone shown in a list. */
export const PlayerInfoBean = record('PlayerInfoBean', {
  cityCount: int,
  currExp: int,
  fiefCount: int,
  /** Renown (声望), which is the resource "prestige". */
  honor: int,
  iconId: int,
  legionFlag: string,
  legionName: string,
  /** A rank of `LegionConstants`. */
  legionTitle: int,
  level: int,
  nationId: int,
  needExp: int,
  office: int,
  playerId: int,
  playerName: string,
  /** Merit (战功), which is the resource "contribution". */
  prestige: int,
  progress: int,
  rank: int,
  titleName: string,
  maxTrainPlace: int,
  legionId: int,
  maxHeroCount: int,
  extNationId: int,
  cityId: int,
  createtime: long,
  /** The fief's, not a field's. */
  filedName: string,
  lastlogintime: long,
  legionContribution: int,
  legionMoney: int,
  /** Persuasions paid with legion money so far; each makes the next dearer. */
  legionParNum: int,
  online: bool,
  /** In ten-thousandths, as are `rankDef` and `soldierlimit`. */
  rankAtk: int,
  rankDef: int,
  revengeGold: int,
  /** Free revenge attacks left. */
  revengeNum: int,
  soldierlimit: int,
  /** The military office; 0 for none. */
  titleFightId: int,
  titleFightName: string,
  /** The civil office. */
  titleId: int,
  /** True once the player has recharged. */
  firstCharge: bool,
});
export type PlayerInfoBean = Infer<typeof PlayerInfoBean>;

/** The answer to a search by name. */
export const PlayerInfoResponse = reply('PlayerInfoResponse', { bean: PlayerInfoBean });
export type PlayerInfoResponse = Infer<typeof PlayerInfoResponse>;

/** The player's own card, replaced whole. */
export const PlayerInfoUpdate = record('PlayerInfoUpdate', { playerInfo: PlayerInfoBean });
export type PlayerInfoUpdate = Infer<typeof PlayerInfoUpdate>;

/** A player name that the server offers or has checked. */
export const PlayerNameResponse = reply('PlayerNameResponse', { playerName: string, exist: bool });
export type PlayerNameResponse = Infer<typeof PlayerNameResponse>;

/** One of the player's buffs was added, changed or removed. */
export const PlayerBuffUpdate = record('PlayerBuffUpdate', { buff: BufferBean, updateType: int });
export type PlayerBuffUpdate = Infer<typeof PlayerBuffUpdate>;

/** The privileges of a VIP level. */
export const VipInfoBean = record('VipInfoBean', {
  /** A title and its lines, separated by "$". */
  detailDesc: string,
  level: int,
  mainDesc: string,
  needPayGold: int,
  battleHeroExpAddPercent: int,
  boostCaptiveNamedPercent: int,
  boostPersuadeHeroPercent: int,
  lowerBuildingCdPercent: int,
  lowerHireTroopPercent: int,
  lowerTechCdPercent: int,
  trainHeroExpAddPercent: int,
});
export type VipInfoBean = Infer<typeof VipInfoBean>;

/** The player's VIP state, with the rules of every level. */
export const PlayerVipInfo = record('PlayerVipInfo', {
  currPayGold: int,
  /** The total that reaches the next level. */
  needPayGold: int,
  vipLevel: int,
  vipCureFundParam: int,
  maxHeroCount: int,
  persuadeHeroPercent: int,
  vipInfos: list(VipInfoBean),
});
export type PlayerVipInfo = Infer<typeof PlayerVipInfo>;

/** The VIP state, replaced whole. */
export const PlayerVipUpdate = record('PlayerVipUpdate', { vipInfo: PlayerVipInfo });
export type PlayerVipUpdate = Infer<typeof PlayerVipUpdate>;

/** The bare answer to a request for the VIP state. */
export const VipInfoResponse = reply('VipInfoResponse', {});
export type VipInfoResponse = Infer<typeof VipInfoResponse>;
