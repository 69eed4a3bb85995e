import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { SweepBean } from './camps';
import { CityNationBean, MapCityBean } from './cities';
import { DropResult } from './common';
import { MapMarchBean } from './marches';
import { FiefInfoBean, FiledBean, PointBean, SimpleFieldBean } from './places';

/** What lies around a cell that was asked for. */
export const MapDataResponse = reply('MapDataResponse', {
  x: int,
  y: int,
  battlePoints: list(PointBean),
  citys: list(MapCityBean),
  mapMarches: list(MapMarchBean),
  sweeps: list(SweepBean),
  filedPoints: list(FiledBean),
});
export type MapDataResponse = Infer<typeof MapDataResponse>;

export const MapDataByTypeResponse = reply('MapDataByTypeResponse', { x: int, y: int, citys: list(CityNationBean) });
export type MapDataByTypeResponse = Infer<typeof MapDataByTypeResponse>;

export const FiledInfoUpdate = record('FiledInfoUpdate', { filedBean: FiledBean });
export type FiledInfoUpdate = Infer<typeof FiledInfoUpdate>;

export const FieldsResponse = reply('FieldsResponse', { fields: list(SimpleFieldBean) });
export type FieldsResponse = Infer<typeof FieldsResponse>;

/** The spoils of a wild field, by its type. */
export const ResourceDrop = record('ResourceDrop', {
  desc: string,
  drop: DropResult,
  /** Lords below it may not attack. */
  level: int,
  type: int,
});
export type ResourceDrop = Infer<typeof ResourceDrop>;

export const FiefInfoUpdate = record('FiefInfoUpdate', { fief: FiefInfoBean });
export type FiefInfoUpdate = Infer<typeof FiefInfoUpdate>;

export const FiefInfoResponse = reply('FiefInfoResponse', { beans: list(FiefInfoBean) });
export type FiefInfoResponse = Infer<typeof FiefInfoResponse>;

/** A page of a city's fiefs. */
export const FiefsPageResponse = reply('FiefsPageResponse', { currPage: int, maxPage: int, fiefs: list(FiefInfoBean) });
export type FiefsPageResponse = Infer<typeof FiefsPageResponse>;

/** A list of enemy fiefs. */
export const FiefsResponse = reply('FiefsResponse', { fiefs: list(FiefInfoBean) });
export type FiefsResponse = Infer<typeof FiefsResponse>;

/** A target for a raid. */
export const FiefPurInfoBean = record('FiefPurInfoBean', {
  copper: int,
  food: int,
  icon: int,
  info: FiefInfoBean,
  nations: int,
  /** The march there, in seconds. */
  reachTime: int,
});
export type FiefPurInfoBean = Infer<typeof FiefPurInfoBean>;

/** The targets that a raid can choose from. */
export const NationsFiefsResponse = reply('NationsFiefsResponse', {
  /** How often the list was refreshed; `maxTimes` is the limit. */
  curTimes: int,
  maxTimes: int,
  fiefs: list(FiefPurInfoBean),
});
export type NationsFiefsResponse = Infer<typeof NationsFiefsResponse>;

/** "Sec" stands for the secondary map. */
export const SecAwardBean = record('SecAwardBean', {
  cityType: int,
  count: int,
  itemId: string,
  weight: int,
  payment: bool,
});
export type SecAwardBean = Infer<typeof SecAwardBean>;

export const SecAwardResponse = reply('SecAwardResponse', { secAwardBean: list(SecAwardBean) });
export type SecAwardResponse = Infer<typeof SecAwardResponse>;
