import { signal } from '@preact/signals';
import type { Scope } from '@/platform/Scope';
import { RouletteResponse } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { BLINKS_MS, planSpin, SLOTS } from './spin';

/** `stopped` is at rest too, with the frame still on the prize. */
type Phase = 'resting' | 'turning' | 'blinking' | 'stopped';

/** One wheel: what the server has said of it, and how it stands. News that comes during a spin waits for its end. */
export class WheelState {
  readonly phase = signal<Phase>('resting');
  /** How far the frame has run and the disc has turned, both in slots, and how long the latest move takes. */
  readonly travel = signal({ slots: 0, turned: 0, ms: 0 });
  private readonly info = signal(RouletteResponse.create({}));
  private waiting: Partial<RouletteResponse> | undefined;

  get rules(): RouletteResponse {
    return this.info.value;
  }

  get turnsLeft(): number {
    return Math.max(0, this.rules.dayMaxCount - this.rules.usedCount);
  }

  /** The item of each slot. One that is unknown leaves its slot empty, so that the others keep their places. */
  get prizes() {
    return Array.from({ length: SLOTS }, (_, slot) => {
      const itemId = this.rules.rris?.[slot]?.item?.itemId;
      return itemId ? ItemTypeManager.instance.getType(itemId) : undefined;
    });
  }

  get spinning(): boolean {
    return this.phase.value === 'turning' || this.phase.value === 'blinking';
  }

  /** The prize in the frame. */
  get pointed() {
    return this.prizes[this.travel.value.slots % SLOTS];
  }

  update(news: Partial<RouletteResponse>) {
    if (this.spinning) {
      this.waiting = { ...this.waiting, ...news };
      return;
    }
    this.change(news);
    this.hideFrame();
  }

  hideFrame() {
    this.phase.value = 'resting';
  }

  /** Uses up a turn and runs to the prize at a position from 1. */
  spin(position: number, scope: Scope, done: (prizeName: string | undefined) => void) {
    const { moves, stopsAt } = planSpin(position);
    const rest = this.travel.value.slots;
    const start = Math.round(rest / SLOTS) * SLOTS;
    this.change({ usedCount: this.rules.usedCount + 1 });
    this.phase.value = 'turning';
    for (const { step, at, pause } of moves) {
      // The frame jumps to the first slot; the disc cannot, and makes up the difference along the way.
      const gap = (rest - start) * (1 - step / (moves.length - 1));
      scope.after(at, () => (this.travel.value = { slots: start + step, turned: start + step + gap, ms: pause }));
    }
    scope.after(stopsAt, () => (this.phase.value = 'blinking'));
    scope.after(stopsAt + BLINKS_MS, () => {
      this.phase.value = 'stopped';
      done(this.prizes[position - 1]?.name);
      if (this.waiting) this.update(this.waiting);
      this.waiting = undefined;
    });
  }

  private change(changes: Partial<RouletteResponse>) {
    this.info.value = RouletteResponse.create({ ...this.rules, ...changes });
  }
}
