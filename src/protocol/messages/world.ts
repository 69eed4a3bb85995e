import {
  AddBattleTroopsResponse,
  CityDonateResponse,
  CityMapFightResponse,
  CityResponse,
  CitysPageResponse,
  CitysResponse,
  CommonResponse,
  FiefsPageResponse,
  FiefsResponse,
  FieldsResponse,
  LevyResponse,
  MapDataByTypeResponse,
  MapDataResponse,
  NationsFiefsResponse,
  NationsResponse,
  SearchCityResponse,
  SecAwardResponse,
  WeatherResponse,
  WeatherRuleResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** The world map and its cities. */
export const worldRequests = {
  city_constructRoads: ask(8, CommonResponse).with<[cityId: number, amount: number]>(int, int),
  city_constructRoadsByGold: ask(9, CommonResponse).with<[cityId: number, amount: number]>(int, int),
  city_constructWalls: ask(10, CommonResponse).with<[cityId: number, amount: number]>(int, int),
  city_constructWallsByGold: ask(11, CommonResponse).with<[cityId: number, amount: number]>(int, int),
  city_dukeLevy: ask(12, LevyResponse).with<[cityId: number]>(int),
  city_expelFief: ask(13, CommonResponse).with<[cityId: number, fiefId: number]>(int, int),
  city_getFiefsPages: ask(14, FiefsPageResponse).with<[cityId: number, page: number]>(int, int),
  city_nationLevy: ask(15, LevyResponse).with<[cityId: number]>(int),
  city_getCitysPages: ask(212, CitysPageResponse).with<[name: string, page: number]>(string, int),
  city_donate: ask(395, CityResponse).with<[cityId: number, resourceType: number]>(int, int),
  /** A hero's id, but as text. */
  city_visit: ask(397, CityResponse).with<[cityId: number, heroId: string]>(int, string),
  city_buy: ask(398, CityResponse).with<[cityId: number, goodsId: number]>(int, int),
  /** The state of the city's siege map. */
  city_getCityMap: ask(416, CityMapFightResponse).with<[cityId: number]>(int),
  city_getCityDonate: ask(447, CityDonateResponse).with<[cityId: number]>(int),

  /** How much of the surroundings comes is up to the server. */
  map_getMapData: ask(63, MapDataResponse).with<[fiefId: number, x: number, y: number]>(int, int, int),
  map_giveUpResourcePoint: ask(139, CommonResponse).with<[fiefId: number, x: number, y: number]>(int, int, int),
  /** `page` is 1 in every call. */
  map_aroundFields: ask(185, FieldsResponse).with<[fiefId: number, page: number]>(int, int),
  map_enemyCitys: ask(186, CitysResponse).with<[fiefId: number, nationId: number, page: number]>(int, int, int),
  map_enemyFiefs: ask(187, FiefsResponse).with<[fiefId: number, cityId: number]>(int, int),
  map_enemyNations: ask(188, NationsResponse).with<[fiefId: number]>(int),
  map_enemyAroundCitys: ask(189, CitysResponse).with<[fiefId: number]>(int),
  map_checkAroundCity: ask(199, CommonResponse).with<[fiefId: number, cityId: number]>(int, int),
  map_searchCity: ask(256, SearchCityResponse).with<[name: string]>(string),
  map_getSecMapData: ask(348, MapDataResponse).with<[fiefId: number, x: number, y: number]>(int, int, int),
  /** Draws new targets for a raid, at the cost of a refresh. */
  map_enemyNationsGetFiefs: ask(426, NationsFiefsResponse),
  /** The targets drawn last. */
  map_getEnemyNationsGetFiefs: ask(427, NationsFiefsResponse),
  /** The cities around a cell that match a quest's target. */
  map_getMapDataByType: ask(446, MapDataByTypeResponse).with<[cityType: number, x: number, y: number]>(int, int, int),

  secMap_joinSecMap: ask(349, CommonResponse).with<[fiefId: number]>(int),
  secMap_outSecMap: ask(350, CommonResponse).with<[fiefId: number, extraFiefId: number]>(int, int),
  secMap_sendHerosToSecMap: ask(352, CommonResponse).with<[fiefId: number, heroIds: string, extraFiefId: number]>(
    int,
    string,
    int,
  ),
  secMap_callbackHerosFromExtraFief: ask(353, CommonResponse).with<[fiefId: number, heroIds: string]>(int, string),
  secMap_addTroopsInExtraFief: ask(354, AddBattleTroopsResponse).with<[fiefId: number, heroIds: string]>(int, string),
  secMap_ClickOneTime: ask(355, SecAwardResponse).with<[fiefId: number, flag: boolean]>(int, bool),

  weather_getWeather: ask(370, WeatherResponse),
  weather_getWeatherRule: ask(387, WeatherRuleResponse),
};
