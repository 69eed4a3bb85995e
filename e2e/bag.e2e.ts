/*
 * Buys, uses, opens and discards items, comparing what the bag shows with the sandbox's stock. Two
 * further tests send raw mouse clicks to a fixed point, because they are about fast tapping, where
 * a click may land on whatever has just appeared or changed there.
 */
import { BuffConstants } from '@/protocol';
import { bagRecords, countItem, hasBuff, resourcesOf, takeItem } from '../sandbox/model';
import { expect, test } from './harness';
import { centreOf } from './harness/pointer';

const CHESTS = 4;

test('a lord buys, uses, opens and discards items', async ({ game }) => {
  await game.enter();
  const { gold } = resourcesOf(game.lord);
  await game.tap('MainView/btn_shop');
  await game.shot('ItemShopView');
  await game.tap(game.screen('ItemShopView').getByText('财神符', { exact: true }));
  await game.screen('ItemBuyDialog').getByLabel('输入数量').fill('3');
  await game.shot('ItemBuyDialog');
  await game.tap('ItemBuyDialog/btn_buy');
  await game.confirm('90个黄金');
  await game.toast('购买成功');
  // He starts with 10, so buying 3 makes 13, and at 30 gold each they cost 90.
  expect([countItem(game.lord, 'caishenfu'), resourcesOf(game.lord).gold]).toEqual([13, gold - 90]);
  await game.tap('ItemShopView/btn_close');

  const bag = game.screen('ItemStorageView');
  // The pattern is tied to the start of the row's name and needs a space after it, so an item
  // whose longer name begins the same way is not picked.
  const pick = (name: string) => game.tap(bag.getByRole('row', { name: new RegExp(`^${name} `) }));
  await game.tap('MainView/btn_storage');
  await expect(game.anchor('ItemStorageView/btn_use')).toBeDisabled();
  await pick('财神符');
  await game.shot('ItemStorageView');
  await game.tap('ItemStorageView/btn_use');
  await game.toast('财神符使用成功');
  await expect(bag).toContainText('拥有：12');
  expect(hasBuff(game.lord, BuffConstants.FIEF_INCREASE_COPPER_PRODUCE)).toBe(true);

  await game.tap('ItemStorageView/tabs', CHESTS);
  await pick('装备宝箱');
  await game.tap('ItemStorageView/btn_use');
  await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
  await game.tap('ItemStorageView/btn_drop');
  // One of the ten chests has been opened. Discarding then removes the other nine at once.
  await expect(game.screen('ItemDropDialog')).toContainText('拥有：9');
  await game.shot('ItemDropDialog');
  await game.tap('ItemDropDialog/btn_sure');
  await game.toast('装备宝箱已被丢弃。');
  await expect(bag.getByAltText('装备宝箱', { exact: true })).toHaveCount(0);
});

test('a finger that goes on tapping uses up no other item when a stack runs out', async ({ game, page }) => {
  await game.enter({
    seed(lord) {
      // Each stack is cut down to a single item, so the first use empties it.
      for (const { itemId = '', count } of bagRecords(lord)) if (count > 1) takeItem(lord, itemId, count - 1);
    },
  });
  const kinds = bagRecords(game.lord).length;
  await game.tap('MainView/btn_storage');
  await game.tap(game.screen('ItemStorageView').getByRole('row', { name: /^财神符 / }));
  // The point is taken once, while the button can be used. Clicking there afterwards does not wait
  // for a button, just as a finger would not.
  const { x, y } = await centreOf(game.anchor('ItemStorageView/btn_use'));
  for (let taps = 0; taps < 4; taps++) {
    await page.mouse.click(x, y);
    await page.waitForTimeout(400);
  }
  await game.toast('财神符使用成功');
  // Four taps may remove just the one kind. A tap passed on to the item that moves up would remove
  // another.
  expect(bagRecords(game.lord)).toHaveLength(kinds - 1);
});

test('whoever has closed a reward can open the next chest at once', async ({ game, page }) => {
  await game.enter();
  await game.tap('MainView/btn_storage');
  await game.tap('ItemStorageView/tabs', CHESTS);
  await game.tap(game.screen('ItemStorageView').getByRole('row', { name: /^装备宝箱 / }));
  const { x, y } = await centreOf(game.anchor('ItemStorageView/btn_use'));
  const held = countItem(game.lord, 'zhuangbeibaoxiang');
  for (let chests = 1; chests <= 2; chests++) {
    // This click comes as soon as the dialog has gone. If it were swallowed, no new dialog would
    // open and the next step would fail.
    await page.mouse.click(x, y);
    await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
    await expect(game.screen('TreasureBoxDialog')).toHaveCount(0);
  }
  expect(countItem(game.lord, 'zhuangbeibaoxiang')).toBe(held - 2);
});
