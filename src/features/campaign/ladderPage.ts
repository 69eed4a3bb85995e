import type { ExerBean, PlayerExerBean } from '@/protocol';
import { STAGES_PER_PAGE } from '@/rules/campaign/ladderRoad';
import { range } from '@/rules/numbers';
import { integerList } from '@/rules/tables/cells';

export type StageState = 'beaten' | 'current' | 'locked';
type ChestState = 'waiting' | 'ready' | 'claimed';

export const pageOf = (stageId: number) => Math.max(Math.ceil(stageId / STAGES_PER_PAGE), 1);

/** Once the whole ladder is beaten, its last stage stays the current one. */
const reachOf = ({ maxExerId, maxExer }: PlayerExerBean) => Math.min(maxExerId, maxExer);

/** The stage to show first: the one asked for if it can be fought yet, or else the current one. */
export const stageToShow = (gid: number, progress: PlayerExerBean) => Math.min(gid || Infinity, reachOf(progress));

export function stageState({ exerId }: ExerBean, progress: PlayerExerBean): StageState {
  const reach = reachOf(progress);
  if (exerId === reach) return 'current';
  return exerId < reach ? 'beaten' : 'locked';
}

export function hasNextPage(stages: readonly ExerBean[], progress: PlayerExerBean): boolean {
  const last = stages.at(-1);
  return last !== undefined && last.exerId < reachOf(progress);
}

export function chestState({ exerId }: Pick<ExerBean, 'exerId'>, { maxExerId, hasExerId }: PlayerExerBean): ChestState {
  if (integerList(hasExerId).includes(exerId)) return 'claimed';
  return exerId < maxExerId ? 'ready' : 'waiting';
}

/** Whether a chest waits on an earlier page. The last stage of each has one, unless it is among these. */
export const hasChestBefore = (page: number, withoutChest: readonly number[], progress: PlayerExerBean) =>
  range(1, page - 1)
    .map((earlier) => earlier * STAGES_PER_PAGE)
    .some((exerId) => !withoutChest.includes(exerId) && chestState({ exerId }, progress) === 'ready');
