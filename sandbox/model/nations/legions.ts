import { GameEventBean, GameEventConstants, LegionConstants, PlayerInfoBean } from '@/protocol';
import { type Markup, markup } from '@/rules/text';
import { type Lord, type Realm, realmState, refuse } from '../../core';
import { playerCard, profileOf, updateProfile } from '../lord/profile';
import { notify } from '../social/herald';
import { type City, changeCity, citiesOf, transferCity } from '../world/world';

const { TITLE_MEMBER, TITLE_DUJUN, TITLE_LEADER, MEMBER_LIMIT_EACH_LEVEL } = LegionConstants;
const EVENTS_KEPT = 90;
const TOP_LEVEL = 10;

/** A lord's own part in it (id, rank, contribution, coins) is in his profile. */
export interface Legion {
  id: number;
  name: string;
  nationId: number;
  announce: string;
  level: number;
  exp: number;
  contribution: number;
  /** The rights that the nation grants it. As on the wire, 0 allows and 1 forbids. */
  isAtk: number;
  isJoin: number;
  /** Members who are no more than a card: they fill the ranks, and have no fief or army. */
  retainers: PlayerInfoBean[];
  applicants: PlayerInfoBean[];
  /** Newest first. */
  events: { content: string; time: number }[];
}

const registerOf = realmState('legions', () => ({ lastId: 0, legions: [] as Legion[] }));

/** Of the whole realm or of one nation, the greatest contribution first. */
export const legionsOf = (realm: Realm, nationId?: number): Legion[] =>
  registerOf(realm)
    .legions.filter((legion) => nationId === undefined || legion.nationId === nationId)
    .sort((a, b) => b.contribution - a.contribution);

export const legionById = (realm: Realm, id: number) => registerOf(realm).legions.find((legion) => legion.id === id);
export const legionOf = (lord: Lord) => legionById(lord.realm, profileOf(lord).legionId);
export const lordsIn = (realm: Realm, { id }: Legion) => realm.lords.filter((lord) => profileOf(lord).legionId === id);
export const citiesHeldBy = (realm: Realm, { id }: Legion): City[] =>
  citiesOf(realm).filter(({ legionId }) => legionId === id);
export const memberLimitOf = ({ level }: Legion) => (level + 1) * MEMBER_LIMIT_EACH_LEVEL;
export const legionExpFor = (level: number) => level * 2000;

/** The lord's legion; refuses when he has none, or ranks below `rank`. */
export function requireLegion(lord: Lord, rank: number = TITLE_MEMBER): Legion {
  const legion = legionOf(lord) ?? refuse('你还没有加入军团');
  return profileOf(lord).legionTitle >= rank ? legion : refuse('你的军团官职没有这个权限');
}

/** The cards of its lords and retainers, by rank and then by level. */
export function membersOf(realm: Realm, legion: Legion): PlayerInfoBean[] {
  const { id: legionId, name: legionName, nationId } = legion;
  const retainers = legion.retainers.map((card) => PlayerInfoBean.create({ ...card, legionId, legionName, nationId }));
  return [...lordsIn(realm, legion).map(playerCard), ...retainers].sort(
    (a, b) => b.legionTitle - a.legionTitle || b.level - a.level,
  );
}

export const leaderOf = (realm: Realm, legion: Legion): PlayerInfoBean | undefined => membersOf(realm, legion)[0];

/** A name as the log sets it off. */
export const highlighted = (name: string | undefined) => markup`<color=#ebc80e>${name}</color>`;

export const conquestLine = (victor: Markup, city: { name: string }) =>
  markup`${victor}率军攻占了<color=#18eb0e>${city.name}</color>`;

export function logEvent(legion: Legion, time: number, content: Markup): void {
  legion.events = [{ content: content.source, time }, ...legion.events].slice(0, EVENTS_KEPT);
}

/** Lights the red dot of a lord who has applications to decide, and puts out any other's. */
export function pushApplications(lord: Lord): void {
  const value = profileOf(lord).legionTitle >= TITLE_DUJUN && Boolean(legionOf(lord)?.applicants.length);
  lord.push('GameEventUpdate', { list: [GameEventBean.create({ eventName: GameEventConstants.LEGION_APPLY, value })] });
}

