import {
  CommonResponse,
  LegionApplysResponse,
  LegionBattleReportsResponse,
  LegionBattleResponse,
  LegionBattleStationResponse,
  LegionCityResponse,
  LegionEventsResponse,
  LegionListResponse,
  LegionMembersResponse,
  LegionMilitarysResponse,
  LegionResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** Legions. After a change to a member, the reply brings that `page` of the list anew. */
export const legionsRequests = {
  legion_acceptApply: ask(47, CommonResponse).with<[playerId: number]>(int),
  legion_addMemeberLimit: ask(48, LegionResponse),
  legion_apply: ask(49, CommonResponse).with<[legionId: number]>(int),
  legion_applyBattles: ask(297, LegionBattleResponse),
  legion_applyList: ask(50, LegionApplysResponse),
  legion_battlesPage: ask(298, LegionBattleResponse),
  legion_buy: ask(400, LegionResponse).with<[shopItemId: number]>(int),
  legion_changeAnnounce: ask(51, LegionResponse).with<[text: string]>(string),
  legion_changeName: ask(284, LegionResponse).with<[name: string]>(string),
  legion_create: ask(52, CommonResponse).with<[name: string]>(string),
  legion_donate: ask(401, LegionResponse).with<[amount: number]>(int),
  legion_eventList: ask(53, LegionEventsResponse).with<[page: number]>(int),
  /** Only those from the player's own city. */
  legion_getCityList: ask(430, LegionListResponse),
  legion_getLegionBattle: ask(299, LegionBattleStationResponse),
  /** The cities that the legion holds. */
  legion_getLegionCitys: ask(402, LegionCityResponse).with<[legionId: number]>(int),
  /** `flag` is true in every call. The name is absent unless it searches. */
  legion_getList: ask(54, LegionListResponse).with<[flag: boolean, name: string, page: number]>(bool, string, int),
  legion_histroryReport: ask(300, LegionBattleReportsResponse).with<[page: number]>(int),
  legion_joinLegionBattle: ask(301, CommonResponse).with<[battleId: number, fiefId: number, heroIds: string]>(
    int,
    int,
    string,
  ),
  legion_kick: ask(55, LegionMembersResponse).with<[playerId: number, page: number]>(int, int),
  legion_members: ask(56, LegionMembersResponse).with<[page: number]>(int),
  legion_militaryList: ask(57, LegionMilitarysResponse),
  legion_myLegion: ask(58, LegionResponse),
  legion_promote: ask(59, LegionMembersResponse).with<[playerId: number, titleId: number, page: number]>(int, int, int),
  legion_quit: ask(60, CommonResponse),
  legion_refuseApply: ask(61, CommonResponse).with<[playerId: number]>(int),
  legion_transferLeader: ask(62, LegionMembersResponse).with<[playerId: number, page: number]>(int, int),
};
