import { clamp } from '@/rules/numbers';

export const SLOTS = 20;

const CIRCUITS = 2;
const SLOW_MOVES = 5;
const FAST_MS = 150;
const SLOW_MS = 250;

/** The disc's first rush, in which it catches up with the frame. */
const FLING_MS = 3000;
const BRAKING_MS = SLOW_MOVES * SLOW_MS;
const BRAKING_SLOTS = SLOW_MOVES - 0.5;
/** Makes the braking begin at just the speed that the disc has. */
const BRAKING_POWER = BRAKING_MS / FAST_MS / BRAKING_SLOTS;
const GLIDE_SAMPLES = 160;

/** Three blinks of the frame, once the wheel has stopped. */
export const BLINKS_MS = 900;

export interface Move {
  /** Counted from 0; the frame is on slot `step % SLOTS`. */
  readonly step: number;
  /** Since the start of the spin. */
  readonly at: number;
}

/** The way to the prize at a position from 1: twice round and on to it, slowing at the end. */
export function planSpin(position: number): { moves: Move[]; stopsAt: number } {
  const count = CIRCUITS * SLOTS + clamp(position, 0, SLOTS);
  let stopsAt = 0;
  const moves = Array.from({ length: count }, (_, step) => {
    const move = { step, at: stopsAt };
    stopsAt += step < count - SLOW_MOVES ? FAST_MS : SLOW_MS;
    return move;
  });
  return { moves, stopsAt };
}

/**
 * The share of its way that the disc has come, at even intervals of a spin: it is flung, then keeps the frame under the
 * pointer, and brakes to a standstill.
 */
export function glide(slots: number, ms: number): number[] {
  const slotsAhead = (msLeft: number) =>
    Math.max(0, msLeft - BRAKING_MS) / FAST_MS + BRAKING_SLOTS * Math.min(1, msLeft / BRAKING_MS) ** BRAKING_POWER;
  const lag = slots - slotsAhead(ms);
  return Array.from({ length: GLIDE_SAMPLES + 1 }, (_, sample) => {
    const at = (sample / GLIDE_SAMPLES) * ms;
    return 1 - (slotsAhead(ms - at) + lag * Math.max(0, 1 - at / FLING_MS) ** 2) / slots;
  });
}
