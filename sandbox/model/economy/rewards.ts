/*
 * Hands out rewards of all sorts and shapes them for the client. `grant` passes each part to the
 * module that keeps it, and leaves experience to `addExp`, which calls `grant` again for the gift
 * of each level gained. `rewardFields` and `dropResult` give nothing: they only describe a reward
 * in the field names of the records.
 */
import { DropResult, type HeroBean, KeyValueBean, PlayerConstants } from '@/protocol';
import { deeds, type Lord } from '../../core';
import { type Counts, countsIn } from '../counts';
import { addTroops, playerTroops } from '../fief/troops';
import { createHero, type HeroOrder } from '../heroes/createHero';
import { addHero } from '../heroes/heroes';
import { addItem, playerItems } from '../lord/bag';
import { addPiece, equipKind } from '../lord/equipment';
import { levelGift, lordExpFor, TOP_LORD_LEVEL } from '../lord/levels';
import { profileOf, updateProfile } from '../lord/profile';
import { type Amounts, earn } from './resources';

declare module '../../core/deeds' {
  interface Deeds {
    levelReached: { level: number };
  }
}

export interface Reward extends Amounts {
  /** The lord's experience. */
  exp?: number;
  /** Renown (声望). */
  honor?: number;
  /** Merit (战功), which records call `prestige`. */
  merit?: number;
  items?: Counts;
  equips?: Counts;
  troops?: Counts;
  heroes?: HeroOrder[];
}

/** Raises the lord by as many levels as it completes, each with its gift. */
export function addExp(lord: Lord, exp: number): void {
  const { level: before, currExp } = profileOf(lord);
  let level = before;
  let rest = currExp + exp;
  // Each level's price is paid out of the running total. If levels 1 and 2 asked 100 and 200, a
  // lord at level 1 with 350 would end at level 3 with 50 left.
  for (; level < TOP_LORD_LEVEL && rest >= lordExpFor(level); level++) rest -= lordExpFor(level);
  // Stored before the gifts are granted, since a gift with experience would enter `addExp` again
  // and must find the new level. The minimum matters at the top level, where the loop stops
  // however much is left.
  updateProfile(lord, { level, currExp: Math.min(rest, lordExpFor(level)) });
  // Rising from level 3 to 5 grants the gifts of 4 and 5, in that order.
  for (let reached = before + 1; reached <= level; reached++) {
    grant(lord, levelGift(reached));
    deeds.emit(lord, 'levelReached', { level: reached });
  }
}

/**
 * Both sums stop at their maximum, and what goes beyond it is lost. Merit is stored in the
 * profile's `prestige`.
 */
function addStanding(lord: Lord, honor: number, merit: number): void {
  const profile = profileOf(lord);
  updateProfile(lord, {
    honor: Math.min(profile.honor + honor, PlayerConstants.PLAYER_MAX_PRESTIGE),
    prestige: Math.min(profile.prestige + merit, PlayerConstants.PLAYER_MAX_CONTRIBUTION),
  });
}

/** Gives all of a reward, and returns the heroes who came with it. */
export function grant(lord: Lord, reward: Reward): HeroBean[] {
  const { exp = 0, honor = 0, merit = 0, heroes = [] } = reward;
  // The whole reward can be passed, as `earn` looks up the resource keys and ignores the rest.
  earn(lord, reward);
  for (const [itemId, count] of countsIn(reward.items)) addItem(lord, itemId, count);
  for (const [troopId, count] of countsIn(reward.troops)) addTroops(lord, Number(troopId), count);
  for (const [equipId, count] of countsIn(reward.equips)) {
    for (let given = 0; given < count; given++) addPiece(lord, equipId);
  }
  if (honor > 0 || merit > 0) addStanding(lord, honor, merit);
  if (exp > 0) addExp(lord, exp);
  return heroes.map((order) => addHero(lord, createHero(lord.realm, order)));
}

function equipLines(equips?: Counts): KeyValueBean[] {
  return countsIn(equips).map(([id, value]) => KeyValueBean.create({ id, value, icon: equipKind(id).icon }));
}

/** A reward under the field names that chests, quests and mail share: spread it into the reply or record. */
export function rewardFields({ merit, items, equips, troops, heroes: _, ...amounts }: Reward) {
  return {
    ...amounts,
    prestige: merit,
    items: playerItems(items),
    equips: equipLines(equips),
    troop: playerTroops(troops),
  };
}

export function dropResult(reward: Reward, battleType = 0): DropResult {
  const fields = rewardFields(reward);
  // `rewardFields` names the soldiers `troop`, while this record wants them under `troops`.
  return DropResult.create({ ...fields, battleType, troops: fields.troop, dropTroops: [] });
}
