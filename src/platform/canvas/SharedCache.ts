import type { Cancel } from '../Scope';

interface Entry<T> {
  readonly value: Promise<T>;
  readonly loading: AbortController;
  holders: number;
}

/** Loads a thing once for all who hold it, and stops or frees it when the last lets go. A failed load is tried afresh. */
export class SharedCache<T> {
  private readonly entries = new Map<string, Entry<T>>();

  constructor(
    private readonly load: (key: string, loading: AbortController) => Promise<T>,
    private readonly free: (value: T) => void,
  ) {}

  /** `release` is to be called once. */
  hold(key: string): { value: Promise<T>; release: Cancel } {
    const entry = this.entries.get(key) ?? this.add(key);
    entry.holders++;
    const release = () => {
      if (--entry.holders > 0) return;
      this.forget(key, entry);
      entry.loading.abort();
      entry.value.then(this.free, () => undefined);
    };
    return { value: entry.value, release };
  }

  private add(key: string): Entry<T> {
    const loading = new AbortController();
    const entry = { value: this.load(key, loading), loading, holders: 0 };
    entry.value.catch(() => this.forget(key, entry));
    this.entries.set(key, entry);
    return entry;
  }

  private forget(key: string, entry: Entry<T>): void {
    if (this.entries.get(key) === entry) this.entries.delete(key);
  }
}
