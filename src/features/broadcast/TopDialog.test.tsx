/*
 * Runs the broadcast strip on the Stage with fake timers, and tells from the page's text which
 * lines are in motion.
 */
import { act, render } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { DialogConst, openDialog, Stage, screens } from '@/ui';
import { TopDialog } from './TopDialog';

it('scrolls each broadcast once, the next from the moment the last has passed the middle', async () => {
  vi.useFakeTimers();
  // With 300 as the width, a tail passes the middle after (500 + 300) / 160 s, or 5000 ms, and
  // leaves after 1300 / 160 s, or 8125 ms.
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(300);
  screens.register({ TopDialog });
  const { container } = render(<Stage />);
  const shownAfter = async (ms: number) => {
    await act(() => void vi.advanceTimersByTime(ms));
    return container.textContent;
  };

  await act(() => openDialog(DialogConst.TopDialog, '<b>甲</b>'));
  await act(() => openDialog(DialogConst.TopDialog, '乙'));
  expect(await shownAfter(4999)).toBe('<b>甲</b>');
  expect(await shownAfter(1)).toBe('<b>甲</b>乙');
  // The strip must keep scrolling through this.
  act(() => screens.closeAll());
  expect(await shownAfter(3125)).toBe('乙');
  expect(await shownAfter(5000)).toBe('');
  expect(screens.isOpen(DialogConst.TopDialog)).toBe(false);

  await act(() => openDialog(DialogConst.TopDialog, '丙'));
  expect(await shownAfter(0)).toBe('丙');
});
