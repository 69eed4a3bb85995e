/*
 * Resolves battles within the request that starts them: ladder stages, the guards of a plot and
 * bandit camps. Each attack handler checks the fief, gathers the army with sortieOf and hands both
 * sides to fight; the first two also hold the lord to the order of the stages. Progress is written
 * and a deed emitted after a win, while the reply comes from the outcome either way. Ladder
 * attacks also spend attempts, which the attemptReturns job gives back one at a time.
 */
import { sceneryOf } from '@/rules/campaign/ladderRoad';
import { MINUTE_MS } from '@/rules/time';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { LADDER_STAGES } from '../../content/tables/stages';
import { area, deeds, job, type Lord, refuse } from '../core';
import {
  addWounded,
  campAt,
  clearStage,
  fight,
  grant,
  isPupil,
  LADDER_ATTEMPTS,
  ladderOf,
  NO_PLOT_STAGE,
  plotGuard,
  requireOwnFief,
  routCamp,
  unitOf,
  updateLadder,
} from '../model';
import { sortieOf } from '../model/battle/sortie';
import { ladderStage, stageChest, stageGuard, stageLoot, stageRecord } from '../model/campaign/stages';

/**
 * Merged into the shared Deeds interface, so that the payloads emitted below are type-checked.
 */
declare module '../core/deeds' {
  interface Deeds {
    /** On the ladder or over a plot's guards, also for a second time. */
    stageWon: { stageId: number };
    campRouted: { type: number };
  }
}

const RECOVERY_MS = 30 * MINUTE_MS;
const FIELDS = { spring: 'plain', autumn: 'forest', desert: 'desert', winter: 'snow' } as const;
/** Nobody dies in an exercise. */
const EXERCISE_WOUNDED_SHARE = 1;
/** The tutorial goes on from this battle to the hospital and the prison, and an early quest needs its captive. */
const CAPTIVE_LESSON = { stageId: 3003, chief: '杜远', wounded: 20 };

/**
 * The timer is cleared first because changeAttempts starts the next one only while recoveryTime is
 * 0. Left set, the chain would stop after one attempt. A lord who can no longer be found ends it
 * too.
 */
const attemptReturns = job('attemptReturns', (realm, { lordId }: { lordId: number }) => {
  const lord = realm.lordById(lordId);
  if (!lord) return;
  ladderOf(lord).recoveryTime = 0;
  changeAttempts(lord, 1);
});

/**
 * Adds or takes attempts, capped at LADDER_ATTEMPTS, and keeps a single recovery timer running.
 * The first attempt spent from a full stock sets it 30 minutes ahead; a second one spent 10
 * minutes later leaves it alone, so the two come back 30 and 60 minutes after the first was spent.
 */
function changeAttempts(lord: Lord, change: number): void {
  const ladder = ladderOf(lord);
  const attempts = Math.min(ladder.attempts + change, LADDER_ATTEMPTS);
  if (attempts < LADDER_ATTEMPTS && ladder.recoveryTime === 0) {
    ladder.recoveryTime = lord.realm.now + RECOVERY_MS;
    attemptReturns.at(lord.realm, ladder.recoveryTime, { lordId: lord.id });
  }
  updateLadder(lord, { attempts });
}

function recordWin(lord: Lord, stageId: number): void {
  clearStage(lord, stageId);
  deeds.emit(lord, 'stageWon', { stageId });
}

/** The battles that are fought on the spot: the exercise ladder, the locked plots and the bandit camps. */
export default area({
  requests: {
    exer_viewViewExerGuan: (_, first, last) => ({
      exers: LADDER_STAGES.filter(({ id }) => id >= first && id <= last).map(stageRecord),
    }),

    exer_attack({ lord, realm }, fiefId, heroIds, stageId) {
      requireOwnFief(lord, fiefId);
      const stage = ladderStage(stageId);
      const army = sortieOf(lord, heroIds);
      if (stageId > ladderOf(lord).nextStage) refuse('请先通过前面的关卡');
      if (ladderOf(lord).attempts <= 0) refuse('演武次数不足，请稍后再来');
      // Spent before the battle, so a defeat costs an attempt as well, while a refusal above costs
      // none.
      changeAttempts(lord, -1);
      const outcome = fight(realm, army, stageGuard(stage), {
        field: FIELDS[sceneryOf(stage.group)],
        woundedShare: EXERCISE_WOUNDED_SHARE,
        loot: stageLoot(stage),
      });
      if (outcome.won) recordWin(lord, stageId);
      return outcome.reply(lord);
    },

    exer_finishExerId({ lord }, stageId) {
      const chest = stageChest(ladderStage(stageId)) ?? refuse('此关没有宝箱');
      const { nextStage, claimedChests } = ladderOf(lord);
      // With nextStage at 5, the chest of stage 4 can be claimed and that of stage 5 cannot.
      if (stageId >= nextStage) refuse('通关后方可领取');
      if (claimedChests.includes(stageId)) refuse('宝箱已经领取');
      grant(lord, chest);
      updateLadder(lord, { claimedChests: [...claimedChests, stageId] });
    },

    building_attack({ lord, realm }, fiefId, heroIds, stageId) {
      requireOwnFief(lord, fiefId);
      const guard = plotGuard(realm, stageId);
      if (stageId !== ladderOf(lord).clearedPlotStage + 1) refuse('请按顺序收复地块');
      const step = stageId - NO_PLOT_STAGE;
      const isLesson = stageId === CAPTIVE_LESSON.stageId;
      // The name must be set before `bandits` is built, which reads it from the first guard.
      if (isLesson && guard[0]) guard[0].name = CAPTIVE_LESSON.chief;
      const bandits = { name: guard[0]?.name ?? '贼寇', units: guard.map((hero) => unitOf(hero)) };
      // At step 3 this comes to 75 exp, 1500 copper and 2400 food.
      const loot = { exp: 30 + 15 * step, copper: 500 * step, food: 800 * step };
      const army = sortieOf(lord, heroIds);
      const outcome = fight(realm, army, bandits, { loot, captive: isLesson });
      // Runs whether the battle was won or lost, and adds 20 wounded for each unit in the army.
      if (isLesson && isPupil(lord)) {
        for (const { troopId } of army.units) addWounded(lord, troopId, CAPTIVE_LESSON.wounded);
      }
      if (outcome.won) recordWin(lord, stageId);
      return outcome.reply(lord);
    },

    battle_attackFlat({ lord, realm }, x, y, fiefId, heroIds) {
      requireOwnFief(lord, fiefId);
      const camp = campAt(lord, x, y);
      const bandits = {
        name: FieldInfo.instance.getCampName(camp.type),
        units: camp.heroes.map((hero) => unitOf(hero)),
      };
      const outcome = fight(realm, sortieOf(lord, heroIds), bandits, { field: 'forest', loot: camp.reward });
      if (outcome.won) {
        routCamp(lord, camp);
        deeds.emit(lord, 'campRouted', { type: camp.type });
      }
      return outcome.reply(lord);
    },
  },
});
