/*
 * Keeps each lord's heroes in one list and carries out the changes to them. Lookups go through
 * `heroesOf`, which first credits regained stamina, and they hand out the stored objects
 * themselves, not copies. Adding, updating and removing write the state first, then push it to the
 * client and emit `estateChanged`. Troops and equipment are kept in other state, so `assignTroops`
 * and `removeHero` settle both sides.
 */
import { ExceptionCode, type HeroBean, HeroConstants, SimpleHeroBean } from '@/protocol';
import { type HeroBonuses, HeroUtil } from '@/rules/heroes/HeroUtil';
import { sum } from '@/rules/numbers';
import { HOUR_MS } from '@/rules/time';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { ADDED, REMOVED, UPDATED } from '../changes';
import { requireAmount } from '../counts';
import { techValue } from '../fief/techs';
import { addTroops, takeTroops } from '../fief/troops';
import { pieceRecord, updatePiece, wornBy } from '../lord/equipment';
import { heroExpFor, heroPlacesAt } from '../lord/levels';
import { profileOf } from '../lord/profile';
import { vipHeroPlaces } from '../lord/vip';
import { atLevel, topLevelOf } from './createHero';

const { HERO_STATUS_IDLE, HERO_STATUS_MY_CAPTIVE, HERO_STATUS_STORAGE, HERO_STATUS_LEGEION_CAPTIVE } = HeroConstants;
/**
 * Heroes in these states stay in the stored list, but `rosterOf` leaves them out, so they take up
 * no hero place.
 */
const OFF_THE_ROSTER: readonly number[] = [HERO_STATUS_MY_CAPTIVE, HERO_STATUS_STORAGE, HERO_STATUS_LEGEION_CAPTIVE];

const storedHeroes = lordState('heroes', (): HeroBean[] => []);

function regainStamina(hero: HeroBean, now: number): void {
  const hours = Math.floor((now - hero.lastRegainStrengthTime) / HOUR_MS);
  if (hours <= 0) return;
  // Only whole hours are used up. After 2.5 hours two are credited and the half hour still counts
  // towards the next. The clock also moves on at full stamina, so hours spent there are not saved
  // up.
  hero.lastRegainStrengthTime += hours * HOUR_MS;
  const rested = Math.min(hero.strength + hours * HeroConstants.PER_HOUR_REGAIN_STRENGTH, hero.strengthMax);
  // Stamina already above the maximum is kept: 120 of 100 stays 120 instead of being cut to 100.
  hero.strength = Math.max(hero.strength, rested);
}

/** All heroes in the fief, captives too. */
export function heroesOf(lord: Lord): HeroBean[] {
  const heroes = storedHeroes(lord);
  for (const hero of heroes) regainStamina(hero, lord.realm.now);
  return heroes;
}

/** The heroes who serve the lord. */
export const rosterOf = (lord: Lord) => heroesOf(lord).filter(({ status }) => !OFF_THE_ROSTER.includes(status));

export function heroOf(lord: Lord, heroId: number): HeroBean {
  return heroesOf(lord).find(({ id }) => id === heroId) ?? refuse('武将不存在');
}

/**
 * Captives are found by `heroOf` too, but their status gets them refused here.
 */
export function idleHeroOf(lord: Lord, heroId: number): HeroBean {
  const hero = heroOf(lord, heroId);
  return hero.status === HERO_STATUS_IDLE ? hero : refuse(`${hero.name}不在空闲状态`, ExceptionCode.NOT_IDLE_HERO);
}

/** For hiring and persuading; a hero who comes as a gift always finds room. */
export function requireHeroPlace(lord: Lord): void {
  // A lord of level 10 with VIP level 3 has 50 + 6 places: he may hire with 55 heroes on the
  // roster, not with 56.
  const places = heroPlacesAt(profileOf(lord).level) + vipHeroPlaces(lord);
  if (rosterOf(lord).length >= places) refuse('武将数量已达上限', ExceptionCode.HERO_AMOUNT_LIMIT);
}

function announce(lord: Lord, hero: HeroBean, updateType: number): void {
  lord.push('HeroUpdate', { fiefId: lord.id, herBean: hero, updateType });
  deeds.emit(lord, 'estateChanged', undefined);
}

