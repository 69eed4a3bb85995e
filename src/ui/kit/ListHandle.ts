import { signal } from '@preact/signals';
import { useLayoutEffect } from 'preact/hooks';
import { clamp } from '@/rules/numbers';

/** Where a row is put in the view; `auto` scrolls only as far as it takes to show it. */
export type RowAlign = 'start' | 'center' | 'end' | 'auto';

/** A screen's hold on one of its lists. A request waits for the next render, so it may follow new items at once. */
export class ListHandle {
  readonly request = signal<{ index: number; align: RowAlign } | undefined>(undefined);

  scrollTo(index: number, align: RowAlign = 'start'): void {
    this.request.value = { index, align };
  }

  scrollToEnd(): void {
    this.scrollTo(Number.POSITIVE_INFINITY, 'end');
  }
}

/** Carries out the handle's request as soon as the list has rows. */
export function useListHandle(
  handle: ListHandle | undefined,
  count: number,
  scrollTo: (index: number, align: RowAlign) => void,
): void {
  const request = handle?.request.value;
  useLayoutEffect(() => {
    if (!handle || !request || count === 0) return;
    scrollTo(clamp(request.index, 0, count - 1), request.align);
    handle.request.value = undefined;
  });
}
