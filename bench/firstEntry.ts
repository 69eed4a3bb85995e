// What a newcomer waits for between choosing his server and seeing his home city.
import { report, withGame } from './support/withGame';

const LIMIT_MB = 3.5;
const LIMIT_S = 4;
const BYTES_PER_SECOND = 10_000_000 / 8;
/** Nobody takes less over the list of servers. The game's fonts arrive meanwhile. */
const CHOOSING_MS = 2000;
const LINE = {
  offline: false,
  latency: 50,
  downloadThroughput: BYTES_PER_SECOND,
  uploadThroughput: BYTES_PER_SECOND,
};

interface Wait {
  /** From the tap to the first frame without a loading bar, in milliseconds. */
  time: number;
  /** What arrived meanwhile. */
  bytes: number;
  /** Of 25 spots on the map, those that show no ground in that frame. */
  bare: number;
}

/** Runs in the page. A bare spot has the colour of the empty canvas. */
const AWAIT_HOME = `new Promise((resolve) => {
  const shares = [0.1, 0.3, 0.5, 0.7, 0.9];
  const isBare = (canvas, x, y) => {
    const picture = canvas?.getContext('2d').getImageData(canvas.width * x, canvas.height * y, 1, 1).data;
    return !picture || picture.slice(0, 3).join() === '23,17,13';
  };
  const watch = ({ timeStamp: start }) => {
    const observer = new MutationObserver(() => {
      const city = document.querySelector('[data-screen="FiledMap"]');
      if (!city || document.querySelector('[data-screen="Loadbar"]')) return;
      observer.disconnect();
      const awaited = performance.getEntriesByType('resource').filter(({ responseEnd }) => responseEnd > start);
      const bytes = awaited.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
      requestAnimationFrame(() => setTimeout(() => {
        const canvas = city.querySelector('canvas');
        const bare = shares.flatMap((x) => shares.filter((y) => isBare(canvas, x, y))).length;
        resolve({ time: performance.now() - start, bytes, bare });
      }));
    });
    observer.observe(document.body, { childList: true, subtree: true });
  };
  addEventListener('click', watch, { once: true, capture: true });
})`;

await withGame(async (game) => {
  const { page } = game;
  game.site.gzip = true;
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', LINE);
  await game.reachServers();
  await page.waitForTimeout(CHOOSING_MS);
  const [{ time, bytes, bare }] = await Promise.all([page.evaluate<Wait>(AWAIT_HOME), game.tap('Login/btn_start')]);
  const [megabytes, seconds] = [bytes / 1e6, time / 1000];
  report('Fetched for the home city', `${megabytes.toFixed(1)} MB`, `at most ${LIMIT_MB} MB`, megabytes <= LIMIT_MB);
  report('From the tap to the home city', `${seconds.toFixed(1)} s`, `at most ${LIMIT_S} s`, seconds <= LIMIT_S);
  report('Bare spots on its map', `${bare} of 25`, 'none', bare === 0);
});
