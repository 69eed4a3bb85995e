/*
 * Declares the wire shapes for the player's own fiefs: one full picture, and narrower updates that
 * touch a part of it. The full picture nests beans from the neighbouring files, and the narrower
 * updates reuse its parts, so changing a shared bean changes several messages. Every schema
 * constant has a type of the same name inferred from it, which keeps fields and types from
 * drifting apart.
 */
import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { BuildingBean } from './buildings';
import { BufferBean, PlayerTroop } from './common';
import { HeroBean } from './heroes';
import { FiefInfoBean } from './places';
import { InjurePlayerTroop, ProduceInfoBean } from './troops';

/** The bonus that a city grants to the fiefs in its ground. */
export const BakCityEffectBean = record('BakCityEffectBean', {
  /** An `EFFECT_TYPE` of `CityConstants`. */
  effectType: int,
  effectValue: int,
});
export type BakCityEffectBean = Infer<typeof BakCityEffectBean>;

export const BakFiefResourceBean = record('BakFiefResourceBean', { hourCopper: int, hourFood: int });
export type BakFiefResourceBean = Infer<typeof BakFiefResourceBean>;

/** All that the player knows of a fief of his own. Its id is `fief.fiefId`. */
export const FiefDataBean = record('FiefDataBean', {
  cityName: string,
  cityType: int,
  effect: BakCityEffectBean,
  fief: FiefInfoBean,
  fiefResource: BakFiefResourceBean,
  extFief: bool,
  buffers: list(BufferBean),
  buildings: list(BuildingBean),
  heros: list(HeroBean),
  injureTroops: list(InjurePlayerTroop),
  /** Without those that heroes lead. */
  playerTroops: list(PlayerTroop),
  produceInfos: list(ProduceInfoBean),
});
export type FiefDataBean = Infer<typeof FiefDataBean>;

/**
 * Has no `fiefId` beside the data, unlike the narrower updates; the fief is found through
 * `fiefData.fief.fiefId`.
 */
export const FiefDataUpdate = record('FiefDataUpdate', { fiefData: FiefDataBean, updateType: int });
export type FiefDataUpdate = Infer<typeof FiefDataUpdate>;

export const FiefBuffUpdate = record('FiefBuffUpdate', { buff: BufferBean, fiefId: int, updateType: int });
export type FiefBuffUpdate = Infer<typeof FiefBuffUpdate>;

/**
 * Replaces nothing but the hourly figures, and carries no `updateType` to tell cases apart.
 */
export const FiefResourceUpdate = record('FiefResourceUpdate', { fiefId: int, fiefResource: BakFiefResourceBean });
export type FiefResourceUpdate = Infer<typeof FiefResourceUpdate>;

export const LevyResponse = reply('LevyResponse', {
  copper: long,
  count: int,
  food: long,
  playerAddCopper: long,
  playerAddFood: long,
});
export type LevyResponse = Infer<typeof LevyResponse>;

/**
 * Without fields, so its arrival is the whole message.
 */
export const PromoteUpdate = record('PromoteUpdate', {});
export type PromoteUpdate = Infer<typeof PromoteUpdate>;
