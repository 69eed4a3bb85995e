/*
 * Pins down the city rules with small beans in which just the fields that matter are given. Tables
 * cover which actions a standing allows and when a visit is blocked; single cases cover revenue
 * and the donation to show. The standing comes from the real `cityStanding`, so the first table
 * also tests how nation, legion and ownership decide who is an enemy.
 */
import { expect, it } from 'vitest';
import { CityDonateBean, MapCityBean } from '@/protocol';
import { cityStanding } from '@/rules/world/cityStanding';
import { allowedActions, getCastellanRevenue, getDonateType, visitObstacle } from './cityRules';

it.each([
  ['his own, in another nation', { dukePlayerId: 7, nationId: 2 }, { nationId: 1 }, 'defend donate move visit'],
  ['his nation’s', { nationId: 1 }, { nationId: 1 }, 'defend donate move visit'],
  ['his nation’s, but small', { nationId: 1, cityType: 3 }, { nationId: 1 }, 'defend donate move'],
  ['his nation’s, but desolate', { nationId: 1, boomLevel: 0 }, { nationId: 1 }, 'defend donate move'],
  ['another nation’s, of the same legion', { nationId: 2, legionId: 4 }, { nationId: 1, legionId: 4 }, 'attack'],
  ['nobody’s', {}, {}, 'attack move visit'],
  ['another legion’s, outside the nations', { legionId: 5 }, { legionId: 4 }, 'attack move visit'],
  ['his legion’s, outside the nations', { legionId: 4 }, { legionId: 4 }, 'defend donate move visit'],
])('offers the right actions in a city that is %s', (_, fields, lord, expected) => {
  const city = MapCityBean.create({ cityType: 2, boomLevel: 1, ...fields });
  const allowed = allowedActions(city, cityStanding(city, { playerId: 7, nationId: 0, legionId: 0, ...lord }));
  // Allowed actions are listed in the key order of the returned object, so the expected words must
  // keep that order.
  expect(Object.entries(allowed).flatMap(([action, may]) => (may ? action : []))).toEqual(expected.split(' '));
});

it('scales the revenue by the type of city and its prosperity', () => {
  const city = MapCityBean.create({ cityType: 2, boomLevel: 3 });
  // At level 3 each resource is 60, so one level of this type yields 20.
  expect(getCastellanRevenue(city)).toEqual({ copper: 60, food: 60, tech: 60 });
});

it('shows the first donation with uses left, or else the last', () => {
  const shown = (...used: number[]) =>
    getDonateType(used.map((curNum, type) => CityDonateBean.create({ type, curNum, curMax: 3 })))?.type;
  expect([shown(3, 0, 0), shown(3, 3, 3), shown()]).toEqual([1, 2, undefined]);
});

// The time is 100: a visit ending at 101 still runs and outranks the spent limit, while one ending
// at 100 is over.
it.each([
  [101, 2, 'city_visit.寻访中'],
  [100, 2, 'city_visit.寻访次数达到上限'],
  [100, 1, undefined],
])('judges a visit when the last ends at %i and %i are made', (lastVisit, visitNum, obstacle) => {
  expect(visitObstacle(MapCityBean.create({ lastVisit, visitNum, visitMax: 2 }), 100)).toBe(obstacle);
});
