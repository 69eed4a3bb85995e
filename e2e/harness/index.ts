import { type BrowserContext, test as base, expect } from '@playwright/test';
import { startSandbox } from '../../sandbox';
import { siteFolders } from './buildSite';
import { Game, type World } from './Game';
import { serveSite } from './serveSite';

export { Game, PASSWORD } from './Game';
export { expect };

/** Gives each journey a sandbox and a site of its own, and fails it for anything that went wrong on either side. */
export const test = base.extend<{ game: Game }>({
  game: async ({ page, browser }, use) => {
    const [sandbox, site] = await Promise.all([startSandbox(), serveSite(siteFolders())]);
    const contexts: BrowserContext[] = [];
    const world: World = {
      sandbox,
      site,
      players: [],
      async newPage() {
        const context = await browser.newContext();
        contexts.push(context);
        return context.newPage();
      },
    };
    const game = new Game(page, world);
    game.configure();

    await use(game);

    const faults = [
      ...world.players.flatMap((player) => player.errors),
      ...sandbox.errors.map(({ message }) => `Sandbox: ${message}`),
      ...sandbox.unanswered.map((name) => `The sandbox does not answer ${name}`),
    ];
    await Promise.all(contexts.map((context) => context.close()));
    site.close();
    await sandbox.stop();
    expect([...new Set(faults)], 'what went wrong along the way').toEqual([]);
  },
});
