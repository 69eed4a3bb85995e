/*
 * Plans for each lord a day of famous heroes visiting hostile cities, and makes a hero his captive
 * if he takes the city during the stay. The first hero_heroTips request of the day draws up the
 * plan and keeps it in the daily state. The cityTaken listener only looks the plan up, so nobody
 * is caught before it exists.
 */
import { HeroConstants, NamedHeroTipBean } from '@/protocol';
import { DAY_MS } from '@/rules/time';
import { FAMOUS_HEROES } from '../../content/tables/heroes';
import { area, deeds, type Lord } from '../core';
import { addCaptive, createHero, dailyState, locationOf, midnight, sendMail } from '../model';
import { byDistance, citiesOf, cityById, isHostileCity, simpleCityBean } from '../model/world/world';

/** A famous hero sets out every third hour, and stays until the one after next does. */
const HERO_HOURS = [0, 3, 6, 9, 12, 15, 18, 21];
const HERO_STAY_HOURS = 6;
/** Steps through the roll so that the heroes of a day come from different camps. */
const HERO_STRIDE = 9;

interface Visit {
  name: string;
  quality: number;
  appearHour: number;
  cityId: number;
  captured?: boolean;
}

/**
 * `visits` stays undefined until planned. An empty list is a plan as well and is not drawn up
 * again.
 */
const todayOf = dailyState('famousVisits', (): { visits?: Visit[] } => ({}));

/**
 * Sends the first hero to the nearest hostile city, the second to the next and so on, so no city
 * gets two. With five such cities, the last three hours stay empty. The day number moves the whole
 * selection one place along the table each day.
 */
function planVisits(lord: Lord): Visit[] {
  const { realm } = lord;
  const cities = byDistance(locationOf(lord), citiesOf(realm)).filter((city) => isHostileCity(lord, city));
  return HERO_HOURS.flatMap((appearHour, index) => {
    const hero = FAMOUS_HEROES[(Math.floor(midnight(realm.now) / DAY_MS) + index * HERO_STRIDE) % FAMOUS_HEROES.length];
    const city = cities[index];
    return hero && city ? { name: hero.name, quality: hero.quality, appearHour, cityId: city.id } : [];
  });
}

/**
 * `captured` outranks the clock. A hero with appearHour 9 is there from 9:00 until 15:00 local
 * time. For appearHour 21 the limit is 27, which no hour reaches, so he stays until midnight.
 */
function statusOf({ appearHour, captured }: Visit, now: number): number {
  const hour = new Date(now).getHours();
  if (captured) return HeroConstants.NAMED_HERO_TIP_STATUS_CAPTIVE;
  if (hour < appearHour) return HeroConstants.NAMED_HERO_TIP_STATUS_NOTAPPEAR;
  if (hour < appearHour + HERO_STAY_HOURS) return HeroConstants.NAMED_HERO_TIP_STATUS_APPEAR;
  return HeroConstants.NAMED_HERO_TIP_STATUS_LEAVE;
}

deeds.on('cityTaken', (lord, { cityId }) => {
  const visit = todayOf(lord).visits?.find((planned) => planned.cityId === cityId);
  if (!visit || statusOf(visit, lord.realm.now) !== HeroConstants.NAMED_HERO_TIP_STATUS_APPEAR) return;
  // Changes the stored plan, so taking the same city again that day yields no second captive.
  visit.captured = true;
  addCaptive(lord, createHero(lord.realm, { name: visit.name }));
  sendMail(lord, {
    title: `俘获名将${visit.name}`,
    text: `城破之时，${visit.name}为我军所擒，现押在天牢，听候主公劝降。`,
  });
});

export default area({
  requests: {
    hero_heroTips({ lord, realm, now }) {
      const today = todayOf(lord);
      today.visits ??= planVisits(lord);
      const tips = today.visits.flatMap((visit) => {
        const city = cityById(realm, visit.cityId);
        if (!city) return [];
        return NamedHeroTipBean.create({ ...visit, status: statusOf(visit, now), city: simpleCityBean(realm, city) });
      });
      return { tips };
    },
  },
});
