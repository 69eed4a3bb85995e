// How smoothly a battle plays, and whether watching one leaves anything behind.
import type { Game } from '../e2e/harness/Game';
import { openLadder, skipBattle, watchBattle } from '../e2e/harness/ladder';
import { fight, npcArmy } from '../sandbox/model';
import { frameRateShare, type Pace, paceOf, reportShare } from './support/frameRate';
import { GROWTH, reportHeap, weigh } from './support/memory';
import { report, withGame } from './support/withGame';

const REPLAYS = 20;
/** By then the armies have met. */
const CLASH_MS = 5000;
const DURATION_MS = 5000;
const LONGEST_BATTLE_MS = 90_000;

declare global {
  interface Window {
    bitmaps: WeakRef<ImageBitmap>[];
  }
}

/** Every texture is made from a bitmap, so those that survive a collection are the textures. */
const TRACK_BITMAPS = `{
  const create = createImageBitmap;
  window.bitmaps = [];
  window.createImageBitmap = async (...args) => {
    const bitmap = await create(...args);
    bitmaps.push(new WeakRef(bitmap));
    return bitmap;
  };
}`;

function battleOf(game: Game, armies: number): string {
  const side = (name: string) =>
    Array.from({ length: armies }, (_, index) =>
      npcArmy({ name: name + index, level: 50, units: 5, troopIds: [1, 3, 4, 5, 7], count: 900 }),
    );
  return fight(game.lord.realm, side('东军'), side('西军')).reply().contents.join('');
}

async function smoothness(game: Game, empty: Pace, armies: number): Promise<number> {
  await watchBattle(game, battleOf(game, armies));
  await game.page.waitForTimeout(CLASH_MS);
  return frameRateShare(
    game.page,
    empty,
    () => game.page.waitForTimeout(DURATION_MS).then(() => skipBattle(game)),
    DURATION_MS,
  );
}

async function footprint(game: Game) {
  const weight = await weigh(game.page);
  const textures = await game.page.evaluate(() => window.bitmaps.filter((bitmap) => bitmap.deref()).length);
  return { ...weight, textures };
}

await withGame(async (game) => {
  const empty = await paceOf(game.page);
  await game.page.addInitScript(TRACK_BITMAPS);
  await game.enter();
  await openLadder(game);

  const text = battleOf(game, 1);
  const watchOnce = async () => {
    await watchBattle(game, text);
    await game.anchor('Fight/unit').waitFor();
    await skipBattle(game);
  };
  // The first is watched to its end, so that all of the replay's code has been compiled when the heap is weighed.
  await watchBattle(game, text);
  await game.anchor('BattleResult/btn_destroy').waitFor({ timeout: LONGEST_BATTLE_MS });
  await game.tap('BattleResult/btn_destroy');
  const first = await footprint(game);
  for (let watched = 1; watched < REPLAYS; watched++) await watchOnce();
  const last = await footprint(game);
  reportHeap(`after ${REPLAYS} replays`, first, last);
  report(
    `Textures after ${REPLAYS} replays`,
    `${last.textures}`,
    `within a tenth of ${first.textures}`,
    last.textures <= first.textures * GROWTH,
  );

  reportShare('5 against 5', await smoothness(game, empty, 1));
  console.log(`15 against 15: ${(await smoothness(game, empty, 3)).toFixed(2)} of an empty page's frame rate`);
});
