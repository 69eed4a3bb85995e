/*
 * Plays a whole purchase through the staged screens, from the quantity typed in ItemBuyDialog to
 * the confirmation, once in gold and once in silver. It checks the price shown, the request sent
 * and the report given to the host.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { afterEach, expect, it, vi } from 'vitest';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { request } from '@/net';
import { GameConst } from '@/platform/GameConst';
import { ResourceBean, ShopItem } from '@/protocol';
import { DialogConst, openDialog } from '@/ui';
import * as screens from './screens';

stageScreens(screens);
// The host is stubbed as a global, which would otherwise leak into the next case.
afterEach(() => vi.unstubAllGlobals());

it.each([
  [false, '3个黄金', '商店购买(黄金)#3#0.3'],
  [true, '30个白银', '商店购买(白银)#3#0.15'],
])('buys what was agreed, and tells the host its worth in yuan (in silver: %s)', (useSilver, price, report) => {
  const call = vi.fn();
  vi.stubGlobal('wrenfoldHost', { platform: () => 'android', call });
  GameConst.isThree = true;
  const send = vi.spyOn(request, 'item_buyItem');
  logIn({ resource: ResourceBean.create({ gold: 9 }) });
  act(() => openDialog(DialogConst.ItemBuyDialog, ShopItem.create({ id: 5, itemId: 'binghun', gold: 1, useSilver })));
  fireEvent.input(screen.getByRole('textbox'), { target: { value: '3' } });
  tap('购 买');
  expect(shown('ConfirmDialog')).toContain(price);
  tap('确 定');
  // Comparing the complete call lists also proves that one tap sends one request, for offer 5 and
  // 3 pieces, and one report.
  expect([send.mock.calls, call.mock.calls]).toEqual([[[5, 3]], [['onPurchase', report]]]);
});
