import type { TroopDataBean } from '@/protocol';
import { clamp } from '../numbers';

const BATCH_PER_LORD_LEVEL = 10;
const BATCH_PER_BUILDING_LEVEL = 50;

/** What shortens recruiting: three cuts in percent, and the seconds that the troop buildings take off each troop. */
export interface RecruitCuts {
  readonly city: number;
  readonly vip: number;
  readonly tech: number;
  readonly buildings: number;
}

interface RecruitMeans {
  readonly freePeople: number;
  readonly copper: number;
  readonly food: number;
}

/** The most troops that one batch may hold. */
export function batchCap(lordLevel: number, buildingLevel: number): number {
  return BATCH_PER_LORD_LEVEL * lordLevel + BATCH_PER_BUILDING_LEVEL * buildingLevel;
}

/** The most troops of a kind that a lord can recruit now. */
export function recruitLimit(troop: Pick<TroopDataBean, 'copper' | 'food'>, cap: number, means: RecruitMeans): number {
  const affordable = (amount: number, price: number) => (price > 0 ? Math.floor(amount / price) : cap);
  const paidFor = Math.min(affordable(means.copper, troop.copper), affordable(means.food, troop.food));
  return clamp(Math.min(means.freePeople, paidFor), 0, cap);
}

/** The seconds that one troop takes. `round` is applied after each cut in percent. */
export function recruitSeconds(base: number, { city, vip, tech, buildings }: RecruitCuts, round = Math.ceil): number {
  const seconds = [city, vip, tech].reduce((left, cut) => round((left * (100 - cut)) / 100), base);
  return Math.max(seconds - buildings, 1);
}
