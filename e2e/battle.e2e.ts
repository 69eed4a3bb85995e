/*
 * Watches battle replays to a victory and to a defeat, and follows the ways out of the result.
 * Each test starts at the ladder, opened by the shared setup. Replays run on the page's clock,
 * which playFor moves in short steps, so long fights pass quickly.
 */
import { fight, npcArmy } from '../sandbox/model';
import { expect, test } from './harness';
import type { Game } from './harness/Game';
import { openLadder, watchBattle } from './harness/ladder';

/** Lets a replay run on, in steps no longer than it takes at once. */
async function playFor(game: Game, ms: number) {
  // Time is rounded up to whole steps: 4000 ms take 16 steps, and 600 ms would take 3 and play
  // 750.
  for (let played = 0; played < ms; played += 250) await game.page.clock.fastForward(250);
}

const unitsOf = (game: Game) => game.screen('Fight').locator('[data-anchor="unit"]');

test.beforeEach(async ({ game }) => {
  await game.enter();
  await openLadder(game);
});

test('a lord watches a victory, reads its details, sees it again and leaves', async ({ game }) => {
  await watchBattle(game);
  await expect(game.screen('MainView')).toBeHidden();
  await expect(game.anchor('Fight/tip')).toContainText('队已经进入战场');
  // Counted at the start, this is the number that the details and the second showing must match.
  const units = await unitsOf(game).count();

  // The length of the fight is not known, so each try plays four more seconds until the victory
  // appears. The interval of 0 keeps real time from being spent between tries.
  await expect(async () => {
    await playFor(game, 4000);
    expect(await game.anchor('BattleResult/p1').count()).toBe(1);
  }).toPass({ intervals: [0] });
  await expect(game.anchor('Fight/txt_defend')).toHaveText('0');
  // The pattern wants a first digit from 1 to 9, so a gain of 0 would not pass.
  await expect(game.anchor('BattleResult/list_hero')).toContainText(/经验\+[1-9]/);
  await game.shot('BattleResult');

  await game.tap('BattleResult/btn_details');
  await expect(game.screen('BattleResultListView').locator('tbody tr')).toHaveCount(units);
  await game.shot('BattleResultListView');
  await game.tap('BattleResultListView/btn_close');

  await game.tap('BattleResult/btn_playback');
  await expect(game.screen('BattleResult')).toHaveCount(0);
  await expect(unitsOf(game)).toHaveCount(units);
  await game.tap('Fight/fightB1');
  await game.tap('BattleResult/btn_destroy');
  await expect(game.screen('Fight')).toHaveCount(0);
  await expect(game.screen('PractiseDefenceView')).toBeVisible();
});

test('a defeat points to ways of growing stronger, and a damaged report traps nobody', async ({ game }) => {
  // The broken report has a path for a field, letters for numbers and units that do not exist. The
  // lord must still get through to the result and out of it.
  await watchBattle(
    game,
    'x\r\n../../nowhere,9,|-1,x\r\n\r\n\r\n\r\n1_?_1\r\n0_贼:1_甲_9_99_5_0_0_0_0_0_77\r\n\r\n0:0\r\n1:1_1,1_3',
  );
  await playFor(game, 5000);
  await game.tap('BattleResult/btn_destroy');

  const army = (name: string, troopIds: number[], count: number) =>
    npcArmy({ name, level: 30, units: 5, troopIds, count });
  // Both sides have five units of level 30, but 700 men in each stand against 900, so that the
  // lord loses.
  const [own, foe] = [army(game.lord.name, [3, 4, 5, 8, 2], 700), army('董卓军', [4, 3, 7, 6, 1], 900)];
  await watchBattle(game, fight(game.lord.realm, own, foe, { field: 'hills' }).reply().contents.join(''));
  await playFor(game, 7500);
  await game.shot('Fight', 'allow');
  await playFor(game, 5000);
  await game.shot('Fight-melee', 'allow');
  await game.tap('Fight/fightB1');
  await expect(game.anchor('BattleResult/p2')).toBeVisible();
  await game.shot('BattleResult-defeat');
  await game.tap('BattleResult/btn_tech');
  await expect(game.screen('TechListView')).toBeVisible();
});
