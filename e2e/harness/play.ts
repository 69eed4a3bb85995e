import { type BrowserContext, expect, type Page } from '@playwright/test';
import { Clock, startSandbox } from '../../sandbox';
import { siteFolders } from './buildSite';
import { Game, type World } from './Game';
import { serveSite } from './serveSite';

const IS_CONTRARY = Boolean(process.env.WRENFOLD_CONTRARY);
/** Prizes and prices follow the day, so every journey begins on the same one, far from midnight. */
const FIRST_DAY = Date.UTC(2026, 5, 18, 12);

function clockFrom(time: number): Clock {
  const start = Date.now();
  return new Clock(() => time + Date.now() - start);
}

/** Lends `use` a game with a sandbox and a site of its own, and fails for anything that went wrong on either side. */
export async function play(
  page: Page,
  newContext: () => Promise<BrowserContext>,
  use: (game: Game) => Promise<void>,
  {
    realTime = false,
    clock = realTime ? new Clock() : clockFrom(FIRST_DAY),
  }: { realTime?: boolean; clock?: Clock } = {},
): Promise<void> {
  const [sandbox, site] = await Promise.all([startSandbox({ clock, contrary: IS_CONTRARY }), serveSite(siteFolders())]);
  const contexts: BrowserContext[] = [];
  const world: World = {
    sandbox,
    site,
    realTime,
    players: [],
    async newPage() {
      const context = await newContext();
      contexts.push(context);
      return context.newPage();
    },
  };
  try {
    const game = new Game(page, world);
    game.configure();
    await use(game);
    const faults = new Set([
      ...world.players.flatMap((player) => player.errors),
      ...sandbox.errors.map(({ message }) => `Sandbox: ${message}`),
      ...sandbox.unanswered.map((name) => `The sandbox does not answer ${name}`),
    ]);
    expect([...faults], 'what went wrong along the way').toEqual([]);
  } finally {
    await Promise.all(contexts.map((context) => context.close()));
    site.close();
    await sandbox.stop();
  }
}
