import { afterEach, beforeEach, expect, it } from 'vitest';
import { OK_DEFAULT, present } from '@/protocol';
import { countPoints } from '@/rules/siege/cells';
import { type Sandbox, startSandbox } from '..';
import { MINUTE_MS } from '../model';
import { cityTarget, startMarch } from '../model/marches';
import { homeGuard } from '../model/marchRecords';
import { ATTACKING, marchesStationedIn } from '../model/marchState';
import { citiesOf, isHostileCity, sizeOf } from '../model/world';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.stop());

function besiege() {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const city = citiesOf(lord.realm).find((one) => isHostileCity(lord, one) && sizeOf(one) === 1);
  if (!city) throw new Error('The realm has no hostile fort');
  const march = startMarch(lord, { heroes: homeGuard(lord), target: cityTarget(city), errand: ATTACKING, seconds: 1 });
  sandbox.clock.advance(2000);
  const points = () => countPoints(present(player.ask('city_getCityMap', city.id).cityMapInfoList));
  return { player, city, march, points };
}

it('refuses an order out of reach, on the way or at rest', () => {
  const { player, march } = besiege();
  const send = (y: number) => player.ask('battle_moveCityMapPoint', 9, y, march.id);
  expect([send(9).errorMsg, send(14).ok, send(14).errorMsg]).toEqual(['无法到达', OK_DEFAULT, '部队正在行军']);
  sandbox.clock.advance(10_000);
  expect(send(13).errorMsg).toBe('部队正在休整');
});

it('has an ally and a defender fight by themselves, until the last player breaks out', () => {
  const { player, city, march, points } = besiege();
  sandbox.clock.advance(2 * MINUTE_MS);
  const leaders = player.pushed('CityMapBattleResultUpdate').map(({ attackList }) => attackList?.[0]?.playerId);
  expect(new Set(leaders).size).toBe(2);

  player.ask('hero_callBackMarch', player.lord.id, march.id);
  expect(player.pushed('CityMapMarchUpdate').findLast((push) => push.march?.id === march.id)?.march?.type).toBe(4);
  expect([marchesStationedIn(player.lord.realm, city.id), points().attack]).toEqual([[], 0]);
  sandbox.clock.advance(10 * MINUTE_MS);
  expect(sandbox.errors).toEqual([]);
});
