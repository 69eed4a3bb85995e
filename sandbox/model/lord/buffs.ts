/*
 * Keeps each lord's timed buffs, at most one of a type, and ends them by scheduled jobs. `addBuff`
 * starts or prolongs a buff and schedules `expire` for its new end, which removes the buff if it
 * is really over. Each change is pushed as a fief or a player buff and emits `estateChanged`.
 */
import { BuffConstants, BufferBean } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { deeds, job, type Lord, lordState } from '../../core';
import { ADDED, REMOVED, UPDATED } from '../changes';

interface Buff {
  typeId: number;
  percent: number;
  endTime: number;
  totalTime: number;
}

/**
 * Membership here decides both the list a buff appears in and the message that announces it.
 */
const FIEF_BUFFS: readonly number[] = [
  BuffConstants.FIEF_INCREASE_CONSTRUCT_LIMIT,
  BuffConstants.FIEF_INCREASE_COPPER_PRODUCE,
  BuffConstants.FIEF_INCREASE_FOOD_PRODUCE,
];

const buffsOf = lordState('buffs', (): Buff[] => []);
const findBuff = (lord: Lord, typeId: number) => buffsOf(lord).find((buff) => buff.typeId === typeId);
const isOnFief = ({ typeId }: Buff) => FIEF_BUFFS.includes(typeId);
const toRecord = (buff: Buff) => BufferBean.create(buff);

export const fiefBuffs = (lord: Lord) => buffsOf(lord).filter(isOnFief).map(toRecord);
export const playerBuffs = (lord: Lord) =>
  buffsOf(lord)
    .filter((buff) => !isOnFief(buff))
    .map(toRecord);
/**
 * A buff counts for as long as it is in the list. `endTime` is not compared here, so it is the job
 * that ends its effect.
 */
export const hasBuff = (lord: Lord, typeId: number) => findBuff(lord, typeId) !== undefined;
export const isUnderTruce = (lord: Lord) => hasBuff(lord, BuffConstants.PLAYER_FIEF_NO_WAR);

/** 0 without the buff. */
export const buffPercent = (lord: Lord, typeId: number) => findBuff(lord, typeId)?.percent ?? 0;

function announce(lord: Lord, buff: Buff, updateType: number): void {
  if (isOnFief(buff)) lord.push('FiefBuffUpdate', { buff: toRecord(buff), fiefId: lord.id, updateType });
  else lord.push('PlayerBuffUpdate', { buff: toRecord(buff), updateType });
  deeds.emit(lord, 'estateChanged', undefined);
}

const expire = job('expireBuff', (realm, { lordId, typeId }: { lordId: number; typeId: number }) => {
  const lord = realm.lordById(lordId);
  const buff = lord && findBuff(lord, typeId);
  // Prolonging leaves the earlier job in place. A buff of 60 seconds prolonged by 60 more after 30
  // ends at 120: the job at 60 finds the end still ahead and does nothing, and the one at 120
  // removes it.
  if (lord && buff && buff.endTime <= realm.now) removeBuff(lord, typeId);
});

/** Starts a buff, or prolongs the one of its type. An item's buff effect can be passed as it is. */
export function addBuff(lord: Lord, effect: { typeId: number; seconds: number; percent?: number }): void {
  const { typeId, seconds, percent = 0 } = effect;
  const running = findBuff(lord, typeId);
  // A new buff starts with its end at the present and no total, so the additions below serve both
  // cases.
  const buff = running ?? { typeId, percent, endTime: lord.realm.now, totalTime: 0 };
  // The stronger percentage holds for the whole remaining time: 10 prolonged with 20 becomes 20,
  // and 20 prolonged with 10 stays 20.
  buff.percent = Math.max(buff.percent, percent);
  buff.endTime += seconds * SECOND_MS;
  buff.totalTime += seconds * SECOND_MS;
  if (!running) buffsOf(lord).push(buff);
  expire.at(lord.realm, buff.endTime, { lordId: lord.id, typeId });
  announce(lord, buff, running ? UPDATED : ADDED);
}

function removeBuff(lord: Lord, typeId: number): void {
  const buff = findBuff(lord, typeId);
  if (!buff) return;
  // The list is replaced before the announcement, so whoever handles `estateChanged` no longer
  // finds the buff.
  buffsOf.set(
    lord,
    buffsOf(lord).filter((other) => other !== buff),
  );
  announce(lord, buff, REMOVED);
}
