import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem, PlayerTroop } from './common';

/** A goal that an activity sets, and what reaching it earns. */
export const ActivityInfoBean = record('ActivityInfoBean', {
  copper: int,
  /** Of the form "title，text". */
  desc: string,
  exp: int,
  food: int,
  gold: int,
  id: int,
  /** 1 while the reward can be claimed. Before that 0, afterwards any other number. */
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
  /** 0 and 1 are the first and the daily recharge, with layouts of their own. Others are a task list's picture. */
  icon: int,
  id: int,
  name: string,
  sort: int,
  /** Something in it can be claimed. */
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
  /** Renown: `TYPE_HONOR` of `ResourceConstants`. */
  honor: int,
  /** Merit: `TYPE_CONTRIBUTION` of `ResourceConstants`. */
  prestige: int,
  silver: int,
  tech: int,
  activities: list(ActivityBean),
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type AwardActivityResponse = Infer<typeof AwardActivityResponse>;

/** Lights or clears the red dot. */
export const ActivityUpdate = record('ActivityUpdate', { hasFinished: bool });
export type ActivityUpdate = Infer<typeof ActivityUpdate>;
