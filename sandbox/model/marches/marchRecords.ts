/*
 * Turns marches and battles into the records that clients are shown. Nothing here changes a march:
 * each record is a picture of the realm at the time of the call and must be built again after a
 * change. A battle station is its leader's march record with both sides added, one contingent for
 * each march and the unasked guard in front. The rule for choosing that guard is shared with the
 * battle itself, so the two agree as long as the heroes stay the same.
 */
import {
  BattleStationBean,
  BattleTargetBean,
  type HeroBean,
  HeroConstants,
  MapMarchBean,
  MarchBean,
  MarchHeroesBean,
  PlayerInfoBean,
  SimpleCityFieldBean,
  SimpleCityMapHeroBean,
} from '@/protocol';
import { sum } from '@/rules/numbers';
import type { Lord, Realm } from '../../core';
import { armyCards, npcArmy } from '../battle/armies';
import { fiefCard } from '../fief/fief';
import { rosterOf, simpleHero, troopLimit } from '../heroes/heroes';
import { playerCard, profileOf } from '../lord/profile';
import { type Field, fieldAt, fieldGuard, simpleFieldBean } from '../world/fields';
import type { MapMarch } from '../world/mapTraffic';
import { cityById, simpleCityBean } from '../world/world';
import { heroesIn, type March, type MarchTarget, ownerOf, RETURNING, sidesOf, victimOf } from './marchState';

/**
 * A raid without chosen heroes sends this guard through `musterHeroes`, which refuses more than
 * `MOST_HEROES`. Raising this number alone would make such raids fail.
 */
const HOME_GUARD = 5;
const FIELD_CHIEF_ICON = 2;

/** Those who defend a fief unasked: the idle heroes with the most soldiers. */
export function homeGuard(lord: Lord): HeroBean[] {
  // Filtering first makes a new array, so the sort leaves the roster's own order alone. Idle
  // heroes with 300, 0 and 900 soldiers come out as 900, 300; the result may be empty.
  return rosterOf(lord)
    .filter(({ status, currTroop }) => status === HeroConstants.HERO_STATUS_IDLE && currTroop > 0)
    .sort((a, b) => b.currTroop - a.currTroop)
    .slice(0, HOME_GUARD);
}

/**
 * At most one of the three is set, according to the target's kind. If the lookup finds nothing,
 * the bean is still made, with none of them.
 */
function targetBean(realm: Realm, target: MarchTarget): BattleTargetBean {
  const owner = target.kind === 'fief' ? realm.lordById(target.id) : undefined;
  const city = target.kind === 'city' ? cityById(realm, target.id) : undefined;
  const field = target.kind === 'field' ? fieldAt(realm, target) : undefined;
  return BattleTargetBean.create({
    fief: owner && fiefCard(owner),
    city: city && simpleCityBean(realm, city),
    field: field && simpleFieldBean(field),
  });
}

function postBean(realm: Realm, { target, post }: March): BattleTargetBean | undefined {
  // A post is given on arrival at a city and cleared on the way home, so `target.id` is a city's
  // id whenever there is one.
  const city = post && cityById(realm, target.id);
  if (!city) return undefined;
  const { id: cityId, name: cityName, type: cityType, x: cityX, y: cityY } = city;
  const cityField = SimpleCityFieldBean.create({ cityId, cityName, cityType, cityX, cityY, ...post });
  return BattleTargetBean.create({ cityField });
}

/** A march as its own lord's lists show it. */
export function marchBean(realm: Realm, march: March): MarchBean {
  const lord = ownerOf(realm, march);
  const heroes = heroesIn(realm, march);
  const home = BattleTargetBean.create({ fief: fiefCard(lord) });
  const post = postBean(realm, march);
  // The shown target depends on the stage: home when returning, the post when stationed in a city,
  // otherwise the place it was sent to.
  return MarchBean.create({
    id: march.id,
    type: march.status,
    startTime: march.startTime,
    endTime: march.endTime,
    firstHeroName: heroes[0]?.name,
    heroes: heroes.map(simpleHero),
    startFief: fiefCard(lord),
    startPlayer: playerCard(lord),
    startTarget: post,
    target: march.status === RETURNING ? home : (post ?? targetBean(realm, march.target)),
  });
}

