/*
 * Checks that goods and payments reach the player although he has closed a window or given up
 * waiting. The tests hold or lose an answer, go on tapping, and then look for the reward dialog or
 * the calls made to the phone.
 */
import { expect, it } from 'vitest';
import type { RequestName } from '@/protocol';
import { Portal } from '@/rules/buildings/places';
import type { AnchorPath } from '@/ui/anchors';
import { addItem, addPiece } from '../sandbox/model';
import { openOrder, settleOrder } from '../sandbox/model/economy/recharge';
import { line } from './line';
import { enterThroughApp, phone } from './phone';
import { anchor, closeWindows, enter, giveUp, isOpen, press, tap, tapButton, until } from './player';

type Step = [AnchorPath, number?];

it.each<[RequestName, ...Step[]]>([
  ['item_openChest', ['MainView/btn_storage'], ['ItemStorageView/tabs', 4], ['ItemStorageView/btn_use']],
  ['mall_exchangeMallItem', ['FiledMap/portal', Portal.market], ['MarketView/tabs', 1], ['MarketView/btn_exchange']],
  [
    'equip_depart',
    ['FiledMap/portal', Portal.smithy],
    ['EquipHandleView/toggle2'],
    ['EquipHandleView/btn_decompose'],
    ['ConfirmDialog/btn_sure'],
  ],
  ['quest_awardDailyQuest', ['MainView/btn_mission'], ['QuestView/toggle1'], ['QuestView/btn_get', 0]],
])('shows what %s brought, though its window has been closed', async (name, ...steps) => {
  // The chest, the item and the piece give the steps something to use up; without them a button
  // might have nothing to act on.
  await enter({
    seed(lord) {
      addItem(lord, 'xiaoxingbaoxiang');
      addItem(lord, 'jiaochangling', 10);
      addPiece(lord, 'equip1');
    },
  });
  line.hold(name);
  for (const step of steps) await tap(...step);
  await giveUp();
  await closeWindows();
  line.letGo();
  await until('reward', () => isOpen('TreasureBoxDialog'));
});

it('takes one payment, for the offer tapped last', async () => {
  await enterThroughApp();
  line.lose('recharge_orderId');
  await tap('MainView/btn_rechaarge');
  await tap('RechargeView/list', 5);
  await giveUp();
  // Both presses land without a pause between them, so the second meets an order already under
  // way. Together with the lost order for row 5, three taps must end in a single payment.
  for (let taps = 0; taps < 2; taps++) press(anchor('RechargeView/list', 0) ?? document.body);
  await until('payment', () => phone.callsOf('recharge').length > 0);
  expect(phone.callsOf('recharge')).toEqual([expect.stringMatching(/#6#[^#]+#0#$/)]);
});

it('offers the gift for a recharge on the page that led to it', async () => {
  const lord = await enter();
  await tap('MainView/btn_activity');
  await tap('ActivityView/tabs', 2);
  await tapButton('ActivityView', '去充值');
  // The order is settled on the server alone, so the activity page has to learn of it by the time
  // he returns.
  settleOrder(lord, openOrder(lord), 6);
  await tap('RechargeView/btn_close');
  await tapButton('ActivityView', '领取');
  await until('reward', () => isOpen('TreasureBoxDialog'));
});
