/*
 * Builds up a lord far into the game. His estate is developed first, then come his profile, his
 * officers with their equipment, his captives, loose pieces of equipment and last a large grant of
 * goods and troops. The tables of items and equipment decide what he owns, so new items reach his
 * bag by themselves.
 */
import { equipId, PARTS_PER_SET } from '../../content/tables/equipment';
import { ITEMS } from '../../content/tables/items';
import { upTo } from '../../content/tables/rows';
import type { Lord } from '../core';
import { addCaptive, addPaidGold, addPiece, createHero, grant, type HeroOrder, updateProfile } from '../model';
import { develop, enlist } from './estate';

/** His hall is then at 15, which opens the last features. */
const LEVEL = 35;

/** `set` is the set of equipment that the hero wears. */
const OFFICERS: readonly (HeroOrder & { set?: number })[] = [
  { name: '赵云', level: 34, troopId: 4, set: 7 },
  { name: '黄忠', level: 33, troopId: 7, set: 6 },
  { name: '张飞', level: 32, troopId: 3, set: 5 },
  { name: '法正', level: 30, troopId: 8, set: 4 },
  { name: '魏延', level: 40, troopId: 3 },
  { name: '孙尚香', level: 28 },
  { name: '马岱', level: 25 },
  { quality: 3, role: 'infantry', level: 22 },
  { quality: 2, role: 'cavalry', level: 18 },
  { quality: 2, role: 'archer', level: 15 },
  { quality: 1, role: 'infantry', level: 10 },
  { quality: 1, role: 'strategist', level: 5 },
];

const CAPTIVES: readonly HeroOrder[] = [
  { name: '纪灵', level: 20 },
  { quality: 3, level: 16 },
];

/**
 * One piece for every part of the set.
 */
const piecesOfSet = (set: number) => upTo(PARTS_PER_SET).map((part) => equipId(set, part));

/** The client has no screen that takes these. */
const USELESS = [
  ...['huoxuedan', 'xiaohuandan', 'dahuandan', 'jingdan', 'chujixingjunling', 'zhongjixingjunling', 'gaojixingjunling'],
  ...['xingjunling', 'qianfengling', 'qiansanling', 'jiangzhongdan', 'qiangguanling'],
];

/**
 * Ten of each item and 200 of each material, leaving out those whose id starts with "vip" and the
 * useless ones.
 */
function fullBag() {
  const stocked = ITEMS.filter(({ id }) => !id.startsWith('vip') && !USELESS.includes(id));
  return Object.fromEntries(stocked.map(({ id, effect }) => [id, effect.kind === 'material' ? 200 : 10]));
}

/** A lord for whom every feature is open, with something to use in each and no queue running. */
export function seedSeasoned(lord: Lord): void {
  develop(lord, LEVEL);
  // The nation must be set before he is put in a legion, which is looked up by it.
  updateProfile(lord, { nationId: 1, currExp: 9000 });
  addPaidGold(lord, 300);
  // `set` is split off, so that `enlist` gets only the order for the hero.
  for (const { set, ...order } of OFFICERS) {
    enlist(lord, order, (heroId) => {
      // Runs once the hero has an id, which the pieces need to be worn by him. They have the level
      // of their set's number: set 7 comes at level 7. Officers without a set get none.
      for (const id of set ? piecesOfSet(set) : []) addPiece(lord, id, { heroId, level: set });
    });
  }
  for (const order of CAPTIVES) addCaptive(lord, createHero(lord.realm, order));
  // Spare pieces that no hero wears: two full sets of the first kind, which gives duplicates, and
  // one each of the next three.
  for (const id of [1, 1, 2, 3, 4].flatMap(piecesOfSet)) addPiece(lord, id);
  grant(lord, {
    copper: 2_000_000,
    food: 3_000_000,
    silver: 20_000,
    gold: 20_000,
    tech: 60_000,
    items: fullBag(),
    troops: { 1: 3000, 2: 2000, 3: 1500, 4: 1500, 5: 2000, 6: 1000, 7: 1500, 8: 1000 },
  });
}
