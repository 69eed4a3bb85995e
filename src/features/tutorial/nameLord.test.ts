/*
 * Plays the naming dialog without drawing it: the mocked open keeps the callbacks that nameLord
 * passes, and the test calls them as the dialog would.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import { host } from '@/platform/host';
import { CommonResponse, NetConst } from '@/protocol';
import { type DataOf, screens } from '@/ui';
import { nameLord } from './nameLord';

beforeAll(() => startTestGame());

it('tells the phone app of the name that was sent, before the lord’s record bears it', () => {
  const call = vi.spyOn(host, 'call');
  let dialog: Partial<DataOf<'ChangeNameDialog'>> = {};
  vi.spyOn(screens, 'open').mockImplementation((_, data) => {
    dialog = data as typeof dialog;
  });
  const close = vi.fn();
  nameLord();
  // The one-character name is expected to go no further; only the second may lead to a report and
  // a close.
  for (const name of ['子', '子龙']) dialog.fun?.(name, close);
  expect(call).not.toHaveBeenCalled();
  // The server's reply, emitted by hand; until it comes, the host must have heard nothing.
  gameNet.emit(NetConst.User_changePlayerName_Reader, CommonResponse.create());
  expect(call).toHaveBeenCalledExactlyOnceWith('setGameUserInfo', expect.stringContaining('#子龙#'));
  expect(close).toHaveBeenCalledOnce();
});
