import { texts } from '@/rules/text';

const t = texts('language_sweep');

/** The texts of the three kinds of bandit camp. */
export const SweepInfo = {
  getName: (kind: number) => t(`扫荡.${kind}`),
  getDesc: (kind: number) => t(`扫荡说明.${kind}`),
};
