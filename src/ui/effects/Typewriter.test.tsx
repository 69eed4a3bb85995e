/*
 * Drives the Typewriter with fake timers to check its pace, its restart and its clean-up.
 */
import { act, cleanup, render } from '@testing-library/preact';
import { afterEach, expect, it, vi } from 'vitest';
import { markup } from '@/rules/text';
import { Typewriter } from './Typewriter';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('waits a second, types a character every 50 ms, starts over for a new text and leaves no timer', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { container, rerender, unmount } = render(<Typewriter text={markup`主<b>公</b>请看`} />);
  const shownAfter = (ms: number) => {
    act(() => void vi.advanceTimersByTime(ms));
    return container.textContent;
  };
  // The times add up: nothing at 999 ms, one character at 1000, two at 1050, and the whole text by
  // 1550.
  expect([999, 1, 50, 500].map(shownAfter)).toEqual(['', '主', '主公', '主公请看']);

  rerender(<Typewriter text="<b>" />);
  // A plain string keeps its tag as text, so 1050 ms show the two characters '<b'.
  expect([0, 1050].map(shownAfter)).toEqual(['', '<b']);
  // The third character is still to come here, so a timer that outlived the component would be
  // counted.
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});
