/*
 * These tests fight whole battles in a sandbox and check what the fight returns, what it leaves
 * with the lords, and what its text report tells. Made-up bands from `band` serve where only the
 * fight matters; lords from `muster` serve where troops, loot or buffs must change. The reports
 * are split at line breaks and read by position, so a change to their layout breaks the tests.
 */
import { expect, it } from 'vitest';
import { BuffConstants, HeroSkillBean, OK_DEFAULT, present } from '@/protocol';
import { sandbox, shareSandbox } from '../../testing';
import { addBuff, armyOf, carrySkill, countItem, fight, npcArmy, rosterOf, troopsIn, troopsOf, updateHero } from '..';
import { edgeOf } from './edge';

shareSandbox();

/**
 * Each of the five units gets `count` troops, so `band(100)` is 500 strong.
 */
const band = (count: number, troopIds = [1, 5, 2, 8], name = '山贼') =>
  npcArmy({ name, level: 10, units: 5, troopIds, count });

/**
 * Gives a lord three heroes with 600 troops each, 1800 in all. `army` is a function because a
 * fight changes the heroes, and each call must read them as they then stand.
 */
function muster(name: string) {
  const player = sandbox.play(name);
  const { lord } = player;
  const heroes = rosterOf(lord).slice(0, 3);
  for (const hero of heroes) updateHero(lord, hero, { troopId: 1, currTroop: 600 });
  const army = () =>
    armyOf(
      lord,
      heroes.map(({ id }) => id),
    );
  return { player, lord, army };
}

it.each([[[1]], [[2, 5]], [[6, 8]], [[1, 5, 2, 8]]])(
  'the larger of two armies of troops %j wins, and soon',
  (troopIds) => {
    const realm = sandbox.realms.seasoned;
    const outcome = fight(realm, band(150, troopIds), band(100, troopIds));
    // All five units of 100 fall, so the beaten side loses 500.
    expect([outcome.won, outcome.losses.defenders]).toEqual([true, 500]);
    expect(fight(realm, band(100, troopIds), band(150, troopIds)).won).toBe(false);

    // Nine lines of heading come before the blows; each later line starts with its tick, which
    // `parseInt` reads up to the first character that is no digit.
    const ticks = outcome
      .reply()
      .contents.join('')
      .split('\r\n')
      .slice(9)
      .map((line) => Number.parseInt(line, 10));
    // Passes only if the ticks rise strictly: a repeated tick would be dropped by the set, and the
    // lengths would differ.
    expect(ticks).toEqual([...new Set(ticks)].sort((a, b) => a - b));
    expect(ticks.at(-1)).toBeLessThan(350);
  },
);

it("tells every unit's last count, however quickly the blows fall", () => {
  const lines = fight(sandbox.realms.seasoned, band(150), band(140)).reply().contents.join('').split('\r\n');
  const entries = (text = '') => text.split('|').map((entry) => entry.split('_'));
  // Later entries for an id overwrite earlier ones in the map, which leaves the last count told.
  const told = new Map(lines.slice(9).flatMap((line) => entries(line.split(':')[4]).map(([id, left]) => [id, left])));
  const units = lines.slice(6, 8).flatMap((line) => entries(line.split(':')[1]));
  // A unit that no line mentions must end with the count it started with.
  expect(units.map(([id, , , , start]) => told.get(id) ?? start)).toEqual(units.map((unit) => unit[5]));
});

it('costs troops, fills the hospital, and gives the loot, a captive and a report to ask for', () => {
  const { player, lord, army } = muster('刘备');
  const [stones, wounded] = [countItem(lord, 'qianghuashi'), troopsOf(lord).wounded[1] ?? 0];
  // The name holds `_` and `|`, which separate fields and entries in the report; they must come
  // out as spaces.
  const outcome = fight(lord.realm, army(), band(120, [1], '黑_山|贼'), {
    loot: { items: { qianghuashi: 2 } },
    captive: true,
  });

  expect(outcome.won).toBe(true);
  expect(troopsIn(army())).toBe(1800 - outcome.losses.attackers);
  expect(troopsOf(lord).wounded[1]).toBeGreaterThan(wounded);
  expect(countItem(lord, 'qianghuashi')).toBe(stones + 2);
  expect(outcome.captive?.name).toBe(outcome.defenders[0]?.units[0]?.name);

  const lines = present(player.ask('battle_getReportContent', outcome.keep(lord)).contents)
    .join('')
    .split('\r\n');
  expect([lines[5], lines[7]?.split(':')[0]]).toEqual(['0_qianghuashi_2', '0_黑 山 贼']);
  expect(player.ask('battle_getReportContent', 'gone').ok).not.toBe(OK_DEFAULT);
});

it('costs nothing in a friendly bout, which each party sees from his own side', () => {
  const [host, guest] = [muster('关羽'), muster('张飞')];
  // The guest is passed first and so attacks, though the bout is in the host's realm.
  const outcome = fight(host.lord.realm, guest.army(), host.army(), { friendly: true });
  expect([troopsIn(host.army()), troopsIn(guest.army())]).toEqual([1800, 1800]);
  const sides = [guest, host].map(({ lord }) => outcome.reply(lord).contents.join('').split('\r\n')[2]?.split('_')[1]);
  expect(sides).toEqual(['1', '0']);
});

it('gives a unit the edge of its legion, of its traits, of a skill for its troops and of buffs', () => {
  const { lord } = muster('黄忠');
  const [hero] = rosterOf(lord);
  if (!hero) throw new Error('A seasoned lord has heroes');
  updateHero(lord, hero, { skills: [] });
  // With no traits, skill or buff yet, this is the baseline to which the rest is added.
  const legion = edgeOf(lord, hero);
  expect(legion).toBeGreaterThan(0);
  const inAnyWeather = HeroSkillBean.create({ condId: 1, effectId: 1, level: 3 });
  updateHero(lord, hero, { skills: [inAnyWeather] });
  carrySkill(lord, hero, 1);
  addBuff(lord, { typeId: BuffConstants.PLAYER_INCREASE_ATTACK, seconds: 60, percent: 20 });
  // The trait gives 6, the lord skill 10 and the buff 20.
  expect(edgeOf(lord, hero)).toBeCloseTo(legion + 6 + 10 + 20);
  // With other troops the skill no longer applies, so its 10 drops out while the rest stays.
  updateHero(lord, hero, { troopId: 2 });
  expect(edgeOf(lord, hero)).toBeCloseTo(legion + 6 + 20);
});
