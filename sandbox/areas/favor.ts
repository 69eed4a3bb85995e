/*
 * Runs the courting of famous heroes with gifts of gold. A gift adds random favor to the lord's
 * own record, and once the favor reaches the limit the hero joins and the favor starts again from
 * 0. Limit and popularity also depend on the records of the other lords, so they are worked out on
 * request and not stored.
 */
import {
  FavorFilterBean,
  FavorRuleBean,
  HeroFavorBean,
  HeroFavorCDBean,
  HeroFavorGainCountBean,
  HeroFavorLimitBean,
  HeroFavorPopularityBean,
} from '@/protocol';
import { giftPrice } from '@/rules/heroes/giftPrice';
import { MINUTE_MS } from '@/rules/time';
import { FAMOUS_HEROES, type FamousHero } from '../../content/tables/heroes';
import { area, deeds, type Lord, lordState, type Realm, refuse } from '../core';
import { addHero, createHero, dailyState, pay, proclaimHero } from '../model';

declare module '../core/deeds' {
  interface Deeds {
    giftSent: { joined: boolean };
  }
}

/**
 * One lord's standing with one hero. unlockTime is the moment in milliseconds from which the next
 * gift is accepted, and gainCount survives the reset of favor after a win.
 */
interface Courtship {
  favor: number;
  unlockTime: number;
  gainCount: number;
}

const GIFT_GOLD = 50;
const GIFT_PAUSE_MS = 10 * MINUTE_MS;
const GAIN = [20, 40] as const;
const QUALITIES = [2, 3, 4, 5];
const LIMIT_PER_WIN = 50;
const LIMIT_PER_SUITOR = 2;
const SEEDED_COURTSHIPS = 6;
/** Above any figure that a hero starts with. */
const ANY = 999;

const ON_OFFER = FAMOUS_HEROES.filter(({ quality }) => QUALITIES.includes(quality));
/**
 * Shared by all pairs without a record, so it must not be changed in place. Writers store a new
 * object instead.
 */
const UNKNOWN: Courtship = { favor: 0, unlockTime: 0, gainCount: 0 };

const courtshipsOf = lordState('favor', (): Record<number, Courtship> => ({}));
const todayOf = dailyState('gifts', () => ({ count: 0 }));

const courtshipOf = (lord: Lord, { id }: FamousHero) => courtshipsOf(lord)[id] ?? UNKNOWN;
/**
 * Gives 40, 90, 160 and 250 for the qualities 2 to 5.
 */
const baseLimit = (quality: number) => 10 * quality ** 2;
/**
 * Counts the asking lord too if he has favor. A lord who has just won the hero drops out, since
 * his favor is back at 0.
 */
const suitorsOf = (realm: Realm, hero: FamousHero) =>
  realm.lords.filter((lord) => courtshipOf(lord, hero).favor > 0).length;

/**
 * For a hero of quality 4, won once before and courted by three lords, this is 160 + 50 + 6 = 216.
 */
function limitOf(lord: Lord, hero: FamousHero): number {
  const { gainCount } = courtshipOf(lord, hero);
  return baseLimit(hero.quality) + LIMIT_PER_WIN * gainCount + LIMIT_PER_SUITOR * suitorsOf(lord.realm, hero);
}

/** Winning famous heroes with gifts. */
export default area({
  newLord(lord) {
    const { seasoned, random } = lord.realm;
    if (!seasoned) return;
    for (const { id, quality } of random.shuffle(ON_OFFER).slice(0, SEEDED_COURTSHIPS)) {
      // Between 20 and 80 percent of the base limit, so a new lord starts with some favor but no
      // hero is about to join already. At quality 5 that is 50 to 200.
      courtshipsOf(lord)[id] = { ...UNKNOWN, favor: Math.floor(baseLimit(quality) * random.range(0.2, 0.8)) };
    }
  },

  requests: {
    heroFavor_getHeroFavorInfo({ lord, realm }) {
      // One row holds every figure for a hero, and the five lists below are built from the same
      // rows, so they agree in order and values.
      const rows = ON_OFFER.map((hero) => ({
        id: hero.id,
        ...courtshipOf(lord, hero),
        favorLimit: limitOf(lord, hero),
        popularity: suitorsOf(realm, hero),
      }));
      return {
        filter: FavorFilterBean.create({
          ...{ heroQualityMin: Math.min(...QUALITIES), heroQualityMax: Math.max(...QUALITIES) },
          ...{ glamourMax: ANY, growthMax: ANY, intelliMax: ANY, manageMax: ANY, politicsMax: ANY, powerMax: ANY },
        }),
        gold: GIFT_GOLD,
        todayGiftCount: todayOf(lord).count,
        rules: QUALITIES.map((quality) => FavorRuleBean.create({ quality, baseFavorLimit: baseLimit(quality) })),
        heroFavors: rows.map((row) => HeroFavorBean.create(row)),
        heroFavorCDs: rows.map((row) => HeroFavorCDBean.create(row)),
        heroFavorLimits: rows.map((row) => HeroFavorLimitBean.create(row)),
        heroFavorGainCounts: rows.map((row) => HeroFavorGainCountBean.create(row)),
        heroFavorPopularitys: rows.map((row) => HeroFavorPopularityBean.create(row)),
      };
    },

    heroFavor_sendHeroGift({ lord, realm, now }, heroId) {
      const hero = ON_OFFER.find(({ id }) => id === heroId) ?? refuse('该武将无法笼络');
      const before = courtshipOf(lord, hero);
      if (now < before.unlockTime) refuse('笼络冷却中，请稍后再来');
      const today = todayOf(lord);
      // The price depends on the gifts already sent today, to whichever hero, so the count goes up
      // after paying.
      pay(lord, { gold: giftPrice(GIFT_GOLD, today.count) });
      today.count++;

      const reached = before.favor + realm.random.int(...GAIN);
      // The limit is taken before this gift is stored. At quality 3, with no win yet and this lord
      // the one suitor, it is 92: favor 70 plus a gain of 25 makes 95, and the hero joins. The
      // surplus of 3 is lost.
      const joined = reached >= limitOf(lord, hero);
      const favor = joined ? 0 : reached;
      const gainCount = before.gainCount + Number(joined);
      const unlockTime = now + GIFT_PAUSE_MS;
      // Must be stored before the popularity push and the limit in the reply, since both read it
      // back. In the example above the reply's limit becomes 90 + 50 = 140.
      courtshipsOf(lord)[heroId] = { favor, unlockTime, gainCount };
      lord.push('HeroFavorPopularityUpdate', { heroId, popularity: suitorsOf(realm, hero) });
      if (joined) {
        lord.push('HeroFavorGainCountUpdate', { heroId, gainCount });
        proclaimHero(lord, addHero(lord, createHero(realm, { name: hero.name })));
      }
      deeds.emit(lord, 'giftSent', { joined });
      return {
        heroId,
        heroFavor: favor,
        heroFavorCD: unlockTime,
        heroFavorLimit: limitOf(lord, hero),
        todayGiftCount: today.count,
      };
    },
  },
});
