import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem, PlayerTroop } from './common';
import { ViewDialogue } from './settings';

/** One quest of the story chain. */
export const MainQuestBean = record('MainQuestBean', {
  /** One piece per reward, separated by "、". */
  awardDesc: string,
  difficulty: int,
  guide: string,
  questDesc: string,
  questId: int,
  questName: string,
  script: string,
  target: string,
  /** Done, and waiting to be claimed. */
  finish: bool,
  show: bool,
  copper: int,
  exp: int,
  food: int,
  /** Narrows `mid` down, for example to one type of building or one tab. */
  gid: int,
  gold: int,
  /** Where the go button leads, a `GPSType`; 0 for nowhere. */
  mid: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type MainQuestBean = Infer<typeof MainQuestBean>;

/** Its fields mean what they do in `MainQuestBean`. */
export const DailyQuestBean = record('DailyQuestBean', {
  awardDesc: string,
  guide: string,
  questDesc: string,
  questId: int,
  questName: string,
  target: string,
  finish: bool,
  copper: int,
  exp: int,
  food: int,
  gid: int,
  gold: int,
  mid: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type DailyQuestBean = Infer<typeof DailyQuestBean>;

/** The nation quest: repeatable, graded in stars, with a cooldown and a daily limit. */
export const RandomQuestBean = record('RandomQuestBean', {
  awardDesc: string,
  /** Seconds left, not a moment: note the time at arrival. */
  cdSeconds: int,
  changeGold: int,
  /** Exchanges for another quest that need no item. */
  freeChangeTime: int,
  id: int,
  maxTimes: int,
  questDesc: string,
  questName: string,
  star: int,
  todayTimes: int,
  /** Together with `finish`, cancels the cooldown. */
  appear: bool,
  finish: bool,
  copper: int,
  exp: int,
  food: int,
  gid: int,
  gold: int,
  mid: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type RandomQuestBean = Infer<typeof RandomQuestBean>;

export const MainQuestResponse = reply('MainQuestResponse', { mainQuest: list(MainQuestBean) });
export type MainQuestResponse = Infer<typeof MainQuestResponse>;

export const DailyQuestResponse = reply('DailyQuestResponse', { dailyQuest: list(DailyQuestBean) });
export type DailyQuestResponse = Infer<typeof DailyQuestResponse>;

export const QuestCountUpdate = record('QuestCountUpdate', { finishCount: int, mainBean: MainQuestBean });
export type QuestCountUpdate = Infer<typeof QuestCountUpdate>;

export const RandomQuestUpdate = record('RandomQuestUpdate', { randomQuest: RandomQuestBean });
export type RandomQuestUpdate = Infer<typeof RandomQuestUpdate>;

/** The dialogue that a quest brings to a screen. */
export const QuestViewUpdate = record('QuestViewUpdate', { viewDialogue: ViewDialogue });
export type QuestViewUpdate = Infer<typeof QuestViewUpdate>;
