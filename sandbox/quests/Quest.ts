import { GPSType } from '@/protocol';
import type { Lord } from '../core';
import { countsIn, itemKind, type Reward, rewardFields, troopKind } from '../model';

/** Where a quest's go button leads: a `GPSType` and its parameter. */
export type GoTo = readonly [mid: GPSType, gid?: number];

export const NOWHERE: GoTo = [GPSType.Null];

export type QuestReward = Pick<Reward, 'gold' | 'exp' | 'silver' | 'copper' | 'food' | 'tech' | 'items' | 'troops'>;

export interface Goal {
  readonly need: number;
  progress(lord: Lord): number;
  readonly go: GoTo;
}

export interface Quest {
  readonly name: string;
  readonly desc: string;
  readonly goal: Goal;
  readonly reward: QuestReward;
}

export const isDone = (lord: Lord, { goal }: Quest) => goal.progress(lord) >= goal.need;

const AMOUNT_NAMES = [
  ['gold', '黄金'],
  ['exp', '经验'],
  ['silver', '白银'],
  ['copper', '铜钱'],
  ['food', '粮食'],
  ['tech', '科技点'],
] as const;

/** The client draws as many reward cells as this has parts. */
function describeReward(reward: QuestReward): string {
  return [
    ...AMOUNT_NAMES.filter(([key]) => reward[key]).map(([key, name]) => `${name}×${reward[key]}`),
    ...countsIn(reward.items).map(([itemId, count]) => `${itemKind(itemId).name}×${count}`),
    ...countsIn(reward.troops).map(([troopId, count]) => `${troopKind(Number(troopId)).name}×${count}`),
  ].join('、');
}

/** The fields that the records of all three kinds of quest share. */
export function questFields(lord: Lord, quest: Quest) {
  const { name, desc, goal, reward } = quest;
  const [mid, gid = 0] = goal.go;
  const progress = Math.min(goal.progress(lord), goal.need);
  return {
    ...rewardFields(reward),
    questName: name,
    questDesc: goal.need > 1 ? `${desc}（${progress}/${goal.need}）` : desc,
    awardDesc: describeReward(reward),
    finish: isDone(lord, quest),
    mid,
    gid,
  };
}
