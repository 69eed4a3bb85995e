/*
 * Checks what a player is shown about goods and locks: the contents of a chest, the ways to
 * something he lacks, and what opens a closed building. Each seed creates the want or the lock
 * first, by emptying a stock or setting the lord's progress, and the screens are then followed to
 * where they send him.
 */
import { Plot, Portal } from '@/rules/buildings/places';
import { addItem, countItem, ladderOf, pay, putBuilding, resourcesOf, takeItem } from '../sandbox/model';
import { expect, test } from './harness';
import { BAG_CHEST_TAB } from './harness/rewards';

const BUILDING = 'FiledMap/building';
const PORTAL = 'FiledMap/portal';
const FARM = 2;
const CLOSE_HINT = '点击屏幕任意位置关闭';

test('a chest shows all that it held, and a cell tells what it is', async ({ game }) => {
  await game.enter({ seed: (lord) => addItem(lord, 'vipdalibao3') });
  await game.tap('MainView/btn_storage');
  await game.tap('ItemStorageView/tabs', BAG_CHEST_TAB);
  await game.tap(game.screen('ItemStorageView').getByRole('row', { name: /^VIP3大礼包/ }));
  await game.tap('ItemStorageView/btn_use');
  const gains = game.screen('TreasureBoxDialog').getByRole('listitem');
  // A list of texts demands exactly these five entries, in this order.
  await expect(gains).toHaveText(['铜币×60000', '粮食×150000', '鲁公图册×6', '强化石×30', '招贤榜×3']);
  await game.shot('TreasureBoxDialog');
  // Tapping one of the gains closes the dialog like a tap anywhere else.
  await game.tap(gains.first());
  await expect(game.screen('TreasureBoxDialog')).toHaveCount(0);
  await game.tap('ItemStorageView/btn_close');

  await game.tap('MainView/btn_mission');
  await game.tap(game.screen('QuestView').getByRole('button', { name: '经验' }).first());
  const bubble = game.screen('ItemDesDaialog').getByRole('tooltip');
  await expect(bubble).toContainText('君主经验，获取可提升君主等级');
  // The bubble must lie within the window almost whole; the missing hundredth allows for rounding
  // at the edge.
  await expect(bubble).toBeInViewport({ ratio: 0.99 });
  await game.shot('ItemDesDaialog');
  await game.tap('ItemDesDaialog/bg_canvas');
  await expect(bubble).toHaveCount(0);
  await expect(game.screen('QuestView')).toBeVisible();
});

test('a lord who is short of something is shown the ways to it, or offered it for gold', async ({ game }) => {
  await game.enter({
    seed(lord) {
      // The stage decides which routes are open: at 9, the field's route still names the stage
      // that it waits for.
      ladderOf(lord).nextStage = 9;
      // Pays out exactly the food he has, leaving none, so the upgrade of the hall fails for want
      // of it.
      pay(lord, { food: resourcesOf(lord).food });
      takeItem(lord, 'huoyaotong', countItem(lord, 'huoyaotong'));
    },
  });
  await game.tap(BUILDING, FARM);
  await game.tap('BuildingView/btn_dismantle');
  await game.tap('DeleteDialog/btn_destroy');
  await game.tap('ItemListDialog/btn_sure');
  await expect(game.screen('SpDialog')).toContainText('火药桶');
  await game.shot('SpDialog');
  await game.tap('SpDialog/btn_sure');
  await expect(game.screen('BuildingView')).toHaveCount(0);

  await game.tap(BUILDING, Plot.hall);
  await game.tap('BuildingView/btn_up');
  await game.toast('粮食不足');
  const routes = game.screen('GetDialog').getByRole('listitem');
  // The last two patterns are tied to the start of the text because 大农田通关 also contains 农田通关.
  await expect(routes).toHaveText([/升级农场/, /商店购买/, /扫荡流寇/, /^农田通关涿郡之战5开放/, /^大农田通关/]);
  await game.shot('GetDialog');
  // Row 1 is the shop in the list above. Going there has to close the building's screen as well.
  await game.tap('GetDialog/btn_go', 1);
  await expect(game.screen('BuildingView')).toHaveCount(0);
  await expect(game.screen('ItemShopView')).toBeVisible();
});

test('a locked building leads to what unlocks it', async ({ game }) => {
  await game.enter({
    seed(lord) {
      // Stage 15 and a hall of level 14 leave both buildings shut: the market waits for the hall,
      // the arena for a stage.
      ladderOf(lord).nextStage = 15;
      putBuilding(lord, Plot.hall, { level: 14 });
    },
  });
  await game.tap(PORTAL, Portal.market);
  await expect(game.screen('GoDialog')).toContainText('升级官府');
  await game.shot('GoDialog');
  await game.tapButton('GoDialog', CLOSE_HINT);

  await game.tap(PORTAL, Portal.arena);
  await game.toast('通关讨伐董卓5开放竞技场');
  await game.shot('GoDialog-ladder');
  await game.tap('GoDialog/btn_go');
  await expect(game.screen('GoDialog')).toHaveCount(0);
  await expect(game.screen('PractiseDefenceView')).toBeVisible();
});
