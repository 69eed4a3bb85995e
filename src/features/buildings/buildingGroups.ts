/*
 * Sorts the buildings that can still gain a level into groups by type, and sums up each group in
 * one status. Buildings already at work stay in their group, which is why groupStatus has to tell
 * them apart.
 */
import { getIsBuild } from '@/game/home/fiefValues';
import { isUpgrading } from '@/game/speedups/queueTimes';
import { type BuildingBean, BuildingConstants } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';

export interface BuildingGroup {
  readonly type: number;
  readonly buildings: readonly BuildingBean[];
}

/**
 * Position 0 is valid, as the hall stands there; negative positions are left out.
 */
const canGrow = ({ type, position, level }: BuildingBean) =>
  type > BuildingConstants.NULL_BUILDING_TYPE && position >= 0 && level < BuildingConstants.MAX_BUILDING_LEVEL;

/** The buildings that have a level left to gain, by ascending type. */
export function buildingGroups(all: readonly BuildingBean[]): BuildingGroup[] {
  const growing = all.filter(canGrow);
  // The comparator is needed because the default sort compares as text and would put 10 before 2.
  const types = [...new Set(growing.map(({ type }) => type))].sort((a, b) => a - b);
  return types.map((type) => ({ type, buildings: growing.filter((building) => building.type === type) }));
}

export type GroupStatus = '可升级' | '升级中' | '拆除中' | '条件不满足';

/** How these buildings stand. */
export function groupStatus(buildings: readonly BuildingBean[]): GroupStatus {
  // One upgrade outweighs any number of dismantlings. An empty list would pass as 拆除中, but
  // buildingGroups never yields an empty group.
  if (buildings.every(isInBuildQueue)) return buildings.some(isUpgrading) ? '升级中' : '拆除中';
  return buildings.some(getIsBuild) ? '可升级' : '条件不满足';
}
