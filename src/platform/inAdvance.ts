import type { Scope } from './Scope';

/** Enough to fill a fast line. A browser has six connections to a server, and what the player sees needs the others. */
const AT_ONCE = 4;

interface Errand {
  /** Does nothing if it is under way. */
  start(): void;
  stop(): void;
}

/** In their turn: the first few are under way, unless they are held back. */
const errands = new Set<Errand>();
let waits = 0;

/**
 * Fetches what the owner may need later. `load` holds it in its scope, and may be called again: if that scope ends early,
 * the player waits for something else.
 */
export function inAdvance(owner: Scope, load: (scope: Scope) => Promise<unknown>): void {
  let scope: Scope | undefined;
  const errand: Errand = {
    start() {
      if (scope) return;
      const current = owner.child();
      scope = current;
      load(current)
        .catch(console.warn)
        .finally(() => scope === current && end());
    },
    stop() {
      scope?.dispose();
      scope = undefined;
    },
  };
  errands.add(errand);
  const end = owner.add(() => {
    errands.delete(errand);
    goOn();
  });
  goOn();
}

/**
 * Leaves the line to what the player waits for, until the returned function is called once. Ask for that first: then those of
 * its files that are on their way already go on arriving.
 */
export function holdBack(): () => void {
  waits++;
  for (const errand of errands) errand.stop();
  return () => {
    waits--;
    goOn();
  };
}

function goOn(): void {
  if (waits === 0) for (const errand of [...errands].slice(0, AT_ONCE)) errand.start();
}
