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
  /** Revenge attacks that cost no `revengeGold`. */
  revengeNum: int,
  soldierlimit: int,
  /** The military office, if not 0; `titleId` is the civil one. */
  titleFightId: int,
  titleFightName: string,
  titleId: int,
  /** False until the player pays for the first time. */
  firstCharge: bool,
});
export type PlayerInfoBean = Infer<typeof PlayerInfoBean>;

/** The answer to a search by name. */
export const PlayerInfoResponse = reply('PlayerInfoResponse', { bean: PlayerInfoBean });
export type PlayerInfoResponse = Infer<typeof PlayerInfoResponse>;

/** Only ever about the player himself. */
export const PlayerInfoUpdate = record('PlayerInfoUpdate', { playerInfo: PlayerInfoBean });
export type PlayerInfoUpdate = Infer<typeof PlayerInfoUpdate>;

/** A player name that the server offers or has checked. */
export const PlayerNameResponse = reply('PlayerNameResponse', { playerName: string, exist: bool });
export type PlayerNameResponse = Infer<typeof PlayerNameResponse>;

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

export const PlayerVipInfo = record('PlayerVipInfo', {
  currPayGold: int,
  /** The next level comes when `currPayGold` gets here. */
  needPayGold: int,
  vipLevel: int,
  vipCureFundParam: int,
  maxHeroCount: int,
  persuadeHeroPercent: int,
  vipInfos: list(VipInfoBean),
});
export type PlayerVipInfo = Infer<typeof PlayerVipInfo>;

export const PlayerVipUpdate = record('PlayerVipUpdate', { vipInfo: PlayerVipInfo });
export type PlayerVipUpdate = Infer<typeof PlayerVipUpdate>;

export const VipInfoResponse = reply('VipInfoResponse', {});
export type VipInfoResponse = Infer<typeof VipInfoResponse>;
