import type { InjurePlayerTroop } from '@/protocol';
import { quotient, sum } from '../numbers';
import { HeroLogic } from '../pricing/HeroLogic';
import { MINUTE_MS } from '../time';
import { BarracksTypeManager } from './BarracksTypeManager';

/** The moment at which cures are reckoned, and what the fief's city makes of a step's minutes. */
export interface CureClock {
  readonly now: number;
  readonly shorten: (minutes: number) => number;
}

/** The steps that follow the running one. */
const laterSteps = ({ count, num }: InjurePlayerTroop) => Math.max(Math.ceil(quotient(count, num) - 1), 0);

/** Until the last of a kind is cured. */
const minutesLeft = (entry: InjurePlayerTroop, { now, shorten }: CureClock) =>
  laterSteps(entry) * shorten(entry.mins) + (entry.nextTime - now) / MINUTE_MS;

/** What it takes to cure all the wounded by waiting. */
export function cureFigures(entries: readonly InjurePlayerTroop[], clock: CureClock) {
  const minutes = (entry: InjurePlayerTroop) => Math.max(1, laterSteps(entry)) * clock.shorten(entry.mins);
  return {
    wounded: sum(entries.map(({ count }) => count)),
    copperPerMinute: sum(entries.map((entry) => Math.round(quotient(entry.copper * entry.count, minutes(entry))))),
    copper: sum(entries.map(({ copper, count }) => copper * count)),
    seconds: Math.max(0, ...entries.map((entry) => 60 * minutesLeft(entry, clock))),
  };
}

/** The gold that cures so many troops of a kind, who would otherwise take so many minutes. */
export function cureGold(troopId: number, count: number, lordLevel: number, minutes: number): number {
  const copper = BarracksTypeManager.instance.getTroopData(troopId)?.copper ?? 0;
  return HeroLogic.cureInjureTroopNeedGold(count, copper, lordLevel, minutes);
}

/** The gold that cures all the wounded at once, with `extraSteps` added to each kind's wait. */
export function cureAllGold(
  entries: readonly InjurePlayerTroop[],
  lordLevel: number,
  clock: CureClock,
  extraSteps = 0,
): number {
  const minutes = (entry: InjurePlayerTroop) => minutesLeft(entry, clock) + extraSteps * clock.shorten(entry.mins);
  return sum(entries.map((entry) => cureGold(entry.troopId, entry.count, lordLevel, minutes(entry))));
}
