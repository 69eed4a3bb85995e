import { type SignDayBean, signinStatus } from '@/protocol';

export const isSigned = ({ isget }: { isget: number }) => isget !== signinStatus.no;

/** Missed days are made up in order: this is the one whose turn it is. */
export const firstMissed = (days: readonly SignDayBean[], today: number) =>
  days.find((day) => day.id < today && !isSigned(day));

/** How full the bar is, from 0 to 1, when chests that need these counts stand on it at equal distances. */
export function chestBarFraction(needed: readonly number[], signed: number): number {
  const stage = needed.findIndex((count) => count >= signed);
  const to = needed[stage];
  if (to === undefined) return needed.length > 0 ? 1 : 0;
  const from = needed[stage - 1] ?? 0;
  return (stage + (to > from ? (signed - from) / (to - from) : 1)) / needed.length;
}
