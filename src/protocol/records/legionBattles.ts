/*
 * Declares the shapes for battles between legions: applying for one, watching it, and reading its
 * reports, along with a separate log of attacks on cities and fiefs. The replies wrap beans
 * declared above them, while marches, fiefs and players come from the shared files. In this file,
 * legions are identified by name alone, never by id.
 */
import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { PlayerItem } from './common';
import { MarchHeroesBean } from './marches';
import { FiefInfoBean } from './places';
import { PlayerInfoBean } from './player';

/** A legion that wants to take part. */
export const LegionBattleBean = record('LegionBattleBean', { groupNum: int, legionName: string });
export type LegionBattleBean = Infer<typeof LegionBattleBean>;

/** What applying costs, and who has done so. */
export const LegionBattleResponse = reply('LegionBattleResponse', {
  applyNeedCopper: long,
  applyNeedGold: int,
  battleId: int,
  endTime: long,
  legionName: string,
  apply: bool,
  desc: string,
  applyNeedItems: list(PlayerItem),
  beans: list(LegionBattleBean),
});
export type LegionBattleResponse = Infer<typeof LegionBattleResponse>;

/**
 * One battle seen from both sides. The marches are split into two lists because a
 * `MarchHeroesBean` does not say which side it fights for; merging them would lose that.
 */
export const LegionBattleStationBean = record('LegionBattleStationBean', {
  attackLegionName: string,
  battleId: int,
  defendLegionName: string,
  endTime: long,
  startFief: FiefInfoBean,
  startPlayer: PlayerInfoBean,
  startTime: long,
  attack: bool,
  attackMarches: list(MarchHeroesBean),
  defendMarches: list(MarchHeroesBean),
});
export type LegionBattleStationBean = Infer<typeof LegionBattleStationBean>;

export const LegionBattleStationResponse = reply('LegionBattleStationResponse', {
  battleStation: LegionBattleStationBean,
});
export type LegionBattleStationResponse = Infer<typeof LegionBattleStationResponse>;

/**
 * Names the legions by outcome, not by role: who attacked cannot be read from these fields. The
 * report itself is not included, only `reportUrl`.
 */
export const LegionBattleReport = record('LegionBattleReport', {
  failLegionName: string,
  groupNum: int,
  reportUrl: string,
  type: int,
  winLegionName: string,
});
export type LegionBattleReport = Infer<typeof LegionBattleReport>;

export const LegionBattleReportsResponse = reply('LegionBattleReportsResponse', { reports: list(LegionBattleReport) });
export type LegionBattleReportsResponse = Infer<typeof LegionBattleReportsResponse>;

export const CityAttackMilitaryBean = record('CityAttackMilitaryBean', {
  coord: string,
  playerName: string,
  time: long,
});
export type CityAttackMilitaryBean = Infer<typeof CityAttackMilitaryBean>;

/**
 * Has the same fields as `CityAttackMilitaryBean`, so the inferred types are interchangeable to
 * the compiler, and a mix-up of the two would pass unnoticed.
 */
export const FiefPillageMilitaryBean = record('FiefPillageMilitaryBean', {
  coord: string,
  playerName: string,
  time: long,
});
export type FiefPillageMilitaryBean = Infer<typeof FiefPillageMilitaryBean>;

/**
 * The list an entry sits in is the sole sign of its kind, since the entries carry no type field.
 * Keep that in mind before joining them, for instance to sort by `time`.
 */
export const LegionMilitaryBean = record('LegionMilitaryBean', {
  cityAttack: list(CityAttackMilitaryBean),
  fiefPillage: list(FiefPillageMilitaryBean),
});
export type LegionMilitaryBean = Infer<typeof LegionMilitaryBean>;

/** Not a list, for all its plurals. */
export const LegionMilitarysResponse = reply('LegionMilitarysResponse', { militaries: LegionMilitaryBean });
export type LegionMilitarysResponse = Infer<typeof LegionMilitarysResponse>;
