/*
 * Keeps the running plays as a list of ids in a signal and draws one overlay for each. `play` adds
 * an id and has the scope remove it after `PLAY_MS`; `repeat` schedules several such plays. Since
 * `render` reads the signal, a component that calls it while drawing is redrawn as plays come and
 * go.
 */
import { signal } from '@preact/signals';
import type { Cancel, Scope } from '@/platform/Scope';
import { range } from '@/rules/numbers';
import css from './Flourish.module.css';

const PLAY_MS = 1100;
const REPEAT_MS = 100;
const SPARKS = range(0, 9);

const LOOKS = {
  strengthen: { words: '强化成功', sparks: true },
  advance: { words: '进阶成功', sparks: false },
};

/** The animation over a piece when work on it has succeeded. Plays may overlap. */
export class Flourish {
  private readonly plays = signal<readonly number[]>([]);
  private lastId = 0;
  private waiting: Cancel[] = [];

  constructor(
    private readonly scope: Scope,
    private readonly kind: keyof typeof LOOKS,
  ) {}

  play() {
    // A fresh id lets overlapping plays end separately, each timer removing its own.
    const id = ++this.lastId;
    this.plays.value = [...this.plays.value, id];
    this.scope.after(PLAY_MS, () => {
      this.plays.value = this.plays.value.filter((playing) => playing !== id);
    });
  }

  /** A quick series of plays, in place of what is left of an earlier one. */
  repeat(times: number) {
    // Cancels plays still to start; those already on screen run out.
    for (const cancel of this.waiting) cancel();
    // Three times start at 100, 200 and 300 ms; 0 starts none.
    this.waiting = Array.from({ length: times }, (_, index) =>
      this.scope.after((index + 1) * REPEAT_MS, () => this.play()),
    );
  }

  render() {
    const { words, sparks } = LOOKS[this.kind];
    return this.plays.value.map((id) => (
      <div key={id} class={css.play} style={{ '--length': `${PLAY_MS}ms`, '--play': id }}>
        {sparks && <span class={css.flash} />}
        {sparks && SPARKS.map((index) => <span key={index} class={css.spark} style={{ '--spark': index }} />)}
        <span class={css.words}>{words}</span>
      </div>
    ));
  }
}
