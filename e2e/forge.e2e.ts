/*
 * Takes a weapon through the smithy, from forging over strengthening and advancing to decomposing,
 * and in a second test reaches the same work from a hero's equipment slot. Materials and coins are
 * changed directly in the sandbox's lord during the test, and the page is expected to follow.
 * After such a change the tests wait for the new number to show before tapping, since otherwise
 * the tap could be judged by the old one.
 */
import { Portal } from '@/rules/buildings/places';
import { addItem, addPiece, countItem, pay, piecesOf, resourcesOf, takeItem } from '../sandbox/model';
import { expect, type Game, test } from './harness';

/**
 * Forging, strengthening, decomposing and advancing are tabs of this one view, so the anchors
 * below share its name.
 */
const SMITHY = 'EquipHandleView';
const WEAPONS = 1;

const closeRewards = (game: Game) => game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');

/**
 * A shortage is told twice, in a toast and in a dialog on where to find the thing. The dialog must
 * be closed, or it would stay over the bench.
 */
async function expectWhereToGet(game: Game, name: string) {
  await game.toast(`${name}不足`);
  await expect(game.screen('GetDialog')).toContainText(name);
  await game.tap('GetDialog/btn_close');
}

async function pick(game: Game, name: string) {
  // The exact match keeps longer names out. Where several pieces bear the same name, the last one
  // in the list is taken.
  await game.tap(game.anchor(`${SMITHY}/list`).getByText(name, { exact: true }).last());
}

test('a lord forges a piece, strengthens it once and ten times, advances it and decomposes it', async ({ game }) => {
  await game.enter({
    seed(lord) {
      // Leaves the lord with material for just one forging: the first compose succeeds and the
      // second reports that 环首刀 is missing.
      piecesOf.set(
        lord,
        piecesOf(lord).filter(({ equipId }) => !['equip1', 'equip11'].includes(equipId)),
      );
      addPiece(lord, 'equip6');
      addPiece(lord, 'equip6');
    },
  });
  const { lord } = game;
  // Takes exactly as many as the lord holds at that moment, so the count ends at 0.
  const empty = (itemId: string) => takeItem(lord, itemId, countItem(lord, itemId));
  const bench = game.anchor(`${SMITHY}/details`);
  await game.tap('FiledMap/portal', Portal.smithy);
  await pick(game, '精铁戟');
  await game.shot('EquipComposeView');
  await game.tap(`${SMITHY}/btn_compose`);
  await expect(game.screen('TreasureBoxDialog')).toContainText('精铁戟');
  await closeRewards(game);
  await game.tap(`${SMITHY}/btn_compose`);
  await expectWhereToGet(game, '环首刀');

  await game.tap(`${SMITHY}/parts`, WEAPONS);
  await game.tap(`${SMITHY}/toggle1`);
  await pick(game, '精铁戟');
  await game.tap(`${SMITHY}/btn_strength`);
  await expect(bench).toContainText('强化成功');
  await game.shot('EquipStrengthenListView');
  await game.tap(`${SMITHY}/btn_strengthTen`);
  // One level from the single step and ten from the second button: 1 + 10 = 11.
  await expect(bench).toContainText('+11');
  empty('qianghuashi');
  await expect(bench).toContainText('拥有：0');
  await game.tap(`${SMITHY}/btn_strength`);
  await expectWhereToGet(game, '强化石');
  // Spends all the copper. The strengthening stones are still at 0, so the shortage named below
  // shows that copper is reported first when both are missing.
  pay(lord, { copper: resourcesOf(lord).copper });
  await expect(game.anchor(`${SMITHY}/price`)).not.toContainText('万');
  await game.tap(`${SMITHY}/btn_strengthTen`);
  await expectWhereToGet(game, '铜币');

  await game.tap(`${SMITHY}/toggle3`);
  await pick(game, '精铁戟');
  empty('jinjiebaoshi');
  await expect(game.anchor(`${SMITHY}/jinjieList`)).toHaveText('进阶宝石0/5');
  await game.tap(`${SMITHY}/btn_advance`);
  await game.toast('当前无法进阶');
  // Advancing asks for five, so this is just enough, and the bench must go from 0/5 to 5/5 without
  // being opened again.
  addItem(lord, 'jinjiebaoshi', 5);
  await expect(bench).toContainText('5/5');
  await game.shot('EquipAdvanceListView');
  await game.tap(`${SMITHY}/btn_advance`);
  // Advancing turns the piece into another one with its own name, so the next tab has to look for
  // 亮银枪.
  await expect(game.anchor(`${SMITHY}/current`)).toContainText('亮银枪');

  await game.tap(`${SMITHY}/toggle2`);
  await pick(game, '亮银枪');
  await game.shot('EquipDecomposeListView');
  await game.tap(`${SMITHY}/btn_decompose`);
  // The confirmation names the return as a range of 14 to 17.
  await game.confirm('铜币18000 强化石14-17个');
  await closeRewards(game);
  // The stones were emptied earlier, so the 14 or more held now come from the decomposing. Only
  // the lower bound is checked because the yield varies.
  expect(countItem(lord, 'qianghuashi')).toBeGreaterThanOrEqual(14);
  // Nothing is picked here: the view has moved on to a remaining piece by itself. After that one
  // the list is empty and the button answers with a toast.
  await game.tap(`${SMITHY}/btn_decompose`);
  await game.confirm();
  await closeRewards(game);
  await game.shot('EquipDecomposeListView-empty');
  await game.tap(`${SMITHY}/btn_decompose`);
  await game.toast('当前无装备分解！');
});

test('a hero’s slot leads to strengthening and advancing what he wears, and back', async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_hero');
  await game.tap(game.anchor('HeroClassifyView/list').getByText('赵云'));
  await game.tap('HeroInfoNewView/equip2');
  await game.tap('HeroEquipReplaceView/btn_strengthen');
  await game.shot('EquipStrengthenDetailView');
  await game.tap('EquipStrengthenDetailView/btn_strength');
  await expect(game.anchor('EquipStrengthenDetailView/current')).toContainText('强化等级8');

  await game.tap('EquipStrengthenDetailView/btn_advance');
  await game.shot('EquipAdvanceView');
  // Here the call goes through and its answer reports a failure, unlike a refusal, which rejects
  // the call itself. The page must tell the two apart and show its own message.
  game.sandbox.answerNext('equip_change', { success: false });
  await game.tap('EquipAdvanceView/btn_advance');
  await game.toast('装备进阶失败');
  await game.tap('EquipAdvanceView/btn_replace');
  // Back at the slot the piece still has level 8: the strengthening has reached this view, and the
  // failed advance has taken nothing from it.
  await expect(game.anchor('HeroEquipReplaceView/worn')).toContainText('强化等级8');
});
