/*
 * Exercises the sandbox's model through its index, from the tutorial's starting state to
 * production, payment, items, troops and experience. Each test calls `start` for a sandbox of its
 * own, so nothing spent or gained in one reaches another. The clock starts from a fixed instant,
 * and tests about output move it forward by hand. Expected values are mostly worked out from a
 * reading taken before the action, so that they hold whatever the starting stock is.
 */
import { expect, onTestFinished, test } from 'vitest';
import { BuffConstants, BuildingConstants, ExceptionCode, OK_DEFAULT, present } from '@/protocol';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { texts } from '@/rules/text';
import { HOUR_MS } from '@/rules/time';
import { Clock, startSandbox } from '../index';
import * as model from './index';

const { ADDED, UPDATED, REMOVED } = model;

async function start() {
  const sandbox = await startSandbox({ clock: new Clock(() => Date.UTC(2026, 0, 1)) });
  // Registered before anything else can fail, so the sandbox is stopped even when a test does not
  // pass.
  onTestFinished(sandbox.stop);
  const player = sandbox.play('刘备');
  const novice = sandbox.realms.novice.createLord({ name: '新人', account: 'novice' });
  return { sandbox, player, lord: player.lord, novice };
}

/**
 * Checks the code along with the message; a plain string given to `toThrow` would compare the
 * message alone.
 */
const refusal = (message: string, code: number) => expect.objectContaining({ message, code });

test('a novice has what the tutorial expects', async () => {
  const { sandbox, novice } = await start();
  const [fief] = present(sandbox.site.snapshot(novice).fiefs);
  const locks = present(fief?.buildings).flatMap(({ t8 }) => t8 ?? []);
  expect([8, 9, 12].map((plot) => model.buildingAt(novice, plot).t8)).toEqual([undefined, '3001', '3004']);
  // One `t8` may hold several ids parted by commas, hence the join and split. The ids must run
  // from 3001 to 3060 in order, with no gap or repeat.
  expect(locks.join().split(',')).toEqual(Array.from({ length: 60 }, (_, index) => String(3001 + index)));
  expect(fief?.heros).toMatchObject([{ level: 20, currTroop: 0, fiefId: novice.id }]);
});

test('a seasoned lord has every feature open, room to grow, and answers on arrival', async () => {
  const { sandbox, player, lord } = await start();
  for (const { openType, openValue } of Object.values(JsonLoad.instance.getData('openfunction') ?? {})) {
    // Type 1 is measured by the level of the hall, the others by the last stage passed, which is
    // one before `nextStage`.
    expect(openType === 1 ? model.hallLevel(lord) : model.ladderOf(lord).nextStage - 1).toBeGreaterThanOrEqual(
      openValue,
    );
  }
  const { usedPeople, maxPeople, food, foodMax, techNum, techMax } = model.resourcesOf(lord);
  expect([usedPeople < maxPeople, food < foodMax, techNum < techMax]).toEqual([true, true, true]);
  const t = texts('skilleffect');
  for (const { skills } of model.heroesOf(lord)) {
    // The spread splits the string into five single digits, one for each skill in order.
    expect(present(skills).map(({ condId }) => t(`skill.id.${condId}.weather`))).toEqual([...'02146']);
  }
  for (const name of [
    'tech_alltechInfo',
    'hero_getHeroSkillList',
    'hero_getHeroUpLevelData',
    'hero_getOffLine',
  ] as const) {
    expect(player.ask(name).ok).toBe(OK_DEFAULT);
  }
  expect(player.ask('weather_getWeather').nextTime).toBeGreaterThan(sandbox.clock.now());
});

