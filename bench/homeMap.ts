// How smoothly the home map follows a drag, with a seasoned lord's town on it.
import { frameRateShare } from './support/frameRate';
import { report, withGame } from './support/withGame';

const TARGET = 0.95;
const DURATION_MS = 4000;
const LAP_MS = 2000;

await withGame(async (game) => {
  await game.enter();
  const { mouse } = game.page;
  await game.drag({ x: 300, y: -450 });

  const dragInCircles = async () => {
    await mouse.move(1360, 540);
    await mouse.down();
    const start = performance.now();
    for (let time = 0; time < DURATION_MS; time = performance.now() - start) {
      const angle = (time / LAP_MS) * 2 * Math.PI;
      await mouse.move(960 + Math.cos(angle) * 400, 540 + Math.sin(angle) * 300);
    }
    await mouse.up();
  };
  const share = await frameRateShare(game.page, dragInCircles, DURATION_MS);
  report(
    'Dragging the home map',
    `${share.toFixed(2)} of an empty page's frame rate`,
    `at least ${TARGET}`,
    share >= TARGET,
  );
});
