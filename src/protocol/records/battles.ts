import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { BattleTargetBean, MarchHeroesBean } from './marches';
import { FiefInfoBean } from './places';
import { PlayerInfoBean } from './player';

/** A battle under way: an attack on its march, with everyone who has joined either side. */
export const BattleStationBean = record('BattleStationBean', {
  /** When the attack arrives and the battle is fought. */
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

/** News of a battle in which the player fights. */
export const BattleStationUpdate = record('BattleStationUpdate', { battleStation: BattleStationBean, updateType: int });
export type BattleStationUpdate = Infer<typeof BattleStationUpdate>;

/** A battle that threatens the player was added, changed or removed. */
export const AlarmStationUpdate = record('AlarmStationUpdate', { alarmStation: BattleStationBean, updateType: int });
export type AlarmStationUpdate = Infer<typeof AlarmStationUpdate>;

/** How a battle ended. */
export const BattleStationResultUpdate = record('BattleStationResultUpdate', {
  cityType: int,
  attackWin: bool,
  secBattle: bool,
});
export type BattleStationResultUpdate = Infer<typeof BattleStationResultUpdate>;

/** The battles at one place. */
export const BattleStationsResponse = reply('BattleStationsResponse', { battleStations: list(BattleStationBean) });
export type BattleStationsResponse = Infer<typeof BattleStationsResponse>;

/** One battle as it now stands. */
export const OneBattleStationResponse = reply('OneBattleStationResponse', { battleStation: BattleStationBean });
export type OneBattleStationResponse = Infer<typeof OneBattleStationResponse>;

/** A new battle concerns the player; the push is its id alone. */
export const NewRelatedBattleField = record('NewRelatedBattleField', {});
export type NewRelatedBattleField = Infer<typeof NewRelatedBattleField>;

/** How many battles a day can be cancelled for free, and the price of each further one. */
export const CancelBattleDataBean = record('CancelBattleDataBean', { dayLimitCount: int, needGold: int });
export type CancelBattleDataBean = Infer<typeof CancelBattleDataBean>;

/** The number of battles that the player has cancelled. */
export const CancelBattleCountUpdate = record('CancelBattleCountUpdate', { count: int });
export type CancelBattleCountUpdate = Infer<typeof CancelBattleCountUpdate>;

/** A battle's report, for the replay. */
export const BattleReportResponse = reply('BattleReportResponse', {
  result: int,
  showPlayback: bool,
  /** Pieces of one text, to be joined with nothing between them. */
  contents: list(string),
});
export type BattleReportResponse = Infer<typeof BattleReportResponse>;

/** A battle has begun. */
export const BattleStartUpdate = record('BattleStartUpdate', { report: string });
export type BattleStartUpdate = Infer<typeof BattleStartUpdate>;

/** A battle on a wild field has ended. */
export const FiledBattleResultUpdate = record('FiledBattleResultUpdate', {
  filedName: string,
  timer: long,
  updateType: int,
  win: bool,
  x: int,
  y: int,
});
export type FiledBattleResultUpdate = Infer<typeof FiledBattleResultUpdate>;
