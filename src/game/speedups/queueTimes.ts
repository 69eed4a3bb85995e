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

/** The recruitment that runs in the fief in view. */
export function currentProduce(): ProduceBean | undefined {
  return present(FieldManager.instance.getProduceInfo(FieldData.instance.lastId.value, Plot.barracks)?.produces)[0];
}

export const produceDuration = ({ mills, number }: ProduceBean) => (mills * number) / SECOND_MS;
