/*
 * Works out the hourly food and cure costs of the troops handed in, without reading or changing
 * any shared state.
 */
import { type FiefDataBean, type InjurePlayerTroop, type PlayerTroopRule, present } from '@/protocol';
import { quotient } from '@/rules/numbers';

const MINUTES_PER_HOUR = 60;

/** What a fief's idle, wounded and led troops eat in an hour. */
export function hourlyFood(fief: FiefDataBean, ruleOf: (troopId: number) => PlayerTroopRule | undefined): number {
  const led = present(fief.heros).map(({ troopId, currTroop }) => ({ troopId, count: currTroop }));
  let food = 0;
  for (const { troopId, count } of [...present(fief.playerTroops), ...present(fief.injureTroops), ...led]) {
    const rule = ruleOf(troopId);
    // With time 30 and count 2, 100 troops eat 100 * 2 * 2 = 400; those without a rule add
    // nothing.
    if (rule && count > 0) food += count * quotient(MINUTES_PER_HOUR, rule.time) * rule.count;
  }
  return food;
}

/** Capped, since a cure may end within the hour. */
export function hourlyCureCopper(wounded: readonly InjurePlayerTroop[], cut: (minutes: number) => number): number {
  let hourly = 0;
  let whole = 0;
  for (const { count, num, mins, copper } of wounded) {
    // For 100 wounded, num 20, copper 2 and 10 minutes after the cut: 4 steps, 5 copper a minute,
    // 300 an hour, capped at 200.
    const steps = Math.max(1, Math.ceil(quotient(count, num) - 1));
    hourly += MINUTES_PER_HOUR * Math.round(quotient(copper * count, steps * cut(mins)));
    whole += Math.round(copper * count);
  }
  return Math.min(hourly, whole);
}
