/** The measures of the world map and the kinds of its cells. */
export const FieldConstant = {
  /** Cells along each side. */
  MAP_SIZE: 282,
  /** The troop speed at which a march takes exactly its nominal time. */
  UNIT_SPEED: 100,
  UNIT_STEP: 1000,
  DISTANCE_PER_UNIT: 6000,
  CLIENT_VIEW_RADIUS: 50,

  TYPE_FLAT: 0,
  TENT1: 7,
  TENT2: 8,
  TYPE_CITY: 9,
  TYPE_CITYMAP: 999,

  LEVEL1: 4,
  LEVEL2: 8,
  HIGHEST_LEVEL: 10,
  COLLECT_FIELD_LIMIT: 10,
  RESOURCE_ADD_PER_BY_FIELD_EACH_LEVEL: 3,
  OWN_RESOURCE_POINT_MAX_HOURS: 3,
} as const;

/** The statuses and limits of a fief, and the items that move it. */
export const FiefConstants = {
  STATUS_FIEF_NORMAL: 0,
  STATUS_FIEF_WAR_FREE: 1,
  STATUS_FIEF_FRESH_MAN: 2,

  MOVE_FIEF_ITEM: 'qianfengling',
  ADV_MOVE_FIEF_ITEM: 'gaojiqianfengling',
  CHANGE_NAME_MIN_WORD_NUM: 1,
  CHANGE_NAME_MAX_WORD_NUM: 5,
  ENEMY_FIEF_PAGE_SIZE: 8,
} as const;

/** The kinds of cell on a siege map, and its two sides. */
export const CityMapConstants = {
  FRAM: 1,
  BIG_FRAM: 2,
  FOREST: 3,
  BIG_FOREST: 4,
  YELLOW1: 5,
  YELLOW2: 6,
  YELLOW3: 7,
  YELLOW4: 8,
  CITY: 9,
  GOLD_DEPOSITS: 12,
  IRON_DEPOSITS: 13,
  COAL_DEPOSITS: 14,
  BLOCK: 18,
  RANOM: 19,
  CAMP1: 20,
  CAMP2: 21,
  BORN: 22,

  BLUE_POINT: 1,
  RED_POINT: 2,
} as const;
