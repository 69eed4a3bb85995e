/*
 * Lets a lord donate to cities, send a hero to visit them and move his fief to one. Donations and
 * visits are counted in the same daily state, which the city detail and the donation list read
 * back. A visit starts as a march here, and its reward follows when the visitEnded deed arrives.
 * Donations take effect within the request.
 */
import { CityConstants, CityDonateBean, ResourceConstants } from '@/protocol';
import { area, deeds, type Lord, refuse } from '../core';
import { dailyState, grant, pay, playerItems, relocateFief, requireOwnFief, sendMail, takeOrBuy } from '../model';
import { cityTarget, musterHeroes, startMarch } from '../model/marches/marches';
import { marchesBy, VISITING } from '../model/marches/marchState';
import { contribute } from '../model/nations/legions';
import { locationIn } from '../model/world/neighbours';
import {
  addCityDetail,
  boomMaxExpOf,
  type City,
  changeCity,
  cityById,
  isHostileCity,
  mapCityBean,
  maxWorksOf,
  TOP_BOOM_LEVEL,
} from '../model/world/world';

declare module '../core/deeds' {
  interface Deeds {
    cityDonated: { cityId: number };
    cityVisited: { cityId: number };
  }
}

/** `worth` scales all that a donation adds and earns. */
const DONATIONS = [
  { type: ResourceConstants.TYPE_COPPER, resource: 'copper', count: 5000, curMax: 3, worth: 1 },
  { type: ResourceConstants.TYPE_SILVER, resource: 'silver', count: 100, curMax: 2, worth: 2 },
  { type: ResourceConstants.TYPE_GOLD, resource: 'gold', count: 20, curMax: 2, worth: 4 },
] as const;

const DAILY_VISITS = 2;
const VISIT_FINDS = ['zhaoxianling', 'zhongjijingyanshu', 'jinjiebaoshi', 'xisuidan', 'lugongtuce', 'qianghuashi'];
const VISIT_HERO = { chance: 0.1, quality: 4 };
const LOCAL_PRODUCTS = ['shougu', 'pige', 'wumu', 'jingtiekuang', 'baiyinkuang'];
const MOVING_ORDER = 'gaojiqianfengling';

/** The lord's donations by resource and his visits by city. */
const todayOf = dailyState('cityCounts', () => ({
  donations: {} as Record<number, number>,
  visits: {} as Record<number, number>,
}));

/**
 * Refuses an unknown id, so callers can use the city without a check of their own.
 */
const cityOf = (lord: Lord, cityId: number) => cityById(lord.realm, cityId) ?? refuse('城池不存在');
/**
 * A city of nation 0 is open to visits and moves whatever isHostileCity says. Donations ask
 * isHostileCity alone.
 */
const admits = (city: City, lord: Lord) => city.nationId === 0 || !isHostileCity(lord, city);
const visitTo = (city: City, lord: Lord) =>
  marchesBy(lord).find(({ status, target }) => status === VISITING && target.id === city.id);

/**
 * The bean is both what the client sees and what city_donate applies, so shown and real amounts
 * cannot drift apart. Silver, with worth 2, gives 400 boomExp, 1600 wall, 1200 road, 40
 * nationContribution and 20 contribution.
 */
function donationBean(lord: Lord, { type, count, curMax, worth }: (typeof DONATIONS)[number]): CityDonateBean {
  return CityDonateBean.create({
    ...{ type, count, curMax, curNum: todayOf(lord).donations[type] ?? 0 },
    ...{ boomExp: 200 * worth, wall: 800 * worth, road: 600 * worth },
    ...{ nationContribution: 20 * worth, contribution: 10 * worth },
  });
}

const donationsOf = (lord: Lord) => DONATIONS.map((donation) => donationBean(lord, donation));

/**
 * A gift lifts the city by one level at most, and the surplus carries over. With 900 of 1000
 * boomExp, a gift of 400 raises the level and leaves 300. At the top level boomExp stops at 1000
 * instead. Wall and road are capped by the limits of the city as it was before the gift.
 */
function improved(city: City, gift: CityDonateBean) {
  const boomExp = city.boomExp + gift.boomExp;
  const rises = boomExp >= boomMaxExpOf(city) && city.boomLevel < TOP_BOOM_LEVEL;
  return {
    wall: Math.min(city.wall + gift.wall, maxWorksOf(city)),
    road: Math.min(city.road + gift.road, maxWorksOf(city)),
    boomLevel: city.boomLevel + Number(rises),
    boomExp: rises ? boomExp - boomMaxExpOf(city) : Math.min(boomExp, boomMaxExpOf(city)),
  };
}

