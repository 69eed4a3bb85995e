import { render } from 'preact';
import { vi } from 'vitest';
import { layLine } from './line';
import { sandbox } from './world';

/** What the client has written to the console as errors. */
export const errors: string[] = [];
/** Drops the errors so far that match, for a test that provokes them. */
export function forgive(pattern: RegExp): void {
  errors.splice(0, Infinity, ...errors.filter((error) => !pattern.test(error)));
}

/** The texts of the toasts so far. */
export const toasts: string[] = [];

/** Scripts listen to these for as long as their page is open. */
const listenings = [window, document].map((target) => ({ target, spy: vi.spyOn(target, 'addEventListener') }));

/** Closes the page, and with it all that the client was about to do. */
export function closePage(): void {
  render(null, document.body);
  for (const { target, spy } of listenings) {
    for (const [type, listener, options] of spy.mock.calls) target.removeEventListener(type, listener, options);
    spy.mockClear();
  }
  layLine(sandbox.site);
  const now = Date.now();
  vi.clearAllTimers();
  vi.setSystemTime(now);
  sandbox.clock.ringDue();
}

/** Opens the page anew. Only what the device keeps is left. */
export async function openPage(): Promise<void> {
  closePage();
  toasts.length = 0;
  document.body.innerHTML = '<img id="starting">';
  vi.resetModules();
  await import('@/main');
}

/** Follows what the page says, on the console and in toasts. */
export function listenToPage(): void {
  const { error } = console;
  for (const level of ['debug', 'log', 'info'] as const) vi.spyOn(console, level).mockReturnValue();
  vi.spyOn(console, 'error').mockImplementation((...parts: unknown[]) => {
    errors.push(parts.map((part) => (part instanceof Error ? part.stack : String(part))).join(' '));
    error(...parts);
  });
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
      if (node instanceof Element && node.matches('[data-anchor="toast"]')) toasts.push(node.textContent ?? '');
  }).observe(document, { childList: true, subtree: true });
}
