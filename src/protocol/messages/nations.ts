import {
  AllyListResponse,
  ChangeNationResponse,
  CommonResponse,
  CreateNationResponse,
  LegionResponse,
  NationAttackPageResponse,
  NationDonationResponse,
  NationInfoResponse,
  NationListResponse,
  NationStatResponse,
  SimpleHerosResponse,
  TitleActiveResponse,
  TitleInfoResponse,
  TitleListResponse,
} from '../records';
import { int, long, string } from '../wire';
import { ask } from './ask';

/** Nations, their offices and their titles. */
export const nationsRequests = {
  nation_ally: ask(64, CommonResponse).with<[nationId: number]>(int),
  /** Challenges the holder of a military office. */
  nation_attack: ask(403, NationAttackPageResponse).with<[heroIds: string, rank: number]>(string, int),
  nation_change: ask(309, ChangeNationResponse).with<[nationId: number]>(int),
  nation_changeAnnounce: ask(241, NationInfoResponse).with<[text: string]>(string),
  nation_changePage: ask(310, ChangeNationResponse),
  /** Chooses the heroes who defend the player's office. */
  nation_chooseBattleHeros: ask(404, SimpleHerosResponse).with<[heroIds: string]>(string),
  nation_create: ask(290, CreateNationResponse).with<[capitalCityId: number]>(int),
  nation_createPage: ask(291, CreateNationResponse),
  nation_donateResources: ask(66, NationInfoResponse).with<[copper: number, food: number]>(long, long),
  /** Gives an item towards the founding of a nation. */
  nation_donation: ask(450, NationDonationResponse).with<[legionId: number, itemId: string, count: number]>(
    int,
    string,
    int,
  ),
  nation_fastDonateResources: ask(67, NationInfoResponse).with<[amount: number]>(int),
  nation_getAllyList: ask(68, AllyListResponse),
  nation_getApplyAllyList: ask(69, NationListResponse),
  nation_getBattleHeros: ask(405, SimpleHerosResponse),
  nation_getCanAllyList: ask(70, NationListResponse),
  nation_getNationInfoResponse: ask(71, NationInfoResponse),
  nation_getNationList: ask(72, NationListResponse),
  /** The nation's news feed. */
  nation_getNationStat: ask(218, NationStatResponse).with<[page: number]>(int),
  nation_joinCreate: ask(292, CreateNationResponse).with<[foundingId: number]>(int),
  /** Grants a nation's request for an alliance. */
  nation_pastApply: ask(74, AllyListResponse).with<[nationId: number]>(int),
  nation_relieveAlly: ask(75, AllyListResponse).with<[nationId: number]>(int),
  /** In both settings 0 permits and 1 forbids. */
  nation_setLegionAuthority: ask(451, LegionResponse).with<[legionId: number, isJoin: number, isAtk: number]>(
    int,
    int,
    int,
  ),

  title_getSalary: ask(231, TitleInfoResponse),
  title_titleInfo: ask(232, TitleInfoResponse),
  /** Civil titles come one after another, so none is named. */
  title_upgrade: ask(233, TitleInfoResponse),
  title_activeTitle: ask(365, TitleActiveResponse).with<[titleId: number]>(int),
  title_getTitleList: ask(366, TitleListResponse),
};
