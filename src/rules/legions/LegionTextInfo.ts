import { texts } from '../text';

const t = texts('language_legion');

export const LegionTextInfo = {
  /** The name of a legion rank; empty for a number that is none. */
  getLegionTitle: (rank: number): string => t.maybe(`军团.${rank}.职位`) ?? '',
};
