import { guideOf, profileOf } from '../sandbox/model';
import { expect, test } from './harness';

test('a new lord chooses his portrait', async ({ game }) => {
  await game.enter({ realm: 'novice', tutorial: true, seed: (lord) => (guideOf(lord).chapter = 1) });
  await expect(async () => {
    await game.page.mouse.click(400, 200);
    await expect(game.anchor('SelectedPlayerIconView/list')).toBeVisible({ timeout: 500 });
  }).toPass();
  await game.tap('SelectedPlayerIconView/list', 7);
  await game.shot('SelectedPlayerIconView');
  await game.tap('SelectedPlayerIconView/btn_sure');
  await expect(game.screen('SelectedPlayerIconView')).toHaveCount(0);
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
