/*
 * Tests the market through its screen: what is offered and refused at low balances, how the amount
 * moves with pushes and answers, and which tab a hint opens. Server messages are played by
 * emitting them on gameNet, and the dialogs are spied on to read their texts or to confirm at
 * once. The figures rest on a price of 10 copper for one food.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { GuideManager } from '@/game/guide/GuideManager';
import { MallItemManager } from '@/game/mall/MallItemManager';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { NetConst, ResourceBean, ResourceInfoResponse, ResourceUpdate } from '@/protocol';
import { DialogCtrl, guide, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

const amount = () => screen.getByLabelText<HTMLInputElement>('输入获取数量');
/**
 * Plays the server's push of a new copper balance; act lets the screen redraw before the next line
 * looks at it.
 */
const pushCopper = (copper: number) =>
  act(() =>
    gameNet.emit(NetConst.ResourceUpdate, ResourceUpdate.create({ resource: ResourceBean.create({ copper }) })),
  );

function openMarket(copper: number) {
  logIn({ resource: ResourceBean.create({ copper }) });
  act(() => void openView(PanelConst.MarketView));
}

// The rows cover both refusals: an amount of 0 is refused for itself, and any other for a balance
// under 100. With no copper at all the picker still offers 1, so the balance check is what stops
// it.
it.each([
  [0, '1', '铜钱不足100，无法兑换。'],
  [9, '0', '请先选择要兑换的数量。'],
  [99, '9', '铜钱不足100，无法兑换。'],
])('with %i copper offers %s food and refuses it', (copper, most, refusal) => {
  const showMsg = vi.spyOn(DialogCtrl.instance, 'showMsg');
  openMarket(copper);
  expect(amount().value).toBe(most);
  tap('兑 换');
  expect(showMsg.mock.lastCall?.[0]).toBe(refusal);
});

it('keeps the chosen amount through a push, and moves to the maximum after a conversion', () => {
  const send = vi.spyOn(request, 'resource_changeFood');
  // Confirms without a dialog, so a tap on the button goes straight to the request.
  vi.spyOn(DialogCtrl.instance, 'showConfirmDialog').mockImplementation((_, confirmed) => confirmed?.());
  openMarket(1234);
  fireEvent.input(amount(), { target: { value: '50' } });
  pushCopper(9000);
  expect(amount().value).toBe('50');
  // 400 copper buys 40 food, so the chosen 50 must come down before it is sent.
  pushCopper(400);
  tap('兑 换');
  expect(send).toHaveBeenCalledWith(40);
  // This push alone leaves the amount at 40. The answer that follows moves it to the new maximum
  // of 700.
  pushCopper(7000);
  act(() => gameNet.emit(NetConst.Resource_changeFood_Reader, ResourceInfoResponse.create()));
  expect(amount().value).toBe('700');
});

it('announces each conversion by its own answer, and keeps the amount chosen since', () => {
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  vi.spyOn(DialogCtrl.instance, 'showConfirmDialog').mockImplementation((_, confirmed) => confirmed?.());
  openMarket(1000);
  // Both conversions go out before either is answered, which leaves 20 in the picker when the
  // answer for 50 arrives.
  for (const wanted of ['50', '20']) {
    fireEvent.input(amount(), { target: { value: wanted } });
    tap('兑 换');
    endWait();
  }
  // The first answer succeeds and the second is refused. The success must name 50, the amount it
  // was sent with, and must not reset the picker.
  for (const reply of [{}, { ok: 0, errorMsg: '铜币不足' }]) {
    act(() => gameNet.emit(NetConst.Resource_changeFood_Reader, ResourceInfoResponse.create(reply)));
  }
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['你已经成功将500铜钱转换成50粮食。', '铜币不足']);
  expect(amount().value).toBe('20');
});

it('opens on the tab that a go-to names, and ends the hint', () => {
  MallItemManager.instance.init();
  logIn();
  guide.hinting = true;
  // The hint has to be set before the view opens, because open reads it.
  GuideManager.instance.gid = 2;
  act(() => void openView(PanelConst.MarketView));
  expect(shown('MarketView')).toContain('征军令');
  expect(guide.hinting).toBe(false);
});
