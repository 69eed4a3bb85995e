/*
 * Runs each nation's ladder of sixteen military titles. A roster starts out filled with computer
 * veterans and is then changed in place as lords win titles by takeCommand or give them up by
 * resignCommand. A lord's title is held twice, as his entry in the roster and as fields of his
 * profile, and seat writes both together. The roster answers who holds a rank, while rankOf
 * answers from the profile which rank a lord has.
 */
import { TitleFightRankBean } from '@/protocol';
import { random } from '../../../content/pipeline/random';
import { FAMOUS_HEROES, type Faction, ORDINARY_PORTRAITS } from '../../../content/tables/heroes';
import { ordinaryName } from '../../../content/tables/names';
import { NATIONS } from '../../../content/world/nations';
import { type Lord, type Realm, realmState } from '../../core';
import { type Army, armyOf, npcArmy } from '../battle/armies';
import { profileOf, updateProfile } from '../lord/profile';
import { homeGuard } from '../marches/marchRecords';

/** By rank. */
const TITLES = [
  '大将军',
  '骠骑将军 车骑将军 卫将军',
  '前将军 后将军 左将军 右将军',
  '征东将军 征西将军 征南将军 征北将军',
  '偏将军 裨将军 中郎将 校尉',
].flatMap((row) => row.split(' '));

/**
 * Keyed by nation id. An id without an entry matches no famous hero, so that nation's veterans are
 * all made-up ones.
 */
const FACTIONS: Record<number, Faction> = { 0: 'other', 1: 'shu', 2: 'wei', 4: 'wu' };
const TITLE_ID_BASE = 100;
export const CHIEF_GENERAL = TITLE_ID_BASE + 1;

interface Officer {
  name: string;
  icon: number;
  /** Absent for one of the computer's veterans. */
  lordId?: number;
}

/** Those who hold a nation's titles until players win them: its famous generals, and then made-up ones. */
function veteransOf(nationId: number): Officer[] {
  // Seeded by the nation's id alone, since resignCommand builds the list again and compares it
  // with the roster by icon.
  const chance = random(`veterans ${nationId}`);
  const famous = FAMOUS_HEROES.filter(
    ({ faction, role, sex, name }) =>
      faction === FACTIONS[nationId] && role !== 'strategist' && sex === 'male' && name !== NATIONS[nationId]?.king,
  ).map(({ name, portrait }) => ({ name, icon: portrait }));
  const ordinary = chance
    .shuffle([...ORDINARY_PORTRAITS.male.infantry, ...ORDINARY_PORTRAITS.male.cavalry])
    .map((icon) => ({ name: ordinaryName(chance, 'male'), icon }));
  return [...famous, ...ordinary].slice(0, TITLES.length);
}

const commandsOf = realmState('commands', (): Record<number, Officer[]> => ({}));

function officersOf(realm: Realm, nationId: number): Officer[] {
  // Filled at first use and kept from then on, so later changes to the roster last.
  commandsOf(realm)[nationId] ??= veteransOf(nationId);
  return commandsOf(realm)[nationId] ?? [];
}

/** From 1 for the lowest rank. */
const weightOf = (rank: number) => TITLES.length + 1 - rank;

/** In hundredths of a percent; rank 0 has none. */
function bonusesOfRank(rank: number) {
  // Rank 1 weighs 16, which gives 800 attack, 800 defence and 1600 soldiers; rank 16 weighs 1,
  // which gives 50, 50 and 100.
  const weight = rank && weightOf(rank);
  return { atk: 50 * weight, def: 50 * weight, soldierlimit: 100 * weight };
}

/** 0 for a lord without a military title. */
export const rankOf = (lord: Lord) => Math.max(profileOf(lord).titleFightId - TITLE_ID_BASE, 0);

export function militaryTitles(realm: Realm, nationId: number): TitleFightRankBean[] {
  return officersOf(realm, nationId).map(({ name, icon, lordId = 0 }, index) => {
    const rank = index + 1;
    return TitleFightRankBean.create({
      ...{ rank, icon, titleId: TITLE_ID_BASE + rank, titleName: TITLES[index] },
      ...bonusesOfRank(rank),
      prestige: 100 * weightOf(rank),
      name: realm.lordById(lordId)?.name ?? name,
    });
  });
}

/**
 * A lord defends his title with the heroes of his home guard. If he has none there, or a veteran
 * holds the rank, a computer army scaled by rank stands in: level 63 and a count of 3200 for rank
 * 1, level 18 and 200 for rank 16. Its first unit bears the holder's name and portrait.
 */
export function defendersOf(realm: Realm, nationId: number, rank: number): Army {
  const { name = '', icon = 0, lordId = 0 } = officersOf(realm, nationId)[rank - 1] ?? {};
  const holder = realm.lordById(lordId);
  const guardIds = holder ? homeGuard(holder).map(({ id }) => id) : [];
  if (holder && guardIds.length > 0) return armyOf(holder, guardIds);
  const weight = weightOf(rank);
  const army = npcArmy({ name, level: 15 + 3 * weight, units: 3, troopIds: [1, 2, 5], count: 200 * weight });
  return { ...army, units: army.units.map((unit, place) => (place === 0 ? { ...unit, name, icon } : unit)) };
}

/** Rank 0 is none. */
function invest(lord: Lord, rank: number): void {
  const { atk: rankAtk, def: rankDef, soldierlimit } = bonusesOfRank(rank);
  // Rank 0 gives id 0 and an undefined name, which clears the title.
  const title = { titleFightId: rank && TITLE_ID_BASE + rank, titleFightName: TITLES[rank - 1] };
  updateProfile(lord, { ...title, rankAtk, rankDef, soldierlimit });
}

/**
 * Rank 0 has no place in the roster, so there just the lord's profile changes. A veteran has no
 * profile to update.
 */
function seat(realm: Realm, officers: Officer[], rank: number, officer: Officer): void {
  if (rank > 0) officers[rank - 1] = officer;
  const lord = realm.lordById(officer.lordId ?? 0);
  if (lord) invest(lord, rank);
}

/** The victor and the beaten holder exchange their titles. `icon` is the portrait of the victor's champion. */
export function takeCommand(lord: Lord, rank: number, icon: number): void {
  const { realm } = lord;
  const officers = officersOf(realm, profileOf(lord).nationId);
  const beaten = officers[rank - 1];
  // Must come before the victor is seated, while rankOf still gives his old rank. If a lord of
  // rank 9 beats rank 5, the beaten officer moves to 9; if the victor had no title, the beaten one
  // drops out of the roster.
  if (beaten) seat(realm, officers, rankOf(lord), beaten);
  seat(realm, officers, rank, { name: lord.name, icon, lordId: lord.id });
}

/** Hands a lord's title, if he has one, back to a veteran. */
export function resignCommand(lord: Lord): void {
  if (rankOf(lord) === 0) return;
  const { nationId } = profileOf(lord);
  const officers = officersOf(lord.realm, nationId);
  // Veterans are told apart by icon, and one is idle while no entry without a lordId shows his.
  const isIdle = (veteran: Officer) => !officers.some(({ icon, lordId }) => !lordId && icon === veteran.icon);
  const successor = veteransOf(nationId).find(isIdle);
  if (successor) seat(lord.realm, officers, rankOf(lord), successor);
  invest(lord, 0);
}
