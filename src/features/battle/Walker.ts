/*
 * Works out a place from the clock whenever it is asked, so a walk needs no timers and holds
 * nothing to cancel.
 */
import type { Point } from '@/platform/canvas/geometry';
import { between } from './flights';
import type { Timeline } from './Timeline';

/** A place that moves in straight lines as the clock runs. */
export class Walker {
  private from: Point;
  private start = 0;
  private duration = 0;

  constructor(
    private readonly clock: Timeline,
    private to: Point,
  ) {
    this.from = to;
  }

  get at(): Point {
    const elapsed = this.clock.now - this.start;
    // A duration of 0 ends here, before the division.
    return elapsed >= this.duration ? this.to : between(this.from, this.to, elapsed / this.duration);
  }

  walkTo(to: Point, ms: number): void {
    // Must come first, since the place reached so far depends on the three fields set below.
    this.from = this.at;
    this.to = to;
    this.start = this.clock.now;
    this.duration = ms;
  }

  stop(): void {
    this.walkTo(this.at, 0);
  }
}
