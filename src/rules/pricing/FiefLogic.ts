/**
 * Limits a lord's fiefs by level and prices further ones.
 */
const MAX_FIEFS = 10;
const LEVELS_PER_FIEF = 10;
const SECOND_FIEF_COST = 2000;

export const FiefLogic = {
  /** Not rounded: 3.5 at level 25. */
  getMaxFiefCount: (level: number) => Math.min(level / LEVELS_PER_FIEF + 1, MAX_FIEFS),
  // Doubles from the third on: 2 costs 2000, 5 costs 16000.
  getCreateFiefNeedRes: (count: number) => SECOND_FIEF_COST * 2 ** Math.max(count - 2, 0),
};
