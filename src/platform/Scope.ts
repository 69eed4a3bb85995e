/** Ends whatever returned it. Calling it again does nothing. */
export type Cancel = () => void;

/** A browser ends a longer one at once. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

/** The one owner of a lifetime: its timers and clean-ups all end with `dispose`. */
export class Scope {
  private readonly cleanups = new Set<Cancel>();
  private ended = false;

  get disposed(): boolean {
    return this.ended;
  }

  /** Runs `cleanup` when the scope ends, or at once if it already has. */
  add(cleanup: () => void): Cancel {
    const cancel = () => {
      if (this.cleanups.delete(cancel)) cleanup();
    };
    this.cleanups.add(cancel);
    if (this.ended) cancel();
    return cancel;
  }

  after(ms: number, action: () => void): Cancel {
    const fire = () => {
      cancel();
      action();
    };
    const timer = setTimeout(fire, Math.min(ms, LONGEST_WAIT_MS));
    const cancel = this.add(() => clearTimeout(timer));
    return cancel;
  }

  every(ms: number, action: () => void): Cancel {
    const timer = setInterval(action, ms);
    return this.add(() => clearInterval(timer));
  }

  /** Calls `action` before each frame with the milliseconds since the last one. */
  onFrame(action: (elapsed: number) => void): Cancel {
    let last = performance.now();
    const step = () => {
      frame = requestAnimationFrame(step);
      const now = performance.now();
      const elapsed = now - last;
      last = now;
      action(elapsed);
    };
    let frame = requestAnimationFrame(step);
    return this.add(() => cancelAnimationFrame(frame));
  }

  /** A shorter lifetime inside this one. */
  child(): Scope {
    const child = new Scope();
    child.add(this.add(() => child.dispose()));
    return child;
  }

  dispose(): void {
    this.ended = true;
    for (const cancel of [...this.cleanups].reverse()) cancel();
  }
}
