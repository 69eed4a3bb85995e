import { signal } from '@preact/signals';

let timer: ReturnType<typeof setInterval> | undefined;

const seconds = signal(0, {
  watched() {
    timer = setInterval(() => seconds.value++, 1000);
  },
  unwatched() {
    clearInterval(timer);
  },
});

/** Call it in a render or a `computed` that shows time, and that runs again each second. Idle while nobody does. */
export function everySecond(): void {
  seconds.value;
}
