import { texts } from '@/rules/text';

const t = texts('ui-charge');

/** Which heap of gold pictures an offer: the more gold, the higher the band. */
export function goldBand(gold: number): number {
  const thresholds = t('icons').split(',').map(Number);
  const band = thresholds.findIndex((threshold) => threshold > gold);
  return band < 0 ? thresholds.length : band;
}
