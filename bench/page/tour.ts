// Runs in the page, beside the client and on the same modules.
import { gameNet, loginNet } from '@/net';
import { loadClip } from '@/platform/soundClips';
import { DialogConst, PanelConst, type ScreenName, screens } from '@/ui';
import { gatherOpenings } from './openings';

const PATIENCE_MS = 5000;
/** A slow phone takes long over a siege map. */
const LOADING_MS = 30_000;
/** Long enough for a slow phone to lay a screen out and decode its pictures. */
const WATCH_MS = 1000;
/** The first is a page of the market, and comes to life with it; the others are names without a screen. */
const NOT_OPENED: readonly ScreenName[] = ['ConvertResourceView', 'BattleStationView', 'LegionView'];
const BEHIND_A_BAR: readonly ScreenName[] = ['SiegeBattle', 'SiegeBattleGuide'];
const NAMES = Object.values({ ...PanelConst, ...DialogConst }).filter((name) => !NOT_OPENED.includes(name));

let openings: Partial<Record<ScreenName, unknown>> = {};

const isDrawn = (name: string) => document.querySelector(`[data-screen="${name}"]`) !== null;

/** Lets at least one frame pass. False if the wait was in vain. */
async function until(holds: () => boolean): Promise<boolean> {
  const deadline = performance.now() + PATIENCE_MS;
  do await new Promise(requestAnimationFrame);
  while (!holds() && performance.now() < deadline);
  return holds();
}

async function closeAll(): Promise<void> {
  await until(() => !isDrawn('LoadingPred'));
  screens.closeAll();
}

const tour = {
  names: NAMES,

  async prepare(home: { x: number; y: number }): Promise<void> {
    openings = await gatherOpenings(home);
    // Music halts the page as it arrives, whichever screen is open by then.
    await loadClip('town');
    await closeAll();
  },

  /** Opens each screen, waits for what it asks the server, and closes it. Returns those that were drawn. */
  async round(names: readonly ScreenName[]): Promise<ScreenName[]> {
    const drawn: ScreenName[] = [];
    for (const name of names) {
      screens.open(name, openings[name]);
      if (await until(() => isDrawn(name))) drawn.push(name);
      await closeAll();
    }
    return drawn;
  },

  /** Opens a screen, watches it arrive, and closes it. Returns its longest frame in milliseconds. */
  async longestFrame(name: ScreenName): Promise<number> {
    let longest = 0;
    let last = await new Promise(requestAnimationFrame);
    const start = last;
    let drawnAt: number | undefined;
    screens.open(name, openings[name], BEHIND_A_BAR.includes(name));
    while (last < (drawnAt ?? start + LOADING_MS) + WATCH_MS) {
      const now = await new Promise(requestAnimationFrame);
      // Behind its bar a map may take its time.
      if (!isDrawn('Loadbar')) longest = Math.max(longest, now - last);
      last = now;
      if (isDrawn(name)) drawnAt ??= now;
    }
    if (drawnAt === undefined) throw new Error(`${name} did not open`);
    await closeAll();
    return longest;
  },

  countSubscriptions(): number {
    // biome-ignore lint/complexity/useLiteralKeys: the buses keep their subscribers to themselves
    const sets = [gameNet, loginNet].flatMap((bus) => [...bus['subscriptions'].values()]);
    return sets.reduce((count, { size }) => count + size, 0);
  },
};

declare global {
  interface Window {
    tour: typeof tour;
  }
}

window.tour = tour;
