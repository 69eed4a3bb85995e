import { type Infer, int, list, long, record, reply, string } from '../wire';
import { DropResult } from './common';
import { SimpleHeroBean } from './heroes';

/** One stage of the exercise ladder, or one that unlocks a plot. */
export const ExerBean = record('ExerBean', {
  appear: int,
  desc: string,
  drop: DropResult,
  exerId: int,
  missionName: string,
  name: string,
  /** The chapter. */
  guan: int,
  /** The chapter's chest. Only the fifth stage on a page has one. */
  guandrop: DropResult,
  icon: string,
  terrainId: int,
  type: int,
  heroes: list(SimpleHeroBean),
});
export type ExerBean = Infer<typeof ExerBean>;

/** The player's progress on the ladder. */
export const PlayerExerBean = record('PlayerExerBean', {
  /** The stage to fight next. */
  maxExerId: int,
  recoveryTime: long,
  /** Attempts left. */
  remain: int,
  /** The stages whose chest is claimed, joined by commas. */
  hasExerId: string,
  hasHardExerId: string,
  /** The ladder's last stage. */
  maxExer: int,
  maxHardExerId: int,
});
export type PlayerExerBean = Infer<typeof PlayerExerBean>;

/** The highest plot-unlocking stage that the player has cleared. */
export const PlayerLockExerBean = record('PlayerLockExerBean', { maxExerId: int });
export type PlayerLockExerBean = Infer<typeof PlayerLockExerBean>;

/** New progress; an absent half is unchanged. */
export const PlayerExerUpdate = record('PlayerExerUpdate', {
  playerExer: PlayerExerBean,
  playerlockExer: PlayerLockExerBean,
});
export type PlayerExerUpdate = Infer<typeof PlayerExerUpdate>;

/** Another player's battle on a stage. */
export const PlayerReportBean = record('PlayerReportBean', { level: int, name: string, reportUrl: string });
export type PlayerReportBean = Infer<typeof PlayerReportBean>;

/** One page of the ladder. */
export const ViewExerGuanResponse = reply('ViewExerGuanResponse', { exers: list(ExerBean) });
export type ViewExerGuanResponse = Infer<typeof ViewExerGuanResponse>;

/** The defenders of a stage. */
export const ViewExerResponse = reply('ViewExerResponse', {
  heroes: list(SimpleHeroBean),
  reports: list(PlayerReportBean),
});
export type ViewExerResponse = Infer<typeof ViewExerResponse>;
