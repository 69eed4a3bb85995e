import { signal } from '@preact/signals';
import type { Scope } from '@/platform/Scope';
import type { RouletteResponse } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { BLINKS_MS, glide, planSpin, SLOTS } from './spin';

/** `stopped` is at rest too, with the frame still on the prize. */
type Phase = 'resting' | 'turning' | 'blinking' | 'stopped';

/** One wheel: what the server has said of it, and how it stands. News that comes during a spin waits for its end. */
export class WheelState {
  readonly phase = signal<Phase>('resting');
  /** The slot that the frame is on. */
  readonly framed = signal(0);
  /** How many slots the disc will have turned by the end of its latest spin, and how it gets there. */
  readonly travel = signal({ turned: 0, ms: 0, shares: [0, 1] });
  private readonly info = signal<Partial<RouletteResponse>>({});
  private waiting: Partial<RouletteResponse> | undefined;

  get rules(): Partial<RouletteResponse> {
    return this.info.value;
  }

  /** Absent until the server has told. */
  get turnsLeft(): number | undefined {
    const { dayMaxCount, usedCount = 0 } = this.rules;
    return dayMaxCount && Math.max(0, dayMaxCount - usedCount);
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
    return this.prizes[this.framed.value];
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

  /** Uses up a turn and runs to the prize at a position from 1. The prize is named in any case, also if the screen closes. */
  spin(position: number, scope: Scope, done: (prizeName: string | undefined) => void) {
    const { moves, stopsAt } = planSpin(position);
    const rest = this.travel.value.turned;
    const turned = rest - (rest % SLOTS) + SLOTS + moves.length - 1;
    this.change({ usedCount: (this.rules.usedCount ?? 0) + 1 });
    this.phase.value = 'turning';
    this.travel.value = { turned, ms: stopsAt, shares: glide(turned - rest, stopsAt) };
    for (const { step, at } of moves) scope.after(at, () => (this.framed.value = step % SLOTS));
    scope.after(stopsAt, () => (this.phase.value = 'blinking'));
    const stop = scope.add(() => {
      this.phase.value = 'stopped';
      done(this.prizes[position - 1]?.name);
      if (this.waiting) this.update(this.waiting);
      this.waiting = undefined;
    });
    scope.after(stopsAt + BLINKS_MS, stop);
  }

  private change(changes: Partial<RouletteResponse>) {
    this.info.value = { ...this.rules, ...changes };
  }
}
