import type { Scope } from './Scope';

/** After a sleep, pushes come by the dozen, each in a moment of its own. */
const PAUSE_MS = 300;

/** Has an action that is called many times in a row run once in a while, as the last call asks. */
export function onceForAll<Args extends unknown[]>(scope: Scope, act: (...args: Args) => void): typeof act {
  let run: (() => void) | undefined;
  return (...args) => {
    if (!run) scope.after(PAUSE_MS, () => run?.());
    run = () => {
      run = undefined;
      act(...args);
    };
  };
}
