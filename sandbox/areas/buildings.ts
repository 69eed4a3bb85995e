/*
 * Runs building work in a lord's home city: new buildings, upgrades, dismantling, and the ways to
 * stop or shorten them. Requests check the plot, then the queue, and `schedule` writes the finish
 * time on the building and sets a job for it. When due, the job calls `finish`, which changes the
 * level and pays out. The building itself is the record of its work, so a job trusts its status
 * and finish time, not the fact of having been scheduled.
 */
import {
  BuffConstants,
  type BuildingBean,
  BuildingConstants,
  BuildingCureBean,
  type BuildingDataBean,
  ExceptionCode,
  TechConstants,
} from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { FieldInfoUtil, isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { nextLevel } from '@/rules/buildings/levelChanges';
import { Plot } from '@/rules/buildings/places';
import { SECOND_MS } from '@/rules/time';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { area, deeds, job, type Lord, refuse } from '../core';
import {
  addBuff,
  buildingAt,
  cureRate,
  earn,
  fiefOf,
  grant,
  hallLevel,
  hasBuff,
  itemKind,
  pay,
  putBuilding,
  requireOwnFief,
  speedUp,
  takeOrBuy,
  techValue,
  vipLevel,
  vipRule,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    buildingStarted: { type: number; level: number };
    /** `level` is the one reached. */
    built: { type: number; level: number };
  }
}

const {
  NULL_BUILDING_TYPE: EMPTY,
  NORMAL_BUILDING_STATUS: IDLE,
  UPGRADE_BUILDING_STATUS: UPGRADING,
  DOWN_BUILDING_STATUS: DISMANTLING,
} = BuildingConstants;

const EXP_PER_LEVEL = 20;

/**
 * Refuses an unknown type and a level without a rule alike, so callers can use the result
 * unchecked.
 */
function ruleOf(type: number, level: number): BuildingDataBean {
  return BuildingTypeManager.instance.getRule(type, level) ?? refuse('没有这种建筑');
}

function refund(lord: Lord, { copper, food }: BuildingDataBean, rate: number): void {
  earn(lord, { copper: copper * rate, food: food * rate });
}

/** Ends the work on a building at this level. At 0 the plot is empty again. */
function settleAt(lord: Lord, { position, type }: BuildingBean, level: number): void {
  putBuilding(lord, position, { type: level > 0 ? type : EMPTY, level, status: IDLE, finishTime: 0 });
}

function finish(lord: Lord, building: BuildingBean): void {
  // During the work the building keeps its old level. An upgrade at level 3 thus ends at 4 and
  // gives 80 experience, while dismantling at level 3 returns part of the cost of level 3 and
  // leaves 2.
  const { type, level, status } = building;
  if (status === UPGRADING) {
    settleAt(lord, building, level + 1);
    grant(lord, { exp: EXP_PER_LEVEL * (level + 1) });
    deeds.emit(lord, 'built', { type, level: level + 1 });
  } else {
    refund(lord, ruleOf(type, level), BuildingConstants.DESTRUCT_RETURN_RES_RATE);
    settleAt(lord, building, level - 1);
  }
}

/** Never cancelled: a run whose work was stopped or sped up finds nothing due. */
const finishDue = job('finishBuilding', (realm, { lordId, position }: { lordId: number; position: number }) => {
  const lord = realm.lordById(lordId);
  const building = lord && buildingAt(lord, position);
  // The time check matters when new work has begun on the same plot: a job left from the earlier
  // work sees a later finish time and leaves it alone.
  if (lord && building && isInBuildQueue(building) && building.finishTime <= realm.now) finish(lord, building);
});

/**
 * Speeding up passes no changes, so type and status stay as they are. The job for the former
 * finish time remains and is sorted out by `finishDue`.
 */
function schedule(lord: Lord, position: number, finishTime: number, changes?: Partial<BuildingBean>): void {
  putBuilding(lord, position, { ...changes, finishTime });
  finishDue.at(lord.realm, finishTime, { lordId: lord.id, position });
}

function endOfWork(lord: Lord, { cd }: BuildingDataBean): number {
  const techCut = techValue(lord, TechConstants.BUILDTECH_TECH_TYPE);
  const seconds = FieldInfoUtil.buildTime(cd, techCut, vipRule(vipLevel(lord)).lowerBuildingCdPercent);
  // Rounded down to whole milliseconds, since the cuts can leave a fraction of a second.
  return lord.realm.now + Math.floor(seconds * SECOND_MS);
}

function requireQueueRoom(lord: Lord): void {
  // Dismantling takes a place in the queue just as upgrading does.
  const running = fiefOf(lord).buildings.filter(isInBuildQueue).length;
  if (running < BuildingConstants.BUILDING_LIMIT_WITH_NO_BUFF) return;
  // The two limits have separate codes: the first can be lifted by the buff, the second applies
  // even with it.
  if (!hasBuff(lord, BuffConstants.FIEF_INCREASE_CONSTRUCT_LIMIT))
    refuse('建造队列已满', ExceptionCode.BUILDING_REACH_LIMIT);
  if (running >= BuildingConstants.BUILDING_LIMIT_UNDER_BUFF)
    refuse('建造队列已达上限', ExceptionCode.BUILDING_REACH_LIMIT_UNDER_BUFF);
}

