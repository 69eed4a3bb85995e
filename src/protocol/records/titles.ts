import { bool, type Infer, int, list, long, record, reply, string } from '../wire';

/** A civil rank and what it pays each day. */
export const TitleBean = record('TitleBean', {
  desc: string,
  jieName: string,
  name: string,
  needHonor: int,
  /** The merit needed. */
  needPrestige: int,
  salaryCopper: int,
  salaryFood: int,
  titleId: int,
});
export type TitleBean = Infer<typeof TitleBean>;

/** A military office, for which its holder can be challenged. */
export const TitleFightRankBean = record('TitleFightRankBean', {
  /** 100 is 1%, also in `def` and `soldierlimit`. */
  atk: int,
  def: int,
  desc: string,
  /** A hero's portrait. */
  icon: int,
  id: int,
  jieName: string,
  /** The holder's, not the office's. */
  name: string,
  /** What a challenger pays, in merit. */
  prestige: int,
  rank: int,
  soldierlimit: int,
  titleId: int,
  titleName: string,
  wins: int,
});
export type TitleFightRankBean = Infer<typeof TitleFightRankBean>;

export const TitleHonorRankBean = record('TitleHonorRankBean', { honor: int, name: string, rank: int, icon: int });
export type TitleHonorRankBean = Infer<typeof TitleHonorRankBean>;

export const TitlePrestigeRankBean = record('TitlePrestigeRankBean', {
  name: string,
  prestige: int,
  rank: int,
  icon: int,
});
export type TitlePrestigeRankBean = Infer<typeof TitlePrestigeRankBean>;

/** Ranked by merit (`prestige`) and honour together. */
export const TitlePAndHRankBean = record('TitlePAndHRankBean', { icon: int, name: string, rank: int, pAndH: int });
export type TitlePAndHRankBean = Infer<typeof TitlePAndHRankBean>;

/** A nation's offices. Each `…JieId` is a post's title id; a vacant post's name is absent. */
export const TitleInfoResponse = reply('TitleInfoResponse', {
  currHonor: int,
  /** Merit. */
  currPrestige: int,
  currTitle: TitleBean,
  daChenXiangName: string,
  daDuduName: string,
  /** The next election for the four civil posts. */
  nextTime: long,
  todayGotSalary: bool,
  cdTime: long,
  currFightTitle: TitleFightRankBean,
  daChenXiangIcon: int,
  daChenXiangJieId: int,
  daDuduJieId: int,
  daDuduNameIcon: int,
  situIcon: int,
  situJieId: int,
  situName: string,
  taifuIcon: int,
  taifuJieId: int,
  taifuName: string,
  taishiIcon: int,
  taishiJieId: int,
  taishiName: string,
  honorRanks: list(TitleHonorRankBean),
  /** Every civil title, not only those still ahead. */
  nextTitles: list(TitleBean),
  prestigeRanks: list(TitlePrestigeRankBean),
  fightRanks: list(TitleFightRankBean),
  pAndPRanks: list(TitlePAndHRankBean),
});
export type TitleInfoResponse = Infer<typeof TitleInfoResponse>;

/** How a challenge for an office ended. */
export const NationAttackPageResponse = reply('NationAttackPageResponse', {
  cdTime: long,
  curRank: int,
  oldRank: int,
  winTimes: int,
  /** The report, in pieces. */
  battleReportContent: list(string),
});
export type NationAttackPageResponse = Infer<typeof NationAttackPageResponse>;

/** A title that a player can wear. */
export const TitleObjectBean = record('TitleObjectBean', {
  titleId: int,
  titleName: string,
  titleType: int,
  color: string,
});
export type TitleObjectBean = Infer<typeof TitleObjectBean>;

export const TitleActiveResponse = reply('TitleActiveResponse', { currTitle: TitleObjectBean });
export type TitleActiveResponse = Infer<typeof TitleActiveResponse>;

export const TitleListResponse = reply('TitleListResponse', {
  currTitle: TitleObjectBean,
  titleList: list(TitleObjectBean),
});
export type TitleListResponse = Infer<typeof TitleListResponse>;
