/*
 * Plays the daily sign-in, the activities with their wheels, and a payment through a partner's
 * app, from the lord's taps to the state of the sandbox. Screens and toasts show what the client
 * tells the lord, while the sandbox model and its recorded calls show what really happened. Time
 * moves by the game's clock, and seeded stocks and prepared answers make the outcomes predictable.
 */
import { PlayerItem, RouletteItemBean } from '@/protocol';
import { DAY_MS } from '@/rules/time';
import { prepareLord } from '../sandbox/entry';
import { countItem, itemKind, pay, resourcesOf, takeItem, vipLevel } from '../sandbox/model';
import { settleOrder } from '../sandbox/model/economy/recharge';
import { expect, type Game, test } from './harness';
import { swipe } from './harness/pointer';
import { takeReward } from './harness/rewards';

const SIGN_IN = 'DailySignInView';
const WHEELS = 'WheelMainView';
const LONGEST_SPIN_MS = 10_400;

/**
 * Starts the game as if inside a partner's app. The host must be installed before the start, so
 * that its login answer is ready when the client asks. The answer names the account the lord was
 * prepared under, which makes the returned lord the one who is playing.
 */
async function enterThroughPartner(game: Game, account: string) {
  const lord = prepareLord(game.sandbox, { account, password: account });
  await game.host.install({ returns: { getCp: '12149101' }, answers: { login: ['JavaLoginBack', `1#${account}`] } });
  await game.start();
  for (const control of ['alert/btn_agree', 'LoginNotice/btn_close', 'Login/onQuickGame', 'Login/btn_start'] as const) {
    await game.tap(control);
  }
  await game.inMain();
  return lord;
}

test('a lord signs in, makes up missed days with silver and with gold, and opens a chest', async ({ game }) => {
  // A run on the 3rd moves on to the 11th, and one on the 7th to the 15th.
  const { clock } = game.sandbox;
  // The first days of a month leave nothing to make up.
  if (new Date(clock.now()).getDate() < 8) clock.advance(8 * DAY_MS);
  // This is today's index in the list, counted from 0. On the 15th it is 14, so today - 1 is
  // yesterday, the 14th.
  const today = new Date(clock.now()).getDate() - 1;
  await game.enter({ unsigned: true });
  await game.toast('签到成功');
  await takeReward(game);
  await game.shot(SIGN_IN);

  // Three days were missed, and only the earliest of them, at today - 3, may be made up first.
  await game.tap(`${SIGN_IN}/list`, today - 1);
  await game.toast('请按顺序补签');
  await game.tap(`${SIGN_IN}/list`, today - 3);
  await game.confirm('是否消耗300白银补签');
  await takeReward(game);

  // Taking all his silver makes the next attempt fail in silver, so that gold is offered instead.
  pay(game.lord, { silver: resourcesOf(game.lord).silver });
  await game.tap(`${SIGN_IN}/list`, today - 2);
  await game.confirm('是否消耗600白银补签');
  await game.confirm('白银不足，是否消耗60黄金补签');
  await takeReward(game);
  // The second argument is the currency, 3 for silver and 4 for gold. The middle 3 is the attempt
  // that failed for lack of silver.
  expect(game.sandbox.argsOf('quest_reSign').map(([, currency]) => currency)).toEqual([3, 3, 4]);
  // Yesterday is still missed, so the count is one short of the date and equals the index: 14 days
  // on the 15th.
  await expect(game.anchor(`${SIGN_IN}/txt_signed`)).toContainText(`${today} 天`);

  await game.tap(`${SIGN_IN}/bao0`);
  await takeReward(game);
  await expect(game.anchor(`${SIGN_IN}/bao0`)).toBeDisabled();
  await game.tap(`${SIGN_IN}/btn_close`);
  await game.tap('MainView/btn_dailysignin');
  await expect(game.anchor(`${SIGN_IN}/list`, today - 1)).toContainText('补 签');
  // The view has been opened twice by now, yet the sign-in was sent once.
  expect(game.sandbox.argsOf('quest_sign')).toHaveLength(1);

  // With neither silver nor gold left, both offers fail and the lord ends up at the recharge view.
  // The prices have risen with each day made up, from 300 silver to 600 and 900, with gold at a
  // tenth of that.
  pay(game.lord, { gold: resourcesOf(game.lord).gold });
  await game.tap(`${SIGN_IN}/list`, today - 1);
  await game.confirm('是否消耗900白银补签');
  await game.confirm('是否消耗90黄金补签');
  await game.toast('黄金数量不够，请充值。');
  await expect(game.screen('RechargeView')).toContainText('支付须在安卓渠道版客户端内完成');
  await game.shot('RechargeView-browser');
  await game.tap('RechargeView/list', 0);
  await game.toast('支付须在安卓渠道版客户端内完成');
});

