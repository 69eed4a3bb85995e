import { type Lord, lordState } from '../core';

/** When the day of `time` began, or with 24 hours, when it ends. Everything daily turns then. */
export const midnight = (time: number, hours: 0 | 24 = 0) => new Date(time).setHours(hours, 0, 0, 0);

/** Declares state that every lord has, and that starts afresh each day. */
export function dailyState<State extends object>(key: string, initial: () => State): (lord: Lord) => State {
  const stored = lordState(key, () => ({ day: 0, state: initial() }));
  return (lord) => {
    const day = midnight(lord.realm.now);
    if (stored(lord).day !== day) stored.set(lord, { day, state: initial() });
    return stored(lord).state;
  };
}
