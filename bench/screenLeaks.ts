// Whether opening and closing screens leaves anything behind.
import { expect } from '@playwright/test';
import { enterTour } from './support/enterTour';
import { reportHeap, weigh } from './support/memory';
import { report, withGame } from './support/withGame';

const ROUNDS = 20;
/** The stage is laid out alike at every size, and a small one is painted sooner. */
const WINDOW = { width: 480, height: 270 };

await withGame(async (game) => {
  const { page } = game;
  await enterTour(game, WINDOW);

  const takeStock = async () => {
    // Toasts still on display would add their nodes to the count, so stock is taken only once they
    // are gone.
    await expect(game.screen('Toasts').locator('*')).toHaveCount(0, { timeout: 20_000 });
    const subscriptions = await page.evaluate(() => window.tour.countSubscriptions());
    return { subscriptions, ...(await weigh(page)) };
  };
  const all = await page.evaluate(() => window.tour.names);
  const drawn = await page.evaluate((names) => window.tour.round(names), all);
  // Taken after a full round, so that whatever is set up only at a first opening belongs to the
  // baseline and does not pass for a leak.
  const first = await takeStock();
  // The round above counts as the first, so 19 more make 20.
  for (let round = 1; round < ROUNDS; round++) {
    // Only screens that opened the first time are repeated. If one of them fails to open later,
    // the run stops here, since its counts could no longer be compared.
    expect(await page.evaluate((names) => window.tour.round(names), drawn)).toEqual(drawn);
  }
  const last = await takeStock();

  console.log(
    `A round opens ${all.length} views and dialogs. The home and world maps, the replay and the login are not among them.`,
  );
  const when = `after ${ROUNDS} rounds of ${drawn.length} screens`;
  const missed = all.filter((name) => !drawn.includes(name));
  report('Screens that did not open', missed.join(', ') || 'none', 'none', missed.length === 0);
  const counts = { subscriptions: 'Subscriptions', listeners: 'DOM listeners', nodes: 'DOM nodes' } as const;
  // These must match exactly, so even a lower count fails; the heap is reported separately below.
  for (const count of ['subscriptions', 'listeners', 'nodes'] as const) {
    report(
      `${counts[count]} ${when}`,
      `${last[count]}`,
      `the ${first[count]} after the first`,
      last[count] === first[count],
    );
  }
  reportHeap(when, first, last);
});
