import {
  AllBuildingInfoResponse,
  AllTechInfoResponse,
  BattleReportResponse,
  BuildingGoldInfoResponse,
  CommonResponse,
  FiefInfoResponse,
  InjureTroopListResponse,
  MoveCitysResponse,
  PlayerTroopsRuleResponse,
  ResourceInfoResponse,
  ViewExerResponse,
} from '../records';
import { bool, int, long, string } from '../wire';
import { ask } from './ask';

/** Buildings, research, troops and resources. */
export const homeCityRequests = {
  /** Lengthens the build queue, using up an item. */
  building_addBuildingLimit: ask(0, CommonResponse).with<[fiefId: number]>(int),
  building_cancleBuilding: ask(1, CommonResponse).with<[fiefId: number, position: number]>(int, int),
  /** Costs an item, but no time. */
  building_destroyBuilding: ask(2, CommonResponse).with<[fiefId: number, position: number]>(int, int),
  /** Takes time, unlike `building_destroyBuilding`. */
  building_destructBuilding: ask(3, CommonResponse).with<[fiefId: number, position: number]>(int, int),
  building_newBuilding: ask(4, CommonResponse).with<[fiefId: number, position: number, buildingType: number]>(
    int,
    int,
    int,
  ),
  /** With gold the item is absent and its count 0. */
  building_speedUpBuilding: ask(5, CommonResponse).with<
    [fiefId: number, position: number, withGold: boolean, itemId: string, itemCount: number]
  >(int, int, bool, string, int),
  building_upgradeBuilding: ask(6, CommonResponse).with<[fiefId: number, position: number]>(int, int),
  /** Sent once every stage of the plot is won. */
  building_openBuildingPos: ask(381, CommonResponse).with<[fiefId: number, position: number]>(int, int),
  /** For comparing cure rates before and after an upgrade. */
  building_getGodBuildingMsg: ask(382, BuildingGoldInfoResponse).with<[fiefId: number, position: number]>(int, int),
  /** Against the bandits who hold a plot. */
  building_attack: ask(393, BattleReportResponse).with<[fiefId: number, heroIds: string, stageId: number]>(
    int,
    string,
    int,
  ),
  /** Who these bandits are. */
  building_viewNpc: ask(394, ViewExerResponse).with<[stageId: number]>(int),
  building_allBuildingInfo: ask(399, AllBuildingInfoResponse).with<[fiefId: number]>(int),

  /** The player chooses the city, at the cost of an item. */
  fief_advMoveFief: ask(16, CommonResponse).with<[fiefId: number, cityId: number]>(int, int),
  fief_createFief: ask(17, CommonResponse).with<[cityId: number]>(int),
  /** For each fief that the player looks at. */
  fief_enterFief: ask(18, CommonResponse).with<[fiefId: number]>(int),
  fief_getAdvMoveCitys: ask(19, MoveCitysResponse).with<[fiefId: number]>(int),
  fief_moveFief: ask(20, CommonResponse).with<[fiefId: number]>(int),
  fief_changeFiefName: ask(150, CommonResponse).with<[fiefId: number, name: string]>(int, string),
  fief_getFiefInfos: ask(211, FiefInfoResponse).with<[playerName: string]>(string),
  fief_deleteFief: ask(239, CommonResponse).with<[fiefId: number]>(int),

  tech_cancleUpTech: ask(83, CommonResponse).with<[fiefId: number, techType: number]>(int, int),
  /** With gold the item is absent and its count 0. */
  tech_speedUpTech: ask(84, CommonResponse).with<
    [techType: number, withGold: boolean, itemId: string, itemCount: number]
  >(int, bool, string, int),
  tech_upgradeTech: ask(85, CommonResponse).with<[fiefId: number, techType: number, withGold: boolean]>(int, int, bool),
  tech_alltechInfo: ask(374, AllTechInfoResponse),

  /** `position` is -2 and `index` 0 in every call. */
  troop_cancelProduce: ask(86, CommonResponse).with<[fiefId: number, position: number, index: number]>(int, int, int),
  troop_cureInjureTroops: ask(87, CommonResponse).with<
    [fiefId: number, troopId: number, count: number, withGold: boolean]
  >(int, int, int, bool),
  troop_dismissInjureTroops: ask(88, CommonResponse).with<[fiefId: number, troopId: number, count: number]>(
    int,
    int,
    int,
  ),
  troop_dismissTroops: ask(89, CommonResponse).with<[fiefId: number, troopId: number, count: number]>(int, int, int),
  /** `produceType` is `PRODUCE_TYPE_DIRECT` and `flag` false in every call. */
  troop_produceTroop: ask(90, CommonResponse).with<
    [fiefId: number, position: number, troopId: number, count: number, produceType: number, flag: boolean]
  >(int, int, int, int, int, bool),
  /** With gold the item is absent and its count 0. */
  troop_speedProduce: ask(91, CommonResponse).with<
    [fiefId: number, position: number, withGold: boolean, itemId: string, itemCount: number]
  >(int, int, bool, string, int),
  troop_cureAllInjureTroops: ask(219, CommonResponse).with<[fiefId: number, withGold: boolean]>(int, bool),
  troop_addCureFund: ask(267, CommonResponse).with<[itemId: string]>(string),
  troop_getInjureTroopsTime: ask(373, InjureTroopListResponse).with<[fiefId: number]>(int),
  /** What each kind of troops eats. */
  troop_getTroopsRule: ask(385, PlayerTroopsRuleResponse),

  resource_addCopperBuff: ask(76, CommonResponse).with<[fiefId: number, itemId: string]>(int, string),
  resource_addFoodBuff: ask(77, CommonResponse).with<[fiefId: number, itemId: string]>(int, string),
  resource_buyCopper: ask(78, ResourceInfoResponse).with<[amount: number, flag: boolean]>(long, bool),
  resource_buyFood: ask(79, ResourceInfoResponse).with<[amount: number, flag: boolean]>(long, bool),
  /** `amount` is the copper gained, not the food spent. */
  resource_changeCopper: ask(80, ResourceInfoResponse).with<[amount: number]>(long),
  /** `amount` is the food gained, not the copper spent. */
  resource_changeFood: ask(81, ResourceInfoResponse).with<[amount: number]>(long),
  resource_getResourcInfo: ask(82, ResourceInfoResponse),
};
