// How smoothly the siege map drags, with the town, its ground and the marches of both sides in view.
import { besiege, enterSiege, weakCity } from '../e2e/harness/siege';
import { dragInCircles } from './support/dragInCircles';
import { frameRateShare } from './support/frameRate';
import { report, withGame } from './support/withGame';

const TARGET = 0.95;
const DURATION_MS = 4000;

await withGame(async (game) => {
  const { page } = game;
  await game.enter();
  besiege(game, weakCity(game), 2, 2, 2);
  await enterSiege(game);
  await game.drag({ x: -700, y: 350 });
  const share = await frameRateShare(page, () => dragInCircles(page, DURATION_MS), DURATION_MS);
  report(
    'Dragging the siege map',
    `${share.toFixed(2)} of an empty page's frame rate`,
    `at least ${TARGET}`,
    share >= TARGET,
  );
});
