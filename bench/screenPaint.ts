// How long a screen takes from the release of its tap to the frame that shows it.
import type { AnchorPath } from '@/ui';
import { report, withGame } from './support/withGame';

const TARGET_MS = 100;
const ROUNDS = 5;

const SCREENS: readonly { name: string; opener: AnchorPath; row?: number }[] = [
  { name: 'BuildingView', opener: 'FiledMap/building', row: 0 },
  { name: 'AllBuildView', opener: 'MainView/list', row: 0 },
  { name: 'ItemStorageView', opener: 'MainView/btn_storage' },
];

const REPORT_WAIT_MS = 1000;

/**
 * Runs in the page. An event's duration, in steps of 8 ms, lasts until the next frame is on the display, so it counts
 * the rasterising that follows the page's own work. It is the screen's time only if that frame holds the screen.
 */
const timePaint = (screen: string) => `new Promise((resolve, reject) => {
  let time;
  const observer = new PerformanceObserver((entries) => {
    time = entries.getEntriesByName('pointerup')[0]?.duration ?? time;
  });
  observer.observe({ type: 'event', durationThreshold: 16 });
  addEventListener('pointerup', () => requestAnimationFrame(() => {
    if (!document.querySelector('[data-screen="${screen}"]')) reject(new Error('${screen} missed the first frame'));
    setTimeout(() => {
      observer.disconnect();
      if (time === undefined) reject(new Error('The browser has not timed the tap that opened ${screen}'));
      resolve(time);
    }, ${REPORT_WAIT_MS});
  }), { once: true, capture: true });
})`;

await withGame(async (game) => {
  await game.enter();
  for (const { name, opener, row } of SCREENS) {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const [time] = await Promise.all([game.page.evaluate<number>(timePaint(name)), game.tap(opener, row)]);
      times.push(time);
      await game.tap(`${name}/btn_close`);
      // The closing tap must have been reported before the next one is listened for.
      await game.page.waitForTimeout(REPORT_WAIT_MS);
    }
    const median = times.toSorted((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? Number.NaN;
    const figure = `${median} ms after its tap (the first time ${times[0]} ms)`;
    report(`Painting ${name}`, figure, `within ${TARGET_MS} ms`, median <= TARGET_MS);
  }
});
