import { expect } from '@playwright/test';
import { reportReply } from '../../sandbox/model/battle/reports';
import type { Game } from './Game';

export async function openLadder(game: Game): Promise<void> {
  await game.tap('MainView/btn_chuzheng');
  await game.tap('BattleTargetView/list', 0);
}

/** Attacks the first stage of the ladder's open page, until the replay shows: the server's own, or of this report. */
export async function watchBattle(game: Game, report?: string): Promise<void> {
  if (report !== undefined) game.sandbox.answerNext('exer_attack', reportReply(report));
  await game.tap('PractiseDefenceView/flag0');
  await game.tap('EnemyInfoResListView/btn_attack');
  await chooseFirstFormation(game);
  await expect(game.anchor('Fight/fightB1')).toBeVisible();
}

/** Sends the first formation from the open hero picker. */
export async function chooseFirstFormation(game: Game): Promise<void> {
  await game.tap('HeroSelectListView/btn_formation1');
  await game.tap('HeroSelectListView/btn_attack');
}

/** Skips the replay that is about to show, and leaves its result. */
export async function skipBattle(game: Game): Promise<void> {
  await game.tap('Fight/fightB1');
  await game.tap('BattleResult/btn_destroy');
}
