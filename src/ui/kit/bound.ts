import { Signal } from '@preact/signals';

export interface BoundProps<T> {
  /** A plain value is only shown; a signal is also written when the player changes the control. */
  value: T | Signal<T>;
  onChange?: (value: T) => void;
}

/** The value that a control shows, and the function by which it reports a new one. */
export function bound<T>({ value, onChange }: BoundProps<T>): [T, (next: T) => void] {
  const change = (next: T) => {
    if (value instanceof Signal) value.value = next;
    onChange?.(next);
  };
  return [value instanceof Signal ? value.value : value, change];
}
