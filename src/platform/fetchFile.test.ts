import { afterEach, expect, it, vi } from 'vitest';
import { fetchFile } from './fetchFile';

const SECOND_MS = 1000;

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const PAUSE_MS = 15 * SECOND_MS;

/** A line that brings so many pieces, with a pause before each. */
function arriving(pieces: number, ends: boolean) {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const body = new ReadableStream<Uint8Array>({
      start(stream) {
        signal?.addEventListener('abort', () => stream.error(signal.reason));
        const send = () => stream.enqueue(new TextEncoder().encode('赵'));
        for (let piece = 1; piece <= pieces; piece++) setTimeout(send, piece * PAUSE_MS);
        if (ends) setTimeout(() => stream.close(), pieces * PAUSE_MS + 1);
      },
    });
    return new Response(body);
  });
}

it.each([
  ['slowly', 3, true, '赵赵赵'],
  ['only in part', 2, false, 'has stopped arriving'],
  ['not at all', 0, false, 'has stopped arriving'],
])('a file that arrives %s', async (_, pieces, ends, outcome) => {
  arriving(pieces, ends);
  const text = fetchFile('file').then(
    (response) => response.text(),
    (error: Error) => error.message,
  );
  const settled = text.catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(60 * SECOND_MS);
  expect(await settled).toContain(outcome);
});
