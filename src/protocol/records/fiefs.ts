import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { BuildingBean } from './buildings';
import { BufferBean, PlayerTroop } from './common';
import { HeroBean } from './heroes';
import { FiefInfoBean } from './places';
import { InjurePlayerTroop, ProduceInfoBean } from './troops';

/** The bonus that a city grants to the fiefs in its ground. */
export const BakCityEffectBean = record('BakCityEffectBean', {
  /** An effect type of `CityConstants`. */
  effectType: int,
  effectValue: int,
});
export type BakCityEffectBean = Infer<typeof BakCityEffectBean>;

/** A fief's hourly income. */
export const BakFiefResourceBean = record('BakFiefResourceBean', { hourCopper: int, hourFood: int });
export type BakFiefResourceBean = Infer<typeof BakFiefResourceBean>;

/** One of the player's own fiefs in full. Its id is `fief.fiefId`. */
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
  /** The idle troops, which no hero leads. */
  playerTroops: list(PlayerTroop),
  produceInfos: list(ProduceInfoBean),
});
export type FiefDataBean = Infer<typeof FiefDataBean>;

/** A fief was added, replaced or removed. */
export const FiefDataUpdate = record('FiefDataUpdate', { fiefData: FiefDataBean, updateType: int });
export type FiefDataUpdate = Infer<typeof FiefDataUpdate>;

/** A buff of a fief was added, changed or removed. */
export const FiefBuffUpdate = record('FiefBuffUpdate', { buff: BufferBean, fiefId: int, updateType: int });
export type FiefBuffUpdate = Infer<typeof FiefBuffUpdate>;

/** A fief's hourly income changed. */
export const FiefResourceUpdate = record('FiefResourceUpdate', { fiefId: int, fiefResource: BakFiefResourceBean });
export type FiefResourceUpdate = Infer<typeof FiefResourceUpdate>;

/** What a levy on a city brought in. */
export const LevyResponse = reply('LevyResponse', {
  copper: long,
  count: int,
  food: long,
  playerAddCopper: long,
  playerAddFood: long,
});
export type LevyResponse = Infer<typeof LevyResponse>;

/** A push that is its id alone. */
export const PromoteUpdate = record('PromoteUpdate', {});
export type PromoteUpdate = Infer<typeof PromoteUpdate>;
