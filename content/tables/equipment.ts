/*
 * Crosses the equipment sets with the five parts to make one piece for each pair, then lays the
 * pieces out as rule rows. A part supplies the kinds of bonus and their full size, and a set
 * supplies the names, the requirements and the might that scales those bonuses. Sets and parts are
 * identified by position, counted from 1, and ids, upgrade targets and rows all rest on that
 * numbering.
 */
import type { EquipRow } from '@/rules/tables/EquipRuleData';
import { cells } from './rows';

type EquipBonuses = Record<'attack' | 'defend' | 'hp' | 'power' | 'intelli' | 'manage', number>;

/** The five parts in order, each with its bonuses at a might of 100. */
const PARTS: readonly { use: string; bonuses: Partial<EquipBonuses> }[] = [
  { use: '可提升部队攻击与武将武力', bonuses: { attack: 360, power: 40 } },
  { use: '可提升部队防御与武将统率', bonuses: { defend: 330, manage: 40 } },
  { use: '可提升部队生命与防御', bonuses: { hp: 60, defend: 80 } },
  { use: '可提升部队防御与生命', bonuses: { defend: 130, hp: 40 } },
  { use: '可提升部队攻击与武将智力', bonuses: { attack: 160, intelli: 40 } },
];

export const PARTS_PER_SET = PARTS.length;

/**
 * What the five pieces of a set have in common. `names` holds one name per part, separated by
 * single spaces and in the order of PARTS, because it is split by position; a missing name becomes
 * an empty string.
 */
interface EquipSet {
  /** Weapon, armour, helmet, leg guards and ring. */
  names: string;
  lore: string;
  quality: number;
  requireLevel: number;
  /**
   * A percentage of the bonuses in PARTS; 100 gives them in full.
   */
  might: number;
  /** The strengthening level from which a piece is paid for in gold, where it is not the usual one. */
  flagLv?: number;
  /**
   * `toSet` is a set number from 1, not an array index, and `gems` counts the `jinjiebaoshi`
   * needed.
   */
  advance?: { toSet: number; rate: number; gems: number };
}

const set = (names: string, lore: string, quality: number, requireLevel: number, might: number): EquipSet => ({
  names,
  lore,
  quality,
  requireLevel,
  might,
});

/**
 * Copies the set rather than changing it, so it can wrap a call to `set` directly.
 */
const advancing = (toSet: number, rate: number, gems: number, from: EquipSet): EquipSet => ({
  ...from,
  advance: { toSet, rate, gems },
});

/**
 * The order is the numbering. Inserting a set in the middle changes the ids of all later pieces
 * and makes each `toSet` beyond that point refer to the wrong set. Sets 11 and 12 skip ahead to 13
 * and 14, so a target need not be the next set.
 */
const SETS: readonly EquipSet[] = [
  set('乌木枪 皮甲 皮盔 皮护腿 兽骨戒', '乡勇自备的粗陋行头', 1, 1, 5),
  set('环首刀 铁札甲 铁盔 铁护腿 铁指环', '郡兵常用的制式军备', 2, 5, 9),
  advancing(4, 100, 5, set('精铁戟 精铁铠 精铁盔 精铁胫甲 精铁戒', '以精铁反复锻打而成', 2, 10, 14)),
  advancing(5, 95, 10, set('亮银枪 亮银铠 亮银盔 亮银胫甲 白银戒', '银光耀目，为军中骁将所爱', 3, 15, 20)),
  advancing(6, 90, 15, set('乌金斧 乌金铠 乌金盔 乌金胫甲 乌金戒', '乌金所铸，沉重而坚不可摧', 3, 20, 26)),
  advancing(7, 85, 20, set('紫电剑 紫金铠 紫金冠 紫金胫甲 紫金戒', '紫气隐现，非名匠不能成', 4, 25, 33)),
  advancing(8, 80, 30, set('虎贲刀 虎贲铠 虎贲盔 虎贲胫甲 虎睛戒', '天子亲军虎贲郎所用', 4, 30, 40)),
  advancing(9, 75, 40, set('鹰扬弓 鹰扬铠 鹰翎盔 鹰扬胫甲 鹰目戒', '赐予扬威边塞的将军', 4, 35, 48)),
  advancing(10, 70, 50, set('破军矛 破军铠 破军盔 破军胫甲 破军戒', '应北斗破军之星，所向披靡', 5, 40, 56)),
  set('七星宝刀 七星宝铠 七星宝冠 七星胫甲 七星戒', '上嵌七宝，光射斗牛', 5, 45, 65),
  advancing(13, 60, 120, set('白虎戟 白虎战铠 白虎战盔 白虎胫甲 白虎戒', '铸有西方白虎之形，主杀伐', 6, 50, 74)),
  advancing(14, 50, 200, set('朱雀剑 朱雀羽铠 朱雀羽冠 朱雀胫甲 朱雀戒', '淬以南方离火，赤焰不熄', 6, 55, 82)),
  { ...set('麒麟神枪 麒麟神铠 麒麟神盔 麒麟胫甲 麒麟戒', '麒麟现世，得之者可定一方', 7, 60, 91), flagLv: 15 },
  { ...set('应龙神剑 应龙神铠 应龙神冠 应龙胫甲 应龙戒', '相传应龙助黄帝平定天下', 7, 60, 100), flagLv: 1 },
];

