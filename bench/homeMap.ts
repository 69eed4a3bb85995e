// How smoothly the home map follows a drag, with a seasoned lord's town on it.
import { dragInCircles } from './support/dragInCircles';
import { frameRateShare, paceOf, reportShare } from './support/frameRate';
import { withGame } from './support/withGame';

const DURATION_MS = 4000;

await withGame(async (game) => {
  const { page } = game;
  const empty = await paceOf(page);
  await game.enter();
  await game.drag({ x: 300, y: -450 });
  reportShare(
    'Dragging the home map',
    await frameRateShare(page, empty, () => dragInCircles(page, DURATION_MS), DURATION_MS),
  );
});
