/*
 * Pins down what listeners can rely on in `EventBus`: one subscription per owner, removal by
 * owner, and a delivery that goes on through changes and failures midway.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EventBus } from './EventBus';

afterEach(() => vi.restoreAllMocks());

test('a handler is subscribed once for each owner, runs as that owner, and leaves with it', () => {
  const bus = new EventBus();
  const [first, second] = [{ name: 'first' }, { name: 'second' }];
  const handler = vi.fn();
  // `first` subscribes twice here, yet is called once per emit.
  for (const owner of [first, second, first]) bus.on('finish', handler, owner);
  bus.on('closefinish', handler, first);
  bus.emit('finish');
  bus.targetOff(first);
  bus.emit('finish');
  bus.emit('closefinish');
  // The first emit reaches both owners. After `targetOff(first)` only `second` is left for
  // `finish`, and nobody for `closefinish`.
  expect(handler.mock.contexts).toEqual([first, second, second]);
});

test('listeners may come and go during a delivery', () => {
  const bus = new EventBus();
  const calls: string[] = [];
  const leaver = () => calls.push('leaver');
  bus.once('finish', () => {
    calls.push('once');
    bus.off('finish', leaver);
    bus.on('finish', () => calls.push('newcomer'));
  });
  bus.on('finish', leaver);
  bus.on('finish', () => calls.push('stayer'));
  bus.emit('finish');
  bus.emit('finish');
  // `leaver` is taken off before its turn and is never called. `newcomer` waits for the second
  // emit, by which time the `once` listener is gone.
  expect(calls).toEqual(['once', 'stayer', 'stayer', 'newcomer']);
});

test('a listener that throws is logged and costs the others nothing', () => {
  // Keeps the expected error out of the test output while still counting it.
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const bus = new EventBus();
  const later = vi.fn();
  bus.on('finish', () => {
    throw new Error('broken');
  });
  bus.on('finish', later);
  bus.emit('finish');
  expect(later).toHaveBeenCalledOnce();
  expect(logged).toHaveBeenCalledOnce();
});
