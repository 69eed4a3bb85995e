/*
 * Checks what players may write and choose for themselves: a lord's name, a portrait and a
 * legion's announcement. Blocked words are masked in the input box, and the realm is read
 * afterwards to see what was kept. The first two tests play a new lord in the tutorial, the last
 * one an officer of a legion.
 */
import { guideOf, profileOf } from '../sandbox/model';
import { expect, test } from './harness';
import { Pupil } from './harness/Pupil';

test('a new lord draws a name that is fit to bear, and the phone app hears of it', async ({ game }) => {
  const box = game.anchor('ChangeNameDialog/shuru');
  const confirm = game.anchor('ChangeNameDialog/btn_sure');
  // Installed before the game is entered, so that the report of the new name to the app is
  // recorded.
  await game.host.install();
  await game.enter({ realm: 'novice', tutorial: true });
  await new Pupil(game).meet('ChangeNameDialog');
  await expect(game.anchor('ChangeNameDialog/btn_close')).toHaveCount(0);

  await game.fill('ChangeNameDialog/shuru', '外挂王');
  await game.toast('请文明用语');
  // The whole text is masked, not just the blocked word in it: three characters give three stars,
  // and the four of the announcement below give four.
  await expect(box).toHaveValue('***');
  await expect(confirm).toBeDisabled();

  // Makes the server itself propose a blocked name. It is shown as it came, but must not be
  // accepted either; the next draw is answered normally.
  game.sandbox.answerNext('user_getRandomPlayerName', { playerName: '外挂侯' });
  await game.tap('ChangeNameDialog/btn_random');
  await expect(box).toHaveValue('外挂侯');
  await expect(confirm).toBeDisabled();

  await game.tap('ChangeNameDialog/btn_random');
  await expect(confirm).toBeEnabled();
  const name = await box.inputValue();
  await game.shot('ChangeNameDialog-lord');
  // A refusal leaves the dialog open with the name still in it, so the second tap sends the same
  // name again.
  game.sandbox.refuseNext('user_changePlayerName', '该名称已被使用');
  await game.tap(confirm);
  await game.toast('该名称已被使用');
  await game.tap(confirm);
  await expect.poll(() => [game.lord.name, guideOf(game.lord).chapter]).toEqual([name, 1]);
  await expect
    .poll(() => game.host.callsOf('setGameUserInfo'))
    .toContainEqual(expect.stringMatching(`#${name}#.*#true#`));
});

test('a new lord chooses his portrait', async ({ game }) => {
  // Chapter 1 is what naming leads to, so the seed starts the lord just past that dialog.
  await game.enter({ realm: 'novice', tutorial: true, seed: (lord) => (guideOf(lord).chapter = 1) });
  // One click may come too early or not suffice, so clicking and looking are repeated together,
  // with half a second for each look.
  await expect(async () => {
    await game.page.mouse.click(400, 200);
    await expect(game.anchor('SelectedPlayerIconView/list')).toBeVisible({ timeout: 500 });
  }).toPass();
  await game.tap('SelectedPlayerIconView/list', 7);
  await game.shot('SelectedPlayerIconView');
  await game.tap('SelectedPlayerIconView/btn_sure');
  await expect(game.screen('SelectedPlayerIconView')).toHaveCount(0);
  // Rows count from 0 and portraits from 1, so row 7 is portrait 8.
  expect(profileOf(game.lord).iconId).toBe(8);
});

test("an officer rewrites his legion's announcement, but not with a blocked word", async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_legion');
  await game.tap('SelfLegionInfoView/btn_ChangeNotice');
  await game.fill('ChangeNoticeDialog/shuru', '出售外挂');
  await expect(game.anchor('ChangeNoticeDialog/shuru')).toHaveValue('****');
  await game.fill('ChangeNoticeDialog/shuru', '今晚戌时攻城，诸君早做准备。');
  await game.shot('ChangeNoticeDialog');
  await game.tap('ChangeNoticeDialog/btn_sure');
  await expect(game.anchor('SelfLegionInfoView/txt_notice')).toContainText('今晚戌时攻城');
});
