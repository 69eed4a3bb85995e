/** A legion without a city takes no more members than this. */
export const LANDLESS_MEMBER_LIMIT = 5;
