/*
 * Plays the game in a browser by seeded random tapping while the sandbox answers plainly, refuses,
 * garbles or drops the connection. Each test hands its campaign a number of taps and a mischief,
 * whose step makes one tap at a time. Faults gather in the campaign without ending the run, and
 * the fixture checks after the test body that there are none. The minimums in the tests catch runs
 * that pass only because they reached too little.
 */
import { test as base, expect } from '@playwright/test';
import { gameRequests, OK_DEFAULT, type RequestName } from '@/protocol';
import { Clock } from '../sandbox';
import { guestRequests } from '../sandbox/core/area';
import { Campaign } from './fuzz/Campaign';
import { Garbler } from './fuzz/Garbler';
import { play } from './harness/play';

const SEED = process.env.WRENFOLD_FUZZ_SEED ?? 'peach';
const LONG_RUN = Number(process.env.WRENFOLD_FUZZ_TAPS ?? 0);
const START = Date.UTC(2030, 4, 15, 2);
const REFUSAL = '军师以为不可';

const test = base.extend<{ campaign: Campaign }>({
  campaign: ({ page, browser }, use, { title }) =>
    play(
      page,
      () => browser.newContext(),
      async (game) => {
        // The title gives each test its own sequence of choices, repeatable with the same seed.
        const campaign = new Campaign(game, `${SEED} ${title}`);
        await use(campaign);
        expect(campaign.faults).toEqual([]);
      },
      { clock: new Clock(() => START) },
    ),
});

test.use({ viewport: { width: 800, height: 450 } });
// Zero switches the time limit off. An unset or non-numeric tap count is falsy, so the ten minutes
// here and each test's own count apply.
test.describe.configure({ timeout: LONG_RUN ? 0 : 600_000 });

test('random tapping breaks nothing', async ({ campaign }) => {
  // 400 taps fill one outing, so a second lord plays only if the first outing ends early or the
  // run is longer.
  await campaign.run(LONG_RUN || 400, { step: (monkey) => monkey.roam() });
  expect(campaign.explorer.screensSeen.size, 'screens reached').toBeGreaterThan(30);
});

test('a refused request leaves nobody waiting', async ({ campaign }) => {
  // The refusal of a login ends the session, which the journeys of the connection follow.
  const all = (Object.keys(gameRequests) as RequestName[]).filter((name) => !guestRequests.some((own) => own === name));
  const refused = new Set<RequestName>();
  await campaign.run(LONG_RUN || 200, {
    begin({ game }) {
      // Whoever listens all the time hears every refusal, also those that no tap of this run provokes.
      for (const name of all) game.lord.session?.reply(name, { ok: -OK_DEFAULT, errorMsg: REFUSAL });
      // Every outing has a new game, so what is still unrefused must be armed again.
      for (const name of all) if (!refused.has(name)) game.sandbox.refuseNext(name, REFUSAL);
    },
    async step(monkey) {
      const control = await monkey.roam();
      const fresh = monkey.asked.filter((name) => all.includes(name) && !refused.has(name));
      for (const name of fresh) refused.add(name);
      if (!control || fresh.length === 0) return;
      // The refusal hid what the control does, so it counts as untried again.
      campaign.explorer.tryAgain(control);
      if (monkey.sight.screens.includes('LoadingPred')) monkey.fault(`The overlay outlasts the refusal of ${fresh}`);
    },
  });
  console.log(`${refused.size} kinds of request were refused to the screen that sent them`);
  expect(refused.size).toBeGreaterThan(10);
});

test('garbled replies and pushes break nothing', async ({ campaign }) => {
  await campaign.run(LONG_RUN || 120, new Garbler(campaign.chance));
});

test('a cut connection is mended from any screen', async ({ campaign }) => {
  const cutOn = new Set<string>();
  await campaign.run(LONG_RUN || 30, {
    async step(monkey) {
      const control = await monkey.roam();
      const front = monkey.sight.screens.at(-1);
      // Each front screen is cut once, as a reconnect costs far more than a tap.
      if (!control || !front || cutOn.has(front)) return;
      cutOn.add(front);
      campaign.explorer.tryAgain(control);
      await monkey.reconnect(campaign.chance.chance(0.5));
      if (!monkey.game.lord.online) monkey.fault(`The reconnect from ${front} failed`);
      await monkey.goHome();
    },
  });
  console.log(`The connection was cut on ${cutOn.size} kinds of screen`);
  expect(cutOn.size).toBeGreaterThan(5);
});