/** A march on the world map. */
export function mapMarch(realm: Realm, march: March): MapMarch {
  const lord = ownerOf(realm, march);
  const { nationId, legionId } = profileOf(lord);
  // `from` and `to` are the ends of the present way, so a returning march is drawn from where it
  // turned to its lord's home; `target` would still name the old goal.
  const { id, from, to, startTime, endTime } = march;
  return {
    ...{ id, startTime, endTime, nationId, legionId },
    ...{ startX: from.x, startY: from.y, targetX: to.x, targetY: to.y },
    type: march.status,
    marchType: march.status,
    startTimeOld: startTime,
    reachTimeOld: march.plannedEnd,
    playerId: lord.id,
    playerName: lord.name,
    firstHeroName: heroesIn(realm, march)[0]?.name,
  };
}

/** The same with its heroes, and with the fields that a siege map gives it. */
export function mapMarchBean(realm: Realm, march: March, fields: Partial<MapMarchBean>): MapMarchBean {
  const lord = ownerOf(realm, march);
  const heroes = heroesIn(realm, march).map((hero) =>
    SimpleCityMapHeroBean.create({ ...hero, troopCount: hero.currTroop, troopMax: troopLimit(lord, hero) }),
  );
  // `fields` comes last so that the siege map can override what the world map would show.
  return MapMarchBean.create({ ...mapMarch(realm, march), heroes, ...fields });
}

/** One lord's share of one side of a battle. */
export function contingent(lord: Lord, heroes: readonly HeroBean[]): MarchHeroesBean {
  // The sums are taken from the same heroes as the list. An empty list gives a `heroSum` of 0, by
  // which `guardAgainst` drops it.
  return MarchHeroesBean.create({
    playerInfo: playerCard(lord),
    heroes: heroes.map(simpleHero),
    heroSum: heroes.length,
    troopSum: sum(heroes.map(({ currTroop }) => currTroop)),
  });
}

function fieldContingent(field: Field): MarchHeroesBean {
  // The guard belongs to no lord, so its player card is put together by hand, and its soldiers are
  // counted from the cards' `troopCount`.
  const heroes = armyCards(npcArmy(fieldGuard(field)));
  return MarchHeroesBean.create({
    playerInfo: PlayerInfoBean.create({ playerName: fieldGuard(field).name, iconId: FIELD_CHIEF_ICON }),
    heroes,
    heroSum: heroes.length,
    troopSum: sum(heroes.map(({ troopCount }) => troopCount)),
  });
}

/** Who holds the target of an attack before anyone has joined its defence. */
function guardAgainst(realm: Realm, leader: March): MarchHeroesBean[] {
  const victim = victimOf(realm, leader);
  // A victim with no idle soldiers yields an empty list, not a contingent without heroes.
  if (victim) return [contingent(victim, homeGuard(victim))].filter(({ heroSum }) => heroSum > 0);
  const field = fieldAt(realm, leader.target);
  return field ? [fieldContingent(field)] : [];
}

export function stationBean(realm: Realm, leader: March): BattleStationBean {
  // The leader is the first of the attackers, and the spread below gives the station his march's
  // id.
  const { attackers, defenders } = sidesOf(realm, leader);
  const contingentOf = (march: March) => contingent(ownerOf(realm, march), heroesIn(realm, march));
  return BattleStationBean.create({
    ...marchBean(realm, leader),
    attackMarches: attackers.map(contingentOf),
    defendMarches: [...guardAgainst(realm, leader), ...defenders.map(contingentOf)],
  });
}
