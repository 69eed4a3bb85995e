import { clamp } from '@/rules/numbers';

const TITLES = [
  '平民',
  '正九品',
  '正八品',
  '正七品',
  '正六品',
  '正五品',
  '正四品',
  '正三品',
  '正二品',
  '正一品',
  '极品',
];
const LEVELS_PER_BAND = 3;

export const TOP_VIP_LEVEL = TITLES.length - 1;

export const VipInfo = {
  /** The court rank by which a VIP level goes. */
  getVipName: (level: number): string => TITLES[level] ?? '',

  /** The colour band of a level, from 0 to 4. */
  getIndex: (level: number): number => Math.ceil(clamp(level, 0, TOP_VIP_LEVEL) / LEVELS_PER_BAND),
};