test('output follows a prolonged buff to its end, and stops at the cap', async () => {
  const { sandbox, novice } = await start();
  // Built before the reading below, so that `hourCopper` already includes its output.
  model.putBuilding(novice, 1, { type: BuildingConstants.HOUSES_BUILDING_TYPE, level: 1 });
  const { copper, hourCopper, copperMax } = model.resourcesOf(novice);
  const buff = { typeId: BuffConstants.FIEF_INCREASE_COPPER_PRODUCE, seconds: 3600, percent: 50 };
  model.addBuff(novice, buff);
  // The second buff adds an hour, not another 50 percent. Of the three hours that pass, two yield
  // 1.5 times the output and one the plain amount: four hours' worth in all.
  model.addBuff(novice, buff);
  sandbox.clock.advance(3 * HOUR_MS);
  expect(model.resourcesOf(novice)).toMatchObject({ copper: copper + (2 * 1.5 + 1) * hourCopper, hourCopper });
  sandbox.clock.advance(200 * HOUR_MS);
  // The cap stops production only: what is earned still goes on top of a full store.
  model.earn(novice, { copper: 5 });
  expect(model.resourcesOf(novice).copper).toBe(copperMax + 5);
});

test('a cost is paid whole or not at all', async () => {
  const { lord } = await start();
  // Each refused cost below must leave this unchanged, including the one copper that the lord
  // could afford.
  const before = model.resourcesOf(lord);
  expect(() => model.pay(lord, { copper: 1, gold: 1e9 })).toThrow(refusal('黄金不足', ExceptionCode.GOLD_NOT_ENOUGH));
  expect(() => model.pay(lord, { copper: 1, items: { yuxi: 99 } })).toThrow('玉玺不足');
  expect(() => model.pay(lord, { gold: -1 })).toThrow('数量有误');
  expect(model.resourcesOf(lord)).toEqual(before);
});

test('buying and using pays only for what the bag lacks', async () => {
  const { player, lord } = await start();
  const { gold } = model.resourcesOf(lord);
  // Uses up the whole stock and buys the two that are missing, for 100 gold together. The bought
  // ones cause no item update; the bag just reports that it is empty.
  model.takeOrBuy(lord, 'huoyaotong', model.countItem(lord, 'huoyaotong') + 2);
  model.addItem(lord, 'huoyaotong');
  model.addItem(lord, 'huoyaotong');
  expect(model.resourcesOf(lord).gold).toBe(gold - 100);
  const changes = player.pushed('PlayerItemUpdate').map(({ updateType, item }) => [updateType, item?.count]);
  expect(changes).toEqual([
    [REMOVED, 0],
    [ADDED, 1],
    [UPDATED, 2],
  ]);
});

test('no soldier or piece is lost when a hero changes troops or leaves', async () => {
  const { lord } = await start();
  // Picks a hero who wears a piece, so that his removal also has to take it off him.
  const hero = model.heroOf(lord, model.piecesOf(lord)[0]?.heroId ?? 0);
  const { usedPeople } = model.resourcesOf(lord);
  expect(() => model.assignTroops(lord, hero, 9, 1)).toThrow('空闲士兵不足');
  expect(() => model.assignTroops(lord, hero, 1, model.troopLimit(lord, hero) + 1)).toThrow('超出武将带兵上限');
  model.assignTroops(lord, hero, 1, 500);
  // Going from 500 to 300 must release 200 soldiers, and the removal the other 300, or the count
  // of people would differ at the end.
  model.assignTroops(lord, hero, 1, 300);
  model.removeHero(lord, hero);
  expect(model.resourcesOf(lord).usedPeople).toBe(usedPeople);
  expect(model.wornBy(lord, hero.id)).toEqual([]);
});

test('experience raises a lord by several levels with their gifts, and a hero no higher than him', async () => {
  const { novice } = await start();
  const { copper } = model.resourcesOf(novice);
  // Enough for levels 1 and 2 with 7 to spare, so the lord should stand at level 3 with 7 points.
  const exp = model.lordExpFor(1) + model.lordExpFor(2) + 7;
  // The default value is evaluated only if no hero was granted, and then fails the test at once.
  const [hero = expect.unreachable()] = model.grant(novice, { exp, heroes: [{ quality: 2 }] });
  model.addHeroExp(novice, hero, 1e6);
  expect(model.playerCard(novice)).toMatchObject({ level: 3, currExp: 7 });
  expect(model.resourcesOf(novice).copper).toBe(copper + 5000);
  // The million points stop at the lord's level 3, with the bar for the next level full.
  expect(hero).toMatchObject({ level: 3, remainPoint: 2, currExp: hero.needExp });
});
