/** How a lord stands towards a city. */
export const CityStanding = { CASTELLAN: 0, FRIEND: 1, ENEMY: 2 } as const;
export type CityStanding = (typeof CityStanding)[keyof typeof CityStanding];

interface Allegiance {
  nationId: number;
  legionId: number;
}

/** Outside the founded nations, only a legion's own cities are friendly. */
export function cityStanding(
  city: Allegiance & { dukePlayerId: number },
  lord: Allegiance & { playerId: number },
): CityStanding {
  if (city.dukePlayerId === lord.playerId) return CityStanding.CASTELLAN;
  if (city.nationId !== lord.nationId) return CityStanding.ENEMY;
  const isFriend = city.nationId !== 0 || (city.legionId !== 0 && city.legionId === lord.legionId);
  return isFriend ? CityStanding.FRIEND : CityStanding.ENEMY;
}
