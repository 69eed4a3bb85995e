import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn } from '@/game/testing';
import { endWait, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { NetConst, RouletteResponse } from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

it('calls the free turns used up only when the server has told of them, and asks until then', () => {
  const ask = vi.spyOn(request, 'roulette_getRouletteFreeItems');
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  logIn();
  act(() => openView(PanelConst.WheelMainView, { gold: RouletteResponse.create(), page: 'free' }));
  endWait();
  tap('免费抽奖X1');
  expect([ask.mock.calls.length, toast.mock.calls]).toEqual([2, []]);
  for (const ok of [0, 1]) {
    act(() => gameNet.emit(NetConst.Roulette_getRouletteFreeItems_Reader, RouletteResponse.create({ ok })));
  }
  endWait();
  tap('免费抽奖X1');
  expect(toast.mock.lastCall?.[0]).toBe('今日次数已用完');
});
