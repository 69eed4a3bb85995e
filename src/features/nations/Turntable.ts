import { signal } from '@preact/signals';
import type { Scope } from '@/platform/Scope';

const TURN_MS = 400;

/** Where an endless ring of cards stands. Positions run past both ends, and the cards repeat. */
export class Turntable {
  /** The position in the middle, or on its way there. */
  readonly centre = signal(0);
  /** How long the present turn takes; 0 at rest. */
  readonly turningMs = signal(0);
  /** How far a finger holds the ring off its centre, in cards. */
  readonly pull = signal(0);

  constructor(private readonly scope: Scope) {}

  get isMoving(): boolean {
    return this.turningMs.value > 0 || this.pull.value !== 0;
  }

  cardAt<Card>(cards: readonly Card[], position = this.centre.value): Card | undefined {
    return cards.at(position % cards.length);
  }

  /** Ignored while the ring moves. */
  turnTo(position: number, ms = TURN_MS) {
    if (!this.isMoving && position !== this.centre.value) this.glide(position, ms);
  }

  /** The finger has let go: the nearest card comes to the middle. */
  release() {
    const pull = this.pull.value;
    if (pull === 0) return;
    this.pull.value = 0;
    this.glide(this.centre.value - Math.round(pull), TURN_MS);
  }

  private glide(position: number, ms: number) {
    this.turningMs.value = ms;
    this.centre.value = position;
    this.scope.after(ms, () => {
      this.turningMs.value = 0;
    });
  }
}
