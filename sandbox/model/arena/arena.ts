import { AthleticPlayer, AthleticReport } from '@/protocol';
import { LINE_UP_SIZE } from '@/rules/arena/brackets';
import { type Lord, lordState, type Realm, realmState } from '../../core';
import { type Army, armyOf } from '../battle/armies';
import { fight } from '../battle/fight';
import { battleValue, rosterOf } from '../heroes/heroes';
import { profileOf } from '../lord/profile';

const KEPT_RECORDS = 10;
/** Where a seasoned lord joins the ladder; any other starts at its foot. */
const SEASONED_RANK = 24;
/** How many places above a lord his opponents stand. */
const REACH = [10, 6, 3, 1];

/** Lord ids, from the top. */
const ladderOf = realmState('arenaLadder', (realm): number[] =>
  realm.lords.filter(({ account }) => account === undefined).map(({ id }) => id),
);

export const arenaOf = lordState('arena', () => ({
  cdTime: 0,
  heroIds: [] as number[],
  wins: 0,
  /** Newest first. */
  history: [] as AthleticReport[],
}));

export const arenaLords = (realm: Realm) => ladderOf(realm).flatMap((id) => realm.lordById(id) ?? []);

/** 0 for a lord who has never been to the arena. */
export const arenaRank = (lord: Lord) => ladderOf(lord.realm).indexOf(lord.id) + 1;

export function joinLadder(lord: Lord): void {
  const ladder = ladderOf(lord.realm);
  ladder.splice(lord.realm.seasoned ? SEASONED_RANK - 1 : ladder.length, 0, lord.id);
}

/** Lords above him; near the top, the best of the others. */
export function opponentsOf(lord: Lord): Lord[] {
  const lords = arenaLords(lord.realm);
  const above = REACH.flatMap((places) => lords[arenaRank(lord) - 1 - places] ?? []);
  const rest = lords.filter((other) => other !== lord && !above.includes(other));
  return [...above, ...rest].slice(0, REACH.length).toSorted((a, b) => arenaRank(a) - arenaRank(b));
}

/** Those he has named, as far as they still lead troops for him; failing that, his strongest. */
export function defenceOf(lord: Lord): Army {
  const able = rosterOf(lord).filter(({ currTroop }) => currTroop > 0);
  const named = able.filter(({ id }) => arenaOf(lord).heroIds.includes(id));
  const heroes = named.length > 0 ? named : able.toSorted((a, b) => battleValue(lord, b) - battleValue(lord, a));
  return armyOf(
    lord,
    heroes.slice(0, LINE_UP_SIZE).map(({ id }) => id),
  );
}

export function athleticPlayer(lord: Lord): AthleticPlayer {
  const { iconId: icon, level, nationId } = profileOf(lord);
  const standing = { rank: arenaRank(lord), winTimes: arenaOf(lord).wins };
  return AthleticPlayer.create({ icon, level, nationId, playerId: lord.id, playerName: lord.name, ...standing });
}

/** A challenger who beats a lord above him changes places with him. Both keep a record of the bout. */
export function challenge(challenger: Lord, army: Army, holder: Lord) {
  const { realm } = challenger;
  const outcome = fight(realm, army, defenceOf(holder), { field: 'city', friendly: true });
  const [from, to] = [arenaRank(challenger), arenaRank(holder)];
  if (outcome.won && to < from) {
    ladderOf(realm)[to - 1] = challenger.id;
    ladderOf(realm)[from - 1] = holder.id;
  }
  const record = (lord: Lord, other: Lord, preRank: number) => {
    const asAttack = lord === challenger;
    const win = outcome.won === asAttack;
    const state = arenaOf(lord);
    state.wins += Number(win);
    if (lord.account === undefined) return;
    const ranks = { preRank, afterRank: arenaRank(lord) };
    const target = { targetName: other.name, targetIcon: profileOf(other).iconId };
    const report = AthleticReport.create({ ...ranks, ...target, asAttack, win, reportUrl: outcome.keep(lord) });
    state.history = [report, ...state.history].slice(0, KEPT_RECORDS);
  };
  record(challenger, holder, from);
  record(holder, challenger, to);
  return outcome;
}
