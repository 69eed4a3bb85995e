/*
 * Pins down the order of ties: sorting from the end swaps "2a" straight with "1c", which lands
 * before "1b".
 */
import { expect, it } from 'vitest';
import { sortFromEnd, sortFromStart } from './exchangeSort';

it('each sort leaves equal keys where its own exchanges put them', () => {
  const items = ['2a', '1b', '1c'];
  expect(sortFromEnd(items, Number.parseInt)).toEqual(['1c', '1b', '2a']);
  expect(sortFromStart(items, Number.parseInt)).toEqual(['1b', '1c', '2a']);
});
