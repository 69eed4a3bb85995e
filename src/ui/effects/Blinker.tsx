import type { ComponentChildren } from 'preact';
import css from './effects.module.css';

/** Blinks its children twice in two seconds each time `start` turns true. */
export function Blinker({ start, children }: { start: boolean; children?: ComponentChildren }) {
  return <div class={start ? css.blinking : undefined}>{children}</div>;
}
