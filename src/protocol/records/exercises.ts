import { type Infer, int, list, long, record, reply, string } from '../wire';
import { DropResult } from './common';
import { SimpleHeroBean } from './heroes';

/** A stage of the campaign, or of a locked plot. */
export const ExerBean = record('ExerBean', {
  appear: int,
  desc: string,
  drop: DropResult,
  exerId: int,
  missionName: string,
  name: string,
  /** The chapter. */
  guan: int,
  /** The chapter's chest. Pages have five stages, and only the last one's counts. */
  guandrop: DropResult,
  icon: string,
  terrainId: int,
  type: int,
  heroes: list(SimpleHeroBean),
});
export type ExerBean = Infer<typeof ExerBean>;

export const PlayerExerBean = record('PlayerExerBean', {
  /** The first stage not yet won. */
  maxExerId: int,
  recoveryTime: long,
  /** How often the player can still attack. */
  remain: int,
  /** Ids such as "5,10": the stages whose chest is taken. */
  hasExerId: string,
  hasHardExerId: string,
  /** Where the ladder ends. */
  maxExer: int,
  maxHardExerId: int,
});
export type PlayerExerBean = Infer<typeof PlayerExerBean>;

/** For locked plots. Here `maxExerId` is the last stage won, not the next one. */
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

export const ViewExerGuanResponse = reply('ViewExerGuanResponse', { exers: list(ExerBean) });
export type ViewExerGuanResponse = Infer<typeof ViewExerGuanResponse>;

export const ViewExerResponse = reply('ViewExerResponse', {
  heroes: list(SimpleHeroBean),
  reports: list(PlayerReportBean),
});
export type ViewExerResponse = Infer<typeof ViewExerResponse>;
