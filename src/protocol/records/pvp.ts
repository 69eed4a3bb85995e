import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { SimpleHeroBean } from './heroes';
import { MarchHeroesBean } from './marches';

/** A player in a room, with the heroes set for the battle. */
export const SimplePlayerInfoBean = record('SimplePlayerInfoBean', {
  iconId: int,
  level: int,
  playerId: int,
  playerName: string,
  /** 1 when ready. */
  state: int,
  heros: list(SimpleHeroBean),
});
export type SimplePlayerInfoBean = Infer<typeof SimplePlayerInfoBean>;

/** One room. Its owner attacks; those who join defend. */
export const PvpRoomBean = record('PvpRoomBean', {
  battleId: int,
  battleTime: long,
  id: int,
  /** A room kind of `LegionConstants`. */
  pvpMode: int,
  roomCreaterId: int,
  roomName: string,
  /** Only tells whether the room is protected: the server checks the password. */
  roomPwd: string,
  terrainId: int,
  attacks: list(SimplePlayerInfoBean),
  defends: list(SimplePlayerInfoBean),
});
export type PvpRoomBean = Infer<typeof PvpRoomBean>;

/** A page of rooms, or the one room just created or joined. */
export const PvpRoomResponse = reply('PvpRoomResponse', {
  currPage: int,
  /** "$" starts a new line. */
  desc: string,
  maxPage: int,
  rooms: list(PvpRoomBean),
});
export type PvpRoomResponse = Infer<typeof PvpRoomResponse>;

/** A room changed. */
export const PvpRoomUpdate = record('PvpRoomUpdate', { bean: PvpRoomBean, roomId: int, updateType: int });
export type PvpRoomUpdate = Infer<typeof PvpRoomUpdate>;

/** A room's battle changed. */
export const PvpBattleUpdate = record('PvpBattleUpdate', {
  battleId: int,
  battleTime: long,
  /** False once the battle has been fought. */
  troopConfigEnd: bool,
});
export type PvpBattleUpdate = Infer<typeof PvpBattleUpdate>;

/** The key of a finished battle's report. */
export const PvpBattleReportUpdate = record('PvpBattleReportUpdate', { battleReport: string });
export type PvpBattleReportUpdate = Infer<typeof PvpBattleReportUpdate>;

/** A room's battle has been started. */
export const PvpBattleResponse = reply('PvpBattleResponse', { battleId: int, desc: string, endTime: long });
export type PvpBattleResponse = Infer<typeof PvpBattleResponse>;

/** A room's battle under way. */
export const PvpBattleStationBean = record('PvpBattleStationBean', {
  battleId: int,
  endTime: long,
  startTime: long,
  attackMarches: list(MarchHeroesBean),
  defendMarches: list(MarchHeroesBean),
});
export type PvpBattleStationBean = Infer<typeof PvpBattleStationBean>;

/** A room's battle as it now stands. */
export const PvpBattleStationResponse = reply('PvpBattleStationResponse', { battleStationBean: PvpBattleStationBean });
export type PvpBattleStationResponse = Infer<typeof PvpBattleStationResponse>;

/** One row of the PvP ranking. */
export const PvpRankInfo = record('PvpRankInfo', {
  failTimes: int,
  playerId: int,
  playerName: string,
  rankId: int,
  /** In percent. */
  winRate: int,
  winTimes: int,
});
export type PvpRankInfo = Infer<typeof PvpRankInfo>;

/** The PvP ranking and its rules. */
export const PvpRankResponse = reply('PvpRankResponse', { rankDesc: string, rankInfos: list(PvpRankInfo) });
export type PvpRankResponse = Infer<typeof PvpRankResponse>;
