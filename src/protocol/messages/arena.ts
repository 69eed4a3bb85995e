import {
  AthleticRanksItemResponse,
  AthleticRanksResponse,
  AthleticReportsResponse,
  AthleticsPageResponse,
  CommonResponse,
  PvpBattleResponse,
  PvpBattleStationResponse,
  PvpRankResponse,
  PvpRoomResponse,
  SimpleHerosResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** The ranked arena and the rooms for duels. `heroIds` is a list such as "12,7". */
export const arenaRequests = {
  /** Each costs `addAthleTimesGold`. */
  athletics_addMaxTimes: ask(306, AthleticsPageResponse).with<[count: number]>(int),
  athletics_attack: ask(247, AthleticsPageResponse).with<[opponentId: number, heroIds: string]>(int, string),
  athletics_award: ask(254, AthleticsPageResponse),
  athletics_chooseBattleHeros: ask(248, AthleticsPageResponse).with<[heroIds: string]>(string),
  athletics_histroryReport: ask(249, AthleticReportsResponse),
  athletics_pageInfo: ask(250, AthleticsPageResponse),
  athletics_rankInfo: ask(251, AthleticRanksResponse),
  athletics_viewopponent: ask(252, SimpleHerosResponse).with<[opponentId: number]>(int),
  /** Ends the wait between challenges. */
  athletics_speedCd: ask(253, AthleticsPageResponse),
  /** The rewards of each bracket of ranks. */
  athletics_rankRule: ask(386, AthleticRanksItemResponse),

  /** Leaves the room; when its owner does, the room dissolves. */
  pvpBattle_cancelPvpRoom: ask(313, CommonResponse).with<[roomId: number]>(int),
  /** Without a password, an empty text. */
  pvpBattle_createPvpRoom: ask(314, PvpRoomResponse).with<
    [name: string, password: string, mode: number, terrainId: number]
  >(string, string, int, int),
  /** Of all time, or only of this week. */
  pvpBattle_getPvpRank: ask(315, PvpRankResponse).with<[historical: boolean]>(bool),
  pvpBattle_getPvpRoomInfoList: ask(316, PvpRoomResponse).with<[page: number, pageSize: number]>(int, int),
  pvpBattle_joinPvpBattle: ask(317, CommonResponse).with<
    [battleId: number, attacking: boolean, fiefId: number, heroIds: string]
  >(int, bool, int, string),
  /** `flag` is false in every call. */
  pvpBattle_joinPvpRoom: ask(318, PvpRoomResponse).with<[roomId: number, flag: boolean, password: string]>(
    int,
    bool,
    string,
  ),
  pvpBattle_rejectPvpJoiner: ask(319, CommonResponse).with<[roomId: number, playerId: number]>(int, int),
  pvpBattle_startPvpBattle: ask(320, PvpBattleResponse).with<[mode: number]>(int),
  pvpBattle_getPvpBattleStationInfo: ask(324, PvpBattleStationResponse).with<[battleId: number]>(int),
};
