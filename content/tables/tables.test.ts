/*
 * Loads the generated tables through the game's own rule managers and checks what comes out. The
 * first group pins exact figures, the second checks two properties of play, and the last follows
 * names and ids from one table to another. Many checks collect the offenders into a list and
 * compare it with the expected one, so a failure shows which entries are wrong.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { BuildingConstants, present } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { EquipTypeManager } from '@/rules/equipment/EquipTypeManager';
import { initRules } from '@/rules/initRules';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { GameRuleManager } from '@/rules/tables/GameRuleManager';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { TechInfo } from '@/rules/tech/TechInfo';
import { TechTypeManager } from '@/rules/tech/TechTypeManager';
import { Properties } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { ITEMS } from './items';
import { upTo } from './rows';

/**
 * These are just handles to shared singletons; the tests may read rows from them once the hook
 * below has finished.
 */
const rules = GameRuleManager.instance;
const items = ItemTypeManager.instance;
const equipment = EquipTypeManager.instance;
const buildings = BuildingTypeManager.instance;
const techs = TechTypeManager.instance;
const troops = BarracksTypeManager.instance;

// The rules are initialised from the loaded tables, so loading has to finish first. Returning the
// promise makes vitest wait for both steps.
beforeAll(() => loadTables().then(initRules));

describe('the figures that the servers share', () => {
  test('table sizes', () => {
    // The getters are passed around without their object, so they have to work when called
    // detached from `rules`.
    const tables = [rules.getBuilding, rules.getTech, rules.getTroop, rules.getEquip, rules.getMall, rules.getExer];
    // Some sizes follow from the builders: 26 technologies of 30 levels make 780, 60 forging
    // recipes and 6 exchanges make 66, and 80 ladder stages with 60 plot stages make 140.
    expect(tables.map((table) => table().length)).toEqual([280, 780, 22, 70, 66, 140]);
  });

  test('buildings, technologies and troops', () => {
    expect(buildings.getRule(1, 1)).toMatchObject({ food: 250, copper: 300, cd: 110, designateMax: 3 });
    expect(buildings.getRule(1, 2)).toMatchObject({ food: 300, copper: 1200, cd: 280, effectNumber: 0 });
    expect(buildings.getRule(3, 1)).toMatchObject({ designateMax: 5000, effectNumber: 100 });
    expect(buildings.getRule(7, 1)?.cd).toBe(60);
    // Level 1 has no prerequisite because half a level rounds down to 0.
    expect(techs.getRule(1, 1)).toMatchObject({ copper: 50, cd: 300, funcValue: 2, needpoint: 140, prepose: '' });
    expect(techs.getRule(1, 2)).toMatchObject({ copper: 100, cd: 600, funcValue: 4, needpoint: 560 });
    // Level 10 is 8 levels past the gentle start, so the price is 50 * 10 + 20,000 * (8 / 8) ** 3
    // = 20,500.
    expect(techs.getRule(9, 10)?.copper).toBe(20_500);
    // Troop 1 has strength 1, so it shows the infantry's base figures unscaled.
    expect(troops.getTroopData(1)).toMatchObject({ name: '步兵', attack: 100, defend: 80, hp: 100, moveSpeed: 100 });
    expect(troops.getTroopData(1)).toMatchObject({ time: 25, copper: 20, food: 100, buildingLevel: 1, aimHit: false });
  });

  test('items and equipment', () => {
    expect(items.getType('binghun')).toMatchObject({ name: '兵魂', bagType: 3, sort: 386, gold: 0 });
    expect(items.getType('yaoyiling')).toMatchObject({ name: '征役令', bagType: 1, sort: 100, gold: 200 });
    // This buff has a percentage of 0, so its text must carry no percent figure.
    expect(items.getType('yaoyiling')?.des).toBe('使用后，增加3个建筑队列，效果持续1天。');
    // Comparing with a filled array pins the number of these items as well as their price.
    expect([...items.getSpeedupItems(), ...items.getProduceItems()].map(({ gold }) => gold)).toEqual(Array(8).fill(0));
    expect(['equip1', 'equip61', 'equip70'].map((id) => equipment.getType(id)?.flagLv)).toEqual([20, 15, 1]);
  });

  test.each([
    [1, 10_000, 0, 'shougu×10 wumu×5'],
    [4, 10_000, 0, 'pige×5 wumu×5'],
    [7, 20_000, 0, 'jingtiekuang×5 equip2×2'],
    [43, 20_000, 0, 'zijinkuang×10 wujinkuang×15 equip38×3'],
    [55, 20_000, 0, 'jinjiebaoshi×100 equip50×3'],
    [56, 0, 1000, 'jinjiebaoshi×100 equip46×3'],
    [73, 100, 0, 'gaojijiaochangling×15'],
  ])('recipe %i', (id, copper, gold, needs) => {
    // The rows cover the first set with both material choices, a later set with two pieces, the
    // usual three pieces, the recipe paid in gold and an exchange.
    const recipe = rules.getMall().find((candidate) => candidate.id === id);
    // Items come before equipment, in the order of the recipe, so the expected text depends on
    // that order.
    const lines = [
      ...present(recipe?.needItems).map((need) => `${need.itemId}×${need.count}`),
      ...present(recipe?.needEquips).map((need) => `${need.id}×${need.value}`),
    ];
    // An id that is not found leaves copper and gold undefined, which fails here.
    expect([recipe?.copper, recipe?.gold, lines.join(' ')]).toEqual([copper, gold, needs]);
  });
});

