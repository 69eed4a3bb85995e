import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

/** A player on the arena's ladder. */
export const AthleticPlayer = record('AthleticPlayer', {
  icon: int,
  legionName: string,
  level: int,
  nationId: int,
  nationName: string,
  playerId: int,
  playerName: string,
  rank: int,
  winTimes: int,
});
export type AthleticPlayer = Infer<typeof AthleticPlayer>;

/** The arena's page, which most of its requests answer with. */
export const AthleticsPageResponse = reply('AthleticsPageResponse', {
  awardStr: string,
  awardTime: long,
  /** The next challenge must wait until then. */
  cdTime: long,
  currRank: int,
  /** Today's challenges so far; `maxTimes` is the limit. */
  currTimes: int,
  firstPlayer: AthleticPlayer,
  maxTimes: int,
  /** The player's line-up, by id. */
  athleticHeros: list(int),
  /** After a challenge: its report, in pieces. */
  battleReportContent: list(string),
  opponent: list(AthleticPlayer),
});
export type AthleticsPageResponse = Infer<typeof AthleticsPageResponse>;

export const AthleticRanksResponse = reply('AthleticRanksResponse', { rankPlayers: list(AthleticPlayer) });
export type AthleticRanksResponse = Infer<typeof AthleticRanksResponse>;

/** A challenge that is over. `win` and the ranks are the player's, whoever began it. */
export const AthleticReport = record('AthleticReport', {
  afterRank: int,
  preRank: int,
  /** The key of the stored report; it begins with the date. */
  reportUrl: string,
  targetName: string,
  asAttack: bool,
  win: bool,
  targetIcon: int,
});
export type AthleticReport = Infer<typeof AthleticReport>;

export const AthleticReportsResponse = reply('AthleticReportsResponse', { historyReports: list(AthleticReport) });
export type AthleticReportsResponse = Infer<typeof AthleticReportsResponse>;

/** What a range of ranks earns. */
export const AthleticItem = record('AthleticItem', {
  cooper: int,
  exp: int,
  food: int,
  gold: int,
  /** The range runs from here to just before the next entry's rank. */
  rank: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type AthleticItem = Infer<typeof AthleticItem>;

/** Best ranks first. */
export const AthleticRanksItemResponse = reply('AthleticRanksItemResponse', { ranklist: list(AthleticItem) });
export type AthleticRanksItemResponse = Infer<typeof AthleticRanksItemResponse>;
