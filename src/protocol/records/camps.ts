import { type Infer, int, list, long, record, reply } from '../wire';
import { DropTroop, KeyValueBean, PlayerItem } from './common';
import { HeroBean } from './heroes';

/** A bandit camp in the home city. */
export const FieldEnemyBean = record('FieldEnemyBean', {
  copper: int,
  food: int,
  gold: int,
  /** Its spot in the home city, 0 to 4. */
  index: int,
  level: int,
  silver: int,
  tech: int,
  terrainId: int,
  type: int,
  /** A long on the wire, although `y` is an int. */
  x: long,
  y: int,
  dropTroops: list(DropTroop),
  equips: list(KeyValueBean),
  heros: list(HeroBean),
  items: list(PlayerItem),
});
export type FieldEnemyBean = Infer<typeof FieldEnemyBean>;

/** All bandit camps. */
export const FieldEnemyListResponse = reply('FieldEnemyListResponse', { enemyList: list(FieldEnemyBean) });
export type FieldEnemyListResponse = Infer<typeof FieldEnemyListResponse>;

/** All bandit camps, replaced whole. */
export const FieldEnemyUpdate = record('FieldEnemyUpdate', { enemyList: list(FieldEnemyBean) });
export type FieldEnemyUpdate = Infer<typeof FieldEnemyUpdate>;

/** A target of a sweep. */
export const SweepBean = record('SweepBean', { index: int, level: int, type: int });
export type SweepBean = Infer<typeof SweepBean>;

/** The sweeps left, and their targets. */
export const SweepInfoBean = record('SweepInfoBean', { remains: int, sweeps: list(SweepBean) });
export type SweepInfoBean = Infer<typeof SweepInfoBean>;

/** The state of sweeping changed. */
export const SweepInfoUpdate = record('SweepInfoUpdate', { sweepInfo: SweepInfoBean });
export type SweepInfoUpdate = Infer<typeof SweepInfoUpdate>;
