/*
 * Queues tips and shows them in order on the play's clock: the first appears at once, later ones
 * 500 ms apart, and each leaves after three seconds.
 */
import { signal } from '@preact/signals';
import type { Markup } from '@/rules/text';
import type { Timeline } from './Timeline';

const INTERVAL_MS = 500;
const SHOWN_MS = 3000;

/** Lets tips out one at a time, far enough apart to be read. */
export class TipsControl {
  /** The oldest first. */
  readonly shown = signal<readonly Markup[]>([]);
  private readonly tips: Markup[] = [];
  private isExecution = false;

  constructor(private readonly clock: Timeline) {}

  addTips(tip: Markup): void {
    this.tips.push(tip);
    if (!this.isExecution) this.beat();
  }

  private beat(): void {
    const tip = this.tips.shift();
    // Stays set until a beat finds the queue empty, so a tip added just after the last one still
    // waits.
    this.isExecution = tip !== undefined;
    if (!tip) return;
    this.shown.value = [...this.shown.value, tip];
    this.clock.after(INTERVAL_MS, () => this.beat());
    this.clock.after(SHOWN_MS, () => {
      this.shown.value = this.shown.value.slice(1);
    });
  }
}
