/*
 * Checks which presses on HoldToDrag become a drag and which stay a tap on the child, with a fake
 * clock and a fixed answer for what lies under the pointer.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, expect, it, vi } from 'vitest';
import { HoldToDrag } from './HoldToDrag';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it.each([
  ['held and let go elsewhere', 0, 1000, 'place', [[{ name: 'place', row: 2 }]], 0],
  ['held and let go where it was', 0, 1000, 'hero', [], 0],
  ['moved too soon', 50, 1000, 'place', [], 1],
  ['only tapped', 0, 999, 'hero', [], 1],
])('a cell %s', (_, earlyMove, ms, over, drops, taps) => {
  vi.useFakeTimers();
  const [onDrop, onClick] = [vi.fn(), vi.fn()];
  render(
    <div data-screen="Board">
      <HoldToDrag onDrop={onDrop}>
        <button type="button" onClick={onClick}>
          hero
        </button>
      </HoldToDrag>
      <p data-anchor="place" data-row="2">
        place
      </p>
    </div>,
  );
  const [hero, target] = [screen.getByText('hero'), screen.getByText(over)];
  document.elementFromPoint = () => target;

  fireEvent.pointerDown(hero, { clientX: 0 });
  fireEvent.pointerMove(hero, { clientX: earlyMove });
  vi.advanceTimersByTime(ms);
  // The copy repeats the text, so a drag (0 taps) shows it twice here and a tap (1) once.
  expect(screen.getAllByText('hero')).toHaveLength(2 - taps);
  fireEvent.pointerUp(target);
  // A browser sends a click after the release, and a finished drag has to swallow it.
  fireEvent.click(hero);

  expect(onDrop.mock.calls).toEqual(drops);
  expect(onClick).toHaveBeenCalledTimes(taps);
  expect(screen.getAllByText('hero')).toHaveLength(1);
});
