/*
 * Checks recruiting, curing and dismissing by sending requests and then reading the model's
 * counts. Time passes only when a test advances the sandbox's clock, which also rings the alarms
 * that fall due on the way. Some tests call model functions directly to bring a lord into the
 * state they need, such as one without food.
 */
import { expect, it } from 'vitest';
import { CityConstants, ExceptionCode, OK_DEFAULT, present } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { DAY_MS, MINUTE_MS, SECOND_MS } from '@/rules/time';
import {
  addTroops,
  addWounded,
  countTroops,
  cureRate,
  fiefOf,
  pay,
  resourcesOf,
  troopsOf,
  woundedTroops,
} from '../model';
import { locationOf } from '../model/lord/location';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('trains one batch at a time, and refunds most of a cancelled one', () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const recruit = (count: number) => player.ask('troop_produceTroop', lord.id, Plot.barracks, 1, count, 0, false).ok;
  const [troops, { food, usedPeople }] = [countTroops(lord, 1), resourcesOf(lord)];
  expect([100, 100].map(recruit)).toEqual([OK_DEFAULT, ExceptionCode.PRODUCE_QUEUE_FULL]);
  player.ask('troop_cancelProduce', lord.id, Plot.barracks, 0);
  // A precision of -2 accepts a difference of less than 50. Four fifths of the cost come back, so
  // the missing 2000 are the fifth that is lost of about 10,000 food for 100 recruits.
  expect(food - resourcesOf(lord).food).toBeCloseTo(2000, -2);
  recruit(300);
  // Recruits count as people from the start of their training. The number must therefore stay the
  // same when they become troops a day later.
  expect(resourcesOf(lord).usedPeople).toBe(usedPeople + 300);
  sandbox.clock.advance(DAY_MS);
  expect(resourcesOf(lord).usedPeople).toBe(usedPeople + 300);
  expect(countTroops(lord, 1)).toBe(troops + 300);
});

it('tells a lord for whom there are no recruits what he lacks', () => {
  const player = sandbox.play('马超');
  const { lord } = player;
  const refusal = () => player.ask('troop_produceTroop', lord.id, Plot.barracks, 1, 0, 0, false).errorMsg;
  pay(lord, { food: resourcesOf(lord).food });
  expect(refusal()).toBe('粮食不足');
  const { maxPeople, usedPeople } = resourcesOf(lord);
  // This uses up the last free people while the food is still gone. The changed message shows that
  // people are checked before means.
  addTroops(lord, 1, maxPeople - usedPeople);
  expect(refusal()).toBe('人口不足');
});

it.each([1, 2, 5, 6])('leaves a seasoned lord room to recruit troop %i faster', (troopId) => {
  const player = sandbox.play(`募兵${troopId}`);
  const bestCity = { cityType: CityConstants.TYPE_SMALL_CITY, effectType: CityConstants.EFFECT_TYPE_TROOP };
  Object.assign(locationOf(player.lord), bestCity);
  player.ask('troop_produceTroop', player.lord.id, Plot.barracks, troopId, 1, 0, false);
  const [batch] = fiefOf(player.lord).production.flatMap(({ produces }) => present(produces));
  // `mills` is the time for one recruit. It has to stay above one second even with the city's
  // bonus, or a further bonus would have nothing left to shorten.
  expect(batch?.mills).toBeGreaterThan(SECOND_MS);
});

it('cures one step a minute however often troops are wounded, until none are left', () => {
  const { lord } = sandbox.play('关羽');
  addWounded(lord, 1, 200);
  addWounded(lord, 1, 200);
  sandbox.clock.advance(MINUTE_MS);
  // Two woundings followed by one minute must take off a single step. If each wounding started a
  // cure of its own, two steps would be gone.
  expect(troopsOf(lord).wounded[1]).toBe(400 - cureRate(lord));
  sandbox.clock.advance(DAY_MS);
  expect(woundedTroops(lord)).toEqual([]);
});

it('accepts a dismissal of nobody, but not of more than there are', () => {
  const player = sandbox.play('张飞');
  for (const name of ['troop_dismissTroops', 'troop_dismissInjureTroops'] as const) {
    // For both requests, 0 is a valid count and a million is more than the lord has.
    expect([0, 1e6].map((count) => player.ask(name, player.lord.id, 1, count).ok === OK_DEFAULT)).toEqual([
      true,
      false,
    ]);
  }
});
