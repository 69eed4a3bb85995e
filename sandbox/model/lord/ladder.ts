import { PlayerExerBean, PlayerLockExerBean } from '@/protocol';
import { LADDER_STAGES } from '../../../content/tables/stages';
import { type Lord, lordState } from '../../core';

/** The plot stages are numbered on from here. */
export const NO_PLOT_STAGE = 3000;
export const LADDER_ATTEMPTS = 30;

interface Ladder {
  /** The stage to fight next. The client opens features by it, and by the hall's level. */
  nextStage: number;
  clearedPlotStage: number;
  attempts: number;
  /** When the next attempt comes back; 0 while none is missing. */
  recoveryTime: number;
  claimedChests: number[];
}

export const ladderOf = lordState(
  'ladder',
  (): Ladder => ({
    nextStage: 1,
    clearedPlotStage: NO_PLOT_STAGE,
    attempts: LADDER_ATTEMPTS,
    recoveryTime: 0,
    claimedChests: [],
  }),
);

export function ladderRecords(lord: Lord) {
  const { nextStage, clearedPlotStage, attempts, recoveryTime, claimedChests } = ladderOf(lord);
  return {
    playerExer: PlayerExerBean.create({
      maxExerId: nextStage,
      remain: attempts,
      recoveryTime,
      hasExerId: claimedChests.join(','),
      hasHardExerId: '',
      maxExer: LADDER_STAGES.length,
    }),
    playerLockExer: PlayerLockExerBean.create({ maxExerId: clearedPlotStage }),
  };
}

export function updateLadder(lord: Lord, changes: Partial<Ladder>): void {
  Object.assign(ladderOf(lord), changes);
  const { playerExer, playerLockExer } = ladderRecords(lord);
  lord.push('PlayerExerUpdate', { playerExer, playerlockExer: playerLockExer });
}

/** Records a victory on the ladder or over a plot's guards. Winning a stage again changes nothing. */
export function clearStage(lord: Lord, stageId: number): void {
  const { nextStage, clearedPlotStage } = ladderOf(lord);
  if (stageId > clearedPlotStage) updateLadder(lord, { clearedPlotStage: stageId });
  else if (stageId < NO_PLOT_STAGE && stageId >= nextStage) updateLadder(lord, { nextStage: stageId + 1 });
}
