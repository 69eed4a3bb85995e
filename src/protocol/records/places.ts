import { bool, type Infer, int, long, record, string } from '../wire';

/** A fief as an object of the world map. */
export const FiefInfoBean = record('FiefInfoBean', {
  cityId: int,
  cityName: string,
  fiefId: int,
  fiefName: string,
  level: int,
  ownerLevel: int,
  ownerName: string,
  /** One of `FiefConstants`. */
  status: int,
  x: int,
  y: int,
  secMap: bool,
});
export type FiefInfoBean = Infer<typeof FiefInfoBean>;

/** A wild field of the map window. It can be taken while `num` is below `max`. */
export const FiledBean = record('FiledBean', { lasttime: long, max: int, num: int, x: int, y: int });
export type FiledBean = Infer<typeof FiledBean>;

/** A wild field as a target. */
export const SimpleFieldBean = record('SimpleFieldBean', {
  distance: int,
  level: int,
  /** The terrain of its cell; -1 for a bandit camp of the home city. */
  type: int,
  x: int,
  y: int,
  lasttime: long,
  max: int,
  num: int,
});
export type SimpleFieldBean = Infer<typeof SimpleFieldBean>;

/** A cell where a battle is under way. */
export const PointBean = record('PointBean', { x: int, y: int });
export type PointBean = Infer<typeof PointBean>;

/** The holder of a resource point on the map. */
export const ResourcePointBean = record('ResourcePointBean', {
  allianceFlag: string,
  effect: int,
  id: int,
  nationFlag: string,
  playerName: string,
});
export type ResourcePointBean = Infer<typeof ResourcePointBean>;

/** A cell of a city's siege map as a target. */
export const SimpleCityFieldBean = record('SimpleCityFieldBean', {
  cityId: int,
  cityName: string,
  cityType: int,
  /** With `cityY`, the city's cell on the world map. */
  cityX: int,
  cityY: int,
  distance: int,
  type: int,
  x: int,
  y: int,
});
export type SimpleCityFieldBean = Infer<typeof SimpleCityFieldBean>;
