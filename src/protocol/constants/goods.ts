/** In a list of rewards, a resource has its kind where an item has its id and its icon. */
export const ResourceConstants = {
  TYPE_COPPER: 1,
  TYPE_FOOD: 2,
  TYPE_SILVER: 3,
  TYPE_GOLD: 4,
  TYPE_LEGIONMOENY: 5,
  TYPE_TECH: 'tech',
  TYPE_PEOPLE: 'people',
  TYPE_EXP: 'exp',
  /** Merit (战功), which records have as `prestige`. */
  TYPE_CONTRIBUTION: 'contribution',
  /** Renown (声望), which records have as `honor`. */
  TYPE_HONOR: 'prestige',

  /** So much silver is worth one gold. */
  GOLD_BUY_SILVER: 10,
  DAY_BUY_RATE: 100,
  MIN_RES_PLAYER: 100,
} as const;

/** The `bagType` of an item kind, and the ids of a few items. */
export const ItemConstants = {
  TYPE_BAOWU: 1,
  TYPE_SPEED: 2,
  TYPE_PRODUCE: 3,
  TYPE_CHEST: 4,
  TYPE_QUEST: 5,
  TYPE_EQUIP: 6,

  SUB_LOYALTY_ITEM: 'jiangzhongdan',
  QIANGGONG_ITEM: 'qianggongfu',
  COPPER_ITEM: 'tongqianbao2',
  FOOD_ITEM: 'daliangshibao',
  GOLD_ITEM: '8jinbilibao',
  EXP_ITEM: 'exp',
  QIANSANLING_ITEM: 'qiansanling',
} as const;

/** The parts and qualities of equipment, and the stone that strengthens it. */
export const EquipConstants = {
  PART_EQUIP_1: 1,
  PART_EQUIP_2: 2,
  PART_EQUIP_3: 3,
  PART_EQUIP_4: 4,
  PART_EQUIP_5: 5,

  EQUIP_QUALITY_1: 1,
  EQUIP_QUALITY_2: 2,
  EQUIP_QUALITY_3: 3,
  EQUIP_QUALITY_4: 4,

  STRENGTH_EQUIP_ITEM: 'qianghuashi',
} as const;

/** The kinds of resource point, by what they produce. */
export const MypConstants = {
  TYPE_COPPER: 1,
  TYPE_FOOD: 2,
  TYPE_TECH: 3,
  TYPE_QIANGHUASHI: 4,
  TYPE_PIGE: 5,
  TYPE_SHOUGU: 6,
  TYPE_JINGTIEKUANG: 7,
  TYPE_BAIYINKUANG: 8,
  TYPE_WUJINKUANG: 9,
  TYPE_ZIJINKUANG: 10,
  TYPE_WUMU: 11,
} as const;
