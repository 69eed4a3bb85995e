import type { ComponentChildren } from 'preact';
import type { BadgeValue } from './Badge';
import type { BoundProps } from './bound';
import type { BoxProps } from './box';

interface Option<T> {
  value: T;
  label: ComponentChildren;
  /** An anchor of its own, beside its row under the control's name. */
  name?: string;
  disabled?: boolean;
  badge?: BadgeValue;
}

/** What tabs, a radio choice and a select have in common: one value out of a few. */
export interface OptionsProps<T> extends BoxProps, BoundProps<T> {
  options: readonly Option<NoInfer<T>>[];
  /** The accessible name of the whole. */
  label?: string;
}

/** Options whose values are their positions. */
export function indexed(labels: readonly ComponentChildren[]): Option<number>[] {
  return labels.map((label, value) => ({ value, label }));
}
