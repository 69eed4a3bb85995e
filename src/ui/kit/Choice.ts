import { computed, signal } from '@preact/signals';
import { clamp } from '@/rules/numbers';
import { pauseTaps } from '../stack/pauseTaps';

/**
 * The chosen row of a list that may change beneath it. It stays with its item. Once that has gone, its neighbour is chosen;
 * or nothing, where one tap uses an item up: who taps on must not use up another.
 */
export class Choice<T> {
  private readonly tap = signal({ row: 0 });
  private last: { tap?: object; row: number; key?: unknown } = { row: 0 };

  readonly row = computed(() => {
    const { last } = this;
    const tap = this.tap.value;
    const items = this.items();
    const found = tap === last.tap ? items.findIndex((item) => this.keyOf(item) === last.key) : tap.row;
    if (found < 0 && last.key !== undefined && this.heir === 'nothing') return -1;
    const row = clamp(found < 0 ? last.row : found, 0, items.length - 1);
    const item = items[row];
    if (found < 0 && last.key !== undefined) queueMicrotask(pauseTaps);
    this.last = { tap, row, key: item && this.keyOf(item) };
    return row;
  });

  constructor(
    private readonly items: () => readonly T[],
    private readonly keyOf: (item: T) => unknown,
    private readonly heir: 'neighbour' | 'nothing' = 'neighbour',
  ) {}

  get item(): T | undefined {
    return this.items()[this.row.value];
  }

  select(row: number): void {
    this.tap.value = { row };
  }
}
