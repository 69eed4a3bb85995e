import {
  AddBattleTroopsResponse,
  BattleReportResponse,
  BattleStationsResponse,
  CommonResponse,
  IntValueResponse,
  MarchesResponse,
  NeedTimeResponse,
  OneBattleStationResponse,
  SimpleHerosResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** Scouting, attacking and joining battles. `heroIds` is a list such as "12,7". */
export const battleRequests = {
  battle_attackFief: ask(122, CommonResponse).with<[targetFiefId: number, fiefId: number, heroIds: string]>(
    int,
    int,
    string,
  ),
  battle_attackListNpc: ask(123, CommonResponse).with<[npcId: number, fiefId: number, heroIds: string]>(
    int,
    int,
    string,
  ),
  /** For fields and cities alike. */
  battle_attackMapPoint: ask(124, CommonResponse).with<[x: number, y: number, fiefId: number, heroIds: string]>(
    int,
    int,
    int,
    string,
  ),
  battle_viewFiefDefends: ask(130, SimpleHerosResponse).with<[fiefId: number]>(int),
  battle_viewListNpcDefends: ask(131, SimpleHerosResponse).with<[npcId: number]>(int),
  battle_viewMapPointDefends: ask(132, SimpleHerosResponse).with<[x: number, y: number]>(int, int),
  battle_getFiefBattles: ask(147, BattleStationsResponse).with<[fiefId: number]>(int),
  battle_getMapPointBattles: ask(148, BattleStationsResponse).with<[x: number, y: number]>(int, int),
  battle_joinBattle: ask(151, CommonResponse).with<
    [stationId: number, attacking: boolean, fiefId: number, heroIds: string]
  >(int, bool, int, string),
  battle_getReportContent: ask(160, BattleReportResponse).with<[reportId: string]>(string),
  battle_getMarchTime: ask(166, NeedTimeResponse).with<
    [fiefId: number, x: number, y: number, targetType: number, heroIds: string]
  >(int, int, int, int, string),
  battle_getCityDefendMarches: ask(169, MarchesResponse).with<[cityId: number]>(int),
  /** Tops up the heroes' troops. Here the list ends with a comma: "12,7,". */
  battle_addBattleTroops: ask(194, AddBattleTroopsResponse).with<[fiefId: number, heroIds: string]>(int, string),
  battle_preview: ask(197, IntValueResponse).with<
    [x: number, y: number, fiefId: number, attacking: boolean, heroIds: string]
  >(int, int, int, bool, string),
  battle_refreshBattle: ask(224, OneBattleStationResponse).with<[stationId: number]>(int),
  battle_cancelBattle: ask(296, CommonResponse).with<[stationId: number]>(int),
  battle_attackSecMapPoint: ask(347, CommonResponse).with<[x: number, y: number, fiefId: number, heroIds: string]>(
    int,
    int,
    int,
    string,
  ),
  /** `x` and `y` lie in the besieged city, not on the world map. */
  battle_moveCityMapPoint: ask(418, CommonResponse).with<[x: number, y: number, marchId: number]>(int, int, int),
  battle_getMapPointCityBattles: ask(419, BattleStationsResponse).with<[x: number, y: number, cityId: number]>(
    int,
    int,
    int,
  ),
  battle_joinCityBattle: ask(420, CommonResponse).with<
    [cityId: number, stationId: number, marchId: number, attacking: boolean]
  >(int, int, int, bool),
  /** A "flat" is a bandit camp. */
  battle_attackFlat: ask(429, BattleReportResponse).with<[x: number, y: number, fiefId: number, heroIds: string]>(
    int,
    int,
    int,
    string,
  ),
  battle_revengeFief: ask(431, CommonResponse).with<
    [targetFiefId: number, fiefId: number, heroIds: string, mailId: string]
  >(int, int, string, string),
};
