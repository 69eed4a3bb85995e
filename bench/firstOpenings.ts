// How long a phone stands still while a screen opens for the first time.
import { enterTour } from './support/enterTour';
import { report, withGame } from './support/withGame';

const MEDIAN_MS = 100;
const MOST_MS = 200;
const ALL_MS = 300;
const PHONE = { width: 844, height: 390 };
/** How many times slower than this machine's its processor is. */
const SLOWDOWN = 4;

await withGame(async (game) => {
  const { page } = game;
  await enterTour(game, PHONE);
  await page.evaluate(() => document.fonts.ready);
  // The harness listens to the console, which slows down whoever writes to it; on a phone nobody does.
  await page.evaluate(() => {
    console.debug = () => {};
  });

  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const times: { name: string; ms: number }[] = [];
  for (const name of await page.evaluate(() => window.tour.names)) {
    times.push({ name, ms: Math.round(await page.evaluate((screen) => window.tour.longestFrame(screen), name)) });
  }
  times.sort((a, b) => a.ms - b.ms);

  const at = (share: number) => times[Math.ceil(times.length * share) - 1]?.ms ?? Number.NaN;
  const slowest = times.slice(-10).reverse();
  console.log(`The slowest of ${times.length}: ${slowest.map(({ name, ms }) => `${name} ${ms} ms`).join(', ')}`);
  for (const [what, share, limit] of [
    ['The median', 0.5, MEDIAN_MS],
    ['The 95th percentile', 0.95, MOST_MS],
    ['The slowest', 1, ALL_MS],
  ] as const) {
    const ms = at(share);
    report(`${what} of the longest frames`, `${ms} ms`, `at most ${limit} ms`, ms <= limit);
  }
});
