/*
 * Follows marches from departure to return: joined battles, raids, garrisons and revenge. Each
 * test starts a sandbox of its own, because it moves fiefs and the clock, and must end without
 * errors logged. Time passes only when the test advances the clock, so arrivals and returns happen
 * where the test wants them.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { HeroConstants, OK_DEFAULT, present } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import type { Lord } from '../core';
import { startSandbox } from '../index';
import { addItem, locationOf, mailsOf, profileOf, resourcesOf, rosterOf, updateProfile } from '../model';
import { homeGuard } from '../model/marches/marchRecords';
import { marchesBy, marchesOf, RETURNING, STATIONED } from '../model/marches/marchState';
import { raid } from '../model/marches/raids';
import { fieldsAround } from '../model/world/fields';
import { trafficOf } from '../model/world/mapTraffic';
import { neighboursOf } from '../model/world/neighbours';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(async () => {
  // Errors raised while marches are worked through in the background would otherwise go unnoticed,
  // so each test also fails on these.
  expect(sandbox.errors).toEqual([]);
  await sandbox.stop();
});

/**
 * Builds the hero list in the form the requests expect, ids joined by commas, such as '3,7'.
 */
const guardOf = (lord: Lord) =>
  homeGuard(lord)
    .map(({ id }) => id)
    .join(',');
const AWAY: number[] = [HeroConstants.HERO_STATUS_MARCH, HeroConstants.HERO_STATUS_DEFEND];
const isAtHome = (lord: Lord) => !rosterOf(lord).some(({ status }) => AWAY.includes(status));
/**
 * Falls back to 0 when the lord has no march, and the request then fails instead of the helper.
 */
const marchIdOf = (lord: Lord) => marchesBy(lord)[0]?.id ?? 0;

it('sends all who joined a battle home when its leader is recalled, and puts out its fire', () => {
  const [leader, ally] = [sandbox.play('刘备'), sandbox.play('关羽')];
  const { lord } = leader;
  const { x = 0, y = 0 } = fieldsAround(lord.realm, locationOf(ally.lord), 8).find(({ kind }) => kind.level < 15) ?? {};
  // Puts the leader 60 cells from the field, while the ally lives within 8, so their two marches
  // differ widely in length.
  Object.assign(locationOf(lord), { x: x + 60, y });
  const heroIds = guardOf(lord);
  leader.ask('battle_attackMapPoint', x, y, lord.id, heroIds);
  // The same heroes cannot be sent twice: the first request has already taken them off idle.
  expect(leader.ask('battle_attackMapPoint', x, y, lord.id, heroIds).errorMsg).toContain('不在空闲状态');
  expect(ally.ask('battle_joinBattle', marchIdOf(lord), true, ally.lord.id, guardOf(ally.lord)).ok).toBe(OK_DEFAULT);
  expect(present(ally.ask('battle_getMapPointBattles', x, y).battleStations)[0]?.attackMarches).toHaveLength(2);

  // Only the leader's march is recalled, yet both must turn back, as the ally's army was following
  // it.
  leader.ask('hero_callBackMarch', lord.id, marchIdOf(lord));
  expect(marchesOf(lord.realm).map(({ status }) => status)).toEqual([RETURNING, RETURNING]);
  expect(trafficOf(lord.realm).fires).toEqual([]);
  sandbox.clock.advance(HOUR_MS);
  expect([isAtHome(lord), isAtHome(ally.lord)]).toEqual([true, true]);
});

it('brings a hastened raid forward, and takes its plunder from the victim', () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  // Picks the neighbour of the lowest level. The fallback to the lord himself only satisfies the
  // type when the list is empty.
  const [victim = lord] = neighboursOf(lord).sort((a, b) => profileOf(a).level - profileOf(b).level);
  Object.assign(locationOf(victim), { x: locationOf(lord).x + 5, y: locationOf(lord).y });
  const { copper } = resourcesOf(victim);
  addItem(lord, 'xingjunling');
  player.ask('battle_attackFief', victim.id, lord.id, guardOf(lord));
  player.ask('hero_speedUpMarch', lord.id, marchIdOf(lord), 'xingjunling');
  // One millisecond is enough once the item has cut the journey; without it the raid would still
  // be on its way.
  sandbox.clock.advance(1);
  // A precision of -1 lets the figures differ by less than 5 copper. If no spoils were reported,
  // NaN makes the comparison fail instead of passing by chance.
  expect(copper - resourcesOf(victim).copper).toBeCloseTo(mailsOf(lord)[0]?.spoils?.copper ?? Number.NaN, -1);
});

it('keeps a garrison in its city until it is recalled, and the fief from moving meanwhile', () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const { cityId } = locationOf(lord);
  player.ask('hero_defendCity', lord.id, guardOf(lord), cityId);
  // One minute brings the garrison to its own city, where it stays instead of turning home.
  sandbox.clock.advance(60_000);
  expect(player.pushed('MarchUpdate').at(-1)?.march).toMatchObject({
    type: STATIONED,
    startTarget: { cityField: { cityId } },
  });
  expect(player.ask('fief_advMoveFief', lord.id, cityId).errorMsg).toContain('尚有部队在外');
  player.ask('hero_callBackMarch', lord.id, marchIdOf(lord));
  sandbox.clock.advance(HOUR_MS);
  expect(isAtHome(lord)).toBe(true);
});

// Each row gives the free revenges left and the gold then due: a free one costs no gold, and with
// none left the price is 20.
it.each([
  [1, 0],
  [0, 20],
])('avenges a raid only once, and with %i free revenges left takes %i gold for it', (revengeNum, price) => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const [raider = lord] = neighboursOf(lord).sort((a, b) => profileOf(a).level - profileOf(b).level);
  raid(raider, lord);
  expect(player.pushed('SystemMsgEvent').at(-1)?.msg).toContain(`${raider.name}率军来袭`);
  // The raid has to be over first, since the mail that reports it supplies the id that revenge
  // needs.
  sandbox.clock.advance(HOUR_MS);
  updateProfile(lord, { revengeNum });
  const { gold } = resourcesOf(lord);
  const mailId = mailsOf(lord)[0]?.id ?? '';
  const avenge = (heroIds: string) => player.ask('battle_revengeFief', raider.id, lord.id, heroIds, mailId);

  // An attempt without heroes must fail and cost nothing, neither a free revenge nor gold.
  expect(avenge('').ok).not.toBe(OK_DEFAULT);
  expect([profileOf(lord).revengeNum, resourcesOf(lord).gold]).toEqual([revengeNum, gold]);
  expect(avenge(guardOf(lord)).ok).toBe(OK_DEFAULT);
  expect(avenge(guardOf(lord)).errorMsg).toBe('此仇已报');
  // Checked after the second, refused attempt as well, so this also shows that only the first was
  // charged.
  expect([profileOf(lord).revengeNum, resourcesOf(lord).gold]).toEqual([0, gold - price]);
  expect(marchesBy(lord)).toMatchObject([{ target: { kind: 'fief', id: raider.id } }]);
});
