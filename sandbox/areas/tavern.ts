/*
 * Keeps a list of heroes for hire for each lord, and shows a ranked roll of famous heroes with
 * their present owners. The list is not renewed by a timer: `offerOf` checks its age whenever it
 * is asked for, and `renew` replaces it when the hour is over. An item buys an early renewal with
 * better guests. Hiring moves a hero from the list to the lord's roster, and the reply is the list
 * that remains.
 */
import { type HeroBean, NamedHeroInfoBean } from '@/protocol';
import { HeroLogic } from '@/rules/pricing/HeroLogic';
import { HOUR_MS, SECOND_MS } from '@/rules/time';
import { FAMOUS_HEROES, type Faction, type FamousHero, ROLES } from '../../content/tables/heroes';
import { area, deeds, type Lord, lordState, type Realm, refuse } from '../core';
import { addHero, createHero, pay, profileOf, requireHeroPlace, requireOwnFief, rosterOf, takeOrBuy } from '../model';
import { pageOf } from '../model/pages';

declare module '../core/deeds' {
  interface Deeds {
    heroHired: { heroId: number };
  }
}

/** The quality of each guest. The first beats a new lord's own hero, who outranks his lord and so can learn nothing. */
const FREE_SEATS = [3, 2, 2, 2, 1];
const SEATS_BY_ITEM = new Map([
  ['zhaoxianling', [4, 3, 3, 2, 2]],
  ['zhaoxianbang', [5, 4, 4, 3, 3]],
]);
const PAGE_SIZE = 15;
const NATION_OF: Record<Faction, number> = { other: 0, shu: 1, wei: 2, wu: 4 };

/**
 * A `renewsAt` of 0 counts as already past, so the first call of `offerOf` fills the empty list.
 */
const tavernOf = lordState('tavern', (): { heroes: HeroBean[]; renewsAt: number } => ({ heroes: [], renewsAt: 0 }));

/**
 * Replaces the whole list and starts a new hour. The inner loop draws until the face is a new one,
 * so `createHero` must have enough different icons for the qualities asked for, or it would not
 * end.
 */
function renew(lord: Lord, qualities: readonly number[]): void {
  const { realm } = lord;
  const heroes: HeroBean[] = [];
  for (const quality of qualities) {
    let hero = createHero(realm, { quality });
    // No two guests share a face.
    while (heroes.some(({ iconId }) => iconId === hero.iconId)) hero = createHero(realm, { quality });
    heroes.push(hero);
  }
  tavernOf.set(lord, { heroes, renewsAt: realm.now + HOUR_MS });
}

function offerOf(lord: Lord) {
  if (tavernOf(lord).renewsAt <= lord.realm.now) renew(lord, FREE_SEATS);
  // The state is read again because `renew` sets a new object. The seconds are rounded up: 90,500
  // ms left are shown as 91, and 0 is not shown before the time has come.
  const { heroes, renewsAt } = tavernOf(lord);
  return { heros: heroes, seconds: Math.ceil((renewsAt - lord.realm.now) / SECOND_MS) };
}

function fameRecord(realm: Realm, hero: FamousHero): NamedHeroInfoBean {
  // If several lords have this hero, the last one in the realm's list counts as the owner. With no
  // owner, the nation comes from the hero's faction.
  const owner = realm.lords.findLast((lord) => rosterOf(lord).some(({ namedId }) => namedId === hero.id));
  return NamedHeroInfoBean.create({
    ...hero,
    namedId: hero.id,
    level: 1,
    type: ROLES[hero.role].jobTroop,
    nationId: owner ? profileOf(owner).nationId : NATION_OF[hero.faction],
    belongPlayer: owner?.name,
  });
}

/** Heroes for hire, and the roll of the famous. */
export default area({
  requests: {
    hero_getHireHeros: ({ lord }) => offerOf(lord),

    hero_refreshHireHeros({ lord }, itemId) {
      const seats = SEATS_BY_ITEM.get(itemId) ?? refuse('该道具不能刷新武将');
      takeOrBuy(lord, itemId);
      renew(lord, seats);
      return offerOf(lord);
    },

    hero_hireHero({ lord }, fiefId, heroId) {
      requireOwnFief(lord, fiefId);
      const tavern = tavernOf(lord);
      const hero = tavern.heroes.find(({ id }) => id === heroId) ?? refuse('该武将已经离开');
      // Room in the roster and the price are both checked before the hero leaves the list, so a
      // refusal keeps him on offer.
      requireHeroPlace(lord);
      pay(lord, { copper: HeroLogic.hireNeedCopper(hero) });
      tavern.heroes = tavern.heroes.filter((other) => other !== hero);
      addHero(lord, hero);
      deeds.emit(lord, 'heroHired', { heroId });
      return offerOf(lord);
    },

    hero_namedHeroInfos({ realm }, page) {
      // `sort` works in place, so it is given a copy and the shared table keeps its order.
      const ranked = [...FAMOUS_HEROES].sort((a, b) => b.growth - a.growth);
      const { rows, ...pages } = pageOf(ranked, page, PAGE_SIZE);
      return { ...pages, namedHeroInfos: rows.map((hero) => fameRecord(realm, hero)) };
    },
  },
});
