/*
 * One test covers screens that the game's own menus do not lead to, by opening them from inside
 * the page through window.backstage. Its steps share one session, so each has to leave the game
 * fit for the next: the camp is closed before the bag is opened, and the bag stays open until the
 * last step. Results are read from the sandbox model, the page's log or the screen itself.
 */
import { ItemConstants, OpenChestResponse } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { countItem, countTroops, woundedTroops } from '../sandbox/model';
import { expect, test } from './harness';
import { serveBackstage } from './harness/serveBackstage';

test('the screens that have no way in work all the same', async ({ game }) => {
  // Has to come before entering, because the page needs window.backstage from the moment it is
  // loaded.
  await serveBackstage(game.site);
  await game.enter();
  const { page, lord } = game;

  await test.step('the camp trains, cancels and cures', async () => {
    const camp = game.screen('YanView');
    await page.evaluate(() => window.backstage.openView('YanView'));
    await game.tap('YanView/list1', 1);
    await game.shot('YanView');
    await game.tap('YanView/btn_produce');
    await expect(game.anchor('YanView/list')).toContainText('招募中');
    await game.tap('YanView/list1', 1);
    await game.shot('YanView-training');
    await game.tap('YanView/btn_b2');
    await game.confirm('只返回80%资源');
    await expect(camp).not.toContainText('招募中');

    await game.tap(camp.getByText('治疗中'));
    await game.shot('YanView-hospital');
    // Counted before the cure, and compared with at least 200 more, since others may recover by
    // themselves at the same time.
    const idle = countTroops(lord, 2);
    await game.tap('YanView/btn_b2');
    await game.screen('InjureTroopDialog').getByLabel('输入数量').fill('200');
    await game.shot('InjureTroopDialog');
    await game.tap('InjureTroopDialog/btn_sure');
    await expect.poll(() => countTroops(lord, 2)).toBeGreaterThanOrEqual(idle + 200);
    await game.tap('YanView/btn_b1');
    await game.confirm('全部治疗需要消耗黄金');
    await expect(camp).toContainText('没有伤兵');
    expect(woundedTroops(lord)).toEqual([]);
    await game.tap('YanView/btn_close');
  });

  await test.step('a chest is opened over the bag', async () => {
    await game.tap('MainView/btn_storage');
    // The function runs in the page and sees none of this module's imports, so the bag type is
    // handed in. It returns the id of the chest it has opened, which lets the model's count be
    // checked for that very item.
    const chestId = await page.evaluate((bagType) => {
      const [chest] = window.backstage.bag.getItemList(bagType);
      if (chest) window.backstage.openDialog('ItemUseDialog', chest);
      return chest?.type.itemId ?? '';
    }, ItemConstants.TYPE_CHEST);
    const held = countItem(lord, chestId);
    await game.shot('ItemUseDialog');
    await game.tap('ItemUseDialog/btn_sure');
    await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
    expect(countItem(lord, chestId)).toBe(held - 1);
  });

  await test.step('an offer is accepted', async () => {
    await page.evaluate(() =>
      window.backstage.openDialog('ItemBuyAndUseDialog', {
        icon: 'caishenfu',
        txt: '确认花费30个黄金购买并使用财神符？',
        // Written inside the page's function, as a callback cannot be passed in from the test. Its
        // message in the log proves that the button called it.
        fun: () => console.info('accepted'),
      }),
    );
    await game.shot('ItemBuyAndUseDialog');
    await game.tap('ItemBuyAndUseDialog/btn_sure');
    await expect.poll(() => game.log).toContain('accepted');
  });

  await test.step('a gain is flashed, and goes by itself', async () => {
    await game.tap('ItemStorageView/btn_close');
    // The clock can be paused only at a time still to come. The extra second allows for what
    // passes between reading the time and pausing.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + SECOND_MS);
    await page.evaluate(
      (gain) => window.backstage.openDialog('UseItemDialog', gain),
      OpenChestResponse.create({ gold: 88 }),
    );
    // Enough for the flash to appear, while the paused clock keeps it from leaving before it is
    // looked at. Resuming lets it go by itself.
    await page.clock.runFor(50);
    const flash = game.screen('UseItemDialog').getByRole('status');
    await expect(flash).toContainText('黄金X88');
    // Its fading runs on the real clock.
    await flash.evaluate((element) => element.style.setProperty('animation', 'none'));
    await game.shot('UseItemDialog');
    await page.clock.resume();
    await expect(flash).toHaveCount(0);
  });
});
