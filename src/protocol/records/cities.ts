import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { DropResult, KeyValueBean, PlayerItem } from './common';
import { HeroBean } from './heroes';

export const CityDonateBean = record('CityDonateBean', {
  boomExp: int,
  contribution: int,
  /** The cost. */
  count: int,
  curMax: int,
  /** How often this was donated; `curMax` is the limit. */
  curNum: int,
  nationContribution: int,
  road: int,
  /** The resource, one of `ResourceConstants`. */
  type: int,
  wall: int,
});
export type CityDonateBean = Infer<typeof CityDonateBean>;

export const CityShopBean = record('CityShopBean', {
  boomlv: int,
  count: int,
  countMax: int,
  id: int,
  itemId: string,
  moneyType: int,
  price: int,
  type: int,
});
export type CityShopBean = Infer<typeof CityShopBean>;

export const MapCityBean = record('MapCityBean', {
  cityId: int,
  cityType: int,
  /** The fiefs in its ground. */
  cuffFiefs: int,
  /** The city's lord; without one, `king` is shown. */
  dukeName: string,
  dukePlayerId: int,
  king: string,
  maxFiefs: int,
  maxRoad: int,
  maxWall: int,
  nationFlag: string,
  nationId: int,
  nationName: string,
  /** Military supplies (军资). */
  road: int,
  wall: int,
  x: int,
  y: int,
  dukeLegionName: string,
  /** "Boom" is prosperity. */
  boomExp: int,
  boomLevel: int,
  boomMaxExp: int,
  boomName: string,
  cityEffectType: int,
  /** Despite the name, the end of a visit that is still going on. */
  lastVisit: long,
  legionEffectType: int,
  /** 100 is 1%. */
  legionEffectVal: int,
  legionId: int,
  visitMax: int,
  visitNum: int,
  equips: list(KeyValueBean),
  heroList: list(HeroBean),
  items: list(PlayerItem),
  /** What a visitor may hope for, as item ids. */
  visitReward: list(string),
});
export type MapCityBean = Infer<typeof MapCityBean>;

/** A city in brief. */
export const SimpleCityBean = record('SimpleCityBean', {
  currFiefs: int,
  defends: int,
  distance: int,
  effectNumber: int,
  effectType: int,
  id: int,
  maxFiefs: int,
  nationFlag: string,
  nationId: int,
  type: int,
  x: int,
  y: int,
  secMapCity: bool,
  boomExp: int,
  boomLevel: int,
  boomLevelNext: int,
  boomMaxExp: int,
  boomName: string,
  boomNameNext: string,
  cityName: string,
  legionId: int,
  legionName: string,
  visitMax: int,
  visitNum: int,
  donateList: list(CityDonateBean),
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  shopList: list(CityShopBean),
});
export type SimpleCityBean = Infer<typeof SimpleCityBean>;

export const CityNationBean = record('CityNationBean', {
  cityId: int,
  nationId: int,
  x: int,
  y: int,
  capital: bool,
  cityType: int,
  legionId: int,
});
export type CityNationBean = Infer<typeof CityNationBean>;

export const CityNationUpdate = record('CityNationUpdate', { cityNation: CityNationBean });
export type CityNationUpdate = Infer<typeof CityNationUpdate>;

/** The spoils of a city, by its type. */
export const CityDrop = record('CityDrop', { desc: string, drop: DropResult, type: int });
export type CityDrop = Infer<typeof CityDrop>;

export const CityDonateResponse = reply('CityDonateResponse', { cityDonateList: list(CityDonateBean) });
export type CityDonateResponse = Infer<typeof CityDonateResponse>;

/** Answers a donation and a visit alike. */
export const CityResponse = reply('CityResponse', { beans: MapCityBean, time: long, list: list(CityDonateBean) });
export type CityResponse = Infer<typeof CityResponse>;

/** `city` is absent if no city has the name. */
export const SearchCityResponse = reply('SearchCityResponse', { city: SimpleCityBean });
export type SearchCityResponse = Infer<typeof SearchCityResponse>;

/** Enemy cities, a page at a time. */
export const CitysResponse = reply('CitysResponse', { currPage: int, maxPage: int, citys: list(SimpleCityBean) });
export type CitysResponse = Infer<typeof CitysResponse>;

export const CitysPageResponse = reply('CitysPageResponse', { currPage: int, maxPage: int, beans: list(MapCityBean) });
export type CitysPageResponse = Infer<typeof CitysPageResponse>;

/** Where a fief could move. */
export const MoveCitysResponse = reply('MoveCitysResponse', { citys: list(SimpleCityBean) });
export type MoveCitysResponse = Infer<typeof MoveCitysResponse>;
