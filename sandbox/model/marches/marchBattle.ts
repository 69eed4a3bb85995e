/*
 * Settles an attack that has arrived at a field or a fief. The target is first turned into a
 * prize: a guard army, the loot at stake, and callbacks that take the loot and announce the
 * result. One fight then covers all marches of the battle, after which the callbacks run and each
 * lord gets his mail. This has to happen before the leader is sent home, because followers are
 * found by a `leaderId` that going home clears.
 */
import { BattleConstants, present } from '@/protocol';
import { deeds, type Lord, type Realm } from '../../core';
import { type Army, armyOf, npcArmy } from '../battle/armies';
import { fight } from '../battle/fight';
import { raised } from '../economy/gains';
import { pay, resourcesOf } from '../economy/resources';
import { dropResult, type Reward } from '../economy/rewards';
import { fiefCard } from '../fief/fief';
import { isUnderTruce } from '../lord/buffs';
import { profileOf } from '../lord/profile';
import { sendMail } from '../social/mailbox';
import { fieldAt, fieldDrop, fieldGuard, takeField } from '../world/fields';
import { homeGuard } from './marchRecords';
import { type March, marchArmy, ownerOf, sidesOf, victimOf } from './marchState';

declare module '../../core/deeds' {
  interface Deeds {
    /** For every lord on the attacking side. */
    fieldAttacked: { type: number; level: number; won: boolean };
    fiefRaided: { victimId: number; won: boolean };
  }
}

const PLUNDERED_SHARE = 0.05;
const MERIT_PER_LEVEL = 5;
const CAPTIVE_CHANCE = 0.15;

/** What a battle is fought over. */
interface Prize {
  name: string;
  battleType: number;
  /**
   * Stands first in the line of defence, before the armies of those who joined.
   */
  guard: Army;
  loot: Reward;
  /**
   * Called once, and only after a victory, with the loot that `fight` returned.
   */
  take(loot: Reward): void;
  /**
   * Called once for each attacking lord, after a defeat as well.
   */
  tell(attacker: Lord, won: boolean): void;
}

/**
 * Without a field at the target there is no prize, so the army turns back with no battle and no
 * mail.
 */
function fieldPrize(realm: Realm, { target }: March): Prize | undefined {
  const field = fieldAt(realm, target);
  if (!field) return undefined;
  const { name, type, level } = field.kind;
  const { copper, food, silver, tech, exp, prestige, items } = fieldDrop(field.kind);
  const counts = Object.fromEntries(present(items).map(({ itemId = '', count }) => [itemId, count]));
  return {
    name,
    battleType: BattleConstants.TYPE_BATTLE_RESOURCE_FIELD,
    guard: npcArmy(fieldGuard(field)),
    // Another army may have carried off the last of it meanwhile.
    loot: field.num < field.max ? { copper, food, silver, tech, exp, merit: prestige, items: counts } : {},
    // Runs after a won battle even if the loot was empty, and hands over no amounts.
    take: () => takeField(realm, field),
    tell(attacker, won) {
      attacker.push('FiledBattleResultUpdate', { filedName: name, timer: realm.now, win: won, x: field.x, y: field.y });
      deeds.emit(attacker, 'fieldAttacked', { type, level, won });
    },
  };
}

function fiefPrize(raider: Lord, victim: Lord): Prize {
  const { copper, food } = resourcesOf(victim);
  // Rounded down to whole units: a stock of 1990 gives 99.5, so 99 if `raised` adds nothing.
  const plundered = (stock: number) => Math.floor(raised(raider, 'plunder', stock * PLUNDERED_SHARE));
  // Chosen on arrival, not when the raid set out, so heroes who have left since do not fight.
  const guardIds = homeGuard(victim).map(({ id }) => id);
  return {
    name: `${victim.name}的封地`,
    battleType: BattleConstants.TYPE_BATTLE_FIEF,
    guard: armyOf(victim, guardIds),
    loot: { copper: plundered(copper), food: plundered(food), merit: profileOf(victim).level * MERIT_PER_LEVEL },
    // Merit is not charged to the victim; he loses copper and food alone.
    take: (loot) => pay(victim, { copper: loot.copper, food: loot.food }),
    tell: (attacker, won) => deeds.emit(attacker, 'fiefRaided', { victimId: victim.id, won }),
  };
}

/** Fights the battle that an attack on a field or a fief has led to, and mails its report to every lord in it. */
export function fightStation(realm: Realm, leader: March): void {
  const victim = victimOf(realm, leader);
  // He may have made a truce while they were on their way.
  if (victim && isUnderTruce(victim)) return;
  // The leader's owner: his plunder bonus counts, and he alone receives spoils.
  const raider = ownerOf(realm, leader);
  const prize = victim ? fiefPrize(raider, victim) : fieldPrize(realm, leader);
  if (!prize) return;
  const { name, guard, battleType } = prize;
  const { attackers, defenders } = sidesOf(realm, leader);
  const armiesOf = (marches: March[]) => marches.map((march) => marchArmy(realm, march));
  const lordsOf = (marches: March[]) => marches.map((march) => ownerOf(realm, march));
  const outcome = fight(realm, armiesOf(attackers), [guard, ...armiesOf(defenders)], {
    loot: prize.loot,
    captive: CAPTIVE_CHANCE,
  });
  const { won, loot } = outcome;
  if (won) prize.take(loot);

  // The set gives a lord with two marches in the attack one report instead of two.
  for (const lord of new Set(lordsOf(attackers))) {
    prize.tell(lord, won);
    sendMail(lord, {
      title: `掠夺${name}${won ? '胜利' : '失败'}`,
      text: outcome.summary(lord),
      report: outcome.keep(lord),
      spoils: won && lord === raider ? dropResult(loot, battleType) : undefined,
    });
  }
  // The victim is told even if he had no hero at home. `won` is the attackers' result, so the
  // title turns it round.
  for (const lord of new Set([...(victim ? [victim] : []), ...lordsOf(defenders)])) {
    sendMail(lord, {
      title: `防守${won ? '失败' : '胜利'}`,
      text: outcome.summary(lord),
      report: outcome.keep(lord),
      enemyFief: lord === victim ? fiefCard(raider) : undefined,
    });
  }
}