export interface Equipment {
  /** Also the name of its icon. */
  id: string;
  name: string;
  desc: string;
  /** From 1; the five pieces of a set share their material and look. */
  set: number;
  /** 1 weapon, 2 armour, 3 helmet, 4 leg guards, 5 ring. */
  part: number;
  quality: number;
  requireLevel: number;
  bonuses: EquipBonuses;
  flagLv?: number;
  advance?: { into: string; rate: number; gems: number };
}

/**
 * Numbers pieces set by set: set 3, part 2 is (3 - 1) * 5 + 2, hence `equip12`. Changing the
 * number of parts would renumber every set after the first.
 */
export function equipId(setNumber: number, part: number): string {
  return `equip${(setNumber - 1) * PARTS_PER_SET + part}`;
}

/**
 * Fills the bonuses that a part lacks with 0 and rounds the others up, so a small might never
 * erases one: defend 330 at might 9 is 29.7, which becomes 30.
 */
function scaled(bonuses: Partial<EquipBonuses>, might: number): EquipBonuses {
  const of = (key: keyof EquipBonuses) => Math.ceil(((bonuses[key] ?? 0) * might) / 100);
  return {
    attack: of('attack'),
    defend: of('defend'),
    hp: of('hp'),
    power: of('power'),
    intelli: of('intelli'),
    manage: of('manage'),
  };
}

/**
 * An upgrade keeps the part: `equip11`, the weapon of set 3, turns into `equip16`, the weapon of
 * set 4.
 */
export const EQUIPMENT: readonly Equipment[] = SETS.flatMap(({ names, lore, might, advance, ...rest }, setIndex) =>
  PARTS.map(({ use, bonuses }, partIndex) => ({
    ...rest,
    id: equipId(setIndex + 1, partIndex + 1),
    name: names.split(' ')[partIndex] ?? '',
    desc: `${lore}。佩戴后${use}。`,
    set: setIndex + 1,
    part: partIndex + 1,
    bonuses: scaled(bonuses, might),
    advance: advance && { into: equipId(advance.toSet, partIndex + 1), rate: advance.rate, gems: advance.gems },
  })),
);

/**
 * `-flagLv` and `change` are undefined for pieces whose set lacks them.
 */
export function equipRows(): EquipRow[] {
  return EQUIPMENT.map(({ bonuses, flagLv, advance, ...piece }) => ({
    ...cells({
      '-id': piece.id,
      '-name': piece.name,
      '-icon': piece.id,
      '-funcDesc': piece.desc,
      '-part': piece.part,
      '-quality': piece.quality,
      '-initLevel': 0,
      '-requireLevel': piece.requireLevel,
      '-attack': bonuses.attack,
      '-defend': bonuses.defend,
      '-hp': bonuses.hp,
      '-power': bonuses.power,
      '-intelli': bonuses.intelli,
      '-manage': bonuses.manage,
    }),
    '-flagLv': flagLv?.toString(),
    change: advance && {
      ...cells({ '-changeEquipId': advance.into, '-rate': advance.rate }),
      needItem: [cells({ '-item': 'jinjiebaoshi', '-count': advance.gems })],
    },
  }));
}
