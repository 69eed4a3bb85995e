import { type AthleticsPageResponse, type HeroBean, present } from '@/protocol';
import { LINE_UP_SIZE } from '@/rules/arena/brackets';
import { SECOND_MS } from '@/rules/time';

/** For the price of a wait, which counts a started second. */
export const secondsLeft = (until: number, now: number) => Math.max(Math.ceil((until - now) / SECOND_MS), 0);

/** Why the player cannot challenge now, as a key of "ui-arena". */
export function obstacleToChallenge({ cdTime, currTimes, maxTimes }: AthleticsPageResponse, now: number) {
  if (cdTime > now) return '冷却中';
  return currTimes >= maxTimes ? '达到上限' : undefined;
}

/** Those who defend the player's rank, in the order of their fiefs. */
export function defendersAmong(heroes: readonly HeroBean[], { athleticHeros }: AthleticsPageResponse): HeroBean[] {
  return heroes.filter(({ id }) => present(athleticHeros).includes(id)).slice(0, LINE_UP_SIZE);
}

export const affordableTries = (gold: number, price: number) => (price > 0 ? Math.floor(gold / price) : 0);

/** The key of a stored report begins "/yymm/dd". */
export const reportDate = (url = '') => [url.slice(1, 3), url.slice(3, 5), url.slice(6, 8)].filter(Boolean).join('.');
