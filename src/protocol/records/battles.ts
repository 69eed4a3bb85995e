import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { BattleTargetBean, MarchHeroesBean } from './marches';
import { FiefInfoBean } from './places';
import { PlayerInfoBean } from './player';

/** A battle under way: an attack on its march, with everyone who has joined either side. */
export const BattleStationBean = record('BattleStationBean', {
  /** When the attackers arrive and fight. */
  endTime: long,
  firstHeroName: string,
  id: int,
  startFief: FiefInfoBean,
  startPlayer: PlayerInfoBean,
  startTime: long,
  target: BattleTargetBean,
  attackMarches: list(MarchHeroesBean),
  defendMarches: list(MarchHeroesBean),
});
export type BattleStationBean = Infer<typeof BattleStationBean>;

/** A battle in which the player fights. */
export const BattleStationUpdate = record('BattleStationUpdate', { battleStation: BattleStationBean, updateType: int });
export type BattleStationUpdate = Infer<typeof BattleStationUpdate>;

/** A battle that threatens the player. */
export const AlarmStationUpdate = record('AlarmStationUpdate', { alarmStation: BattleStationBean, updateType: int });
export type AlarmStationUpdate = Infer<typeof AlarmStationUpdate>;

export const BattleStationResultUpdate = record('BattleStationResultUpdate', {
  cityType: int,
  attackWin: bool,
  secBattle: bool,
});
export type BattleStationResultUpdate = Infer<typeof BattleStationResultUpdate>;

/** The battles at one place. */
export const BattleStationsResponse = reply('BattleStationsResponse', { battleStations: list(BattleStationBean) });
export type BattleStationsResponse = Infer<typeof BattleStationsResponse>;

export const OneBattleStationResponse = reply('OneBattleStationResponse', { battleStation: BattleStationBean });
export type OneBattleStationResponse = Infer<typeof OneBattleStationResponse>;

/** An empty push, sent when a new battle concerns the player. */
export const NewRelatedBattleField = record('NewRelatedBattleField', {});
export type NewRelatedBattleField = Infer<typeof NewRelatedBattleField>;

/** How many battles a day can be cancelled for free, and the price of each further one. */
export const CancelBattleDataBean = record('CancelBattleDataBean', { dayLimitCount: int, needGold: int });
export type CancelBattleDataBean = Infer<typeof CancelBattleDataBean>;

export const CancelBattleCountUpdate = record('CancelBattleCountUpdate', { count: int });
export type CancelBattleCountUpdate = Infer<typeof CancelBattleCountUpdate>;

export const BattleReportResponse = reply('BattleReportResponse', {
  result: int,
  showPlayback: bool,
  /** One text in pieces, to be put together with `join('')`. */
  contents: list(string),
});
export type BattleReportResponse = Infer<typeof BattleReportResponse>;

export const BattleStartUpdate = record('BattleStartUpdate', { report: string });
export type BattleStartUpdate = Infer<typeof BattleStartUpdate>;

export const FiledBattleResultUpdate = record('FiledBattleResultUpdate', {
  filedName: string,
  timer: long,
  updateType: int,
  win: bool,
  x: int,
  y: int,
});
export type FiledBattleResultUpdate = Infer<typeof FiledBattleResultUpdate>;
