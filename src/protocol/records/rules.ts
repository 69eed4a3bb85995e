import { bool, type Infer, int, record, string } from '../wire';

/** A row of the building rules: one type at one level. */
export const BuildingDataBean = record('BuildingDataBean', {
  /** Seconds to build this level. */
  cd: int,
  copper: int,
  /** The hourly output. */
  effectNumber: int,
  effectType: int,
  food: int,
  id: int,
  level: int,
  type: int,
  /** How much, or how many, it makes room for. */
  designateMax: int,
});
export type BuildingDataBean = Infer<typeof BuildingDataBean>;

/** One technology at one level, from the rule tables. */
export const TechDataBean = record('TechDataBean', {
  cd: int,
  copper: int,
  /** The effect, mostly in percent. */
  funcValue: int,
  id: int,
  level: int,
  type: int,
  needpoint: int,
  prepose: string,
});
export type TechDataBean = Infer<typeof TechDataBean>;

/** One kind of troops, from the rule tables. */
export const TroopDataBean = record('TroopDataBean', {
  attack: int,
  attackAoe: int,
  attackRange: int,
  attackSpeed: int,
  battleMoveSpeed: int,
  bigIcon: string,
  bigIconGroup: string,
  buildingLevel: int,
  buildingType: int,
  copper: int,
  critInc: int,
  critRate: int,
  damageSpeed: int,
  defend: int,
  food: int,
  hp: int,
  id: int,
  moveSpeed: int,
  name: string,
  population: int,
  smallIcon: string,
  smallIconGroup: string,
  /** Seconds to recruit one. */
  time: int,
  troopLevel: int,
  /** A troop type of `TroopConstants`. */
  type: int,
  value: int,
  aimHit: bool,
  soul: int,
});
export type TroopDataBean = Infer<typeof TroopDataBean>;
