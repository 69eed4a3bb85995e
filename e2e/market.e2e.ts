/*
 * Trades at the market in both directions, exchanges for a chest and opens it from the bag. The
 * stock of two items is emptied beforehand, so that one exchange must fail and the final count
 * speaks for the chest obtained here. Gains in food are measured against the amount held at the
 * start.
 */
import { Portal } from '@/rules/buildings/places';
import { countItem, resourcesOf, takeItem } from '../sandbox/model';
import { expect, test } from './harness';
import { BAG_CHEST_TAB } from './harness/rewards';

const CHEST_TAB = 1;

test('a lord converts copper into food and back, exchanges for a chest and opens it', async ({ game }) => {
  await game.enter({
    seed(lord) {
      // Without the second item the exchange in row 3 is refused. Without old chests the count can
      // only go from 0 to 1 and back to 0.
      for (const id of ['xiaoxingbaoxiang', 'gaojijiaochangling']) takeItem(lord, id, countItem(lord, id));
    },
  });
  const { lord } = game;
  const { food } = resourcesOf(lord);
  // To the thousand: the fields go on yielding.
  const foodGained = () => Math.floor((resourcesOf(lord).food - food) / 1000) * 1000;
  const amount = game.screen('MarketView').getByLabel('输入获取数量');
  await game.tap('FiledMap/portal', Portal.market);
  await amount.fill('50000');
  await game.shot('ConvertResourceView');
  await game.tap('MarketView/btn_convert');
  await game.confirm('你确定使用500000铜钱转换50000粮食吗？');
  await game.toast('你已经成功将500000铜钱转换成50000粮食。');
  // Copper goes at ten to one, so 500000 gives 50000. If the fields yield 240 meanwhile, 50240 is
  // still rounded down to 50000.
  expect(foodGained()).toBe(50_000);

  await game.tap('MarketView/list', 1);
  await amount.fill('300');
  await game.tap('MarketView/btn_convert');
  await game.confirm();
  await game.toast('你已经成功将3000粮食转换成300铜钱。');
  // Selling takes 3000 food for 300 copper, and 50000 less 3000 leaves 47000.
  expect(foodGained()).toBe(47_000);

  await game.tap('MarketView/tabs', CHEST_TAB);
  await game.tap('MarketView/list', 3);
  await game.tap('MarketView/btn_exchange');
  await game.toast('高级校场令不足');
  await game.tap('GetDialog/btn_close');
  await game.tap('MarketView/list', 1);
  await game.tap('MarketView/btn_exchange');
  await expect(game.screen('TreasureBoxDialog')).toContainText('小型宝箱');
  await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
  await expect(game.anchor('MarketView/list', 1)).toContainText('可兑换19次');
  await game.shot('MallView');
  await game.tap('MarketView/btn_close');

  await game.tap('MainView/btn_storage');
  await game.tap('ItemStorageView/tabs', BAG_CHEST_TAB);
  // The blank after the name keeps out rows whose name merely begins with it.
  await game.tap(game.screen('ItemStorageView').getByRole('row', { name: /^小型宝箱 / }));
  await game.tap('ItemStorageView/btn_use');
  await expect(game.screen('TreasureBoxDialog')).toBeVisible();
  expect(countItem(lord, 'xiaoxingbaoxiang')).toBe(0);
});
