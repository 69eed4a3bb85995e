import { signal } from '@preact/signals';

/** Hears a screen's moment before the screen acts on it. Returning true consumes the action. */
type MomentListener = (screen: string, moment: string, data: unknown) => boolean | undefined;

/** The data of the moment "tap", which every named control reports. */
export interface TapMoment {
  readonly name: string;
  readonly row: number | undefined;
}

const running = signal(false);
const hinting = signal(false);
const listeners = new Set<MomentListener>();

/** All that screens know of the tutorial. What a moment leads to is decided in `features/tutorial/`. */
export const guide = {
  /** Whether the tutorial runs. */
  get running(): boolean {
    return running.value;
  },
  set running(value: boolean) {
    running.value = value;
  },

  /** Whether a go-to hint is leading the player somewhere. */
  get hinting(): boolean {
    return hinting.value;
  },
  set hinting(value: boolean) {
    hinting.value = value;
  },

  /** Synchronous. True if the action was consumed, and the screen must not carry it out. */
  report(screen: string, moment: string, data?: unknown): boolean {
    return [...listeners].map((listener) => listener(screen, moment, data)).includes(true);
  },

  listen(listener: MomentListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
