/*
 * Holds the chosen codes in one signal, so whatever renders from `isOn` or `apply` follows each
 * change made by `set`.
 */
import { signal } from '@preact/signals';
import type { HeroBean } from '@/protocol';

export const QUALITIES: readonly number[] = [1, 2, 3, 4, 5, 6];
export const JOBS: readonly number[] = [1, 2, 3, 4];

export type FilterKind = 'quality' | 'jobTroop';

/** Which qualities and professions a list of heroes shows: at first, all that have a switch. */
export class HeroFilterState {
  readonly switches;

  constructor(readonly qualities = QUALITIES) {
    this.switches = signal<Record<FilterKind, readonly number[]>>({ quality: qualities, jobTroop: JOBS });
  }

  isOn(kind: FilterKind, code: number): boolean {
    return this.switches.value[kind].includes(code);
  }

  set(kind: FilterKind, code: number, on: boolean) {
    // Dropping the code first keeps it from being listed twice when it is switched on again.
    const others = this.switches.value[kind].filter((other) => other !== code);
    this.switches.value = { ...this.switches.value, [kind]: on ? [...others, code] : others };
  }

  /**
   * A hero must pass both kinds, so switching off all of one kind empties the list.
   */
  apply<Hero extends Pick<HeroBean, FilterKind>>(heroes: readonly Hero[]): Hero[] {
    return heroes.filter(({ quality, jobTroop }) => this.isOn('quality', quality) && this.isOn('jobTroop', jobTroop));
  }
}
