import { type BuildingBean, BuildingConstants } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';

/** The building of a type to work on next: an idle one before a busy one, then the lowest. A bound of 0 is none. */
export function buildingToRaise(
  buildings: readonly BuildingBean[],
  type: number,
  levelBound: number,
): BuildingBean | undefined {
  const candidates = buildings.filter(
    (building) => building.type === type && building.position >= 0 && (levelBound <= 0 || building.level < levelBound),
  );
  return candidates.sort((a, b) => Number(isInBuildQueue(a)) - Number(isInBuildQueue(b)) || a.level - b.level)[0];
}

export const isEmptyPlot = ({ type }: BuildingBean) => type === BuildingConstants.NULL_BUILDING_TYPE;
export const isLockedPlot = ({ type }: BuildingBean) => type === BuildingConstants.UNUSED_BUILDING_TYPE;
