/*
 * Hands a test its `game`, which `play` sets up, checks and tears down.
 */
import { test as base } from '@playwright/test';
import type { Game } from './Game';
import { play } from './play';

export { expect } from '@playwright/test';
export { PASSWORD } from '../../sandbox/entry';
export { Game } from './Game';

export const test = base.extend<{ game: Game }>({
  // A new context per further player keeps their storage apart.
  game: ({ page, browser }, use) => play(page, () => browser.newContext(), use),
});
