/*
 * Runs the barracks: it starts a batch of recruits, speeds it up, cancels it or hands it over, and
 * it dismisses troops. A batch lives in the fief's production list, and `putBatch` is the one
 * place here that writes it. `trainUntil` stores a batch with its end and sets a `finish` job for
 * that moment, which leads to `finishIfDue`. Old jobs are not cancelled, so `finishIfDue` decides
 * from the stored batch whether anything is due.
 */
import {
  BuildingConstants,
  CityConstants,
  ExceptionCode,
  ProduceBean,
  ProduceInfoBean,
  present,
  TechConstants,
  type TroopDataBean,
} from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { SECOND_MS } from '@/rules/time';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarrakcsManager } from '@/rules/troops/BarrakcsManager';
import { batchCap, recruitSeconds } from '@/rules/troops/recruiting';
import { area, deeds, job, type Lord, refuse } from '../core';
import {
  addTroops,
  earn,
  fiefBonus,
  fiefOf,
  pay,
  profileOf,
  putBuilding,
  putProduction,
  requireMeans,
  requireOwnFief,
  resourcesOf,
  speedUp,
  takeTroops,
  techValue,
  troopKind,
  vipLevel,
  vipRule,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    recruitStarted: { troopId: number; count: number };
    recruited: { troopId: number; count: number };
  }
}

const REFUNDED_SHARE = 0.8;

/** The barracks train one batch at a time, and hand it over whole. */
function batchOf(lord: Lord): ProduceBean | undefined {
  return present(fiefOf(lord).production.find(({ position }) => position === Plot.barracks)?.produces)[0];
}

const runningBatch = (lord: Lord) => batchOf(lord) ?? refuse('没有正在招募的士兵');

const costOf = (troop: TroopDataBean, count: number) => ({ copper: troop.copper * count, food: troop.food * count });

/**
 * Writes the production entry and the building's status together, so that the two agree. Without a
 * batch the list becomes empty, the building returns to its normal status and its finish time to
 * 0.
 */
function putBatch(lord: Lord, batch: ProduceBean | undefined): void {
  putProduction(lord, ProduceInfoBean.create({ position: Plot.barracks, produces: batch ? [batch] : [] }));
  putBuilding(lord, Plot.barracks, {
    status: batch ? BuildingConstants.PRODUCTION_BUILDING_STATUS : BuildingConstants.NORMAL_BUILDING_STATUS,
    finishTime: batch?.allFinishTime ?? 0,
  });
}

function finishIfDue(lord: Lord): void {
  const batch = batchOf(lord);
  // A job can outlive its batch. After a cancellation it finds no batch, or a newer one that ends
  // later, and after a speed-up the troops may have been handed over already. In these cases it
  // must do nothing, or recruits would arrive early or twice.
  if (!batch || batch.allFinishTime > lord.realm.now) return;
  addTroops(lord, batch.type, batch.number);
  putBatch(lord, undefined);
  deeds.emit(lord, 'recruited', { troopId: batch.type, count: batch.number });
}

const finish = job('finishRecruiting', (realm, lordId: number) => {
  const lord = realm.lordById(lordId);
  if (lord) finishIfDue(lord);
});

/**
 * Serves both a new batch and one whose end has moved. An end that is not in the future hands the
 * troops over at once, without a job.
 */
function trainUntil(lord: Lord, batch: Partial<ProduceBean>, end: number): void {
  const remainMills = end - lord.realm.now;
  putBatch(lord, ProduceBean.create({ ...batch, allFinishTime: end, nextFinishTime: end, remainMills }));
  if (remainMills > 0) finish.at(lord.realm, end, lord.id);
  else finishIfDue(lord);
}

function recruit(lord: Lord, troop: TroopDataBean, count: number): void {
  const { buildings } = fiefOf(lord);
  // `||` also refuses a building type of 0, which `??` would let through.
  const buildingType = BarracksInfo.instance.getBuildingTypeOfTroop(troop.id) || refuse('这个兵种不能招募');
  const buildingLevel = BarrakcsManager.instance.getMaxLevel(buildings, buildingType);
  const { maxPeople, usedPeople } = resourcesOf(lord);
  // The checks run from here to the payment, and their order decides which message a lord gets
  // when several things are wrong. Nothing is changed before `pay`, so a refusal costs nothing.
  if (batchOf(lord)) refuse('招募队列已满', ExceptionCode.PRODUCE_QUEUE_FULL);
  if (buildingLevel < troop.buildingLevel) refuse('建筑等级不足', ExceptionCode.PRODUCE_BUILDING_LV_NOT_ENOUGH);
  if (count > batchCap(profileOf(lord).level, buildingLevel)) refuse('超过单次招募上限');
  // The client offers none to a lord who can have none. He hears what he lacks.
  const least = Math.max(count, 1);
  // With 500 of 500 people in use and a count of 0, `least` is 1 and 501 exceeds 500, so the lord
  // hears that people are lacking. If people and means suffice, the count of 0 is refused further
  // down.
  if (usedPeople + least > maxPeople) refuse('人口不足', ExceptionCode.NOT_ENOUGH_POPULATION);
  requireMeans(lord, costOf(troop, least));
  if (count < 1) refuse('请选择招募数量');
  pay(lord, costOf(troop, count));

  const seconds = recruitSeconds(troop.time, {
    city: fiefBonus(lord, CityConstants.EFFECT_TYPE_TROOP),
    vip: vipRule(vipLevel(lord)).lowerHireTroopPercent,
    tech: techValue(lord, TechConstants.IMPRESSMENT_TECH_TYPE),
    buildings: BarrakcsManager.instance.getReduction(buildings, buildingType, troop.id),
  });
  const mills = seconds * SECOND_MS;
  // `mills` is the time for one recruit, and the batch ends after all of them: 100 recruits at 5
  // seconds each take 500,000 ms.
  trainUntil(lord, { type: troop.id, number: count, mills }, lord.realm.now + mills * count);
  deeds.emit(lord, 'recruitStarted', { troopId: troop.id, count });
}

/** Recruiting and dismissing. */
export default area({
  requests: {
    troop_produceTroop({ lord }, fiefId, _position, troopId, count) {
      requireOwnFief(lord, fiefId);
      recruit(lord, troopKind(troopId), count);
    },

    troop_speedProduce({ lord }, fiefId, _position, ...payment) {
      requireOwnFief(lord, fiefId);
      const batch = runningBatch(lord);
      // `speedUp` takes the payment and gives the new end. The batch keeps its type, number and
      // time per recruit.
      trainUntil(lord, batch, speedUp(lord, 'recruit', batch.allFinishTime, payment));
    },

    troop_cancelProduce({ lord }, fiefId) {
      requireOwnFief(lord, fiefId);
      const { type, number } = runningBatch(lord);
      // The refund is the cost of 0.8 times the number: for a batch of 100, the price of 80
      // recruits. The batch has to be read before `putBatch` clears it.
      earn(lord, costOf(troopKind(type), number * REFUNDED_SHARE));
      putBatch(lord, undefined);
    },

    troop_dismissTroops({ lord }, fiefId, troopId, count) {
      requireOwnFief(lord, fiefId);
      takeTroops(lord, troopId, count);
    },
  },
});
