import { type Infer, int, list, long, record, reply, string } from '../wire';

/** A building, or the plot where one could stand. */
export const BuildingBean = record('BuildingBean', {
  finishTime: long,
  level: int,
  /** 0 is the hall, a plot is positive, a fixed building negative. */
  position: int,
  /** A status of `BuildingConstants`. */
  status: int,
  /** A type of `BuildingConstants`. */
  type: int,
  t1: int,
  t2: int,
  t3: int,
  t4: int,
  t5: int,
  t6: int,
  t7: int,
  /** On a locked plot: the ids of the stages that open it, joined by commas. */
  t8: string,
});
export type BuildingBean = Infer<typeof BuildingBean>;

/** One slot changed. */
export const BuildingUpdate = record('BuildingUpdate', { building: BuildingBean, fiefId: int });
export type BuildingUpdate = Infer<typeof BuildingUpdate>;

/** All slots of a fief. */
export const AllBuildingInfoResponse = reply('AllBuildingInfoResponse', { fiefId: int, buildings: list(BuildingBean) });
export type AllBuildingInfoResponse = Infer<typeof AllBuildingInfoResponse>;

/** How fast a hospital cures one kind of troops. */
export const BuildingCureBean = record('BuildingCureBean', {
  /** Per minute. */
  cureNum: int,
  /** The troop id. */
  type: int,
});
export type BuildingCureBean = Infer<typeof BuildingCureBean>;

/** A hospital's cure rates at its level, the one below and the one above, in parallel lists. */
export const BuildingGoldInfoResponse = reply('BuildingGoldInfoResponse', {
  curebuilding: list(BuildingCureBean),
  lastbuilding: list(BuildingCureBean),
  nextCurebuilding: list(BuildingCureBean),
});
export type BuildingGoldInfoResponse = Infer<typeof BuildingGoldInfoResponse>;
