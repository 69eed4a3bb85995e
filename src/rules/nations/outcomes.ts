/** How a battle in a nation's news ended. */
export const CITY_TAKEN = 1;
export const DEFENCE_FAILED = 2;
