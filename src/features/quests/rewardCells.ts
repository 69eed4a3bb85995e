import type { RewardLine } from '@/game/rewards/AwardManager';
import { describeLine } from '@/game/rewards/describeLine';

/** One cell for each part of the reward's description, however many lines there are. A cell past the last is empty. */
export function rewardCells(awardDesc: string | undefined, lines: readonly RewardLine[]) {
  return (awardDesc ? awardDesc.split('、') : []).map((_, index) => lines[index] && describeLine(lines[index]));
}
