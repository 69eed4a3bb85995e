/*
 * Runs loads against a faked fetch and clock, with pieces 15 seconds apart, less than the 20
 * seconds of silence that abort every load. The outcome is the text or the error's message.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fetchFile } from './fetchFile';

const SECOND_MS = 1000;
const PAUSE_MS = 15 * SECOND_MS;

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A line that brings so many pieces, with a pause before each. */
function arriving(pieces: number, ends: boolean) {
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const body = new ReadableStream<Uint8Array>({
      start(stream) {
        // Reading the body must fail on an abort, as with a real fetch, or the outcome would never
        // come.
        signal?.addEventListener('abort', () => stream.error(signal.reason));
        const send = () => stream.enqueue(new TextEncoder().encode('赵'));
        for (let piece = 1; piece <= pieces; piece++) setTimeout(send, piece * PAUSE_MS);
        if (ends) setTimeout(() => stream.close(), pieces * PAUSE_MS + 1);
      },
    });
    return new Response(body);
  });
}

const outcomeOf = (file: Promise<Response>) =>
  file.then((response) => response.text()).catch((error: Error) => error.message);

it.each([
  ['slowly', 3, true, '赵赵赵'],
  ['only in part', 2, false, 'stopped arriving'],
  ['not at all', 0, false, 'stopped arriving'],
])('a file that arrives %s', async (_, pieces, ends, outcome) => {
  arriving(pieces, ends);
  const file = outcomeOf(fetchFile('file'));
  // With two pieces, at 15 and 30 seconds, silence ends the load at 50, within this minute.
  await vi.advanceTimersByTimeAsync(60 * SECOND_MS);
  expect(await file).toContain(outcome);
});

it('a file may wait for its turn as long as another arrives, and no longer', async () => {
  arriving(4, true);
  const first = outcomeOf(fetchFile('first'));
  // The first load has already called its own stub, so this one serves only the next.
  arriving(0, false);
  const [next, settled] = [outcomeOf(fetchFile('next')), vi.fn()];
  void next.then(settled);
  // The last piece comes at 60 seconds and moves the limit to 80; this stops at 79.
  await vi.advanceTimersByTimeAsync(4 * PAUSE_MS + 19 * SECOND_MS);
  expect([await first, settled.mock.calls.length]).toEqual(['赵赵赵赵', 0]);
  await vi.advanceTimersByTimeAsync(SECOND_MS);
  expect(await next).toContain('stopped arriving');
});
