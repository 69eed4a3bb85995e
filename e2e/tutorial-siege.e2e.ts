/*
 * Two tests play the siege of the tutorial, which the client runs by itself: the server learns of
 * the progress but gets no march orders. A lord is placed right at the siege's chapter, and a
 * Pupil follows the guide from screen to screen while the number of points left to the defenders
 * shows how far the siege has come.
 */
import { guideOf } from '../sandbox/model';
import { expect, test } from './harness';
import type { Game } from './harness/Game';
import { Pupil } from './harness/Pupil';

const SIEGE_CHAPTER = 2;

async function enrol(game: Game, pictured: readonly number[] = []): Promise<Pupil> {
  test.slow();
  await game.enter({
    realm: 'novice',
    name: '云中子',
    tutorial: true,
    // Sets the chapter in the model, so that the earlier chapters need not be played.
    seed: (lord) => {
      guideOf(lord).chapter = SIEGE_CHAPTER;
    },
  });
  return new Pupil(game, pictured);
}

const expectDefenders = (game: Game, points: number) =>
  expect(game.anchor('SiegeBattleGuide/txt_defend_points')).toHaveText(`防方${points}`);

/**
 * Home means more than a closed siege: the main view is back and the guide has gone on to its next
 * words.
 */
async function expectHome(game: Game) {
  await expect(game.screen('SiegeBattleGuide')).toHaveCount(0);
  await expect(game.anchor('MainView/btn_hero')).toBeAttached();
  await expect(game.screen('GuideDialog')).toContainText('一个月后');
}

test('a new lord takes the town, and the server hears only of the victory', async ({ game }) => {
  const pupil = await enrol(game, [SIEGE_CHAPTER]);
  await pupil.meet('SiegeBattleGuide');
  await expect(game.anchor('GuideDialog/more')).toBeVisible();
  await game.shot('SiegeBattleGuide');
  await pupil.meet('SiegeAttackView');
  await expectDefenders(game, 9);
  await expect(game.screen('SiegeAttackView')).toContainText(/1000.*00:00:10.*张飞/);

  await pupil.meet('BattleInfoView');
  await expectDefenders(game, 8);
  await expect(game.anchor('BattleInfoView/attack')).toContainText('兵力：3000');

  await pupil.meet('GetHeroDialog');
  await expectDefenders(game, 4);
  await expect(game.screen('GetHeroDialog')).toContainText(/廖化.*武将将在任务完成后正式获得/);

  await pupil.meet('WinDialog');
  await expectDefenders(game, 1);
  await pupil.reach(4);
  await expectHome(game);
  // The whole traffic of the siege: one note, then chapters 3 and 4, and not a single move on the
  // map.
  expect(game.sandbox.argsOf('user_setGuideNoStr')).toEqual([[666]]);
  expect(game.sandbox.argsOf('user_setGuideNum')).toEqual([[3], [4]]);
  expect(game.sandbox.argsOf('battle_moveCityMapPoint')).toEqual([]);
});

test('a reload or a cut connection begins the siege again, and one after the victory does not', async ({ game }) => {
  const pupil = await enrol(game);
  await pupil.meet('BattleInfoView');
  // Entering again without a seed keeps the lord as he is. Nine defenders are expected afterwards,
  // where resumed progress would show eight.
  await game.enter({ realm: 'novice', tutorial: true });
  await pupil.meet('SiegeAttackView');
  await expectDefenders(game, 9);

  await pupil.meet('BattleInfoView');
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await expect(game.screen('GuideDialog')).toContainText('涿郡刘备');
  await pupil.meet('SiegeAttackView');
  await expectDefenders(game, 9);

  // Chapter 3 means that the siege is won. A connection cut from here on must lead home and on to
  // chapter 4, not back to the battlefield.
  await pupil.reach(3);
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await expectHome(game);
  expect(pupil.chapter).toBe(4);
});
