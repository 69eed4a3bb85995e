/*
 * Works out what a building is busy with and how far along it is. `workOf` picks the task from the
 * building's status and fetches the finish time and full duration from the matching manager;
 * `progressOf` turns that result and a given time into the figures for a progress bar.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { buildDuration, isUpgrading, produceDuration } from '@/game/speedups/queueTimes';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { type BuildingBean, BuildingConstants, present } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { SECOND_MS } from '@/rules/time';

const { RESEARCH_BUILDING_STATUS, PRODUCTION_BUILDING_STATUS } = BuildingConstants;

export interface Work {
  readonly kind: 'upgrade' | 'dismantle' | 'research' | 'recruit';
  readonly finishTime: number;
  /** How long the whole of it takes. */
  readonly seconds: number;
}

function construction(building: BuildingBean): Work {
  // Called only for buildings in the build queue, so one that is not upgrading is being
  // dismantled.
  const kind = isUpgrading(building) ? 'upgrade' : 'dismantle';
  return { kind, finishTime: building.finishTime, seconds: buildDuration(building) };
}

function research(): Work | undefined {
  const tech = TechManager.instance.getStudyingTech(FieldData.instance.lastId.value);
  return (
    tech && { kind: 'research', finishTime: tech.bean.finishTime, seconds: TechManager.instance.getTimeTech(tech) }
  );
}

function recruiting(position: number): Work | undefined {
  // Only the first batch is used, timed by its `allFinishTime`. Without a batch there is no work.
  const [batch] = present(FieldManager.instance.getProduceInfo(FieldData.instance.lastId.value, position)?.produces);
  return batch && { kind: 'recruit', finishTime: batch.allFinishTime, seconds: produceDuration(batch) };
}

/** What a building is busy with; nothing, too, while the record that goes with its status is missing. */
export function workOf(building: BuildingBean): Work | undefined {
  if (isInBuildQueue(building)) return construction(building);
  // Research is looked up for the fief and not for the building, so the test for a negative
  // position keeps it to the fixed buildings.
  if (building.status === RESEARCH_BUILDING_STATUS && building.position < 0) return research();
  return building.status === PRODUCTION_BUILDING_STATUS ? recruiting(building.position) : undefined;
}

export function progressOf({ kind, finishTime, seconds }: Work, now: number) {
  // Whole seconds, rounded down and not below 0. With 90.5 seconds to go out of 120, `left` is 90
  // and `done` is 1 - 90 / 120 = 0.25. At 0 left, `done` is set to 1 without dividing, which also
  // covers a duration of 0. If more is left than the full duration, `done` stays at 0.
  const left = Math.trunc(Math.max(finishTime - now, 0) / SECOND_MS);
  return {
    left,
    done: left === 0 ? 1 : Math.max(1 - left / seconds, 0),
    isFree: kind === 'upgrade' && finishTime - now <= BuildingConstants.FreeTime * SECOND_MS,
  };
}
