// How smoothly the home map follows a drag, with a seasoned lord's town on it.
import { dragInCircles } from './support/dragInCircles';
import { frameRateShare } from './support/frameRate';
import { report, withGame } from './support/withGame';

const TARGET = 0.95;
const DURATION_MS = 4000;

await withGame(async (game) => {
  await game.enter();
  await game.drag({ x: 300, y: -450 });

  const share = await frameRateShare(game.page, () => dragInCircles(game.page, DURATION_MS), DURATION_MS);
  report(
    'Dragging the home map',
    `${share.toFixed(2)} of an empty page's frame rate`,
    `at least ${TARGET}`,
    share >= TARGET,
  );
});
