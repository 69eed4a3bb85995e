/*
 * Checks the link between the famous heroes' tips and the cityTaken deed: taking the cities must
 * yield exactly the heroes who are there at that hour.
 */
import { assert, expect, it } from 'vitest';
import { HeroConstants, present } from '@/protocol';
import { deeds } from '../core';
import { heroesOf } from '../model';
import { cityById, isHostileCity } from '../model/world/world';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('gives the taker of a city the famous hero who is there, once, and none who is away', () => {
  const player = sandbox.play('求贤');
  const { lord } = player;
  const tips = () => present(player.ask('hero_heroTips').tips);
  // This first request also plans the day's visits, without which cityTaken would find no hero.
  const before = tips();
  const held = heroesOf(lord).length;
  // The list is run through twice, so each city is taken a second time, which must bring no
  // further captive.
  for (const tip of [...before, ...before]) {
    const city = cityById(lord.realm, tip.city?.id ?? 0);
    assert(city && isHostileCity(lord, city));
    deeds.emit(lord, 'cityTaken', { cityId: city.id });
  }

  const namesWith = (list: typeof before, wanted: number) =>
    list.filter(({ status }) => status === wanted).map(({ name }) => name);
  const there = namesWith(before, HeroConstants.NAMED_HERO_TIP_STATUS_APPEAR);
  // Without this the checks below could pass with nobody there at all.
  expect(there).not.toEqual([]);
  expect(namesWith(tips(), HeroConstants.NAMED_HERO_TIP_STATUS_CAPTIVE)).toEqual(there);
  // Skips the heroes held before. The lengths must match too, so an extra captive fails the test.
  expect(heroesOf(lord).slice(held)).toMatchObject(
    there.map((name) => ({ name, status: HeroConstants.HERO_STATUS_MY_CAPTIVE })),
  );
});
