/*
 * Counts loads and frees while holders come and go, then lets a first load fail to see that its
 * key can be loaded again.
 */
import { expect, it, vi } from 'vitest';
import { SharedCache } from './SharedCache';

it('loads once for all holders, and stops or frees with the last', async () => {
  const [load, free] = [vi.fn(async (key: string, _: AbortController) => key), vi.fn()];
  const cache = new SharedCache(load, free);
  const [first, second] = [cache.hold('hall'), cache.hold('hall')];
  const isStopped = () => load.mock.calls[0]?.[1].signal.aborted;
  first.release();
  await first.value;
  expect([free.mock.calls.length, isStopped()]).toEqual([0, false]);

  // No holder is left, so the entry is forgotten at once and the next hold loads anew.
  second.release();
  expect(isStopped()).toBe(true);
  const third = cache.hold('hall');
  third.release();
  // The free was queued on this promise before the await, so it has run by the next line.
  await third.value;
  expect([load.mock.calls.length, free.mock.calls.length]).toEqual([2, 2]);
});

it('tries a failed load again', async () => {
  const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('hall');
  const cache = new SharedCache(load, vi.fn());
  await expect(cache.hold('hall').value).rejects.toThrow('offline');
  await expect(cache.hold('hall').value).resolves.toBe('hall');
});
