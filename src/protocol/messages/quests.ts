import {
  ActivityListResponse,
  AwardActivityResponse,
  CommonResponse,
  DailyQuestResponse,
  DiceBeanResponse,
  DiceListResponse,
  DiceResponse,
  LotteryResponse,
  MainQuestResponse,
  MonthlySignInResponse,
  OpenLotteryResponse,
  RouletteItemResponse,
  RouletteResponse,
  SignResponse,
  SignResultResponse,
  TurnOneInfoResponse,
} from '../records';
import { int } from '../wire';
import { ask } from './ask';

/** Quests, activities, the daily sign-in and games of chance. */
export const questsRequests = {
  quest_awardDailyQuest: ask(115, DailyQuestResponse).with<[questId: number]>(int),
  quest_awardMainQuest: ask(116, MainQuestResponse).with<[questId: number]>(int),
  quest_getDailyQuestList: ask(117, DailyQuestResponse),
  quest_getMainQuestList: ask(118, MainQuestResponse),
  /** Players know the random quest as the nation quest. */
  quest_awardRandomQuest: ask(244, CommonResponse),
  quest_changeRandomQuest: ask(245, CommonResponse),
  quest_activityList: ask(259, ActivityListResponse),
  quest_awardActivity: ask(260, AwardActivityResponse).with<[activityId: number, awardId: number]>(int, int),
  quest_awardSignIn: ask(360, AwardActivityResponse).with<[day: number]>(int),
  quest_monthlySignInData: ask(361, MonthlySignInResponse),
  quest_sign: ask(432, SignResultResponse),
  /** Opens a chest earned by signing in. */
  quest_signBao: ask(433, SignResultResponse).with<[chestId: number]>(int),
  quest_getSignRes: ask(434, SignResponse),
  /** Signs a missed day, for `TYPE_SILVER` or `TYPE_GOLD`. */
  quest_reSign: ask(435, SignResultResponse).with<[dayId: number, currency: number]>(int, int),

  /** Of the wheel that costs gold. */
  roulette_getRouletteItems: ask(325, RouletteResponse),
  roulette_refreshRoulette: ask(326, RouletteItemResponse),
  /** Costs an item or gold, unlike `roulette_turnOneTimeByFree`. */
  roulette_turnOneTime: ask(327, TurnOneInfoResponse),
  roulette_getRouletteFreeItems: ask(337, RouletteResponse),
  roulette_turnOneTimeByFree: ask(338, TurnOneInfoResponse),
  roulette_openRechargeLottery: ask(362, OpenLotteryResponse),
  roulette_rechargeLottery: ask(363, LotteryResponse),

  dice_getList: ask(367, DiceListResponse).with<[level: number]>(int),
  dice_activeDice: ask(368, DiceResponse).with<[level: number]>(int),
  dice_getBean: ask(369, DiceBeanResponse).with<[level: number]>(int),
};
