import type { Cancel, Scope } from './Scope';

/** After a sleep, pushes come by the dozen, each in a moment of its own. */
const PAUSE_MS = 100;

/** Has an action that is called many times in a row run once, as the last call asks. */
export function onceForAll<Args extends unknown[]>(scope: Scope, act: (...args: Args) => void): typeof act {
  let cancel: Cancel | undefined;
  return (...args) => {
    cancel?.();
    cancel = scope.after(PAUSE_MS, () => act(...args));
  };
}
