/*
 * Offers a lord a few enemy fiefs to raid, carries out his raids and acts of revenge, and has
 * computer lords strike back at him. The state kept under 'raiding' holds the rerolls, which
 * choose the slice of enemies on offer, and the fields taken, which decide when a neighbour is
 * provoked. A raid, or every fourth field won, schedules a reprisal. The job and the requests all
 * end in the same raid call.
 */
import { FiefPurInfoBean } from '@/protocol';
import { integerList } from '@/rules/tables/cells';
import { MINUTE_MS } from '@/rules/time';
import { area, deeds, job, type Lord, refuse } from '../core';
import {
  dailyState,
  fiefCard,
  isUnderTruce,
  mailsOf,
  pay,
  profileOf,
  requireMeans,
  requireOwnFief,
  resourcesOf,
  updateProfile,
} from '../model';
import { fiefTarget, isFitToMarch, travelSeconds } from '../model/marches/marches';
import { homeGuard } from '../model/marches/marchRecords';
import { raid } from '../model/marches/raids';
import { neighboursOf } from '../model/world/neighbours';

const OFFERED = 6;
const DAILY_REROLLS = 5;
const REPRISAL_DELAY_MS = 3 * MINUTE_MS;
/** Every so many fields that a lord takes, a neighbour grows envious. */
const FIELDS_PER_ENVY = 4;

const todayOf = dailyState('raiding', () => ({ rerolls: 0, fieldsTaken: 0 }));

/** Nearest first. Outside the founded nations, everyone is everyone's enemy. */
function enemiesOf(lord: Lord): Lord[] {
  const { nationId } = profileOf(lord);
  return neighboursOf(lord).filter(
    (other) => !isUnderTruce(other) && (nationId === 0 || profileOf(other).nationId !== nationId),
  );
}

/** Each reroll turns to the next few enemies. */
function offerFor(lord: Lord) {
  const { rerolls } = todayOf(lord);
  const enemies = enemiesOf(lord);
  // The start wraps round the list: with 10 enemies and 2 rerolls, 12 % 10 starts at the third
  // nearest. Math.max keeps the divisor at 1 for a lord without enemies, where a remainder by zero
  // would be NaN.
  const first = (rerolls * OFFERED) % Math.max(enemies.length, 1);
  // The list is rotated, not repeated, so with four enemies the offer holds four fiefs and not
  // six.
  const fiefs = [...enemies.slice(first), ...enemies.slice(0, first)].slice(0, OFFERED).map((enemy) => {
    const { copper, food } = resourcesOf(enemy);
    const { iconId, nationId } = profileOf(enemy);
    const reachTime = travelSeconds(lord, homeGuard(lord), fiefTarget(enemy), true);
    return FiefPurInfoBean.create({ copper, food, reachTime, icon: iconId, nations: nationId, info: fiefCard(enemy) });
  });
  return { fiefs, curTimes: rerolls, maxTimes: DAILY_REROLLS };
}

/** A computer lord strikes at a player: the one whom he raided if that one can, or else the nearest who can. */
const reprisal = job('reprisal', (realm, { lordId, avengerId }: { lordId: number; avengerId?: number }) => {
  const lord = realm.lordById(lordId);
  // Minutes have passed since the job was set, so the lord is checked again. If he has left or is
  // under truce, the reprisal is dropped, not put off.
  if (!lord?.online || isUnderTruce(lord)) return;
  const able = enemiesOf(lord).filter((enemy) => {
    const guard = homeGuard(enemy);
    // The length is tested too, because every is true of an empty guard.
    return enemy.account === undefined && guard.length > 0 && guard.every(isFitToMarch);
  });
  const raider = able.find(({ id }) => id === avengerId) ?? able[0];
  if (raider) raid(raider, lord);
});

/**
 * Without an avengerId the job finds no match by id and takes the nearest able enemy.
 */
function provoke(lord: Lord, avengerId?: number): void {
  const { realm } = lord;
  if (realm.seasoned && lord.online) reprisal.at(realm, realm.now + REPRISAL_DELAY_MS, { lordId: lord.id, avengerId });
}

deeds.on('fiefRaided', (lord, { victimId }) => provoke(lord, victimId));
deeds.on('fieldAttacked', (lord, { won }) => {
  // A lost attack stops before the increment and is not counted. The 4th and 8th wins provoke; the
  // 5th to 7th do not.
  if (won && ++todayOf(lord).fieldsTaken % FIELDS_PER_ENVY === 0) provoke(lord);
});

function raidFief(lord: Lord, targetFiefId: number, fiefId: number, heroIds: string): void {
  requireOwnFief(lord, fiefId);
  raid(lord, lord.realm.lordById(targetFiefId) ?? refuse('封地不存在'), integerList(heroIds));
}

export default area({
  requests: {
    map_getEnemyNationsGetFiefs: ({ lord }) => offerFor(lord),

    map_enemyNationsGetFiefs({ lord }) {
      const today = todayOf(lord);
      if (today.rerolls >= DAILY_REROLLS) refuse('今日的刷新次数已用完');
      // Counted before the offer is built, since offerFor reads the count: the first reroll moves
      // the start from 0 to 6.
      today.rerolls++;
      return offerFor(lord);
    },

    battle_attackFief({ lord }, targetFiefId, fiefId, heroIds) {
      raidFief(lord, targetFiefId, fiefId, heroIds);
    },

    battle_revengeFief({ lord }, targetFiefId, fiefId, heroIds, mailId) {
      const mail = mailsOf(lord).find(({ id }) => id === mailId);
      // This refuses an unknown mail, a mail without an enemy fief and one already avenged alike,
      // as each leaves the left side undefined.
      if (mail?.enemyFief?.fiefId !== targetFiefId) refuse('此仇已报');
      const { revengeNum, revengeGold } = profileOf(lord);
      const price = { gold: revengeNum > 0 ? 0 : revengeGold };
      // The means are checked before the raid but paid after it, so a raid that is refused costs
      // neither gold nor a free revenge.
      requireMeans(lord, price);
      raidFief(lord, targetFiefId, fiefId, heroIds);
      pay(lord, price);
      updateProfile(lord, { revengeNum: Math.max(revengeNum - 1, 0) });
      // Without this the same mail would pass the check above a second time.
      mail.enemyFief = undefined;
    },
  },
});
