// Whether the canvas rests while no map shows.
import type { Page } from '@playwright/test';
import { report, withGame } from './support/withGame';

const WATCH_MS = 2000;

/** Without a GPU the plain canvas is used, on which each frame copies at least one picture. */
function countFrames(page: Page): Promise<number> {
  return page.evaluate(async (duration) => {
    const { prototype } = CanvasRenderingContext2D;
    const { drawImage } = prototype;
    const drawn: unknown[] = [];
    let frames = 0;
    // Each call now only pushes its arguments, so nothing is painted by drawImage while the count
    // runs.
    prototype.drawImage = drawn.push.bind(drawn);
    for (const end = performance.now() + duration; performance.now() < end; ) {
      await new Promise(requestAnimationFrame);
      // Emptying the list each time makes a frame count once, whether it drew one picture or
      // fifty.
      if (drawn.splice(0).length > 0) frames++;
    }
    // Without this the map would stay unpainted, and the next count would take the bound push for
    // the real method.
    prototype.drawImage = drawImage;
    return frames;
  }, WATCH_MS);
}

await withGame(async (game) => {
  await game.enter();
  await game.tap('MainView/btn_storage');
  await game.screen('ItemStorageView').waitFor();
  const dimmed = await countFrames(game.page);
  await game.tap('ItemStorageView/btn_close');

  await game.tap('MainView/btn_OpenDiTu');
  await game.anchor('MainMap/city').waitFor({ state: 'attached' });
  const shown = await countFrames(game.page);
  await game.tap('MainView/btn_minimap');
  await game.screen('MapMiniView').waitFor();
  const hidden = await countFrames(game.page);

  console.log(`In ${WATCH_MS} ms a map in view is drawn ${shown} times, and one that shows round a window ${dimmed}.`);
  // A count that misses every drawing would also give zero for the hidden map, so the visible map
  // must have been drawn at least once.
  report('Canvas frames while the overview hides the map', `${hidden}`, 'none', shown > 0 && hidden === 0);
});
