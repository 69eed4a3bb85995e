import { bool, type Infer, int, record, string } from '../wire';

/** From the rule tables, for each type and level. */
export const BuildingDataBean = record('BuildingDataBean', {
  /** In seconds, without the bonuses that shorten it. */
  cd: int,
  copper: int,
  /** What it yields in an hour. */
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

/** From the rule tables, for each technology and level. */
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

/** From the rule tables, for each kind of troops. */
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
  /** In seconds, for one soldier. */
  time: int,
  troopLevel: int,
  /** A troop type of `TroopConstants`. */
  type: int,
  value: int,
  aimHit: bool,
  soul: int,
});
export type TroopDataBean = Infer<typeof TroopDataBean>;
