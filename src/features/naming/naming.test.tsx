import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { openDialog } from '@/ui';
import * as screens from './screens';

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
