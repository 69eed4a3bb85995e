/*
 * Keeps the toasts on show in one module-wide signal. showToast appends an entry and sets the
 * timer that takes it out again; Toasts draws the list and follows its changes.
 */
import { signal } from '@preact/signals';
import type { Markup } from '@/rules/text';
import { RichText } from '../kit';
import css from './Toasts.module.css';

/** Two seconds of rising and one of rest. */
const TOAST_MS = 3000;

interface Toast {
  readonly id: number;
  readonly text: Markup;
  readonly fromBottom: boolean;
}

const toasts = signal<readonly Toast[]>([]);
let lastId = 0;

export function showToast(text: Markup, fromBottom: boolean): void {
  // The rising id gives each toast its own key, and the timer removes by identity, so two toasts
  // with the same text don't disturb each other.
  const toast = { id: ++lastId, text, fromBottom };
  toasts.value = [...toasts.peek(), toast];
  setTimeout(() => {
    toasts.value = toasts.peek().filter((other) => other !== toast);
  }, TOAST_MS);
}

export function Toasts() {
  return (
    <div class={css.toasts} role="status" data-screen="Toasts">
      {toasts.value.map(({ id, text, fromBottom }) => (
        <div key={id} class={fromBottom ? css.fromBottom : css.toast} data-anchor="toast">
          <p class={css.ribbon}>
            <RichText text={text} />
          </p>
        </div>
      ))}
    </div>
  );
}
