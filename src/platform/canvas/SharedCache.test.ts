import { expect, it, vi } from 'vitest';
import { SharedCache } from './SharedCache';

it('loads once for all holders and frees with the last, even before the load has ended', async () => {
  const [load, free] = [vi.fn(async (key: string) => key), vi.fn()];
  const cache = new SharedCache(load, free);
  const [first, second] = [cache.hold('hall'), cache.hold('hall')];
  first.release();
  await first.value;
  expect(free).not.toHaveBeenCalled();

  second.release();
  const third = cache.hold('hall');
  third.release();
  await third.value;
  expect([load.mock.calls.length, free.mock.calls.length]).toEqual([2, 2]);
});

it('tries a failed load again', async () => {
  const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('hall');
  const cache = new SharedCache(load, vi.fn());
  await expect(cache.hold('hall').value).rejects.toThrow('offline');
  await expect(cache.hold('hall').value).resolves.toBe('hall');
});
