import { clamp } from '@/rules/numbers';

interface Alarm {
  readonly time: number;
  readonly ring: () => void;
}

/** `setTimeout` fires at once for a longer wait. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

/** The servers' time. It follows its source, and tests can move it ahead. */
export class Clock {
  private offset = 0;
  private ringingAt: number | undefined;
  private alarms: Alarm[] = [];
  private timer: NodeJS.Timeout | undefined;

  /** `new Clock(() => time)` stands still until it is advanced. */
  constructor(private readonly source: () => number = Date.now) {}

  /** While an alarm rings it is that alarm's time, so what an alarm starts begins when it should have. */
  now(): number {
    return this.ringingAt ?? this.source() + this.offset;
  }

  advance(ms: number): void {
    this.offset += ms;
    this.ringDue();
  }

  /** Sets an alarm, and returns the function that cancels it. */
  at(time: number, ring: () => void): () => void {
    const alarm = { time, ring };
    this.alarms.splice(this.alarms.findLastIndex((other) => other.time <= time) + 1, 0, alarm);
    this.waitForNext();
    return () => {
      this.alarms = this.alarms.filter((other) => other !== alarm);
    };
  }

  /** Rings the alarms whose time has come, earliest first. */
  ringDue(): void {
    if (this.ringingAt !== undefined) return;
    const until = this.now();
    try {
      for (let alarm = this.alarms[0]; alarm && alarm.time <= until; alarm = this.alarms[0]) {
        this.alarms.shift();
        this.ringingAt = alarm.time;
        alarm.ring();
      }
    } finally {
      this.ringingAt = undefined;
      this.waitForNext();
    }
  }

  private waitForNext(): void {
    clearTimeout(this.timer);
    const [next] = this.alarms;
    if (!next || this.ringingAt !== undefined) return;
    const wait = clamp(next.time - this.now(), 0, LONGEST_WAIT_MS);
    this.timer = setTimeout(() => this.ringDue(), wait).unref();
  }
}
