import { roundTo } from '../../../content/tables/rows';

export const TOP_LORD_LEVEL = 100;
const HEROES_PER_LEVEL = 5;
const MOST_HEROES = 200;
const LEVELS_PER_GIFT = 5;

/** The experience that completes a lord's level. */
export const lordExpFor = (level: number) => roundTo(10, 100 * level ** 1.6);

export const heroExpFor = (level: number) => roundTo(10, 50 * level ** 1.5);

/** How many heroes a lord of that level may keep, VIP places apart. */
export const heroPlacesAt = (level: number) => Math.min(HEROES_PER_LEVEL * level, MOST_HEROES);

/** What a lord is given on reaching a level. */
export function levelGift(level: number) {
  const items = { lugongshouce: 1, zhaoxianling: Number(level % LEVELS_PER_GIFT === 0) };
  return { copper: 1000 * level, food: 2000 * level, items };
}
