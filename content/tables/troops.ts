/*
 * Derives the rows of the troop table from five arms and a list of troops. Each troop names an arm
 * and a strength; the arm's combat values and costs are multiplied by that strength, while speed,
 * range and critical rate stay as they are. An unlock level decides whether a troop belongs to a
 * building at all.
 */
import { BuildingConstants, TroopConstants } from '@/protocol/constants';
import type { TroopRow } from '@/rules/tables/TroopRuleData';
import { cells, roundTo } from './rows';

/** The first tier of each arm; every troop is one of these, scaled by its strength. */
const ARMS = {
  infantry: {
    type: TroopConstants.TYPE_INFANTRY,
    scaled: { attack: 100, defend: 80, hp: 100, copper: 20, food: 100, time: 25 },
    fixed: { moveSpeed: 100, attackSpeed: 100, attackRange: 1, critRate: 5 },
  },
  cavalry: {
    type: TroopConstants.TYPE_CAVALRY,
    scaled: { attack: 135, defend: 70, hp: 120, copper: 35, food: 140, time: 30 },
    fixed: { moveSpeed: 160, attackSpeed: 110, attackRange: 1, critRate: 10 },
  },
  archers: {
    type: TroopConstants.TYPE_ARCHERS,
    scaled: { attack: 130, defend: 55, hp: 80, copper: 25, food: 90, time: 25 },
    fixed: { moveSpeed: 100, attackSpeed: 120, attackRange: 4, critRate: 10 },
  },
  machines: {
    type: TroopConstants.TYPE_MECHANICS,
    scaled: { attack: 190, defend: 50, hp: 90, copper: 50, food: 110, time: 35 },
    fixed: { moveSpeed: 70, attackSpeed: 70, attackRange: 6, critRate: 5 },
  },
  retinue: {
    type: TroopConstants.TYPE_HEROATK,
    scaled: { attack: 150, defend: 90, hp: 130, copper: 40, food: 150, time: 35 },
    fixed: { moveSpeed: 120, attackSpeed: 100, attackRange: 1, critRate: 15 },
  },
};

/**
 * One troop as a variant of an arm, before its figures are worked out.
 */
export interface Troop {
  /**
   * Also serves as the number of both icons, and the text table is looked up by it.
   */
  id: number;
  /**
   * Limited to the keys of ARMS, so a misspelt arm fails to compile.
   */
  arm: keyof typeof ARMS;
  /** Who fields it: players recruit the regulars, the rest only ever defend. */
  host: 'regular' | 'turban' | 'bandit' | 'garrison';
  /**
   * A label for the row that does not affect the figures. Troops 17, 21 and 22 are all tier 3 but
   * have strengths of 2.2, 2.5 and 2.
   */
  tier: number;
  /** Against the arm's first tier. */
  strength: number;
  /** The level of the troop building that unlocks a regular. */
  unlockLevel?: number;
}

/** Their names and descriptions are in the text table "troop". */
export const TROOPS: readonly Troop[] = [
  { id: 1, arm: 'infantry', host: 'regular', tier: 1, strength: 1, unlockLevel: 1 },
  { id: 2, arm: 'cavalry', host: 'regular', tier: 1, strength: 1, unlockLevel: 1 },
  { id: 3, arm: 'infantry', host: 'regular', tier: 2, strength: 1.8, unlockLevel: 12 },
  { id: 4, arm: 'cavalry', host: 'regular', tier: 2, strength: 1.8, unlockLevel: 12 },
  { id: 5, arm: 'archers', host: 'regular', tier: 1, strength: 1, unlockLevel: 1 },
  { id: 6, arm: 'machines', host: 'regular', tier: 1, strength: 1, unlockLevel: 1 },
  { id: 7, arm: 'archers', host: 'regular', tier: 2, strength: 1.8, unlockLevel: 12 },
  { id: 8, arm: 'machines', host: 'regular', tier: 2, strength: 1.8, unlockLevel: 12 },
  { id: 9, arm: 'infantry', host: 'turban', tier: 1, strength: 0.7 },
  { id: 10, arm: 'archers', host: 'turban', tier: 1, strength: 0.7 },
  { id: 11, arm: 'cavalry', host: 'turban', tier: 1, strength: 0.7 },
  { id: 12, arm: 'machines', host: 'turban', tier: 1, strength: 0.7 },
  { id: 13, arm: 'infantry', host: 'bandit', tier: 1, strength: 0.9 },
  { id: 14, arm: 'archers', host: 'bandit', tier: 1, strength: 0.9 },
  { id: 15, arm: 'cavalry', host: 'bandit', tier: 1, strength: 0.9 },
  { id: 16, arm: 'machines', host: 'bandit', tier: 1, strength: 0.9 },
  { id: 17, arm: 'infantry', host: 'garrison', tier: 3, strength: 2.2 },
  { id: 18, arm: 'archers', host: 'garrison', tier: 3, strength: 2.2 },
  { id: 19, arm: 'cavalry', host: 'garrison', tier: 3, strength: 2.2 },
  { id: 20, arm: 'machines', host: 'garrison', tier: 3, strength: 2.2 },
  { id: 21, arm: 'infantry', host: 'garrison', tier: 3, strength: 2.5 },
  { id: 22, arm: 'retinue', host: 'garrison', tier: 3, strength: 2 },
];

/**
 * Leaving out unlockLevel makes it 0, which marks a troop that no building offers. `host` is not
 * read here, so changing it alone leaves the row as it was.
 */
function troopRow({ id, arm, tier, strength, unlockLevel = 0 }: Troop): TroopRow {
  const { type, scaled, fixed } = ARMS[arm];
  // Rounds to steps of 5: cavalry with strength 1.8 gets 135 * 1.8 = 243 attack, stored as 245.
  // Small values move further, so a value of 10 at strength 0.7 becomes 5 and not 7.
  const scale = (value: number) => roundTo(5, value * strength);
  // Range decides the building, so archers and machines share one while infantry and cavalry share
  // the other. Giving a melee arm a range above 1 would move it too.
  const shoots = fixed.attackRange > 1;
  const building = shoots ? BuildingConstants.ARCHER_BUILDING_TYPE : BuildingConstants.INFANTRY_BUILDING_TYPE;
  // `fixed` is spread in unscaled, and two of its speeds are repeated under a second key, so
  // attackSpeed and damageSpeed stay equal, as do moveSpeed and battleMoveSpeed. Flags are written
  // as 1 or 0, since `cells` would turn a boolean into the text "true" or "false". Area damage is
  // set for machines and aimHit for archers.
  return cells({
    id,
    type,
    troopLevel: tier,
    buildingType: unlockLevel > 0 ? building : 0,
    buildingLevel: unlockLevel,
    copper: scale(scaled.copper),
    food: scale(scaled.food),
    population: 1,
    time: scale(scaled.time),
    attack: scale(scaled.attack),
    defend: scale(scaled.defend),
    hp: scale(scaled.hp),
    ...fixed,
    damageSpeed: fixed.attackSpeed,
    attackAoe: Number(arm === 'machines'),
    battleMoveSpeed: fixed.moveSpeed,
    critInc: 50,
    soul: 0,
    value: scale(10),
    aimHit: Number(arm === 'archers'),
    smallIcon: id,
    smallIconGroup: 'icon/troop_icon',
    bigIcon: id,
    bigIconGroup: 'icon/bingzhong_icon',
  });
}

/**
 * Keeps the order of TROOPS, with one row for each entry.
 */
export function troopRows(): TroopRow[] {
  return TROOPS.map(troopRow);
}
