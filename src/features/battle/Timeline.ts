import { signal } from '@preact/signals';
import type { Cancel } from '@/platform/Scope';

/** The clock of one play, in milliseconds. It moves only when it is advanced, so its timers end with the play. */
export class Timeline {
  private readonly time = signal(0);
  private timers: { due: number; run: () => void }[] = [];

  get now(): number {
    return this.time.value;
  }

  after(ms: number, run: () => void): Cancel {
    const timer = { due: this.now + ms, run };
    this.timers.splice(this.timers.findLastIndex(({ due }) => due <= timer.due) + 1, 0, timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  /** Each timer runs at its own moment, however long the step. */
  advance(ms: number): void {
    const end = this.now + ms;
    for (let next = this.timers[0]; next && next.due <= end; next = this.timers[0]) {
      this.timers.shift();
      this.time.value = next.due;
      next.run();
    }
    this.time.value = end;
  }
}
