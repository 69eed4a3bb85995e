type ValueOf<Table> = Table[keyof Table];

/** The client's own events. All travel on the game connection, except the socket events and `closeLoginNotice`. */
export const eventType = {
  UpdateLeftCtrl: 'UpdateLeftCtrl',
  UpdateRightList: 'UpdateRightList',
  onopen: 'onopen',
  onerror: 'onerror',
  onclose: 'onclose',
  canvas_resize: 'canvas-resize',
  PVPBattleMission_PEIBING: 'PVPBattleMission_PEIBING',
  attackfief: 'attackfief',
  legionclose: 'legionclose',
  RelationView_SetIndex: 'RelationView_SetIndex',
  openditu: 'openditu',
  closeditu: 'closeditu',
  ADD_MSG: 'ADD_MSG',
  finish: 'finish',
  closefinish: 'closefinish',
  updatemail: 'updatemail',
  updateMission: 'updateMission',
  updateFief: 'updateFief',
  UpdateActivity: 'UpdateActivity',
  closeUseItemDialog: 'closeUseItemDialog',
  closeCityMyTroops: 'closeCityMyTroops',
  clickCityFiled: 'clickCityFiled',
  selectedCityTroopMarch: 'selectedCityTroopMarch',
  closeLoginNotice: 'closeLoginNotice',
  siegebattlemission: 'siegebattlemission',
  SiegeMoveTo: 'SiegeMoveTo',
  closemainview: 'closemainview',
  openmainview: 'openmainview',
  seletedCapitulateHero: 'seletedCapitulateHero',
  updateWeather: 'updateWeather',
  updateTechAddNum: 'updateTechAddNum',
  UnDecom: 'UnDecom',
  siegebattleguide: 'siegebattleguide',
  setFastMissionArrow: 'setFastMissionArrow',
  Closeitemdesdialog: 'Closeitemdesdialog',
  goGetIitem: 'goGetIitem',
  goOpenFunctional: 'goOpenFunctional',
  listIsGuide: 'listIsGuide',
  FunctionalUpdate: 'FunctionalUpdate',
  SiegeBattleFiledUpdate: 'SiegeBattleFiledUpdate',
  updateGameEvent: 'updateGameEvent',
  updateHeroPoint: 'updateHeroPoint',
  setEquipHandleEquipType: 'setEquipHandleEquipType',
  switchHeroUpgradeSelected: 'switchHeroUpgradeSelected',
} as const;
export type eventType = ValueOf<typeof eventType>;

/** What a line of a reward or a price holds, and so where its picture lies. */
export const ItmeType = {
  item: 'item',
  equip: 'equip',
  troop: 'troop',
  hero: 'hero',
  resource: 'resource',
} as const;
export type ItmeType = ValueOf<typeof ItmeType>;

/** What a long press opens. */
export const LongPressType = {
  ItemDesDaialog: 0,
} as const;
export type LongPressType = ValueOf<typeof LongPressType>;

/** The pools of reusable display objects. */
export const poolstype = {
  effect_strengthenSuccesstxt: 0,
  effect_strengthenSuccess: 1,
  effect_advancesuccesstxt: 2,
  SiegeBattleFiled: 3,
  SiegeBattleMask: 4,
  SiegeBattleHero: 5,
  TopTxt: 6,
  MapMarch: 7,
  marchArrow: 8,
  fire: 9,
  result: 10,
  get: 11,
  herotitle: 12,
  group: 13,
  filedInfo: 14,
  cloud: 15,
  fowl1: 16,
  fowl2: 17,
  suo: 18,
  txt: 19,
} as const;
export type poolstype = ValueOf<typeof poolstype>;

export const queueType = {
  Battle: 0,
  build: 1,
  Produce: 2,
  Tech: 3,
} as const;
export type queueType = ValueOf<typeof queueType>;

