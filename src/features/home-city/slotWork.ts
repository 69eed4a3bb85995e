import { FieldManager } from '@/game/fief/FieldManager';
import { getTimeBuild } from '@/game/fief/fiefValues';
import { TechManager } from '@/game/tech/TechManager';
import { type BuildingBean, BuildingConstants, present } from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';

const { RESEARCH_BUILDING_STATUS, PRODUCTION_BUILDING_STATUS, UPGRADE_BUILDING_STATUS, DOWN_BUILDING_STATUS } =
  BuildingConstants;

export interface Work {
  readonly kind: 'upgrade' | 'dismantle' | 'research' | 'recruit';
  readonly finishTime: number;
  /** How long the whole of it takes. */
  readonly seconds: number;
}

export const isBuildingSite = ({ status }: BuildingBean) =>
  status === UPGRADE_BUILDING_STATUS || status === DOWN_BUILDING_STATUS;

function construction({ status, type, level, finishTime }: BuildingBean): Work {
  const isUpgrade = status === UPGRADE_BUILDING_STATUS;
  const rule = BuildingTypeManager.instance.getRule(type, isUpgrade ? level + 1 : level);
  return { kind: isUpgrade ? 'upgrade' : 'dismantle', finishTime, seconds: rule ? getTimeBuild(rule.cd) : 0 };
}

function research(): Work | undefined {
  const tech = TechManager.instance.getStudyingTech(FieldManager.instance.getLastId());
  return (
    tech && { kind: 'research', finishTime: tech.bean.finishTime, seconds: TechManager.instance.getTimeTech(tech) }
  );
}

function recruiting(position: number): Work | undefined {
  const [batch] = present(FieldManager.instance.getProduceInfo(FieldManager.instance.getLastId(), position)?.produces);
  return batch && { kind: 'recruit', finishTime: batch.allFinishTime, seconds: (batch.mills * batch.number) / 1000 };
}

/** What a building is busy with; nothing, too, while the record that goes with its status is missing. */
export function workOf(building: BuildingBean): Work | undefined {
  if (isBuildingSite(building)) return construction(building);
  if (building.status === RESEARCH_BUILDING_STATUS && building.position < 0) return research();
  return building.status === PRODUCTION_BUILDING_STATUS ? recruiting(building.position) : undefined;
}

export function progressOf({ kind, finishTime, seconds }: Work, now: number) {
  const left = Math.trunc(Math.max(finishTime - now, 0) / 1000);
  return {
    left,
    done: left === 0 ? 1 : Math.max(1 - left / seconds, 0),
    isFree: kind === 'upgrade' && left <= BuildingConstants.FreeTime,
  };
}
