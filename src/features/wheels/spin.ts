import { clamp } from '@/rules/numbers';

export const SLOTS = 20;

const CIRCUITS = 2;
const SLOW_MOVES = 5;
const FAST_MS = 150;
const SLOW_MS = 250;

/** Three blinks of the frame, once the wheel has stopped. */
export const BLINKS_MS = 900;

export interface Move {
  /** Counted from 0; the frame is on slot `step % SLOTS`. */
  readonly step: number;
  /** Since the start of the spin. */
  readonly at: number;
  readonly pause: number;
}

/** The way to the prize at a position from 1: twice round and on to it, slowing at the end. */
export function planSpin(position: number): { moves: Move[]; stopsAt: number } {
  const count = CIRCUITS * SLOTS + clamp(position, 0, SLOTS);
  let stopsAt = 0;
  const moves = Array.from({ length: count }, (_, step) => {
    const move = { step, at: stopsAt, pause: step < count - SLOW_MOVES ? FAST_MS : SLOW_MS };
    stopsAt += move.pause;
    return move;
  });
  return { moves, stopsAt };
}