function startUpgrade(lord: Lord, position: number, type: number, level: number): void {
  if (level > BuildingConstants.MAX_BUILDING_LEVEL) refuse('建筑已满级', ExceptionCode.BUILDING_LV_MAX);
  // `level` is the one to be reached. The hall is exempt, as its next level is by definition above
  // its present one and it could not grow at all.
  if (position !== Plot.hall && level > hallLevel(lord)) refuse('请先升级官府', ExceptionCode.BUILDING_LV_GT_HALL);
  requireQueueRoom(lord);
  const rule = ruleOf(type, level);
  // Comes after the checks, so that refused work costs nothing.
  pay(lord, { copper: rule.copper, food: rule.food });
  // The type is set at once but the level is not: a new building stands at level 0 while under
  // way, and its plot no longer counts as empty.
  schedule(lord, position, endOfWork(lord, rule), { type, status: UPGRADING });
  deeds.emit(lord, 'buildingStarted', { type, level });
}

function ownBuilding(lord: Lord, fiefId: number, position: number): BuildingBean {
  requireOwnFief(lord, fiefId);
  return buildingAt(lord, position);
}

function idleBuilding(lord: Lord, fiefId: number, position: number): BuildingBean {
  const building = ownBuilding(lord, fiefId, position);
  // Work is refused on empty plots and on positions below the hall's.
  if (building.type <= EMPTY || position < Plot.hall) refuse('这里没有可以改建的建筑');
  if (building.status !== IDLE) refuse('建筑正忙', ExceptionCode.BUILDING_NO_IDLE_STATUS);
  return building;
}

function removableBuilding(lord: Lord, fiefId: number, position: number): BuildingBean {
  if (position === Plot.hall) refuse('官府不能拆除', ExceptionCode.BUILDING_MALL_CANNOT_DEGRADE);
  return idleBuilding(lord, fiefId, position);
}

function busyBuilding(lord: Lord, fiefId: number, position: number): BuildingBean {
  const building = ownBuilding(lord, fiefId, position);
  return isInBuildQueue(building) ? building : refuse('该建筑没有在施工');
}

/** The build queue of the home city. */
export default area({
  requests: {
    building_newBuilding({ lord }, fiefId, position, type) {
      // Needs the plot's type alone; the start itself is an upgrade to level 1, under the same
      // hall and queue rules as any other.
      if (ownBuilding(lord, fiefId, position).type !== EMPTY) refuse('这里不是空地');
      if (!BuildingTypeManager.instance.getBuildTypes().includes(type)) refuse('没有这种建筑');
      startUpgrade(lord, position, type, 1);
    },
    building_upgradeBuilding({ lord }, fiefId, position) {
      const { type, level } = idleBuilding(lord, fiefId, position);
      startUpgrade(lord, position, type, level + 1);
    },
    building_destructBuilding({ lord }, fiefId, position) {
      const { type, level } = removableBuilding(lord, fiefId, position);
      requireQueueRoom(lord);
      // Takes as long as building the present level would, and costs no resources. The refund
      // comes when the work ends.
      schedule(lord, position, endOfWork(lord, ruleOf(type, level)), { status: DISMANTLING });
    },
    building_destroyBuilding({ lord }, fiefId, position) {
      const building = removableBuilding(lord, fiefId, position);
      takeOrBuy(lord, BuildingConstants.DESTROY_BUILDING__ITEM_ID);
      // Clears the plot at once from whatever level, without the queue and without a refund.
      settleAt(lord, building, 0);
    },
    building_cancleBuilding({ lord }, fiefId, position) {
      const building = busyBuilding(lord, fiefId, position);
      const { type, level, status } = building;
      // What was paid is the price of the next level, so the refund is a share of that.
      // Dismantling cost nothing and gives nothing back.
      if (status === UPGRADING) refund(lord, ruleOf(type, level + 1), BuildingConstants.CANCLE_UP_RETURN_RES_RATE);
      // Returns to the level held before the work. For a new building that is 0, which empties the
      // plot.
      settleAt(lord, building, level);
    },
    building_speedUpBuilding({ lord, now }, fiefId, position, ...payment) {
      const building = busyBuilding(lord, fiefId, position);
      // Free time is granted to upgrades, not to dismantling.
      const freeSeconds = building.status === UPGRADING ? BuildingConstants.FreeTime : 0;
      const finishTime = speedUp(lord, 'build', building.finishTime, payment, freeSeconds);
      // If time remains, a further job is set for the new end; otherwise the work is finished
      // within this request.
      if (finishTime > now) schedule(lord, position, finishTime);
      else finish(lord, building);
    },
    building_addBuildingLimit({ lord }, fiefId) {
      requireOwnFief(lord, fiefId);
      const { id, effect } = itemKind(BuildingConstants.ADD_BUILDING_LIMIT_ITEM_ID);
      takeOrBuy(lord, id);
      if (effect.kind === 'buff') addBuff(lord, effect);
    },
    building_getGodBuildingMsg({ lord }, fiefId, position) {
      const { level } = ownBuilding(lord, fiefId, position);
      const troopIds = BarracksInfo.instance.getTiers().flat();
      // `cureRate` is given the distance from the present level, so a building at 5 asks for -1, 0
      // and, where there is a next level, 1. At level 0 the previous level is held at 0.
      const cures = (at: number) =>
        troopIds.map((type) => BuildingCureBean.create({ type, cureNum: cureRate(lord, at - level) }));
      return {
        lastbuilding: cures(Math.max(level - 1, 0)),
        curebuilding: cures(level),
        nextCurebuilding: cures(nextLevel(level)),
      };
    },
  },
});
