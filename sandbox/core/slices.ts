import type { Lord, Realm, Site, Slices } from './entities';

interface Slice<Owner, State> {
  /** The owner's state, made on first use. Change it in place. */
  (owner: Owner): State;
  set(owner: Owner, state: State): void;
}

function slicesOf<Owner extends { readonly slices: Slices }>() {
  const keys = new Set<string>();
  return <State extends object>(key: string, initial: (owner: Owner) => State): Slice<Owner, State> => {
    if (keys.has(key)) throw new Error(`Two slices of state are named ${key}`);
    keys.add(key);
    const get = (owner: Owner) => {
      owner.slices[key] ??= initial(owner);
      return owner.slices[key] as State;
    };
    const set = (owner: Owner, state: State) => {
      owner.slices[key] = state;
    };
    return Object.assign(get, { set });
  };
}

/** Declares state that every lord has. */
export const lordState = slicesOf<Lord>();

/** Declares state that the lords of a realm share. */
export const realmState = slicesOf<Realm>();

/** Declares state that stands above the realms, such as the accounts. */
export const siteState = slicesOf<Site>();