// The local product follows from the id: city 7 gives 7 % 5 = 2, which is 'wumu'. lastVisit is the
// end time of a visit still under way, and 0 when there is none.
addCityDetail((city, viewer) => ({
  items: playerItems({ [LOCAL_PRODUCTS[city.id % LOCAL_PRODUCTS.length] ?? '']: 1 }),
  lastVisit: visitTo(city, viewer)?.endTime ?? 0,
  visitNum: todayOf(viewer).visits[city.id] ?? 0,
  visitMax: DAILY_VISITS,
  visitReward: VISIT_FINDS,
}));

deeds.on('visitEnded', (lord, { target }) => {
  const { random } = lord.realm;
  const { name } = cityOf(lord, target.id);
  // One visit in ten also brings a hero. Otherwise the empty list leaves `hero` undefined, and the
  // letter drops its second sentence.
  const [hero] = random.chance(VISIT_HERO.chance) ? grant(lord, { heroes: [{ quality: VISIT_HERO.quality }] }) : [];
  sendMail(lord, {
    title: `寻访${name}归来`,
    text: `主公，末将遍访${name}，觅得宝物一件。${hero ? `另有贤士${hero.name}慕名来投，已在帐下听令。` : ''}`,
    reward: { items: { [random.pick(VISIT_FINDS)]: 1 } },
  });
});

export default area({
  requests: {
    city_getCityDonate: ({ lord }) => ({ cityDonateList: donationsOf(lord) }),

    city_donate({ lord, realm, now }, cityId, resourceType) {
      const city = cityOf(lord, cityId);
      if (isHostileCity(lord, city)) refuse('只能向己方的城池捐献');
      const donation = DONATIONS.find(({ type }) => type === resourceType) ?? refuse('不能捐献这种资源');
      const gift = donationBean(lord, donation);
      if (gift.curNum >= gift.curMax) refuse('捐献次数达到上限');
      // Payment comes before every change, so a refusal here leaves the count and the city
      // untouched.
      pay(lord, { [donation.resource]: gift.count });
      todayOf(lord).donations[gift.type] = gift.curNum + 1;
      changeCity(realm, cityId, improved(city, gift));
      grant(lord, { honor: gift.nationContribution, merit: gift.nationContribution });
      contribute(lord, gift.contribution);
      deeds.emit(lord, 'cityDonated', { cityId });
      // City and list are read afresh, because `city` and `gift` still hold the values from before
      // the donation.
      return { beans: mapCityBean(cityOf(lord, cityId), lord), time: now, list: donationsOf(lord) };
    },

    city_visit({ lord, now }, cityId, heroId) {
      const city = cityOf(lord, cityId);
      const { visits } = todayOf(lord);
      // Counted per city, so two visits to one city leave the others open. The second has to wait
      // until the first is no longer under way.
      const made = visits[cityId] ?? 0;
      if (!admits(city, lord)) refuse('不能寻访敌国的城池');
      if (visitTo(city, lord)) refuse('当前城市正在寻访中');
      if (made >= DAILY_VISITS) refuse('寻访次数已达上限');
      const heroes = musterHeroes(lord, [Number(heroId)], VISITING);
      startMarch(lord, { heroes, target: cityTarget(city), errand: VISITING, seconds: CityConstants.CITY_VISIT_TIME });
      // Raised after the march has started, so a refusal while mustering uses up no visit.
      // `visits` belongs to the daily state, and writing to it is what stores the count.
      visits[cityId] = made + 1;
      deeds.emit(lord, 'cityVisited', { cityId });
      return { beans: mapCityBean(city, lord), time: now };
    },

    fief_advMoveFief({ lord }, fiefId, cityId) {
      requireOwnFief(lord, fiefId);
      const city = cityOf(lord, cityId);
      if (!admits(city, lord)) refuse('不能迁往敌国的城池');
      if (marchesBy(lord).length > 0) refuse('尚有部队在外，不能迁移封地');
      // Taken after all the checks above, so a refused move does not cost the order.
      takeOrBuy(lord, MOVING_ORDER);
      relocateFief(lord, locationIn(city, lord));
    },
  },
});
