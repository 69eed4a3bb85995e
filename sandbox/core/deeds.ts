import type { Lord } from './entities';

/**
 * What lords do, by kind, so that quests can count it without the other areas knowing of quests. The area where it
 * happens adds the kind: `declare module '../core/deeds' { interface Deeds { recruited: { count: number } } }`.
 */
export interface Deeds {
  signedIn: undefined;
  /** One of his requests has succeeded, and its reply has gone out. */
  answered: undefined;
}

interface Witness {
  hear(lord: Lord, details: unknown): void;
}

const witnesses = new Map<keyof Deeds, Witness[]>();

export const deeds = {
  /** Listens for good, in every realm: call it at the top level of a module. */
  on<Kind extends keyof Deeds>(kind: Kind, hear: (lord: Lord, details: Deeds[Kind]) => void): void {
    witnesses.set(kind, [...(witnesses.get(kind) ?? []), { hear }]);
  },

  emit<Kind extends keyof Deeds>(lord: Lord, kind: Kind, details: Deeds[Kind]): void {
    for (const witness of witnesses.get(kind) ?? []) witness.hear(lord, details);
  },
};
