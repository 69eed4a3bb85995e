import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn } from '@/game/testing';
import { endWait, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { NetConst, RouletteResponse } from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

it('calls the free turns used up only when the server has told so, which it is asked anew each time', () => {
  const ask = vi.spyOn(request, 'roulette_getRouletteFreeItems');
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  logIn();
  act(() => openView(PanelConst.WheelMainView, { gold: RouletteResponse.create(), page: 'free' }));
  for (const questions of [2, 3]) {
    endWait();
    tap('免费抽奖X1');
    expect([ask.mock.calls.length, toast.mock.calls]).toEqual([questions, []]);
    for (let answers = 0; answers < 2; answers++) {
      act(() => gameNet.emit(NetConst.Roulette_getRouletteFreeItems_Reader, RouletteResponse.create()));
    }
    expect(toast.mock.lastCall?.[0]).toBe('今日次数已用完');
    toast.mockClear();
  }
});
