/*
 * Drives the two naming dialogs through their text box and buttons, with mocks or stored callbacks
 * in place of the opener. The cases cover which texts reach `fun` and whether an offered name may
 * replace what is in the box.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { openDialog } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

it('hands over no announcement that is empty or has a blocked word', async () => {
  const fun = vi.fn();
  await act(() => openDialog('ChangeNoticeDialog', { fun }));
  // The accepted text has to come last, because it closes the dialog and with it the box that the
  // loop types into.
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
    // Enter doesn't pass through the disabled button, so this exercises the check inside `submit`.
    fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  }
  // `fun` also gets a close function, so the names are picked out before comparing.
  expect(fun.mock.calls.map(([name]) => name)).toEqual(['子龙']);
});

it('offers a name, unless the player has typed his own by then', async () => {
  const offers: ((name: string) => void)[] = [];
  await act(() =>
    openDialog('ChangeNameDialog', { isRandom: true, fun: vi.fn(), fun1: (offer) => offers.push(offer) }),
  );
  const box = screen.getByRole<HTMLInputElement>('textbox');
  tap('随机名称');
  act(() => offers[0]?.('关平'));
  expect(box.value).toBe('关平');
  tap('随机名称');
  fireEvent.input(box, { target: { value: '子龙' } });
  // The second request was made while the box held 关平; it now holds 子龙, so the late offer is
  // dropped.
  act(() => offers[1]?.('周仓'));
  expect(box.value).toBe('子龙');
});
