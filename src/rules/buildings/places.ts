/** The positions of the buildings that stand in the same place in every fief. */
export const Plot = { hall: 0, academy: -1, barracks: -2, hospital: -4 } as const;

/** The numbers of the home city's portals: buildings that only lead to a screen. */
export const Portal = { market: 1, drillGround: 2, smithy: 3, arena: 4, prison: 5 } as const;
