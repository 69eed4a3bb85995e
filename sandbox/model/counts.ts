import { ExceptionCode } from '@/protocol';
import { refuse } from '../core';

/** How many of each, by item, equipment or troop id. */
export type Counts = Record<string, number>;

/** The kinds of which there are any. */
export const countsIn = (counts: Counts = {}) => Object.entries(counts).filter(([, count]) => count > 0);

/** A negative amount in a request must not turn a payment into a gift. */
export function requireAmount(amount: number): void {
  if (!(amount >= 0)) refuse('数量有误', ExceptionCode.INVALID_REQUEST);
}
