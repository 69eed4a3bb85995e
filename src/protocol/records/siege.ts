import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { MapCityBean } from './cities';
import { MapMarchBean } from './marches';

/** A cell of a besieged city. */
export const CityMapInfoBean = record('CityMapInfoBean', {
  /** 1 while the defenders hold it, 2 while the attackers do. */
  host: int,
  id: int,
  legionId: int,
  legionName: string,
  nationId: int,
  playerId: int,
  playerName: string,
  /** A `SiegeBattleFiledType`. */
  type: int,
  walls: int,
  x: int,
  y: int,
});
export type CityMapInfoBean = Infer<typeof CityMapInfoBean>;

/** Troops that no player leads. */
export const MapNpcAtkBean = record('MapNpcAtkBean', {
  hour: int,
  id: int,
  min: int,
  /** How it looks, from 1 to 4. */
  type: int,
  x: int,
  y: int,
});
export type MapNpcAtkBean = Infer<typeof MapNpcAtkBean>;

/** Someone who fought for a cell. */
export const CityMapPlayerInfoBean = record('CityMapPlayerInfoBean', { legionId: int, nationId: int, playerId: int });
export type CityMapPlayerInfoBean = Infer<typeof CityMapPlayerInfoBean>;

export const CityMapFightResponse = reply('CityMapFightResponse', {
  /** The attack bonus from the walls, in percent. */
  atkNum: int,
  bean: MapCityBean,
  /** The defenders' marches. */
  blueList: list(MapMarchBean),
  cityMapInfoList: list(CityMapInfoBean),
  npcList: list(MapNpcAtkBean),
  /** The attackers' marches. */
  redList: list(MapMarchBean),
});
export type CityMapFightResponse = Infer<typeof CityMapFightResponse>;

export const CityMapMarchUpdate = record('CityMapMarchUpdate', { cityId: int, march: MapMarchBean, updateType: int });
export type CityMapMarchUpdate = Infer<typeof CityMapMarchUpdate>;

/** A cell was won or held. */
export const CityMapBattleResultUpdate = record('CityMapBattleResultUpdate', {
  atkNum: int,
  cityId: int,
  cityMapInfoBean: CityMapInfoBean,
  filedName: string,
  /** Players, despite the name: ids joined by "#". */
  heroIds: string,
  /** The winning one. */
  legionId: int,
  oldMapInfoBean: CityMapInfoBean,
  timer: long,
  updateType: int,
  /** The attackers won. */
  win: bool,
  x: int,
  y: int,
  pName: string,
  attackList: list(CityMapPlayerInfoBean),
  defendList: list(CityMapPlayerInfoBean),
});
export type CityMapBattleResultUpdate = Infer<typeof CityMapBattleResultUpdate>;

/** `cityMapInfoList` has only the cells that changed, `npcList` every group. */
export const CityMapNpcUpdate = record('CityMapNpcUpdate', {
  cityId: int,
  cityMapInfoList: list(CityMapInfoBean),
  npcList: list(MapNpcAtkBean),
});
export type CityMapNpcUpdate = Infer<typeof CityMapNpcUpdate>;
