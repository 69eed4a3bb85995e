/*
 * Plays server answers into the real views by emitting them on gameNet, then checks what is drawn
 * or sent. The first test covers the list of points while it is open and after it is closed. The
 * second covers a point that changes between the choice of a troop and the confirmation.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { InternalManager } from '@/game/campaign/InternalManager';
import { logIn, testFief } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { MypBean, MypResponse, NetConst, PlayerTroop } from '@/protocol';
import { closeView, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);
beforeAll(() => InternalManager.instance.init());

it('follows the server while it is open, and stays closed when a poll is answered late', () => {
  const answer = (name: string) => {
    const list = [MypBean.create({ type: 1, lock: 1, name })];
    act(() => gameNet.emit(NetConst.Hero_getMypInfoAll_Reader, MypResponse.create({ list })));
  };
  logIn();
  act(() => InternalManager.instance.openInternalView());
  answer('铜矿');
  answer('农田');
  expect(shown('InternalView')).toContain('农田');
  act(() => closeView(PanelConst.InternalView));
  answer('铜矿');
  expect(shown('InternalView')).toBeUndefined();
});

it('settles nobody more at a point that has been filled since', () => {
  const settle = vi.spyOn(request, 'hero_mypPopulation');
  const point = (popCur: number) => MypBean.create({ type: 1, popCur, popMax: 100 });
  logIn({ fiefs: [testFief({ playerTroops: [PlayerTroop.create({ troopId: 1, count: 300 })] })] });
  act(() => openView(PanelConst.InternalTroopView, { bean: point(20) }));
  fireEvent.click(screen.getByRole('row'));
  // The point goes from 20 to 100 of 100 after the troop was chosen, which leaves no room.
  act(() => gameNet.emit(NetConst.Hero_mypPopulation_Reader, MypResponse.create({ list: [point(100)] })));
  tap('确 定');
  tap(/确\s*[定认]/, 1);
  // Point type 1, troop 1 and no soldiers: the request still goes out, but with a count of 0.
  expect(settle.mock.calls).toEqual([[1, 1, 0]]);
});
