import { upTo } from '../../../content/tables/rows';
import { type Lord, lordState } from '../../core';

/** How many of the days before today a seasoned lord has missed when he is first seen. */
const SEASONED_MISSES = 3;

export const dayOfMonth = (lord: Lord) => new Date(lord.realm.now).getDate();

function monthOf(lord: Lord): string {
  const date = new Date(lord.realm.now);
  return `${date.getFullYear()}-${date.getMonth() + 1}`;
}

const blankSheet = (lord: Lord) => ({
  month: monthOf(lord),
  signed: [] as number[],
  openedChests: [] as number[],
  reSigns: 0,
});

const storedSheet = lordState('signIn', (lord) => ({
  ...blankSheet(lord),
  signed: lord.realm.seasoned ? upTo(Math.max(0, dayOfMonth(lord) - 1 - SEASONED_MISSES)) : [],
}));

/** A lord's sign-ins of this month. */
export function signInSheet(lord: Lord) {
  if (storedSheet(lord).month !== monthOf(lord)) storedSheet.set(lord, blankSheet(lord));
  return storedSheet(lord);
}

/** Marks a day as signed, and gives nothing for it. */
export function markSigned(lord: Lord, day = dayOfMonth(lord)): void {
  const { signed } = signInSheet(lord);
  if (!signed.includes(day)) signed.push(day);
}
