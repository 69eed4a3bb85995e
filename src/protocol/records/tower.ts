/*
 * Describes what the server sends about the tower: its page, its items and its ranking. `TowerNpc`
 * is the shared piece, used on the page for `preNpc` and `towerNpcs` and in each item for
 * `fromNpc`, so a change to it affects both replies. Records stand above the ones that contain
 * them because each schema is built as the module loads.
 */
import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { DropResult } from './common';

export const TowerNpc = record('TowerNpc', {
  appear: int,
  desc: string,
  drop: DropResult,
  id: int,
  missionName: string,
  name: string,
});
export type TowerNpc = Infer<typeof TowerNpc>;

/**
 * Gives the source twice, as a full record in `fromNpc` and as a number in `towerNpcId`. `itemId`
 * and `equipId` are strings, unlike the numeric ids beside them.
 */
export const TowerItem = record('TowerItem', {
  count: int,
  equipId: string,
  fromNpc: TowerNpc,
  itemId: string,
  towerNpcId: int,
});
export type TowerItem = Infer<typeof TowerItem>;

export const TowerItemsResponse = reply('TowerItemsResponse', { towerItems: list(TowerItem) });
export type TowerItemsResponse = Infer<typeof TowerItemsResponse>;

/** The tower's page, which each of its actions answers with. */
export const TowerPageResponse = reply('TowerPageResponse', {
  autoGolds: int,
  copper: int,
  cureInjureCopper: int,
  currId: int,
  exp: int,
  food: int,
  historyMax: int,
  item: int,
  preNpc: TowerNpc,
  relife: int,
  reset: int,
  resetGolds: int,
  addReset: bool,
  canAuto: bool,
  everAddTroop: bool,
  finish: bool,
  preWin: bool,
  prebattle: bool,
  /** After an attack: its report, in pieces. */
  battleReport: list(string),
  skipIds: list(int),
  towerNpcs: list(TowerNpc),
});
export type TowerPageResponse = Infer<typeof TowerPageResponse>;

/** One row of the tower's ranking. */
export const PlayerRank = record('PlayerRank', { name: string, rank: int, score: int });
export type PlayerRank = Infer<typeof PlayerRank>;

/** The tower's ranking. */
export const RanksResponse = reply('RanksResponse', { ranks: list(PlayerRank) });
export type RanksResponse = Infer<typeof RanksResponse>;
