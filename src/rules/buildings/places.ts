/** The positions of the buildings that stand in the same place in every fief; the layout shows no second barracks. */
export const Plot = { hall: 0, academy: -1, barracks: -2, secondBarracks: -3, hospital: -4 } as const;

/** The numbers of the home city's portals: buildings that only lead to a screen. */
export const Portal = { market: 1, drillGround: 2, smithy: 3, arena: 4, prison: 5 } as const;

/** Where the portals stand, by their number from 1; y points up. They belong to the painted ground, which no table moves. */
export const PORTAL_PLACES = [
  { x: -26, y: 743 },
  { x: 66, y: 1123 },
  { x: 274, y: 963 },
  { x: -390, y: 915 },
  { x: 1550, y: 625 },
] as const;