export function setApplicants(realm: Realm, legion: Legion, applicants: PlayerInfoBean[]): void {
  legion.applicants = applicants;
  lordsIn(realm, legion).forEach(pushApplications);
}

export const hasApplied = (legion: Legion, playerId: number) =>
  legion.applicants.some((applicant) => applicant.playerId === playerId);

export function dropApplication(realm: Realm, legion: Legion, playerId: number): void {
  if (!hasApplied(legion, playerId)) return;
  const others = legion.applicants.filter((applicant) => applicant.playerId !== playerId);
  setApplicants(realm, legion, others);
}

/** A legion without members yet. */
export function createLegion(realm: Realm, name: string, nationId: number): Legion {
  const register = registerOf(realm);
  const legion: Legion = {
    ...{ id: ++register.lastId, name, nationId, announce: '', level: 1, exp: 0, contribution: 0, isAtk: 0, isJoin: 0 },
    ...{ retainers: [], applicants: [], events: [] },
  };
  register.legions.push(legion);
  return legion;
}

export function joinLegion(lord: Lord, legion: Legion, legionTitle: number = TITLE_MEMBER): void {
  for (const other of legionsOf(lord.realm)) dropApplication(lord.realm, other, lord.id);
  updateProfile(lord, { legionId: legion.id, legionName: legion.name, legionTitle, legionContribution: 0 });
  pushApplications(lord);
}

function discharge(lord: Lord): void {
  updateProfile(lord, { legionId: 0, legionName: undefined, legionTitle: 0, legionContribution: 0 });
  pushApplications(lord);
}

export function setRank(realm: Realm, legion: Legion, playerId: number, legionTitle: number): void {
  for (const card of legion.retainers) if (card.playerId === playerId) card.legionTitle = legionTitle;
  const lord = realm.lordById(playerId);
  if (!lord) return;
  updateProfile(lord, { legionTitle });
  pushApplications(lord);
}

export function removeMember(realm: Realm, legion: Legion, playerId: number): void {
  legion.retainers = legion.retainers.filter((card) => card.playerId !== playerId);
  const lord = realm.lordById(playerId);
  if (!lord) return;
  discharge(lord);
  notify(lord, `您已被请出${legion.name}。`);
}

/** Takes a lord out of his legion, if he has one. A leader's going disbands it, and its cities stay with the nation. */
export function leaveLegion(lord: Lord): void {
  const { realm } = lord;
  const legion = legionOf(lord);
  if (!legion) return;
  if (profileOf(lord).legionTitle !== TITLE_LEADER) {
    discharge(lord);
    logEvent(legion, realm.now, markup`${highlighted(lord.name)}退出了军团`);
    return;
  }
  for (const { id, nationId } of citiesHeldBy(realm, legion)) transferCity(realm, id, { nationId });
  for (const member of lordsIn(realm, legion)) {
    discharge(member);
    if (member !== lord) notify(member, `${legion.name}已经解散。`);
  }
  registerOf(realm).legions = registerOf(realm).legions.filter((other) => other !== legion);
}

export function renameLegion(realm: Realm, legion: Legion, legionName: string): void {
  legion.name = legionName;
  for (const lord of lordsIn(realm, legion)) updateProfile(lord, { legionName });
  for (const { id } of citiesHeldBy(realm, legion)) changeCity(realm, id, { legionName });
}

/** Credits a member and his legion with a donation. */
export function contribute(lord: Lord, amount: number): void {
  const legion = legionOf(lord);
  if (!legion) return;
  const { legionContribution, legionMoney } = profileOf(lord);
  updateProfile(lord, {
    legionContribution: legionContribution + amount,
    legionMoney: legionMoney + amount,
  });
  legion.contribution += amount;
  legion.exp = Math.min(legion.exp + amount, legionExpFor(legion.level));
  if (legion.exp < legionExpFor(legion.level) || legion.level === TOP_LEVEL) return;
  Object.assign(legion, { level: legion.level + 1, exp: 0 });
  logEvent(legion, lord.realm.now, markup`军团升到了${legion.level}级`);
}
