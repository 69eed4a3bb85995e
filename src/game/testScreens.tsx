import { act, cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { DialogCtrl, type ScreenTable, Stage, screens } from '@/ui';
import { startTestGame } from './testing';

/** Gives each test of a file an empty stage, on which these screens can open, and a clock that stands still. */
export function stageScreens(table: ScreenTable): void {
  beforeAll(async () => {
    await startTestGame();
    screens.register(table);
  });
  beforeEach(() => {
    vi.useFakeTimers();
    render(<Stage />);
  });
  afterEach(() => {
    screens.clear();
    cleanup();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
}

/** The text of a screen, if it is on the stage. */
export const shown = (name: string) => document.querySelector(`[data-screen="${name}"]`)?.textContent;

/** Taps the button of this label, or the one of that index among several. */
export function tap(name: string | RegExp, index = 0): void {
  const button = screen.getAllByRole('button', { name })[index];
  if (!button) throw new Error(`There is no button ${index} named ${name}`);
  fireEvent.click(button);
}

/** Ends the wait for a reply, during which nothing can be pressed. */
export const endWait = () => act(() => DialogCtrl.instance.removeLoading());

/** Fills the only text field on the stage. */
export function typeIn(text: string): void {
  fireEvent.input(screen.getByRole('textbox'), { target: { value: text } });
}