describe('play', () => {
  test('the first three levels of every building finish for free', () => {
    const early = rules.getBuilding().filter(({ level }) => level <= 3);
    // Checking the largest time covers all the early levels at once.
    expect(Math.max(...early.map(({ cd }) => cd))).toBeLessThanOrEqual(BuildingConstants.FreeTime);
  });

  test('advancing leads to a stronger piece for the same slot', () => {
    for (const { changeBean, part, attackAdd, defendAdd } of rules.getEquip().filter((type) => type.changeBean)) {
      const next = equipment.getType(changeBean?.afterChangeId);
      // A target that does not exist gives undefined here and fails too.
      expect(next?.part).toBe(part);
      // Attack and defence are added up, so a piece may lose some of one if it gains more of the
      // other.
      expect(next && next.attackAdd + next.defendAdd).toBeGreaterThan(attackAdd + defendAdd);
    }
  });
});

describe('references between tables', () => {
  test('every item that is named exists, once', () => {
    // Each value is a comma-separated list of item ids, split below.
    const groups = [...(Properties.instance.getData('properties_item')?.values() ?? [])];
    const named = [
      ...present(groups).flatMap((group) => group.split(',')),
      ...Object.keys(JsonLoad.instance.getData('itemget')?.item ?? {}),
      ...rules.getMall().flatMap(({ itemId }) => itemId ?? []),
      ...[...rules.getMall(), ...rules.getEquip().map(({ changeBean }) => changeBean)]
        .flatMap((rule) => present(rule?.needItems))
        .map(({ itemId }) => itemId),
      ...ITEMS.flatMap(({ effect }) => (effect.kind === 'chest' ? Object.keys(effect.contents.items ?? {}) : [])),
    ];
    // One name is knowingly left without an item. The list keeps repeats, so a second mention of
    // it would fail as well.
    expect(named.filter((id) => !items.getType(id))).toEqual(['qianggongfu']);
    expect(items.getAttackItems()).toEqual([]);
    // A set drops duplicates, so a smaller size means that two items share an id.
    expect(new Set(ITEMS.map(({ id }) => id)).size).toBe(ITEMS.length);
  });

  test('every piece of a recipe exists', () => {
    // Gathers both what a recipe makes and what it consumes. Exchanges make no equipment, so their
    // missing piece has to drop out before the lookup.
    const named = rules
      .getMall()
      .flatMap(({ equipId, needEquips }) => present([equipId, ...present(needEquips).map(({ id }) => id)]));
    expect(named.filter((id) => !equipment.getType(id))).toEqual([]);
  });

  test('a feature is unlocked by the stage that its text names', () => {
    const features = Object.values(JsonLoad.instance.getData('openfunction') ?? {}).filter(({ openName }) => openName);
    // A stage that is not found becomes undefined and then differs from the name in the text.
    const stages = features.map(({ openValue }) => rules.getExer().find(({ exerId }) => exerId === openValue)?.name);
    // Without this count, an empty feature list would make the next comparison pass with nothing
    // checked.
    expect(stages).toHaveLength(7);
    expect(stages).toEqual(features.map(({ openName }) => openName));
  });

  test('the barracks vocabulary agrees with the troop rules', () => {
    const info = BarracksInfo.instance;
    for (const id of info.getTiers().flat()) {
      // The default stands in for an unknown troop, whose undefined type then has to fail the last
      // check.
      const { buildingType = 0, type } = troops.getTroopData(id) ?? {};
      expect(info.getBuildingTypeOfTroop(id)).toBe(buildingType);
      expect(info.getTroopIdsOfBuilding(buildingType)).toContain(id);
      expect(info.getTroopTypesOfBuilding(buildingType)).toContain(type);
    }
  });

  test('every plot has a place, and the second barracks none', () => {
    const placed = (position: number) => BuildingInfo.instance.getBuildingPosition(position);
    // Lists the positions without a place; of the negative ones, -3 must be the sole gap.
    expect([-4, -3, -2, -1, 0, ...upTo(36)].filter((position) => !placed(position))).toEqual([-3]);
    expect(placed(36)).toEqual({ x: 720, y: -1152 });
    // The mask covers plots 9 to 36, each once and in order.
    expect(BuildingInfo.instance.getCloudMask().flat()).toEqual(upTo(36).slice(8));
  });

  test('everything has its texts', () => {
    const info = BuildingInfo.instance;
    const shown = [
      ...upTo(7).flatMap((type) => [info.getName(type), info.getDescription(type), info.getEffectName2(type)]),
      ...upTo(26).flatMap((type) => [TechInfo.instance.getName(type), TechInfo.instance.getDescription(type)]),
      ...upTo(22).flatMap((id) => [troops.getTroopType(id)?.name, troops.getTroopType(id)?.desc]),
      ...[...rules.getItme(), ...rules.getEquip(), ...rules.getExer()].flatMap(({ name, desc }) => [name, desc]),
    ];
    // Searching for 'undefined' catches texts built from a template whose value was missing.
    expect(shown.filter((text) => !text || text.includes('undefined'))).toEqual([]);
  });
});
