/*
 * Plays both pages of the wheel view against emitted replies, from the tap on the button to the
 * toast. A tap must send one request and say nothing by itself; the toast may come only with a
 * reply.
 */
import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn } from '@/game/testing';
import { endWait, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { NetConst, RouletteResponse } from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

it.each([
  ['free', '免费抽奖X1', 'roulette_getRouletteFreeItems', NetConst.Roulette_getRouletteFreeItems_Reader],
  ['gold', '1张寻宝图/次', 'roulette_getRouletteItems', NetConst.Roulette_getRouletteItems_Reader],
] as const)('calls the %s turns used up only when the server, asked anew, has told so', (page, button, name, reply) => {
  const ask = vi.spyOn(request, name);
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  logIn();
  act(() => openView(PanelConst.WheelMainView, { gold: RouletteResponse.create(), page }));
  // The second round shows that a refusal is not remembered: the same tap has to ask the server
  // again.
  for (let attempts = 0; attempts < 2; attempts++) {
    endWait();
    ask.mockClear();
    tap(button);
    expect([ask.mock.calls.length, toast.mock.calls]).toEqual([1, []]);
    for (let answers = 0; answers < 2; answers++) {
      act(() => gameNet.emit(reply, RouletteResponse.create()));
    }
    // Only the last toast is compared, so either of the two replies may have brought it.
    expect(toast.mock.lastCall?.[0]).toBe('今日次数已用完');
    toast.mockClear();
  }
});
