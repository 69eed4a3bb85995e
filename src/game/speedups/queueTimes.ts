import { FieldManager } from '@/game/fief/FieldManager';
import { getTimeBuild } from '@/game/home/fiefValues';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil } from '@/game/TimeManager';
import { type BuildingBean, BuildingConstants, type ProduceBean, present } from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { Plot } from '@/rules/buildings/places';
import { SECOND_MS } from '@/rules/time';

export const isUpgrading = ({ status }: BuildingBean) => status === BuildingConstants.UPGRADE_BUILDING_STATUS;

/** The seconds of a whole step: an upgrade takes the time of the next level, a dismantle that of the present one. */
export function buildDuration(building: BuildingBean): number {
  const level = isUpgrading(building) ? building.level + 1 : building.level;
  return getTimeBuild(BuildingTypeManager.instance.getRule(building.type, level)?.cd ?? 0);
}

export function canFinishFree(building: BuildingBean): boolean {
  return isUpgrading(building) && secondsUntil(building.finishTime) <= BuildingConstants.FreeTime;
}

/** The building's present record, as long as it is at the same piece of work. */
export function atSameWork({ position, level, status }: BuildingBean): BuildingBean | undefined {
  const now = FieldData.instance.getBuildingByPos(position);
  return now?.level === level && now.status === status ? now : undefined;
}

/** The recruitment that runs in the fief in view. */
export function currentProduce(): ProduceBean | undefined {
  return present(FieldManager.instance.getProduceInfo(FieldData.instance.lastId.value, Plot.barracks)?.produces)[0];
}

/** Speeding up brings a batch's end forward. A later one of the same kind and size ends later. */
export const isSameBatch = (before: ProduceBean, now: ProduceBean | undefined) =>
  now?.type === before.type && now.number === before.number && now.allFinishTime <= before.allFinishTime;

export const produceDuration = ({ mills, number }: ProduceBean) => (mills * number) / SECOND_MS;
