import { bool, type Infer, int, long, record, string } from '../wire';

/** What anyone can see of a fief. */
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

/** A wild field, closed to attacks once `num` has reached `max`. */
export const FiledBean = record('FiledBean', { lasttime: long, max: int, num: int, x: int, y: int });
export type FiledBean = Infer<typeof FiledBean>;

export const SimpleFieldBean = record('SimpleFieldBean', {
  distance: int,
  level: int,
  /** Its terrain, or -1 for a bandit camp, which lies in the home city. */
  type: int,
  x: int,
  y: int,
  lasttime: long,
  max: int,
  num: int,
});
export type SimpleFieldBean = Infer<typeof SimpleFieldBean>;

/** A cell that is being fought over. */
export const PointBean = record('PointBean', { x: int, y: int });
export type PointBean = Infer<typeof PointBean>;

/** Who holds a resource point, and under which flags. */
export const ResourcePointBean = record('ResourcePointBean', {
  allianceFlag: string,
  effect: int,
  id: int,
  nationFlag: string,
  playerName: string,
});
export type ResourcePointBean = Infer<typeof ResourcePointBean>;

/** A target inside a besieged city; `x` and `y` are its cell there. */
export const SimpleCityFieldBean = record('SimpleCityFieldBean', {
  cityId: int,
  cityName: string,
  cityType: int,
  /** Where the city itself lies, with `cityY`. */
  cityX: int,
  cityY: int,
  distance: int,
  type: int,
  x: int,
  y: int,
});
export type SimpleCityFieldBean = Infer<typeof SimpleCityFieldBean>;
