import { signal } from '@preact/signals';

/** How often taps were to pause. */
export const pauses = signal(0);

/** For a moment no tap counts: what lies under the finger has changed, and he may go on tapping. */
export const pauseTaps = () => void pauses.value++;
