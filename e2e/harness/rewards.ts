import { expect } from '@playwright/test';
import type { Game } from './Game';

export const BAG_CHEST_TAB = 4;

/** Closes the dialog that shows what the player has just been given. */
export async function takeReward(game: Game): Promise<void> {
  await game.tap(game.screen('TreasureBoxDialog').getByRole('button').last());
  await expect(game.screen('TreasureBoxDialog')).toHaveCount(0);
}
