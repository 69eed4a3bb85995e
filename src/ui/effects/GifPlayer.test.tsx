/*
 * Runs GifPlayer against mocked assets in which only 'rain' exists, and checks both what it draws
 * and what it logs.
 */
import { cleanup, render } from '@testing-library/preact';
import { afterEach, expect, it, vi } from 'vitest';
import { assets } from '@/platform/assets';
import { GifPlayer } from './GifPlayer';

afterEach(() => {
  cleanup();
  // Gives the console and the assets their real methods back.
  vi.restoreAllMocks();
});

it('shows an animation until it is stopped, and reports a missing one', () => {
  // The mock also keeps the expected error out of the test output.
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const urlOf = (path: string | undefined) => (path === 'rain' ? 'rain.gif' : undefined);
  vi.spyOn(assets, 'url').mockImplementation(urlOf);
  vi.spyOn(assets, 'has').mockImplementation((path) => urlOf(path) !== undefined);

  const { container, rerender } = render(<GifPlayer path="rain" />);
  const playing = () => container.querySelector('img')?.getAttribute('src');
  expect(playing()).toBe('rain.gif');
  rerender(<GifPlayer path="rain" stopped />);
  expect(playing()).toBeUndefined();
  // Checked before 'hail' is rendered, so the single call counted at the end must come from that
  // path.
  expect(report).not.toHaveBeenCalled();
  rerender(<GifPlayer path="hail" />);
  expect(playing()).toBeUndefined();
  expect(report).toHaveBeenCalledExactlyOnceWith('Unknown animation: hail');
});
