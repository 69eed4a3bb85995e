import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn, TEST_FIEF_ID } from '@/game/testing';
import { stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { InjurePlayerTroop, InjureTroopListResponse, NetConst } from '@/protocol';
import { openView, PanelConst } from '@/ui';
import { screens } from './screens';

stageScreens(screens);

const WOUNDED = [InjurePlayerTroop.create({ troopId: 1, count: 5, num: 10, mins: 3 })];

const list = (troops: InjurePlayerTroop[]) =>
  act(() => {
    gameNet.emit(NetConst.Troop_getInjureTroopsTime_Reader, InjureTroopListResponse.create({ troops }));
  });

it.each([
  ['orders the cure of those still wounded', WOUNDED, [[TEST_FIEF_ID, true]]],
  ['orders nothing once all have healed under the question', [], []],
])('%s', (_, left, calls) => {
  const cure = vi.spyOn(request, 'troop_cureAllInjureTroops');
  logIn();
  act(() => openView(PanelConst.GodView, undefined));
  list(WOUNDED);
  tap('立即治疗');
  list(left);
  tap(/确\s*[定认]/);
  expect(cure.mock.calls).toEqual(calls);
});
