import { test as base } from '@playwright/test';
import type { Game } from './Game';
import { play } from './play';

export { expect } from '@playwright/test';
export { Game, PASSWORD } from './Game';

export const test = base.extend<{ game: Game }>({
  game: ({ page, browser }, use) => play(page, () => browser.newContext(), use),
});
