import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { MapCityBean } from './cities';
import { MapMarchBean } from './marches';

/** A cell of a besieged city. */
export const CityMapInfoBean = record('CityMapInfoBean', {
  /** The side that holds it: 1 the defenders, 2 the attackers. */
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

/** A group of the server's troops on a siege map. */
export const MapNpcAtkBean = record('MapNpcAtkBean', {
  hour: int,
  id: int,
  min: int,
  /** The figure, 1 to 4. */
  type: int,
  x: int,
  y: int,
});
export type MapNpcAtkBean = Infer<typeof MapNpcAtkBean>;

/** A participant of the battle for a cell. */
export const CityMapPlayerInfoBean = record('CityMapPlayerInfoBean', { legionId: int, nationId: int, playerId: int });
export type CityMapPlayerInfoBean = Infer<typeof CityMapPlayerInfoBean>;

/** A city's whole siege map. */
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

/** A march in the siege is new or has changed. */
export const CityMapMarchUpdate = record('CityMapMarchUpdate', { cityId: int, march: MapMarchBean, updateType: int });
export type CityMapMarchUpdate = Infer<typeof CityMapMarchUpdate>;

/** A cell was won or held. */
export const CityMapBattleResultUpdate = record('CityMapBattleResultUpdate', {
  atkNum: int,
  cityId: int,
  cityMapInfoBean: CityMapInfoBean,
  filedName: string,
  /** The ids of the players, not the heroes, who fought, joined by "#". */
  heroIds: string,
  /** The winner's legion. */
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

/** The cells that changed, and all of the server's groups now on the map. */
export const CityMapNpcUpdate = record('CityMapNpcUpdate', {
  cityId: int,
  cityMapInfoList: list(CityMapInfoBean),
  npcList: list(MapNpcAtkBean),
});
export type CityMapNpcUpdate = Infer<typeof CityMapNpcUpdate>;
