import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { VipInfo } from '@/game/player/VipInfo';
import { ChargeManager } from '@/game/recharge/ChargeManager';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import { GameConst } from '@/platform/GameConst';
import { NetConst, OrderResponse, VipInfoBean } from '@/protocol';
import { DialogCtrl } from '@/ui';
import { goldBand } from './goldBand';
import { pageOf, privilegesOf } from './privileges';

const charge = ChargeManager.instance;

beforeAll(() => startTestGame(charge));
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Logs in on Android; the result tells the amount, order id and offer of each payment that the host was asked for. */
function onAndroid(isPartner: boolean) {
  const call = vi.fn<(method: string, text: string) => void>();
  vi.stubGlobal('wrenfoldHost', { platform: () => 'android', call });
  GameConst.isThree = isPartner;
  logIn();
  return () =>
    call.mock.calls.filter(([method]) => method === 'recharge').map(([, text]) => text.split('#').slice(6).join('#'));
}

const answer = (orderId?: string) =>
  gameNet.emit(NetConst.Recharge_orderId_Reader, OrderResponse.create({ orderId, success: orderId !== undefined }));

test('each order reaches the host with its own offer, also past a failed one and a lost one', () => {
  const payments = onAndroid(true);
  const inform = vi.spyOn(DialogCtrl.instance, 'showInfoDialog').mockImplementation(() => {});
  charge.order({ goodsID: 7, amount: 5000 });
  logIn();
  for (const [goodsID, amount] of [6, 30, 98].entries()) charge.order({ goodsID, amount });
  for (const orderId of ['A1', undefined, 'A3']) answer(orderId);
  expect(payments()).toEqual(['6#A1#0#', '98#A3#2#']);
  expect(inform).toHaveBeenCalledExactlyOnceWith('请求订单号出问题');
});

test("the game's own channel takes no payment, and says so", () => {
  const payments = onAndroid(false);
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg').mockImplementation(() => {});
  charge.order({ goodsID: 0, amount: 6 });
  answer('A1');
  expect(payments()).toEqual([]);
  expect(toast).toHaveBeenCalledExactlyOnceWith('支付须在安卓渠道版客户端内完成');
});

test('offers and VIP levels fall into their bands and pages', () => {
  expect([99, 100, 30_000, 50_000].map(goldBand)).toEqual([0, 1, 4, 5]);
  expect([-1, 0, 3, 4, 9, 10, 14].map(VipInfo.getIndex)).toEqual([0, 0, 1, 2, 3, 4, 4]);
  expect([0, 1, 2, 3, 9, 10].map(pageOf)).toEqual([1, 1, 1, 2, 5, 5]);
});

test("a level's privileges go by its rank, with the server's tags as colours", () => {
  const detailDesc =
    ' <紫色小号字体>VIP3特权！</紫色小号字体>$<绿色小号字体>甲</绿色小号字体>$<资源-金币>乙</资源-金币>';
  const { title, summary, details } = privilegesOf(3, VipInfoBean.create({ mainDesc: '成为VIP3', detailDesc }));
  expect([title, String(summary)]).toEqual(['正七品特权', '成为正七品']);
  expect(details.map(({ source }) => source)).toEqual(['甲', '<color=#FFD700>乙</color>']);
});
