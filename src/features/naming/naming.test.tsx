import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet } from '@/net';
import { host } from '@/platform/host';
import { CommonResponse, NetConst, OK_DEFAULT } from '@/protocol';
import { openDialog } from '@/ui';
import { screens } from './screens';

stageScreens(screens);

it('hands over no announcement that is empty or has a blocked word', async () => {
  const fun = vi.fn();
  await act(() => openDialog('ChangeNoticeDialog', { fun }));
  for (const value of ['', '出售外挂', '今晚攻城']) {
    fireEvent.input(screen.getByRole('textbox'), { target: { value } });
    tap('确 定');
  }
  expect(fun.mock.calls).toEqual([['今晚攻城']]);
  expect(shown('ChangeNoticeDialog')).toBeUndefined();
});

it('takes a name on Enter, unless it has a blocked word', async () => {
  const fun = vi.fn();
  await act(() => openDialog('ChangeNameDialog', { isRandom: false, fun }));
  for (const value of ['外挂', '子龙']) {
    fireEvent.input(screen.getByRole('textbox'), { target: { value } });
    fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  }
  expect(fun.mock.calls.map(([name]) => name)).toEqual(['子龙']);
});

it('tells the phone app of a new lord’s name before his record bears it', async () => {
  const call = vi.spyOn(host, 'call');
  await act(() => openDialog('ChangeNameDialog', { isRandom: true, fun: () => {} }));
  fireEvent.input(screen.getByRole('textbox'), { target: { value: '子龙' } });
  act(() => gameNet.emit(NetConst.User_changePlayerName_Reader, CommonResponse.create({ ok: OK_DEFAULT })));
  expect(call).toHaveBeenCalledWith('setGameUserInfo', expect.stringContaining('#子龙#'));
  expect(shown('ChangeNameDialog')).toBeUndefined();
});
