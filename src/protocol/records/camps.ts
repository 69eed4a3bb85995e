import { type Infer, int, list, long, record, reply } from '../wire';
import { DropTroop, KeyValueBean, PlayerItem } from './common';
import { HeroBean } from './heroes';

/** Bandits encamped in the home city. */
export const FieldEnemyBean = record('FieldEnemyBean', {
  copper: int,
  food: int,
  gold: int,
  /** Which of the five spots they occupy, from 0. */
  index: int,
  level: int,
  silver: int,
  tech: int,
  terrainId: int,
  type: int,
  /** No slip: the wire has a long here and an int for `y`. */
  x: long,
  y: int,
  dropTroops: list(DropTroop),
  equips: list(KeyValueBean),
  heros: list(HeroBean),
  items: list(PlayerItem),
});
export type FieldEnemyBean = Infer<typeof FieldEnemyBean>;

export const FieldEnemyListResponse = reply('FieldEnemyListResponse', { enemyList: list(FieldEnemyBean) });
export type FieldEnemyListResponse = Infer<typeof FieldEnemyListResponse>;

/** Every camp, not only what changed. */
export const FieldEnemyUpdate = record('FieldEnemyUpdate', { enemyList: list(FieldEnemyBean) });
export type FieldEnemyUpdate = Infer<typeof FieldEnemyUpdate>;

export const SweepBean = record('SweepBean', { index: int, level: int, type: int });
export type SweepBean = Infer<typeof SweepBean>;

export const SweepInfoBean = record('SweepInfoBean', { remains: int, sweeps: list(SweepBean) });
export type SweepInfoBean = Infer<typeof SweepInfoBean>;

export const SweepInfoUpdate = record('SweepInfoUpdate', { sweepInfo: SweepInfoBean });
export type SweepInfoUpdate = Infer<typeof SweepInfoUpdate>;
