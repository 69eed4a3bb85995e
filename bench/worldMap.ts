// How smoothly the world map drags and glides with fifty marches in view, and whether travel leaves sprites behind.
import type { Cell } from '@/rules/world/MapConst';
import { random } from '../content/pipeline/random';
import type { Game } from '../e2e/harness/Game';
import { locationOf } from '../sandbox/model';
import { showMarch } from '../sandbox/model/world/mapTraffic';
import { dragInCircles } from './support/dragInCircles';
import { frameRateShare, paceOf, reportShare } from './support/frameRate';
import { report, withGame } from './support/withGame';

const DURATION_MS = 4000;
const MARCHES = 50;
const MARCH_MS = 600_000;
const GLIDE_MS = 200;
const MINI_MAP = '[data-screen="MapMiniView"] [data-anchor="minimap"]';
const FAR_CORNERS: readonly Cell[] = [
  { x: 20, y: 141 },
  { x: 262, y: 141 },
  { x: 141, y: 20 },
  { x: 141, y: 262 },
];

/**
 * Marches 1 to 50 start and end within four cells of home on each axis and last 600,000 ms from
 * now. Every third id belongs to the player, with nation 0, which makes 16 of them; the other 34
 * have player 0 and nation 1 or 2. The dice have a fixed seed.
 */
function muster({ lord }: Game, home: Cell): void {
  const dice = random('marches');
  const { realm } = lord;
  const near = (centre: number) => centre + dice.int(-4, 4);
  for (let id = 1; id <= MARCHES; id++) {
    const way = { startX: near(home.x), startY: near(home.y), targetX: near(home.x), targetY: near(home.y) };
    const owner = { playerId: id % 3 === 0 ? lord.id : 0, nationId: id % 3 };
    showMarch(realm, { id, ...way, ...owner, startTime: realm.now, endTime: realm.now + MARCH_MS });
  }
}

/** Needs the search dialog open. */
async function glideTo(game: Game, { x, y }: Cell): Promise<void> {
  const asked = () => game.sandbox.argsOf('map_getMapData').length;
  // Read before the tap: if the new request were already in this number, the loop below would wait
  // for yet another.
  const before = asked();
  await game.fill('FindDialog/t1', `${x}`);
  await game.fill('FindDialog/t2', `${y}`);
  await game.tap('FindDialog/btn_searchXY');
  while (asked() === before) await game.page.waitForTimeout(50);
  await game.page.waitForTimeout(GLIDE_MS);
}

/** The canvas renderer draws each live sprite once a frame, in view or not. */
function countSprites({ page }: Game): Promise<number> {
  return page.evaluate(async () => {
    const { prototype } = CanvasRenderingContext2D;
    const { drawImage } = prototype;
    const drawn: unknown[] = [];
    await new Promise(requestAnimationFrame);
    // Each call adds its arguments to one flat list instead of drawing, so three sprites with nine
    // arguments each make 27 entries, three of which are not numbers.
    prototype.drawImage = drawn.push.bind(drawn);
    // Under the search dialog, a map at rest is not drawn in every frame.
    while (drawn.length === 0) await new Promise(requestAnimationFrame);
    // Without this the canvas would get no more pictures and the list would go on growing.
    prototype.drawImage = drawImage;
    // A picture and the eight numbers that place it.
    return drawn.filter((argument) => typeof argument !== 'number').length;
  });
}

await withGame(async (game) => {
  const { page } = game;
  // Taken before the game enters, since the later shares divide by the pace of an empty page.
  const empty = await paceOf(page);
  await game.enter();
  const home = locationOf(game.lord);
  muster(game, home);
  await game.tap('MainView/btn_OpenDiTu');
  await game.anchor('MainMap/city', home.cityId).waitFor();
  reportShare(
    'Dragging the world map',
    await frameRateShare(page, empty, () => dragInCircles(page, DURATION_MS), DURATION_MS),
  );

  await game.tap('MainView/btn_findbtn');
  const glideToAndFro = async () => {
    const end = performance.now() + DURATION_MS;
    // Targets alternate between (+8, -8) and (-8, +8) from home, so each glide after the first
    // crosses 16 cells on both axes. The clock is read only between glides, so the last one may
    // end after DURATION_MS.
    for (let side = 1; performance.now() < end; side = -side)
      await glideTo(game, { x: home.x + 8 * side, y: home.y - 8 * side });
  };
  reportShare('Gliding over the world map', await frameRateShare(page, empty, glideToAndFro, DURATION_MS));

  // Both counts are taken with the map back at home, so that they compare the same view.
  await glideTo(game, home);
  const before = await countSprites(game);
  for (const cell of [...FAR_CORNERS, home]) await glideTo(game, cell);
  const after = await countSprites(game);
  // Without the lower bound, two counts of zero would pass.
  report(
    'Sprites after a tour of the world',
    `${after}`,
    `at most the ${before} before it`,
    before > 0 && after <= before,
  );

  await game.tap('FindDialog/btn_close');
  await game.tap('MainView/btn_minimap');
  reportShare(
    'Dragging the large mini map',
    await frameRateShare(page, empty, () => dragInCircles(page, DURATION_MS, MINI_MAP), DURATION_MS),
  );
});
