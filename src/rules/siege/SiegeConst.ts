import { SiegeGrid } from './SiegeGrid';

export const SiegeConst = {
  grid: new SiegeGrid(19),
  /** The ground under the cells and around them. */
  MAP_DIBAN_WIDTH: 5108,
  MAP_DIBAN_HEIGH: 2557,
  /** How much the map is enlarged on the screen. Its pictures are made at this scale. */
  MAP_SCALE: 1.4,
  /** The rampart encloses the cells within this many of the city's. */
  TOWN_REACH: 2,
  /** How many pictures there are of each piece of scenery that repeats. */
  VARIANTS: 4,
  STEP_MS: 10_000,
  /** After a capture. */
  REST_MS: 10_000,
  /** The way off the map. */
  RETURN_MS: 10_000,
} as const;
