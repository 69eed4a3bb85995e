/*
 * Serves the requests that make a hero stronger and publishes the tables they work from. A request
 * first checks, then takes payment, then changes the hero, because a refusal ends it at once and
 * does not bring back what was already spent. Rebirths and ranks add points to the hero's
 * remainPoint store, from which spendPoints moves them into his attributes. Each way of growing
 * ends with a heroDeveloped deed, while resetting points emits none.
 */
import { type HeroBean, HeroConstants, type UpgradeExpendHeroBean } from '@/protocol';
import { ATTRIBUTES, type Attributes, attributesFrom, totalOf } from '@/rules/heroes/attributes';
import { integerList } from '@/rules/tables/cells';
import { area, deeds, type Lord, refuse } from '../core';
import {
  addHeroExp,
  EXP_BOOKS,
  HONE_BOOST,
  HONE_HELP,
  HONE_PROTECTION_ITEM,
  HONE_RATE_ITEM,
  HONES,
  heroOf,
  idleHeroOf,
  partWith,
  pay,
  pointsPerRank,
  profileOf,
  REBIRTHS,
  rankCost,
  rankRecords,
  requireAmount,
  spareHeroOf,
  TOP_HONE,
  TOP_RANK,
  takeOrBuy,
  updateHero,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    heroDeveloped: { heroId: number; by: 'points' | 'book' | 'rebirth' | 'hone' | 'rank' };
  }
}

const GROWTH_PER_REBIRTH = 2;
const POINTS_PER_REBIRTH = 10;

/** Moves points from the hero's store to his attributes; negative ones go back. */
function spendPoints(lord: Lord, hero: HeroBean, points: Attributes): void {
  // Placed points are held in the Add fields, apart from the attributes themselves, which is how a
  // reset knows what to give back.
  for (const attribute of ATTRIBUTES) hero[`${attribute}Add`] += points[attribute];
  // With 10 points in store, spending 4 leaves 6, and a refund that totals -4 brings it back to
  // 10.
  updateHero(lord, hero, { remainPoint: hero.remainPoint - totalOf(points) });
}

/**
 * Shifts the attributes and segmentCount together, so a step down removes exactly what a step up
 * added. The attributes are built from the current values, not from a stored base.
 */
function moveHone(lord: Lord, hero: HeroBean, steps: number): void {
  const attributes = attributesFrom((attribute) => hero[attribute] + steps * HONE_BOOST);
  updateHero(lord, hero, { ...attributes, segmentCount: hero.segmentCount + steps });
}

/**
 * Turns the id list of a request into heroes, and returns them only if their number is exactly
 * heroCount and each one has the right quality and enough growth.
 */
function sacrificesOf(lord: Lord, hero: HeroBean, ids: string, cost: UpgradeExpendHeroBean, minGrowth: number) {
  // The list may end in a comma, and the Set keeps a hero named twice from counting twice:
  // "5,8,8," becomes the two heroes 5 and 8.
  const given = [...new Set(integerList(ids.replace(/,$/, '')))].map((id) => spareHeroOf(lord, id));
  // The first condition stops a hero from being given up for his own hone.
  const fits = (other: HeroBean) => other !== hero && other.quality === cost.quality && other.growth >= minGrowth;
  return given.length === cost.heroCount && given.every(fits) ? given : refuse('消耗的武将不满足条件');
}

