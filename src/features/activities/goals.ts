/*
 * Sorts goals by state, splits their descriptions and gathers their rewards into lines for
 * display. Rewards come partly as plain amounts, which `resourceLines` converts, and partly as
 * lists, which are appended after them.
 */
import { type RewardLine, resourceLines } from '@/game/rewards/AwardManager';
import { type ActivityBean, type ActivityInfoBean, type AwardActivityResponse, present } from '@/protocol';
import { GoalProgress } from '@/rules/activities/goals';

const isReached = ({ progress }: ActivityInfoBean) => progress === GoalProgress.reached;
export const isPending = ({ progress }: ActivityInfoBean) => progress === GoalProgress.pending;
/**
 * Whatever is neither reached nor pending counts as claimed, so each goal has exactly one state
 * and shows up once in `goalsInOrder`.
 */
export const isClaimed = (goal: ActivityInfoBean) => !isReached(goal) && !isPending(goal);

/** What can be claimed, then what is under way, then what is done. */
export function goalsInOrder({ awardList }: ActivityBean): ActivityInfoBean[] {
  return [isReached, isPending, isClaimed].flatMap((belongs) => present(awardList).filter(belongs));
}

export function goalWords({ desc = '' }: ActivityInfoBean): { name: string; text: string } {
  // Splits at the full-width comma and keeps two parts: '目标2，甲，乙' gives the name 目标2 and the text
  // 甲. A missing part becomes an empty string.
  const [name = '', text = ''] = desc.split('，');
  return { name, text };
}

export const activityText = ({ desc = '' }: ActivityBean) =>
  desc.replace('$', '\n').replace('<绿色小号字体>', '').replace('</绿色小号字体>', '');

export function goalRewards(goal: ActivityInfoBean): RewardLine[] {
  const { gold, exp, silver, copper, food, awardList, equips, troop } = goal;
  return [
    ...resourceLines({ gold, exp, silver, copper, food }),
    ...present(awardList),
    ...present(equips),
    ...present(troop),
  ];
}

/** Each goal's first item, or else its first equipment. */
export const topRewards = (goals: readonly ActivityInfoBean[]): RewardLine[] =>
  goals.flatMap(({ awardList, equips }) => present(awardList)[0] ?? present(equips)[0] ?? []);

export function grantedRewards(reply: AwardActivityResponse): RewardLine[] {
  // The reply's `prestige` is handed on as `merit`, the key under which `resourceLines` receives
  // it.
  const { gold, exp, silver, copper, prestige: merit, food, tech, honor, items, equips, troop } = reply;
  const amounts = resourceLines({ gold, exp, silver, copper, merit, food, tech, honor });
  return [...amounts, ...present(items), ...present(equips), ...present(troop)];
}