export function addHero(lord: Lord, hero: HeroBean): HeroBean {
  storedHeroes(lord).push(Object.assign(hero, { fiefId: lord.id, playerName: lord.name }));
  announce(lord, hero, ADDED);
  return hero;
}

/**
 * The status is set before the hero is added, so the first push already shows a captive. With
 * `currTroop` at 0, he brings no soldiers into the idle troops if he is removed later.
 */
export function addCaptive(lord: Lord, hero: HeroBean): HeroBean {
  return addHero(lord, Object.assign(hero, { status: HERO_STATUS_MY_CAPTIVE, currTroop: 0 }));
}

export function updateHero(lord: Lord, hero: HeroBean, changes: Partial<HeroBean>): void {
  announce(lord, Object.assign(hero, changes), UPDATED);
}

/** His equipment and his soldiers stay with the lord. */
export function removeHero(lord: Lord, hero: HeroBean): void {
  // Nothing here touches his deputies, whose `parentsId` would go on naming him. `partWith`
  // releases them before it calls this.
  for (const piece of wornBy(lord, hero.id)) updatePiece(lord, piece, { heroId: 0 });
  storedHeroes.set(
    lord,
    storedHeroes(lord).filter(({ id }) => id !== hero.id),
  );
  addTroops(lord, hero.troopId, hero.currTroop);
  announce(lord, hero, REMOVED);
}

/** A hero rises no higher than his lord; there his bar fills and the rest is lost. */
export function addHeroExp(lord: Lord, hero: HeroBean, exp: number): void {
  // At level 4, which takes 400, a hero with 100 who gains 350 reaches level 5 with 50 left over.
  // Under a lord of level 4 he stays at 4 with a full bar of 400.
  const limit = Math.min(profileOf(lord).level, topLevelOf(hero));
  let { level } = hero;
  let rest = hero.currExp + exp;
  // A hero already above the limit skips the loop and keeps his level.
  for (; level < limit && rest >= heroExpFor(level); level++) rest -= heroExpFor(level);
  updateHero(lord, hero, { ...atLevel(hero, level), currExp: Math.min(rest, heroExpFor(level)) });
}

/** What `HeroUtil` needs to know beside the hero. */
export function bonusesOf(lord: Lord, hero: HeroBean): HeroBonuses {
  // `pieceRecord` adds what strengthening gave; the stored piece holds only its level.
  const worn = wornBy(lord, hero.id).map(pieceRecord);
  return { worn, techValue: (type) => techValue(lord, type), lord: profileOf(lord) };
}

export const troopLimit = (lord: Lord, hero: HeroBean) => HeroUtil.getMaxTroop(hero, bonusesOf(lord, hero));
export const battleValue = (lord: Lord, hero: HeroBean) => HeroUtil.getHeroBattleValue(hero, bonusesOf(lord, hero));
export const totalBattleValue = (lord: Lord) => sum(heroesOf(lord).map((hero) => battleValue(lord, hero)));

/** Has a hero lead so many of a kind, drawing on the idle troops and returning to them those he no longer leads. */
export function assignTroops(lord: Lord, hero: HeroBean, troopId: number, count: number): void {
  requireAmount(count);
  if (count > troopLimit(lord, hero)) refuse('超出武将带兵上限', ExceptionCode.SET_TROOP_FULL);
  // Soldiers of the same kind stay with him. Leading 300 and asked for 500, he draws 200; asked
  // for 100, he returns 200. For another kind nothing is kept: all the old ones go back and the
  // full count is drawn.
  const kept = troopId === hero.troopId ? Math.min(count, hero.currTroop) : 0;
  // Drawing comes first, so an error thrown here leaves him with the soldiers he had.
  takeTroops(lord, troopId, count - kept);
  addTroops(lord, hero.troopId, hero.currTroop - kept);
  updateHero(lord, hero, { troopId, currTroop: count });
}

/** A hero as other players see him. */
export const simpleHero = (hero: HeroBean) => SimpleHeroBean.create({ ...hero, troopCount: hero.currTroop });
