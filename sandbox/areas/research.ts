/*
 * Starts, speeds up, cancels and completes a lord's research. Its state lies in two places that
 * must change together: the tech's level and finish time, and the status of the building on the
 * academy plot. A request checks and pays, then studyUntil sets both and schedules the finish job.
 * Completion comes from that job or from a speed-up that leaves no time, and stop clears both
 * places whether or not a level was gained.
 */
import { BuildingConstants, CityConstants, ExceptionCode, TechConstants, type TechDataBean } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { TechLogic } from '@/rules/pricing/TechLogic';
import { TechTypeManager } from '@/rules/tech/TechTypeManager';
import { SECOND_MS } from '@/rules/time';
import { area, deeds, job, type Lord, refuse } from '../core';
import {
  buildingsOfType,
  fiefBonus,
  pay,
  profileOf,
  putBuilding,
  requireOwnFief,
  speedUp,
  type TechState,
  techOf,
  techsOf,
  updateTech,
  vipLevel,
  vipRule,
} from '../model';

/**
 * Merges these two events into the shared interface, so that emitting them is type-checked.
 * 'researched' carries the level just reached.
 */
declare module '../core/deeds' {
  interface Deeds {
    researchStarted: { type: number; level: number };
    researched: { type: number; level: number };
  }
}

/**
 * A finish time above zero is what marks a running research. There is at most one, since nextLevel
 * refuses a second.
 */
const studiedBy = (lord: Lord) => techsOf(lord).find(({ finishTime }) => finishTime > 0);

function studied(lord: Lord, type: number): TechState {
  const tech = techOf(lord, type);
  return tech.finishTime > 0 ? tech : refuse('这项科技没有在研究', ExceptionCode.TECH_NOT_UPGRADE_STATE);
}

/**
 * The level is written as given: the present one for a cancelled research, one more for a
 * completed one.
 */
function stop(lord: Lord, type: number, level: number): void {
  updateTech(lord, type, { level, finishTime: 0, seconds: 0 });
  putBuilding(lord, Plot.academy, { status: BuildingConstants.NORMAL_BUILDING_STATUS, finishTime: 0 });
}

/**
 * The new level is stored and the academy freed before the event goes out, so listeners see the
 * finished state.
 */
function complete(lord: Lord, { type, level }: TechState): void {
  stop(lord, type, level + 1);
  deeds.emit(lord, 'researched', { type, level: level + 1 });
}

const finish = job('finishResearch', (realm, lordId: number) => {
  const lord = realm.lordById(lordId);
  const tech = lord && studiedBy(lord);
  // Nothing here withdraws a job when a research is cancelled or sped up, so one may come for a
  // research that has gone. The time check keeps it from completing a newer one too early.
  if (lord && tech && tech.finishTime <= realm.now) complete(lord, tech);
});

/**
 * The seconds are the full length from the rule, while finishTime is the real end after cuts and
 * speed-ups. A speed-up passes the old seconds on unchanged.
 */
function studyUntil(lord: Lord, type: number, seconds: number, finishTime: number): void {
  updateTech(lord, type, { seconds, finishTime });
  putBuilding(lord, Plot.academy, { status: BuildingConstants.RESEARCH_BUILDING_STATUS, finishTime });
  finish.at(lord.realm, finishTime, lord.id);
}

/** The rule of the level that comes next, if the lord may research it. */
function nextLevel(lord: Lord, { type, level }: TechState): TechDataBean {
  const rule = TechTypeManager.instance.getRule(type, level + 1);
  const academies = buildingsOfType(lord, BuildingConstants.ACADEMY_BUILDING_TYPE);
  if (studiedBy(lord)) refuse('已有科技正在研究', ExceptionCode.TECH_LIMIT_EXCEPTION);
  if (!rule || level >= TechConstants.MAX_TEHC_LEVEL) refuse('科技已达最高等级', ExceptionCode.TECH_MAX_LV_EXCEPTION);
  // An academy must stand above the present level: going from 4 to 5 needs one of level 5. A lord
  // with no academy is refused here as well, because every is true of an empty list.
  if (academies.every((academy) => academy.level <= level))
    refuse('书院等级不足', ExceptionCode.TECH_LV_GT_BUILDIN_EXCEPTION);
  // Pairs of tech type and level are parted by '#': '3,5#7,2' asks for type 3 at level 5 and type
  // 7 at level 2.
  for (const pair of rule.prepose?.split('#').filter(Boolean) ?? []) {
    const [foundation = 0, needed = 0] = pair.split(',').map(Number);
    if (techOf(lord, foundation).level < needed) refuse('前置科技等级不足', ExceptionCode.TECH_PREPOSE_EXCEPTION);
  }
  return rule;
}

/** One research at a time. A cancelled one refunds nothing. */
export default area({
  requests: {
    tech_upgradeTech({ lord, now }, fiefId, type, withGold) {
      requireOwnFief(lord, fiefId);
      const { copper, needpoint, cd, level } = nextLevel(lord, techOf(lord, type));
      const price = withGold ? { gold: TechLogic.upLvNeedGold(copper, profileOf(lord).level) } : { copper };
      // Gold stands in for the copper only; the tech points are due either way.
      pay(lord, { ...price, tech: needpoint });
      const cuts = [vipRule(vipLevel(lord)).lowerTechCdPercent, fiefBonus(lord, CityConstants.EFFECT_TYPE_TECHSPEED)];
      // The cuts work one after the other: 10 and 20 percent off 1000 seconds leave 720, not 700.
      const seconds = cuts.reduce((left, cut) => (left * (100 - cut)) / 100, cd);
      studyUntil(lord, type, cd, now + Math.round(seconds * SECOND_MS));
      deeds.emit(lord, 'researchStarted', { type, level });
    },

    tech_speedUpTech({ lord, now }, type, ...payment) {
      const tech = studied(lord, type);
      const end = speedUp(lord, 'research', tech.finishTime, payment);
      // A speed-up that reaches the present completes the research within this request, without
      // waiting for the job.
      if (end > now) studyUntil(lord, type, tech.seconds, end);
      else complete(lord, tech);
    },

    tech_cancleUpTech({ lord }, fiefId, type) {
      requireOwnFief(lord, fiefId);
      // studied runs first and refuses a type that is not being researched, so stop cannot free
      // the academy from another tech's work.
      stop(lord, type, studied(lord, type).level);
    },
  },
});
