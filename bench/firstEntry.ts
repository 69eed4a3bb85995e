// What a newcomer waits for between choosing his server and seeing his home city, and then for the tutorial's siege.
import { statSync } from 'node:fs';
import { guideOf } from '../sandbox/model';
import { report, withGame } from './support/withGame';

const LIMIT_MB = 3.5;
const LIMIT_S = 4;
const BYTES_PER_SECOND = 10_000_000 / 8;
/** Nobody takes less over the list of servers. The game's fonts arrive meanwhile. */
const CHOOSING_MS = 2000;
const SLOW_BYTES_PER_SECOND = 400_000 / 8;
/** The siege may take this much longer than its files alone: pictures of the talk before it are still on their way. */
const SLOW_MARGIN = 1.15;
/** By far the largest of the home city's files. The full bar is still shown for a while. */
const LAST_OF_HOME = /home\/buildings\.sheet/;
const SIEGE_CHAPTER = 2;
/** With the loading bar's picture. */
const SIEGE_FILES = [
  'scene/title.webp',
  'siege/town.webp',
  'siege/cells.sheet.webp',
  'filed/ground.webp',
  'map/fire.sheet.webp',
  'pred/soldier1/hero.sheet.webp',
  'pred/soldier1/hero_foe.sheet.webp',
  'mp3/attackcity.mp3',
];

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
  const setLine = (downloadThroughput: number) =>
    session.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 50,
      downloadThroughput,
      uploadThroughput: downloadThroughput,
    });
  await setLine(BYTES_PER_SECOND);
  await game.reachServers({
    realm: 'novice',
    tutorial: true,
    seed: (lord) => Object.assign(guideOf(lord), { chapter: SIEGE_CHAPTER }),
  });
  await page.waitForTimeout(CHOOSING_MS);
  // Before anything is fetched in advance: a change of the line lets whatever is on its way through at once.
  const slowed = page
    .waitForEvent('requestfinished', (request) => LAST_OF_HOME.test(request.url()))
    .then(() => setLine(SLOW_BYTES_PER_SECOND));
  const [{ time, bytes, bare }] = await Promise.all([page.evaluate<Wait>(AWAIT_HOME), game.tap('Login/btn_start')]);
  const [megabytes, seconds] = [bytes / 1e6, time / 1000];
  report('Fetched for the home city', `${megabytes.toFixed(1)} MB`, `at most ${LIMIT_MB} MB`, megabytes <= LIMIT_MB);
  report('From the tap to the home city', `${seconds.toFixed(1)} s`, `at most ${LIMIT_S} s`, seconds <= LIMIT_S);
  report('Bare spots on its map', `${bare} of 25`, 'none', bare === 0);

  await slowed;
  await game.anchor('GuideDialog/more').click();
  const asked = Date.now();
  await game.screen('SiegeBattleGuide').waitFor({ state: 'attached', timeout: 300_000 });
  const wait = (Date.now() - asked) / 1000;
  const siegeBytes = SIEGE_FILES.reduce((sum, file) => sum + statSync(`.content/public/${file}`).size, 0);
  const limit = (siegeBytes / SLOW_BYTES_PER_SECOND) * SLOW_MARGIN;
  report("The tutorial's siege at 400 kbit/s", `${wait.toFixed(0)} s`, `at most ${limit.toFixed(0)} s`, wait <= limit);
});
