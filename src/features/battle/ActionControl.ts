import { TICK_MS } from '@/rules/battle/reportFormat';
import type { BattleField } from './BattleField';

const RESULT_DELAY_MS = 3000;
/** No battle pauses for this many ticks: a damaged time must not keep the player waiting for days. */
const LONGEST_LULL = 300;

interface Ending {
  /** The last group has been played. */
  ended(): void;
  /** The time has come for the result. */
  finished(): void;
}

/** Plays a report's groups on its field: in their order, no earlier than their time, and one a tick at most. */
export class ActionControl {
  private step = 0;
  private timeCount = 0;

  constructor(
    private readonly field: BattleField,
    private readonly ending: Ending,
  ) {}

  play(): void {
    this.field.clock.after(TICK_MS, () => this.tick());
  }

  private tick(): void {
    const { field } = this;
    const { groups } = field.report;
    const group = groups[this.step];
    this.timeCount++;
    if (group && (this.timeCount >= group.time || group.time - this.timeCount > LONGEST_LULL)) {
      this.timeCount = Math.max(this.timeCount, group.time);
      for (const action of group.actions) field.submit(action);
      this.step++;
    }
    if (this.step < groups.length) {
      this.play();
      return;
    }
    field.over();
    this.ending.ended();
    field.clock.after(RESULT_DELAY_MS, () => this.ending.finished());
  }
}
