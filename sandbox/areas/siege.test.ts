/*
 * Tests sieges from a march's arrival to the fall of a city, moving the sandbox clock instead of
 * waiting. besiege sets the common scene, a player's march inside a small hostile city. Some tests
 * then act through client requests, while others call the battle code directly to reach one
 * situation without crossing the map.
 */
import { assert, expect, it } from 'vitest';
import { OK_DEFAULT, present } from '@/protocol';
import { countPoints } from '@/rules/siege/cells';
import { MINUTE_MS } from '@/rules/time';
import { profileOf } from '../model';
import { cityTarget, startMarch } from '../model/marches/marches';
import { homeGuard } from '../model/marches/marchRecords';
import { ATTACKING, DEFENDING, marchesStationedIn } from '../model/marches/marchState';
import { leaveLegion } from '../model/nations/legions';
import { changeAllegiance } from '../model/nations/nations';
import { fightForCell, sidesAt } from '../model/siege/siegeBattles';
import { SEAT, troopOf } from '../model/siege/siegeMap';
import { citiesOf, cityById, isHostileCity, sizeOf } from '../model/world/world';
import { renewSandbox, sandbox } from '../testing';

renewSandbox();

function besiege() {
  const player = sandbox.play('刘备');
  const { lord } = player;
  // The city must belong to a nation, because a later test moves a second player into that nation
  // to defend it.
  const city = citiesOf(lord.realm).find((one) => isHostileCity(lord, one) && one.nationId !== 0 && sizeOf(one) <= 2);
  if (!city) throw new Error('The realm has no small hostile city');
  const march = startMarch(lord, { heroes: homeGuard(lord), target: cityTarget(city), errand: ATTACKING, seconds: 1 });
  // The march takes one second, so after two it has arrived and the arrival handlers have run.
  sandbox.clock.advance(2000);
  // A function, so that each call asks for the map as it is at that moment.
  const points = () => countPoints(present(player.ask('city_getCityMap', city.id).cityMapInfoList));
  return { player, city, march, points };
}

it('refuses an order out of reach, on the way or at rest', () => {
  const { player, march } = besiege();
  const send = (y: number) => player.ask('battle_moveCityMapPoint', 9, y, march.id);
  // The calls run in order and each one sends an order. The first is out of reach, the second sets
  // the march moving, and the third is refused because of the second.
  expect([send(9).errorMsg, send(14).ok, send(14).errorMsg]).toEqual(['无法到达', OK_DEFAULT, '部队正在行军']);
  // Long enough for the march to arrive, but not for its rest to end.
  sandbox.clock.advance(10_000);
  expect(send(13).errorMsg).toBe('部队正在休整');
});

it('has an ally and a defender fight by themselves, until the last player breaks out', () => {
  const { player, city, march, points } = besiege();
  sandbox.clock.advance(2 * MINUTE_MS);
  // Takes the first attacker of each battle. Two different ids must turn up, although the player
  // has given no order.
  const leaders = player.pushed('CityMapBattleResultUpdate').map(({ attackList }) => attackList?.[0]?.playerId);
  expect(new Set(leaders).size).toBe(2);

  player.ask('hero_callBackMarch', player.lord.id, march.id);
  // Earlier pushes may concern the same march, so the newest one is taken.
  expect(player.pushed('CityMapMarchUpdate').findLast((push) => push.march?.id === march.id)?.march?.type).toBe(4);
  // When the last player leaves, the computer's marches go home and the lost ground is given back,
  // so nobody is stationed and no point counts for the attack.
  expect([marchesStationedIn(player.lord.realm, city.id), points().attack]).toEqual([[], 0]);
  // Lets jobs left over from the siege come due, to show that none of them fails once it has
  // ended.
  sandbox.clock.advance(10 * MINUTE_MS);
  expect(sandbox.errors).toEqual([]);
});

it("never sets a march against an ally's, who has fallen back onto lost ground", () => {
  const { player, city, march } = besiege();
  const { realm } = player.lord;
  const ally = marchesStationedIn(realm, city.id).find((other) => other !== march && other.errand === ATTACKING);
  if (!ally) throw new Error('No ally has come');
  // The ally is put on the seat by hand. He stands on the cell under attack, yet must not be
  // listed among its defenders.
  troopOf(realm, ally).at = SEAT;
  expect(sidesAt(realm, march, SEAT).defenders).toEqual([]);
});

it.each([
  [1, true],
  [6, false],
])('lets the mightiest of the computer take a city of size %i alone: %o', (size, falls) => {
  const { realm } = sandbox.play('刘备').lord;
  const lord = realm.lordByName('袁术');
  const city = lord && citiesOf(realm).find((one) => isHostileCity(lord, one) && sizeOf(one) === size);
  assert(city);
  const march = startMarch(lord, { heroes: homeGuard(lord), target: cityTarget(city), errand: ATTACKING, seconds: 1 });
  sandbox.clock.advance(2000);
  fightForCell(realm, march, SEAT);
  // The city is looked up afresh after the fight, and the comparison gives a boolean that serves
  // both rows: size 1 must fall and size 6 must hold.
  expect(cityById(realm, city.id)?.dukeId === lord.id).toBe(falls);
});

it("names both sides in a battle's result, and tells the city's fall in the feeds of both nations", () => {
  const { player, city, march } = besiege();
  const { realm } = player.lord;
  const loser = sandbox.play('刘璋');
  leaveLegion(loser.lord);
  // On arrival a player's defending march is sent home if the city is hostile to him, so he has to
  // join its nation first.
  changeAllegiance(loser.lord, city.nationId);
  // A single hero defends against the attacker's whole home guard, as the test needs the attack to
  // win.
  const heroes = homeGuard(loser.lord).slice(-1);
  startMarch(loser.lord, { heroes, target: cityTarget(city), errand: DEFENDING, seconds: 1 });
  sandbox.clock.advance(2000);
  fightForCell(realm, march, SEAT);

  // An array here must match in length too, so exactly one result was pushed. The ids name the
  // attacker first.
  expect(loser.pushed('CityMapBattleResultUpdate')).toMatchObject([
    { win: true, heroIds: `${player.lord.id}#${loser.lord.id}`, defendList: [{ playerId: loser.lord.id }] },
  ]);
  const fall = { cityId: city.id, legionName: profileOf(player.lord).legionName };
  // Both feeds tell of the same fall and differ only in type: 1 for the side that took the city, 2
  // for the side that lost it.
  expect([player, loser].map((side) => side.ask('nation_getNationStat', 1).beans?.[0]?.acBean)).toMatchObject([
    { ...fall, type: 1 },
    { ...fall, type: 2 },
  ]);
  const [latest] = present(player.ask('legion_eventList', 1).events);
  expect(latest?.content).toMatch(new RegExp(`刘备.*攻占了.*${city.name}`));
});
