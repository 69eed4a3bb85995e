/*
 * Checks `bracketOf` at its edges: rank 10 belongs to the bracket from 3, because the next begins
 * at 11.
 */
import { expect, it } from 'vitest';
import { bracketOf } from './brackets';

it('finds the bracket that begins at or above a rank, and never the last', () => {
  const brackets = [1, 2, 3, 11, 51].map((rank) => ({ rank }));
  const found = [0, 1, 10, 11, 50, 51, 99].map((rank) => bracketOf(brackets, rank)?.rank);
  expect(found).toEqual([undefined, 1, 3, 11, 11, undefined, undefined]);
  expect(bracketOf([{ rank: 1 }], 1)).toBeUndefined();
});
