import { ResourceConstants } from '@/protocol';

const NEED_SILVER = 300;
const NEED_SILVER_MAX = 2000;

/** What making up a missed day costs in either currency, after that many this month. */
export function reSignPrice(reSigns: number): { silver: number; gold: number } {
  const silver = Math.min(NEED_SILVER_MAX, NEED_SILVER * (reSigns + 1));
  return { silver, gold: Math.ceil(silver / ResourceConstants.GOLD_BUY_SILVER) };
}
