import {
  BattleReportResponse,
  CommonResponse,
  DeHeroListResponse,
  HeroFavorResponse,
  HeroListResponse,
  HeroUpLevelResponse,
  HireHerosResponse,
  KickHeroResponse,
  MypGetResponse,
  MypResponse,
  NamedHerosResponse,
  NamedHeroTipsResponse,
  OffLinkResponse,
  PersuadeResponse,
  RescueResponse,
  SendHeroGiftResponse,
  ViewMypNpcResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** Gaining, losing, placing and sending heroes. `heroIds` is a list such as "12,7". */
export const heroesRequests = {
  hero_getHireHeros: ask(30, HireHerosResponse),
  hero_refreshHireHeros: ask(35, HireHerosResponse).with<[itemId: string]>(string),
  /** The hero arrives as a `HeroUpdate`; the reply is what remains of the offer. */
  hero_hireHero: ask(32, HireHerosResponse).with<[fiefId: number, heroId: number]>(int, int),
  hero_getPlayerHeros: ask(31, HeroListResponse).with<[fiefId: number]>(int),
  hero_kick: ask(33, KickHeroResponse).with<[fiefId: number, heroId: number]>(int, int),
  /** The famous heroes, by pages from 1. */
  hero_namedHeroInfos: ask(209, NamedHerosResponse).with<[page: number]>(int),
  /** When and where famous heroes will appear. */
  hero_heroTips: ask(264, NamedHeroTipsResponse),
  hero_addHeroToStorage: ask(340, CommonResponse).with<[fiefId: number, heroIds: string]>(int, string),
  hero_takeHeroFromStorage: ask(341, CommonResponse).with<[fiefId: number, heroIds: string]>(int, string),

  hero_persuadeHero: ask(34, PersuadeResponse).with<
    [fiefId: number, captiveId: number, withGold: boolean, persuaderId: number]
  >(int, int, bool, int),
  hero_persuadeLegionHero: ask(422, PersuadeResponse).with<[fiefId: number, captiveId: number, persuaderId: number]>(
    int,
    int,
    int,
  ),
  hero_release: ask(36, CommonResponse).with<[fiefId: number, captiveId: number]>(int, int),
  hero_rescue: ask(38, RescueResponse).with<[fiefId: number, heroId: number, withGold: boolean]>(int, int, bool),

  /** "DeComm" stands for the formations. */
  hero_getDeCommInfo: ask(412, DeHeroListResponse),
  /** Both numbers count from 1. */
  hero_deCommission: ask(411, CommonResponse).with<[formation: number, position: number, heroId: number]>(
    int,
    int,
    int,
  ),
  hero_unDeCommission: ask(413, CommonResponse).with<[formation: number, position: number]>(int, int),
  /** `count` replaces the number that the hero led before. */
  hero_setTroop: ask(41, CommonResponse).with<[fiefId: number, heroId: number, troopId: number, count: number]>(
    int,
    int,
    int,
    int,
  ),
  /** Leaves the hero without troops. */
  hero_relieveTroop: ask(37, CommonResponse).with<[fiefId: number, heroId: number]>(int, int),
  hero_addTroop: ask(24, CommonResponse).with<[fiefId: number, heroId: number]>(int, int),

  hero_defendCity: ask(26, CommonResponse).with<[fiefId: number, heroIds: string, cityId: number]>(int, string, int),
  hero_send: ask(40, CommonResponse).with<[fiefId: number, heroIds: string, targetFiefId: number]>(int, string, int),
  hero_defendFief: ask(27, CommonResponse).with<[fiefId: number, heroIds: string, targetFiefId: number]>(
    int,
    string,
    int,
  ),
  hero_defendRes: ask(28, CommonResponse).with<
    [fiefId: number, heroIds: string, x: number, y: number, resourceType: number]
  >(int, string, int, int, int),
  hero_callBackMarch: ask(167, CommonResponse).with<[fiefId: number, marchId: number]>(int, int),
  hero_speedUpMarch: ask(168, CommonResponse).with<[fiefId: number, marchId: number, itemId: string]>(int, int, string),
  hero_positionAlter: ask(311, CommonResponse).with<[fiefId: number, heroIds: string]>(int, string),

  /** Locked resource points included. */
  hero_getMypInfoAll: ask(438, MypResponse),
  hero_unLockRes: ask(444, MypResponse).with<[pointType: number]>(int),
  /** Despite the name, collects what the point has yielded. */
  hero_getResType: ask(439, MypGetResponse).with<[pointType: number]>(int),
  /** Puts a hero to work there; hero 0 takes the present one away. */
  hero_mypFightCommission: ask(437, MypResponse).with<[pointType: number, heroId: number]>(int, int),
  /** Settles troops at the point as its population. */
  hero_mypPopulation: ask(440, MypResponse).with<[pointType: number, troopId: number, count: number]>(int, int, int),
  /** Scouts a resource point's battle: kind 1 for its next level, kind 2 for its hero slot. */
  hero_viewMypNpc: ask(443, ViewMypNpcResponse).with<[pointType: number, battleKind: number]>(int, int),
  /** Fights to open the point's hero post. */
  hero_unLockHero: ask(442, BattleReportResponse).with<[pointType: number, heroIds: string]>(int, string),
  /** Fights to raise the point's level. */
  hero_mypUpLevel: ask(441, BattleReportResponse).with<[pointType: number, heroIds: string]>(int, string),

  /** What each of the lord's levels allows and awards. */
  hero_getHeroUpLevelData: ask(414, HeroUpLevelResponse),
  /** How the fief stood when the player left, to compare with. */
  hero_getOffLine: ask(415, OffLinkResponse),

  heroFavor_getHeroFavorInfo: ask(452, HeroFavorResponse),
  heroFavor_sendHeroGift: ask(453, SendHeroGiftResponse).with<[famousHeroId: number]>(int),
};
