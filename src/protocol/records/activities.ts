import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem, PlayerTroop } from './common';

/** One goal of an activity, with its reward. */
export const ActivityInfoBean = record('ActivityInfoBean', {
  copper: int,
  /** A title and a text, separated by "，". */
  desc: string,
  exp: int,
  food: int,
  gold: int,
  id: int,
  /** 0 not reached, 1 waiting to be claimed, anything else claimed. */
  progress: int,
  silver: int,
  tech: int,
  awardList: list(PlayerItem),
  equips: list(KeyValueBean),
  troop: list(PlayerTroop),
});
export type ActivityInfoBean = Infer<typeof ActivityInfoBean>;

/** A time-limited event and its goals. */
export const ActivityBean = record('ActivityBean', {
  awardDesc: string,
  desc: string,
  endTime: long,
  /** The layout: 0 first recharge, 1 daily recharge, else a task list with this title picture. */
  icon: int,
  id: int,
  name: string,
  sort: int,
  /** A reward waits to be claimed. */
  finish: bool,
  awardList: list(ActivityInfoBean),
});
export type ActivityBean = Infer<typeof ActivityBean>;

/** In the order of their tabs. */
export const ActivityListResponse = reply('ActivityListResponse', { activities: list(ActivityBean) });
export type ActivityListResponse = Infer<typeof ActivityListResponse>;

/** The reward of a claimed goal, and every activity anew. */
export const AwardActivityResponse = reply('AwardActivityResponse', {
  copper: int,
  exp: int,
  food: int,
  gold: int,
  /** Renown, shown as the resource "prestige". */
  honor: int,
  /** Merit, shown as the resource "contribution". */
  prestige: int,
  silver: int,
  tech: int,
  activities: list(ActivityBean),
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type AwardActivityResponse = Infer<typeof AwardActivityResponse>;

/** Whether any activity's reward waits to be claimed. */
export const ActivityUpdate = record('ActivityUpdate', { hasFinished: bool });
export type ActivityUpdate = Infer<typeof ActivityUpdate>;
