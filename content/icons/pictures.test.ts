/*
 * Checks that the ids the game uses have icons among the assets on disk, and that no two items or
 * pieces of equipment are drawn alike. Most expected ids come from the tables and protocol
 * constants, so a new entry there calls for a picture without a change here. The first check looks
 * at paths only, and needs the icons to have been written beforehand; the second draws in memory
 * and compares the strings.
 */
import { describe, expect, it } from 'vitest';
import {
  BattleConstants,
  BuffConstants,
  CityConstants,
  HeroConstants,
  ResourceConstants,
  TechConstants,
} from '@/protocol';
import { diskAssets } from '@/rules/loadTablesFromDisk';
import { EQUIPMENT } from '../tables/equipment';
import { FAMOUS_HEROES, ORDINARY_PORTRAITS, ROLES } from '../tables/heroes';
import { ITEMS } from '../tables/items';
import { LORD_SKILLS } from '../tables/lordSkills';
import { upTo } from '../tables/rows';
import { TROOPS } from '../tables/troops';
import { NATIONS } from '../world/nations';
import { equipmentIcon } from './equipment';
import { itemIcon } from './items';

/**
 * The pattern is tried on the constant's name, but its value is returned, since the value is what
 * icon paths carry.
 */
const valuesOf = (table: object, name: RegExp): unknown[] =>
  Object.entries(table).flatMap(([key, value]) => (name.test(key) ? [value] : []));

/**
 * Portraits are nested by an outer key and then by role, with lists at the bottom; both levels are
 * flattened into one list.
 */
const ordinaryPortraits = Object.values(ORDINARY_PORTRAITS).flatMap((byRole) => Object.values(byRole).flat());
const STAND_INS = [168, 297, 298, 299, 323];

/**
 * Each prefix in a row is paired with each id, so the row for player heads, with four prefixes and
 * six ids, asks for 24 pictures.
 */
const EXPECTED: [prefixes: string[], ids: unknown[]][] = [
  [['hero_icon/'], [...ordinaryPortraits, ...FAMOUS_HEROES.map((hero) => hero.portrait), ...STAND_INS]],
  [['player_head/nan_', 'player_head/nv_', 'player_half/nan_', 'player_half/nv_'], upTo(6)],
  [['hero/head_', 'hero/city_box_', 'hero/fight_box_'], valuesOf(HeroConstants, /^QUALITY_LEVEL_/)],
  [['hero/type_'], Object.values(ROLES).map((role) => role.jobTroop)],
  [['item_icon/'], ITEMS.map((item) => item.icon)],
  [['equip_icon/'], EQUIPMENT.map((piece) => piece.id)],
  [['equip/head_'], EQUIPMENT.map((piece) => piece.quality)],
  [['money_icon/'], valuesOf(ResourceConstants, /^TYPE_/)],
  [['skill/'], LORD_SKILLS.map((skill) => skill.id)],
  [['tech/'], upTo(TechConstants.MAX_TECH_ID)],
  [['troop_icon/', 'bingzhong_icon/', 'bingzhong_half_icon/'], TROOPS.map((troop) => troop.id)],
  [
    ['guojia_icon/', 'city_icon/flag_', 'create_nation_icon/normal_', 'create_nation_icon/selected_'],
    NATIONS.map((nation) => nation.id),
  ],
  [['buff_half/'], valuesOf(BuffConstants, /^(FIEF|PLAYER)_/)],
  [['city_icon/city_effect_'], valuesOf(CityConstants, /^EFFECT_TYPE_/)],
  [['fighttype/'], valuesOf(BattleConstants, /^TYPE_BATTLE_/)],
  [['battletarget_icon/'], upTo(8)],
  [['vip_icon/'], upTo(10)],
  [['weather/'], [0, ...upTo(6)]],
  [['arraylist_icon/'], [0, ...upTo(3)]],
  [['recharge/gold_'], [0, ...upTo(5)]],
];

describe('the pictures of game things', () => {
  it.each(EXPECTED)('%j has one for every id', async (prefixes, ids) => {
    await diskAssets.load();
    const paths = prefixes.flatMap((prefix) => ids.map((id) => `icon/${prefix}${id}`));
    // Guards against a check of nothing: if a constant were renamed so that a pattern matched
    // none, the list of missing paths would be empty and the test would pass.
    expect(paths).not.toHaveLength(0);
    // Comparing the missing paths with an empty list makes a failure name them.
    expect(paths.filter((path) => !diskAssets.has(path))).toEqual([]);
  });

  it('tell every item and every piece of equipment from the others', () => {
    // Items come before equipment here and in the drawings below. The order must agree, because an
    // index into one is used on the other.
    const things = [...ITEMS, ...EQUIPMENT];
    const drawings = [...ITEMS.map(itemIcon), ...EQUIPMENT.map(equipmentIcon)];
    // `indexOf` finds the first equal drawing, so only a later copy differs from its own index.
    // With drawings A, B, A the third has index 2 but is found at 0, and its id is reported.
    expect(things.filter((_, index) => drawings.indexOf(drawings[index] ?? '') !== index).map(({ id }) => id)).toEqual(
      [],
    );
  });
});
