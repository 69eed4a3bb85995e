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

/** The owner attacks, and those who join defend. */
export const PvpRoomBean = record('PvpRoomBean', {
  battleId: int,
  battleTime: long,
  id: int,
  /** A room kind of `LegionConstants`. */
  pvpMode: int,
  roomCreaterId: int,
  roomName: string,
  /** It matters only whether there is one: the server does the comparing. */
  roomPwd: string,
  terrainId: int,
  attacks: list(SimplePlayerInfoBean),
  defends: list(SimplePlayerInfoBean),
});
export type PvpRoomBean = Infer<typeof PvpRoomBean>;

/** Rooms to choose from, or only the one that the player is in. */
export const PvpRoomResponse = reply('PvpRoomResponse', {
  currPage: int,
  /** Its lines are joined by "$". */
  desc: string,
  maxPage: int,
  rooms: list(PvpRoomBean),
});
export type PvpRoomResponse = Infer<typeof PvpRoomResponse>;

export const PvpRoomUpdate = record('PvpRoomUpdate', { bean: PvpRoomBean, roomId: int, updateType: int });
export type PvpRoomUpdate = Infer<typeof PvpRoomUpdate>;

export const PvpBattleUpdate = record('PvpBattleUpdate', {
  battleId: int,
  battleTime: long,
  /** False once the battle has been fought. */
  troopConfigEnd: bool,
});
export type PvpBattleUpdate = Infer<typeof PvpBattleUpdate>;

/** `battleReport` is a key, not the report. */
export const PvpBattleReportUpdate = record('PvpBattleReportUpdate', { battleReport: string });
export type PvpBattleReportUpdate = Infer<typeof PvpBattleReportUpdate>;

export const PvpBattleResponse = reply('PvpBattleResponse', { battleId: int, desc: string, endTime: long });
export type PvpBattleResponse = Infer<typeof PvpBattleResponse>;

export const PvpBattleStationBean = record('PvpBattleStationBean', {
  battleId: int,
  endTime: long,
  startTime: long,
  attackMarches: list(MarchHeroesBean),
  defendMarches: list(MarchHeroesBean),
});
export type PvpBattleStationBean = Infer<typeof PvpBattleStationBean>;

export const PvpBattleStationResponse = reply('PvpBattleStationResponse', { battleStationBean: PvpBattleStationBean });
export type PvpBattleStationResponse = Infer<typeof PvpBattleStationResponse>;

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

export const PvpRankResponse = reply('PvpRankResponse', { rankDesc: string, rankInfos: list(PvpRankInfo) });
export type PvpRankResponse = Infer<typeof PvpRankResponse>;
