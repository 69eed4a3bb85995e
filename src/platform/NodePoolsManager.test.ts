/*
 * Follows two figures through one pool, with mocks in place of real containers, to show who holds
 * a figure at each step.
 */
import { expect, test, vi } from 'vitest';
import { NodePoolsManager } from './NodePoolsManager';

test('a figure given back is reused once, and only waiting figures are destroyed', () => {
  const pool = new NodePoolsManager(() => ({ removeFromParent: vi.fn(), destroy: vi.fn() }));
  const first = pool.get();
  pool.put(first);
  pool.put(first);
  expect(first.removeFromParent).toHaveBeenCalled();
  expect(pool.get()).toBe(first);
  const second = pool.get();
  expect(second).not.toBe(first);

  pool.put(second);
  pool.clear();
  // `first` is still with its user when `clear` runs, so it must survive.
  expect([pool.size, first.destroy.mock.calls.length, second.destroy.mock.calls.length]).toEqual([0, 0, 1]);
});