test('a lord claims an activity, spins both wheels and follows a famous hero', async ({ game }) => {
  // Only one xunbaotu is left to him, so that his stock runs out during the spins below.
  await game.enter({ seed: (lord) => takeItem(lord, 'xunbaotu', countItem(lord, 'xunbaotu') - 1) });
  await game.tap('MainView/btn_activity');
  await expect(game.anchor('ActivityView/funcHeroView')).toContainText('已出现');
  await game.shot('FuncHeroView');
  await game.tap('ActivityView/tabs', 3);
  await game.tap(game.anchor('ActivityView/list', 0).getByRole('button', { name: '领取' }));
  await takeReward(game);
  await expect(game.anchor('ActivityView/list', 3)).toContainText('初露锋芒');
  await game.shot('ActivityView');

  await game.tap('ActivityView/btn_freeWheel');
  await expect(game.anchor(`${WHEELS}/txt_times`)).toHaveText('剩余3次抽奖次数');
  // The prize is fixed before the tap, so that the toast can be checked by name.
  game.sandbox.answerNext('roulette_turnOneTimeByFree', { position: 5 });
  await game.tap(`${WHEELS}/btn`);
  // The other wheel cannot be chosen while this one is turning.
  await expect(game.anchor(`${WHEELS}/toggle1`)).toBeDisabled();
  await game.advance(LONGEST_SPIN_MS);
  await game.toast(`恭喜获得${itemKind('zhangu').name}，已存放进宝库`);
  await game.shot('WheelMainView-free');

  await game.tap(`${WHEELS}/toggle1`);
  await game.tap(`${WHEELS}/btn_refresh`);
  const { gold } = resourcesOf(game.lord);
  // The first two spins are paid with a xunbaotu and ask nothing. The third finds none left and
  // asks for 30 gold, which is why the stock ends at 0 and the gold 30 lower.
  for (const hasMap of [true, true, false]) {
    await game.tap(`${WHEELS}/hub`);
    if (!hasMap) await game.confirm('是否要扣除30');
    await expect(game.anchor(`${WHEELS}/btn_refresh`)).toBeDisabled();
    await game.advance(LONGEST_SPIN_MS);
  }
  expect([countItem(game.lord, 'xunbaotu'), resourcesOf(game.lord).gold]).toEqual([0, gold - 30]);
  await expect(game.anchor(`${WHEELS}/txt_times`)).toContainText('17');
  await game.shot(WHEELS);
  const item = PlayerItem.create({ itemId: 'lugongmilu', count: 1 });
  // A pushed update must reach the wheel that is already open, without a refresh by the lord.
  game.lord.push('RouletteUpdate', { rris: [RouletteItemBean.create({ item, position: 1 })] });
  await expect(game.screen(WHEELS)).toContainText(itemKind('lugongmilu').name);
  await game.tap(`${WHEELS}/toggle0`);
  // The free wheel keeps its own count: one of its three spins is used, whatever was spun on the
  // other.
  await expect(game.anchor(`${WHEELS}/txt_times`)).toHaveText('剩余2次抽奖次数');
  await game.tap(`${WHEELS}/btn_close`);

  await game.tap('ActivityView/tabs', 0);
  await game.tap(game.screen('ActivityView').getByRole('button', { name: '前往', disabled: false }).first());
  await expect(game.screen('ActivityView')).toHaveCount(0);
  await expect(game.anchor('MainView/btn_CloseDiTu')).toBeVisible();
});