/** The kinds of cell on the siege map. `zudanggezi` offers no action; `chushenggezi1` to 4 are the start cells. */
export const SiegeBattleFiledType = {
  longtian: 1,
  dalongtian: 2,
  shuling: 3,
  senling: 4,
  huangjinshanying: 5,
  huangjinshanzhai: 6,
  huangjinyingzhang: 7,
  huangjinyingdi: 8,
  city: 9,
  jintiekuang: 12,
  jingtiekuang: 13,
  wujingkuang: 14,
  zudanggezi: 18,
  suijigezi: 19,
  zeibingyingdi1: 20,
  zeibingyingdi2: 21,
  chushenggezi1: 22,
  chushenggezi2: 23,
  chushenggezi3: 24,
  chushenggezi4: 25,
} as const;
export type SiegeBattleFiledType = ValueOf<typeof SiegeBattleFiledType>;

export const SiegeBattleTroopsBelongs = {
  Defense_City: 1,
  Attack_City: 2,
} as const;
export type SiegeBattleTroopsBelongs = ValueOf<typeof SiegeBattleTroopsBelongs>;

/** The features of the unlock table. `donate` has no entry there, so it is always open. */
export const OpenFunctionId = {
  field_test: '1',
  heroCapture: '2',
  equipHandle: '3',
  market: '4',
  tech: '5',
  arena: '6',
  barracksList: '7',
  equip_forge: '8',
  equip_put: '9',
  equip_streng: '10',
  equip_decompose: '11',
  plotUnlock: '12',
  practiseDefence: '13',
  rank: '14',
  sweep: '15',
  pvpRoom: '16',
  attack_fief: '17',
  harry: '18',
  attack_city: '19',
  visit: '20',
  donate: '21',
} as const;
export type OpenFunctionId = ValueOf<typeof OpenFunctionId>;

/** The kind of condition that unlocks a feature. */
export const OpenFunctionType = {
  HallLevel: 1,
  Practise: 2,
} as const;
export type OpenFunctionType = ValueOf<typeof OpenFunctionType>;

/** The destinations of every go button. */
export const GPSType = {
  Null: 0,
  OpenBuildView: 1,
  OpenBarracksListView: 2,
  OpenPractiseDefenceView: 3,
  OpenHeroIncludingView: 4,
  OpenHeroClassifyView: 5,
  OpenHouseView: 6,
  OpenBuffView: 7,
  OpenMarketView: 8,
  OpenEquipHandleView: 9,
  OpenShopView: 10,
  AttackSweep: 11,
  AttackFiled: 12,
  OpenGodView: 13,
  OpenTechListView: 14,
  AttackCity: 15,
  OpenSpeedBuilding: 17,
  OpenSpeedTech: 18,
  OpenSpeedbarrack: 19,
  OpenTechView: 20,
  OpenArcherView: 21,
  OpenInfantryView: 22,
  OpenFiefLobbyView: 23,
  OpenFarmView: 24,
  OpenQuestView: 26,
  OpenActivity: 27,
  OpenHeroCaptureView: 28,
  OpenPlotUnlock: 29,
  OpemAttackCityguide: 30,
} as const;
export type GPSType = ValueOf<typeof GPSType>;

/** Whether a tutorial pointer stands over the world or over a screen. */
export const CameraType = {
  MainCamera: 'Main Camera',
  UICamera: 'UICamera',
} as const;
export type CameraType = ValueOf<typeof CameraType>;

/** The values of a day's `isget`. */
export const signinStatus = {
  no: 0,
  yes: 1,
} as const;
export type signinStatus = ValueOf<typeof signinStatus>;

/** The names of stored entries. `PassWord` belongs in the host's protected store, never in local storage. */
export const LocalStorageName = {
  MainQuest: 'MainQuest',
  MusicPlay: 'MusicPlay',
  MusicVolume: 'MusicVolume',
  AccountName: 'AccountName',
  PassWord: 'PassWord',
  Agree: 'Agree',
  SelectAry: 'SelectAry',
  GuideNum: 'GuideNum',
  WorldMsg: 'WorldMsg',
  NationMsg: 'NationMsg',
  LegionMsg: 'LegionMsg',
  PrivateMsg: 'PrivateMsg',
  AllMsg: 'allMsg',
  /** The server on which the account last played. */
  Server: 'Server',
} as const;
export type LocalStorageName = ValueOf<typeof LocalStorageName>;
