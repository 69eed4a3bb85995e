import { FieldManager } from '@/game/fief/FieldManager';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { type DescribedLine, describeLine } from '@/game/rewards/describeLine';
import { ItmeType } from '@/protocol';

/** A quest counts as owned all troops of a kind: led, idle and wounded. */
function describe(line: RewardLine): DescribedLine {
  const { info, count } = describeLine(line);
  if (info.type !== ItmeType.troop) return { info, count };
  const fief = FieldManager.instance;
  const troopId = Number(info.icon);
  const num = info.num + fief.getHeroTroopById(troopId) + fief.getInjureTroopById(troopId);
  return { info: { ...info, num }, count };
}

/** One cell for each part of the reward's description, however many lines there are. A cell past the last is empty. */
export function rewardCells(awardDesc: string | undefined, lines: readonly RewardLine[]) {
  return (awardDesc ? awardDesc.split('、') : []).map((_, index) => lines[index] && describe(lines[index]));
}
