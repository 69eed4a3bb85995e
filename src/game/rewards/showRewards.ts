import type { OpenChestResponse } from '@/protocol';
import { DialogConst, openDialog } from '@/ui';
import { AwardManager, type RewardLine } from './AwardManager';

/**
 * Opens nothing for an empty reward. Takes the lines of a reward, or the reply of a chest. It is an interlude where the
 * player can go on tapping for the next one.
 */
export function showRewards(reward: RewardLine[] | OpenChestResponse, isInterlude = false) {
  const Award = Array.isArray(reward) ? reward : AwardManager.getArawdOfOpenChest(reward);
  if (Award.length > 0) openDialog(DialogConst.TreasureBoxDialog, { Award, isInterlude });
}

/** Flashes one gain, after those that are still waiting their turn. */
export function showUseItemDialog(gain: OpenChestResponse) {
  openDialog(DialogConst.UseItemDialog, gain);
}
