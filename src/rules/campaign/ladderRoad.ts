/** The painted country in which a page of the exercise ladder lies. Its y runs downward. */
export const ROAD_SCENE = { width: 1720, height: 760 };

/** Where a page's stages stand along the road. */
export const ROAD_STOPS = [
  [270, 540],
  [560, 350],
  [850, 590],
  [1130, 360],
  [1440, 480],
] as const;

export const STAGES_PER_PAGE = ROAD_STOPS.length;

/** The chapters pass through these in turn. */
export const SCENERIES = ['spring', 'autumn', 'desert', 'winter'] as const;
export type Scenery = (typeof SCENERIES)[number];

export const sceneryOf = (chapter: number): Scenery => SCENERIES[(chapter - 1) % SCENERIES.length] ?? 'spring';
