import type { ComponentChildren, Key } from 'preact';
import { useRef } from 'preact/hooks';
import type { BoxProps } from './box';
import { type ListHandle, type RowAlign, useListHandle } from './ListHandle';
import type { EdgeProps } from './Scroll';

/** What lists, grids and tables have in common. */
export interface RowsProps<T> extends BoxProps, EdgeProps {
  /** Absent until they are known: then nothing is drawn, not even `empty`. */
  items: readonly T[] | undefined;
  /** The index of the selected row, or a test for a selection of several. */
  selected?: number | ((item: T, index: number) => boolean);
  /** A tap on a row, but not on a control within it. */
  onSelect?: (item: T, index: number) => void;
  /** Shown when there are no items. */
  empty?: ComponentChildren;
  /** Tells rows apart when they hold state of their own and can change places. */
  keyOf?: (item: T) => Key;
  handle?: ListHandle;
  /** The accessible name. */
  label?: string;
}

const CONTROLS = 'button, input, textarea, label, a';

export function isOnControl(target: EventTarget | null): boolean {
  return target instanceof Element && target.closest(CONTROLS) !== null;
}

export function isSelected<T>({ selected }: RowsProps<T>, item: T, index: number): boolean {
  return typeof selected === 'function' ? selected(item, index) : selected === index;
}

/** A row that can be chosen is a row of an ARIA grid, which unlike a button may hold buttons. */
export function rowAttributes<T>(props: RowsProps<T>, item: T, index: number) {
  const { onSelect } = props;
  const selected = isSelected(props, item, index);
  const marks = { 'data-row': index, 'data-selected': selected || undefined };
  if (!onSelect) return marks;
  return {
    ...marks,
    role: 'row' as const,
    tabIndex: 0,
    'aria-selected': selected,
    onClick: ({ target }: MouseEvent) => {
      if (!isOnControl(target)) onSelect(item, index);
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
      event.preventDefault();
      // As a button does, so that those who listen for taps hear of it.
      if (event.target instanceof HTMLElement) event.target.click();
    },
  };
}

function alignedOffset(align: RowAlign, offset: number, view: number, start: number, size: number): number {
  const atEnd = start + size - view;
  return { start, end: atEnd, center: (start + atEnd) / 2, auto: Math.min(Math.max(offset, atEnd), start) }[align];
}

/** The scrolling element of a list whose rows are all in the DOM, obeying the list's handle. */
export function useRowScroller<T>({ handle, items }: RowsProps<T>) {
  const element = useRef<HTMLDivElement>(null);
  useListHandle(handle, items?.length ?? 0, (index, align) => {
    const view = element.current;
    const row = view?.querySelector<HTMLElement>(`:scope > * > [data-row="${index}"], tr[data-row="${index}"]`);
    if (!view || !row) return;
    const head = view.querySelector('thead')?.offsetHeight ?? 0;
    view.scrollTop = alignedOffset(
      align,
      view.scrollTop,
      view.clientHeight - head,
      row.offsetTop - head,
      row.offsetHeight,
    );
    view.scrollLeft = alignedOffset(align, view.scrollLeft, view.clientWidth, row.offsetLeft, row.offsetWidth);
  });
  return element;
}