test("a lord pays through a partner's app, and his gold, VIP level and gifts arrive", async ({ game }) => {
  const lord = await enterThroughPartner(game, 'user-7');
  await game.tap('MainView/btn_mission');
  await game.tap('QuestView/btn_get', 0);
  await takeReward(game);
  await game.tap('QuestView/btn_close');
  // The host is told of quests as number-name. The quest just rewarded must be reported as ended,
  // and must not be among those reported as begun.
  const [finished] = game.host.callsOf('onEnd');
  expect(finished).toMatch(/^\d+-\S/);
  expect(game.host.callsOf('onBegin')).toContainEqual(expect.stringMatching(/^\d+-广厦万间$/));
  expect(game.host.callsOf('onBegin')).not.toContain(finished);

  await game.tap('MainView/btn_activity');
  await game.tap('ActivityView/tabs', 1);
  await game.shot('ActivityView-first');
  await game.tapButton('ActivityView', '去充值');
  await game.shot('RechargeView');
  await game.tap('RechargeView/list', 2);
  await expect.poll(() => game.host.callsOf('recharge')).toEqual([expect.stringMatching(/#2#98#W\d+#2#$/)]);

  const { gold } = resourcesOf(lord);
  // There is a single call, so join gives its text unchanged. Split at #, the amount is field 6
  // and the order's id field 7, as in the ending #98#W12#2#.
  const [, , , , , , amount, orderId = ''] = game.host.callsOf('recharge').join().split('#');
  // The order is settled before the app reports success, so the gold is already there when the
  // client announces it.
  settleOrder(lord, orderId, Number(amount));
  await game.host.emit('JavaPayBack', '1#');
  await expect(game.screen('InfoDialog')).toContainText('购买成功，黄金已发放。');
  await expect(game.screen('RechargeView')).toHaveCount(0);
  await game.tap(game.screen('InfoDialog').getByRole('button').last());
  // An amount of 98 buys 980 gold, and the first purchase counts double, which makes 1960.
  expect([resourcesOf(lord).gold, vipLevel(lord)]).toEqual([gold + 2 * 980, 3]);
  await game.tap('ActivityView/btn_close');
  await expect(game.anchor('MainView/gold')).toContainText(String(gold + 2 * 980));

  await game.tap('MainView/btn_activity');
  await game.tap('ActivityView/tabs', 1);
  await game.tapButton('ActivityView', '领取');
  await takeReward(game);
  await expect(game.anchor('ActivityView/btn_get')).toHaveText('已领取');
  await game.tap('ActivityView/tabs', 2);
  await game.shot('ActivityView-daily');
  await game.tap('ActivityView/btn_close');

  await game.tap('MainView/btn_VIP');
  await expect(game.anchor('VipView/nextVip')).toHaveText('离正六品还需充值：720');
  await expect(game.anchor('VipView/left')).toContainText('正七品特权');
  await game.shot('VipView');
  // One step moves the left side from 正七品 past 正六品 to 正五品.
  await game.tap('VipView/btn_next');
  await expect(game.anchor('VipView/left')).toContainText('正五品特权');
  // A positive x turns back and a negative one forward. The small y shows that a slightly slanted
  // swipe still counts.
  await swipe(game.page, { x: 400, y: 20 });
  await expect(game.anchor('VipView/left')).toContainText('正七品特权');
  await swipe(game.page, { x: -200, y: 0 });
  await expect(game.anchor('VipView/left')).toContainText('正五品特权');
  await game.tap('VipView/chargeBtn');
  // The double offer is used up by the one payment made above.
  await expect(game.screen('RechargeView')).not.toContainText('首充双倍');
});
