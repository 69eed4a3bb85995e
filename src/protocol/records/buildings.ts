import { type Infer, int, list, long, record, reply, string } from '../wire';

/** A building, or the plot where one could stand. */
export const BuildingBean = record('BuildingBean', {
  finishTime: long,
  level: int,
  /** Plots count from 1. The hall is 0, and the other fixed buildings are negative. */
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
  /** Ids such as "3,4": the battles that free a locked plot. */
  t8: string,
});
export type BuildingBean = Infer<typeof BuildingBean>;

export const BuildingUpdate = record('BuildingUpdate', { building: BuildingBean, fiefId: int });
export type BuildingUpdate = Infer<typeof BuildingUpdate>;

export const AllBuildingInfoResponse = reply('AllBuildingInfoResponse', { fiefId: int, buildings: list(BuildingBean) });
export type AllBuildingInfoResponse = Infer<typeof AllBuildingInfoResponse>;

/** How fast a hospital cures one kind of troops. */
export const BuildingCureBean = record('BuildingCureBean', {
  /** Per minute. */
  cureNum: int,
  /** Which troops, by id. */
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
