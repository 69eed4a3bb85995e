import { DAY_MS } from '@/rules/time';
import { type Lord, lordState } from '../core';

/** Declares state that every lord has, and that starts afresh each day. */
export function dailyState<State extends object>(key: string, initial: () => State): (lord: Lord) => State {
  const stored = lordState(key, () => ({ day: 0, state: initial() }));
  return (lord) => {
    const day = Math.floor(lord.realm.now / DAY_MS);
    if (stored(lord).day !== day) stored.set(lord, { day, state: initial() });
    return stored(lord).state;
  };
}
