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

/** Runs in the page. A message posted in a frame's callback is delivered once that frame has been painted. */
const timePaint = (screen: string) => `new Promise((resolve) => addEventListener('pointerup', ({ timeStamp }) => {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => resolve(performance.now() - timeStamp);
  const look = () => (document.querySelector('[data-screen="${screen}"]') ? port2.postMessage(0) : requestAnimationFrame(look));
  requestAnimationFrame(look);
}, { once: true, capture: true }))`;

await withGame(async (game) => {
  await game.enter();
  for (const { name, opener, row } of SCREENS) {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const [time] = await Promise.all([game.page.evaluate<number>(timePaint(name)), game.tap(opener, row)]);
      times.push(Math.round(time));
      await game.tap(`${name}/btn_close`);
    }
    const median = times.toSorted((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? Number.NaN;
    const figure = `${median} ms after its tap (the first time ${times[0]} ms)`;
    report(`Painting ${name}`, figure, `within ${TARGET_MS} ms`, median <= TARGET_MS);
  }
});
