import type { UpgradeRuleBean } from '@/protocol';

/** What the player has set aside for the next hone. */
export interface HoneAttempt {
  /** The hero ids, by place. */
  readonly sacrifices: readonly (number | undefined)[];
  readonly rateItems: number;
  readonly isProtected: boolean;
}

export const NEW_ATTEMPT: HoneAttempt = { sacrifices: [], rateItems: 0, isProtected: false };

/** A hero fills one place at most: he leaves the one he had. */
export function withSacrifice(attempt: HoneAttempt, place: number, heroId: number): HoneAttempt {
  const sacrifices = attempt.sacrifices.map((id) => (id === heroId ? undefined : id));
  sacrifices[place] = heroId;
  return { ...attempt, sacrifices };
}

/** The ids as the request takes them; nothing while a place is empty. */
export function sacrificeText({ sacrifices }: HoneAttempt, places: number): string | undefined {
  const ids = Array.from({ length: places }, (_, place) => sacrifices[place]);
  return ids.includes(undefined) ? undefined : ids.map((id) => `${id},`).join('');
}

export function successRate(rule: UpgradeRuleBean, { rateItems }: HoneAttempt): number {
  return rule.successRate + rule.addSuccessRate * rateItems;
}
