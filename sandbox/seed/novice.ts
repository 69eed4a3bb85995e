import type { Lord } from '../core';
import { grant } from '../model';

/** All that the tutorial has him spend, with some to spare. He forges his first equipment himself. */
export function seedNovice(lord: Lord): void {
  grant(lord, {
    copper: 150_000,
    food: 80_000,
    silver: 200,
    gold: 200,
    tech: 1000,
    items: { lugongshouce: 10, zhaomuling: 10, shougu: 20, wumu: 15, pige: 10, qianghuashi: 20, xinshoulibao: 1 },
    troops: { 1: 800, 2: 200, 5: 200 },
    heroes: [{ name: '廖化', level: 20 }],
  });
}
