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
  /** When the cooldown ends. */
  cdTime: long,
  currRank: int,
  /** Challenges used today, out of `maxTimes`. */
  currTimes: int,
  firstPlayer: AthleticPlayer,
  maxTimes: int,
  /** The hero ids of the player's line-up. */
  athleticHeros: list(int),
  /** After a challenge: its report, in pieces. */
  battleReportContent: list(string),
  opponent: list(AthleticPlayer),
});
export type AthleticsPageResponse = Infer<typeof AthleticsPageResponse>;

/** The arena's leaderboard. */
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

/** The player's past challenges. */
export const AthleticReportsResponse = reply('AthleticReportsResponse', { historyReports: list(AthleticReport) });
export type AthleticReportsResponse = Infer<typeof AthleticReportsResponse>;

/** The reward of one bracket of ranks. */
export const AthleticItem = record('AthleticItem', {
  cooper: int,
  exp: int,
  food: int,
  gold: int,
  /** The bracket's first rank; it ends where the next one begins. */
  rank: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type AthleticItem = Infer<typeof AthleticItem>;

/** The reward brackets, by rising rank. */
export const AthleticRanksItemResponse = reply('AthleticRanksItemResponse', { ranklist: list(AthleticItem) });
export type AthleticRanksItemResponse = Infer<typeof AthleticRanksItemResponse>;