/** The ways in which a hero grows: points, books, rebirth, hones and ranks. */
export default area({
  snapshot: () => ({
    expBooks: EXP_BOOKS,
    rebirthDatas: REBIRTHS,
    heroWineDataBeans: rankRecords(),
    maxWineTimes: TOP_RANK,
    upgradeRuleBeans: HONES.map(({ rule }) => rule),
    upgradeExpendHeroBeans: HONES.map(({ cost }) => cost),
    upgradeSegmentDesc: HONE_HELP,
    maxUpgradeTimes: TOP_HONE,
  }),

  requests: {
    hero_addPoints({ lord }, _fiefId, heroId, power, manage, intelli, glamour, politics) {
      const hero = heroOf(lord, heroId);
      const points = { power, manage, intelli, glamour, politics };
      // The total alone would not show a negative count behind a large one: 20 and -15 make only
      // 5.
      for (const count of Object.values(points)) requireAmount(count);
      if (totalOf(points) > hero.remainPoint) refuse('潜力点不足');
      spendPoints(lord, hero, points);
      deeds.emit(lord, 'heroDeveloped', { heroId, by: 'points' });
    },

    hero_resetPoints({ lord }, _fiefId, heroId) {
      const hero = heroOf(lord, heroId);
      // The refund is negative, so spendPoints lowers the Add fields to zero and raises the store.
      // For a hero without placed points the total is zero and no item is taken.
      const refund = attributesFrom((attribute) => -hero[`${attribute}Add`]);
      if (totalOf(refund) === 0) refuse('还没加点，无法洗点');
      takeOrBuy(lord, HeroConstants.RESET_POINTS_ITEM);
      spendPoints(lord, hero, refund);
    },

    hero_useExpBook({ lord }, _fiefId, heroId, itemId, count) {
      const hero = heroOf(lord, heroId);
      // Only ids in the book table pass, so no other item can reach takeOrBuy and be used up here.
      const book = EXP_BOOKS.find(({ expBookId }) => expBookId === itemId) ?? refuse('该道具不是经验书');
      if (hero.fullLv) refuse('武将已满级，转生后才能继续升级');
      // The hero must still be below his lord's level before he reads: at level 10 under a level
      // 10 lord he is refused.
      if (hero.level >= profileOf(lord).level) refuse('武将等级不可超过玩家等级');
      takeOrBuy(lord, itemId, count);
      addHeroExp(lord, hero, book.addExp * count);
      deeds.emit(lord, 'heroDeveloped', { heroId, by: 'book' });
    },

    hero_rebirth({ lord }, _fiefId, heroId) {
      const hero = idleHeroOf(lord, heroId);
      const rebirthCount = hero.rebirthCount + 1;
      // The row is looked up by the number of the coming rebirth, so a hero with one behind him
      // needs the row for 2. A missing row, or one without an item, means the limit is reached.
      const rule = REBIRTHS.find((row) => row.quality === hero.quality && row.rebirthCount === rebirthCount);
      if (!rule?.itmeId) return refuse('转生次数已达上限');
      if (!hero.fullLv) refuse('武将满级后才能转生');
      pay(lord, { copper: rule.copper, items: { [rule.itmeId]: rule.count } });
      // Clearing fullLv lets exp books work again. Two rebirths together add 4 growth and 20
      // points.
      updateHero(lord, hero, {
        rebirthCount,
        fullLv: false,
        growth: hero.growth + GROWTH_PER_REBIRTH,
        remainPoint: hero.remainPoint + POINTS_PER_REBIRTH,
      });
      deeds.emit(lord, 'heroDeveloped', { heroId, by: 'rebirth' });
    },

    hero_upgradeSegment({ lord, realm }, _fiefId, heroId, sacrificedIds, _rateItemId, rateItems, protectionItemId) {
      const hero = idleHeroOf(lord, heroId);
      // The table is indexed by the steps already made, so entry 3 describes the attempt to go
      // from 3 to 4, and running past its end is the upper limit.
      const { rule, cost } = HONES[hero.segmentCount] ?? refuse('磨砺次数已达上限');
      // The sacrifices are checked before the payment, so a bad list costs nothing.
      const sacrifices = sacrificesOf(lord, hero, sacrificedIds, cost, rule.level);
      const isProtected = protectionItemId !== '';
      requireAmount(rateItems);
      // Each rate item adds addSuccessRate percentage points to the roll below. With a base of 40
      // and three items worth 5 each, the chance is 0.55.
      if (rateItems > rule.applySuccessItemLimit) refuse('使用的道具超出上限');
      pay(lord, { items: { [HONE_RATE_ITEM]: rateItems, [HONE_PROTECTION_ITEM]: Number(isProtected) } });
      // The sacrifices go before the roll, so they are lost whether it succeeds or not.
      for (const sacrifice of sacrifices) partWith(lord, sacrifice);

      // A failure is told as a refusal, although all that was given for the attempt is gone.
      if (!realm.random.chance((rule.successRate + rule.addSuccessRate * rateItems) / 100)) {
        if (isProtected) refuse('磨砺失败，段位保持不变');
        // This must come before the refusal, which ends the request.
        moveHone(lord, hero, -1);
        refuse('磨砺失败，段位下降');
      }
      moveHone(lord, hero, 1);
      deeds.emit(lord, 'heroDeveloped', { heroId, by: 'hone' });
    },

    hero_getWineAttrPoint: ({ lord }, _fiefId, heroId) => ({ pointNum: pointsPerRank(heroOf(lord, heroId).quality) }),

    hero_heroWine({ lord }, _fiefId, heroId) {
      const hero = heroOf(lord, heroId);
      const wineCount = hero.wineCount + 1;
      if (wineCount > TOP_RANK) refuse('段位已达上限');
      // The price is that of the rank being reached, not of the one held: going from 2 to 3 costs
      // what rank 3 costs.
      pay(lord, rankCost(hero.quality, wineCount));
      updateHero(lord, hero, { wineCount, remainPoint: hero.remainPoint + pointsPerRank(hero.quality) });
      deeds.emit(lord, 'heroDeveloped', { heroId, by: 'rank' });
    },
  },
});
