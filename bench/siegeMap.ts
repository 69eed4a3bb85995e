// How long a slow phone stands still as the siege map first opens, and how smoothly the map drags, with the town, its
// ground and the marches of both sides in view.
import { besiege, weakCity } from '../e2e/harness/siege';
import { dragInCircles } from './support/dragInCircles';
import { frameRateShare, paceOf, reportShare } from './support/frameRate';
import { longestTask } from './support/longestTask';
import { report, withGame } from './support/withGame';

const DURATION_MS = 4000;
const PHONE = { width: 844, height: 390 };
const SLOWDOWN = 4;
const LONGEST_TASK_MS = 300;
/** By then all that follows the opening has been drawn. */
const SETTLED_MS = 2000;

await withGame(async (game) => {
  const { page } = game;
  const empty = await paceOf(page);
  const desktop = page.viewportSize() ?? PHONE;
  const device = await page.context().newCDPSession(page);
  await game.enter();
  besiege(game, weakCity(game), 2, 2, 2);
  await page.setViewportSize(PHONE);
  await game.tap('MainView/btn_OpenDiTu');
  await game.anchor('MainView/right_list', 0).waitFor();
  await device.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const longest = await longestTask(page, async () => {
    await game.tap('MainView/right_list', 0);
    await game.anchor('SiegeBattle/Top').waitFor();
    await page.waitForTimeout(SETTLED_MS);
  });
  await device.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  report(
    'The longest task of a first opening',
    `${longest.toFixed(0)} ms of a processor ${SLOWDOWN} times slowed`,
    `at most ${LONGEST_TASK_MS} ms`,
    longest <= LONGEST_TASK_MS,
  );

  await page.setViewportSize(desktop);
  await game.drag({ x: -700, y: 350 });
  reportShare(
    'Dragging the siege map',
    await frameRateShare(page, empty, () => dragInCircles(page, DURATION_MS), DURATION_MS),
  );
});
