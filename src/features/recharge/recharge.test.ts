/*
 * Tests the way from an order to the host's payment call, the place of the recharge screen among
 * the dialogs, and the rules for bands, pages and privileges. The payment tests share one
 * `ChargeManager`, initialised once, and read back what a stubbed host was asked for. The server's
 * answers are emitted straight into `gameNet`, so no server takes part.
 */
import { act } from '@testing-library/preact';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { requireGold } from '@/game/items/costs';
import { VipInfo } from '@/game/player/VipInfo';
import { ChargeManager } from '@/game/recharge/ChargeManager';
import { logIn } from '@/game/testing';
import { stageScreens } from '@/game/testScreens';
import { gameNet } from '@/net';
import { GameConst } from '@/platform/GameConst';
import { NetConst, OrderResponse, VipInfoBean } from '@/protocol';
import { DialogCtrl } from '@/ui';
import { goldBand } from './goldBand';
import { pageOf, privilegesOf } from './privileges';
import * as screens from './screens';

const charge = ChargeManager.instance;

stageScreens(screens);
beforeAll(() => charge.init());
afterEach(() => vi.unstubAllGlobals());

/** Logs in on Android; the result tells the amount, order id and offer of each payment that the host was asked for. */
function onAndroid(isPartner: boolean) {
  // The host gets a method name and one text joined by '#'. Dropping the first six fields leaves,
  // for example, '6#A1#0#': amount 6, order id A1, offer 0 and an empty last field.
  const call = vi.fn<(method: string, text: string) => void>();
  // The host and the partner flag are in place before `logIn`, so the login already runs against
  // them.
  vi.stubGlobal('wrenfoldHost', { platform: () => 'android', call });
  GameConst.isThree = isPartner;
  logIn();
  return () =>
    call.mock.calls.filter(([method]) => method === 'recharge').map(([, text]) => text.split('#').slice(6).join('#'));
}

/**
 * Plays the server's reply to an order. Without an id it is a failure, since `success` follows
 * from the id.
 */
const answer = (orderId?: string) =>
  gameNet.emit(NetConst.Recharge_orderId_Reader, OrderResponse.create({ orderId, success: orderId !== undefined }));

/**
 * The two offers differ in both id and amount, so a payment shows which order it belongs to.
 */
const SMALL = { goodsID: 0, amount: 6 };
const LARGE = { goodsID: 7, amount: 648 };

// An object places an order, a string answers with that order id, and undefined answers with a
// failure. In the third case LARGE gets no answer, so A2 pays for SMALL. In the last, two ids
// arrive, yet the host is asked once, with the first id and the offer tapped last.
test.each([
  ['one order', [SMALL, 'A1'], ['6#A1#0#']],
  ['the next after a failure', [LARGE, undefined, SMALL, 'A2'], ['6#A2#0#']],
  ['the offer tapped last, when an order stays unanswered', [LARGE, SMALL, 'A2'], ['6#A2#0#']],
  ['one payment at a time, though both orders are answered', [LARGE, SMALL, 'A1', 'A2'], ['6#A1#0#']],
])('the host is asked for %s', (_, steps, payments) => {
  const asked = onAndroid(true);
  const inform = vi.spyOn(DialogCtrl.instance, 'showInfoDialog').mockImplementation(() => {});
  for (const step of steps) typeof step === 'object' ? charge.order(step) : answer(step);
  expect(asked()).toEqual(payments);
  // A failed order must raise this one dialog, and the other cases none.
  expect(inform.mock.calls).toEqual(steps.includes(undefined) ? [['请求订单号出问题']] : []);
});

test('the offers lie in front of the question that lacked the gold, and their news in front of them', () => {
  const steps = [
    () => DialogCtrl.instance.showSureDialog('确认花费6黄金'),
    () => void requireGold(6),
    () => DialogCtrl.instance.showInfoDialog('购买成功，黄金已发放。'),
  ];
  // After each step the selector finds the dialog-layer child that is not inert, which is the one
  // in the player's reach. The three names therefore show that each newcomer covers the one
  // before. `act` lets rendering finish before the DOM is read.
  const inReach = steps.map((step) => {
    act(step);
    return document.querySelector('[data-layer=dialog] > :not([inert])')?.getAttribute('data-screen');
  });
  expect(inReach).toEqual(['SureDialog', 'RechargeView', 'InfoDialog']);
});

test("the game's own channel takes no payment, and says so", () => {
  const payments = onAndroid(false);
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg').mockImplementation(() => {});
  charge.order({ goodsID: 0, amount: 6 });
  // The order id is delivered all the same, to show that even an answer leads to no payment on
  // this channel.
  answer('A1');
  expect(payments()).toEqual([]);
  expect(toast).toHaveBeenCalledExactlyOnceWith('支付须在安卓渠道版客户端内完成');
});

test('offers and VIP levels fall into their bands and pages', () => {
  // 99 gives 0 and 100 gives 1, so an offer equal to a threshold already belongs to the higher
  // band.
  expect([99, 100, 30_000, 50_000].map(goldBand)).toEqual([0, 1, 4, 5]);
  expect([-1, 0, 3, 4, 9, 10, 14].map(VipInfo.getIndex)).toEqual([0, 0, 1, 2, 3, 4, 4]);
  expect([0, 1, 2, 3, 9, 10].map(pageOf)).toEqual([1, 1, 1, 2, 5, 5]);
});

test("a level's privileges go by its rank, with the server's tags as colours", () => {
  // The leading space, the '！' and the tags must all be gone from the title. Of the two details,
  // the first loses its green tag altogether and the second has its gold tag turned into a colour.
  const detailDesc =
    ' <紫色小号字体>VIP3特权！</紫色小号字体>$<绿色小号字体>甲</绿色小号字体>$<资源-金币>乙</资源-金币>';
  const { title, summary, details } = privilegesOf(3, VipInfoBean.create({ mainDesc: '成为VIP3', detailDesc }));
  expect([title, String(summary)]).toEqual(['正七品特权', '成为正七品']);
  // `source` keeps the markup, where `String` gave the bare text above, so the colours can be
  // checked here.
  expect(details.map(({ source }) => source)).toEqual(['甲', '<color=#FFD700>乙</color>']);
});
