/*
 * Heals wounded troops in two ways that meet in cure, which emits the cured deed. The copper way
 * is a loop: keepCuring schedules one cureStep, which cures what the lord can pay for and calls
 * keepCuring again until nobody is wounded. New wounded start the loop through the troopsWounded
 * deed. The gold requests cure at once and leave a scheduled step in place.
 */
import { CityConstants, type InjurePlayerTroop } from '@/protocol';
import { cureAllGold, cureGold } from '@/rules/troops/curing';
import { area, deeds, job, type Lord, lordState, refuse } from '../core';
import {
  addWounded,
  cureWounded,
  fiefBonus,
  hospitalBeds,
  isPupil,
  nextCureTime,
  pay,
  profileOf,
  requireAmount,
  requireOwnFief,
  resourcesOf,
  takeWounded,
  woundedTroops,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    cured: { troopId: number; count: number };
  }
}

/** What the seasoned lord's last campaign left in his hospital, by troop id. */
const OLD_WOUNDS = { 2: 420, 5: 330, 6: 260, 8: 180 };

/**
 * The flag is true while a step is scheduled, which keeps a lord from having two loops at once.
 */
const wardOf = lordState('ward', () => ({ isCuring: false }));

function cure(lord: Lord, troopId: number, count: number): void {
  // The deed reports the number that cureWounded returns, not the number asked for.
  if (count > 0) deeds.emit(lord, 'cured', { troopId, count: cureWounded(lord, troopId, count) });
}

/** A step cures no more than the lord has the copper for. */
function cureForCopper(lord: Lord, { troopId, count, num, copper }: InjurePlayerTroop): void {
  // Copper is the price of one soldier. With 100 wounded, a step of 30 and 50 copper at 2 each, 25
  // are cured. The purse is read anew for each entry, so earlier troops use it first.
  const cured = Math.min(count, num, Math.floor(resourcesOf(lord).copper / copper));
  pay(lord, { copper: cured * copper });
  cure(lord, troopId, cured);
}

const cureStep = job('cureStep', (realm, lordId: number) => {
  const lord = realm.lordById(lordId);
  // The job carries an id, and the lord may be gone by the time it runs.
  if (!lord) return;
  // The tutorial must find the wounded still there.
  if (!isPupil(lord)) for (const entry of woundedTroops(lord)) cureForCopper(lord, entry);
  // The flag has to be cleared first, or keepCuring would return at once and the loop would end.
  wardOf(lord).isCuring = false;
  keepCuring(lord);
});

function keepCuring(lord: Lord): void {
  const ward = wardOf(lord);
  if (ward.isCuring || woundedTroops(lord).length === 0) return;
  ward.isCuring = true;
  cureStep.at(lord.realm, nextCureTime(lord), lord.id);
}

deeds.on('troopsWounded', keepCuring);

/** The wounded heal step by step for copper, or at once for gold. */
export default area({
  newLord(lord) {
    if (!lord.realm.seasoned || !lord.account) return;
    for (const [troopId, count] of Object.entries(OLD_WOUNDS)) addWounded(lord, Number(troopId), count);
  },

  requests: {
    troop_getInjureTroopsTime({ lord }, fiefId) {
      requireOwnFief(lord, fiefId);
      return { upMax: hospitalBeds(lord), troops: woundedTroops(lord) };
    },

    troop_cureInjureTroops({ lord }, fiefId, troopId, count) {
      requireOwnFief(lord, fiefId);
      requireAmount(count);
      const entry = woundedTroops(lord).find((each) => each.troopId === troopId) ?? refuse('没有需要治疗的伤兵');
      const cured = Math.min(count, entry.count);
      // The time is scaled from one step to the soldiers cured: at 10 minutes for 40, curing 100
      // counts as 25 minutes, rounded up if need be.
      pay(lord, { gold: cureGold(troopId, cured, profileOf(lord).level, Math.ceil((entry.mins / entry.num) * cured)) });
      cure(lord, troopId, cured);
    },

    troop_cureAllInjureTroops({ lord, now }, fiefId) {
      requireOwnFief(lord, fiefId);
      const entries = woundedTroops(lord);
      if (entries.length === 0) refuse('没有需要治疗的伤兵');
      // The fief's bonus is a percentage off: with a bonus of 20, 60 minutes become 48.
      const shorten = (minutes: number) => (minutes * (100 - fiefBonus(lord, CityConstants.EFFECT_TYPE_INJURE))) / 100;
      pay(lord, { gold: cureAllGold(entries, profileOf(lord).level, { now, shorten }) });
      for (const { troopId, count } of entries) cure(lord, troopId, count);
    },

    troop_dismissInjureTroops({ lord }, fiefId, troopId, count) {
      requireOwnFief(lord, fiefId);
      takeWounded(lord, troopId, count);
    },
  },
});
