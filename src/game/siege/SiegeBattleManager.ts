import { batch, signal } from '@preact/signals';
import { NationInfo } from '@/game/nations/NationInfo';
import { Player } from '@/game/player/Player';
import { worldMap } from '@/game/world/worldMap';
import { gameNet } from '@/net';
import {
  type CityMapBattleResultUpdate,
  type CityMapFightResponse,
  type CityMapInfoBean,
  type CityMapMarchUpdate,
  type CityMapNpcUpdate,
  eventType,
  MapCityBean,
  type MapMarchBean,
  type MapNpcAtkBean,
  NetConst,
  present,
  SiegeBattleTroopsBelongs,
} from '@/protocol';
import {
  countPoints,
  isFriend,
  isSameCell,
  type Points,
  Relation,
  type RelationMap,
  relationsOf,
  type Viewer,
} from '@/rules/siege/cells';
import { hasCityFallen, isVictor } from '@/rules/siege/results';
import { seekPath } from '@/rules/siege/seekPath';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { CityStanding, cityStanding } from '@/rules/world/cityStanding';
import { anchorOf, type Cell } from '@/rules/world/MapConst';
import {
  currentScene,
  DialogConst,
  MainConst,
  MainType,
  openDialog,
  openView,
  openViewWithBar,
  PanelConst,
  replyHandler,
  toastRefusal,
} from '@/ui';

const t = texts('SiegeBattle');
const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;
const GLIDE_FACTOR = 10;
const CITY_ZOOM = 1.6;

/** A replay closes the siege map and asks for it anew. Refused, the player would be left with no map and no button. */
function onCityMapRefused(reply: CityMapFightResponse) {
  toastRefusal(reply);
  if (MainConst.mainType === MainType.SIEGE) gameNet.emit(eventType.openditu);
}

/** The siege map of the city that the player has asked for. */
export class SiegeBattleManager {
  static readonly instance = new SiegeBattleManager();

  /** Where the next city map leads: to the city's screen, or straight into the siege. */
  isOpenCity = true;

  private readonly city = signal<MapCityBean | undefined>(undefined);
  private myHost: number | undefined;
  private readonly attackList = signal<readonly MapMarchBean[]>([]);
  private readonly defendList = signal<readonly MapMarchBean[]>([]);
  private readonly npcList = signal<readonly MapNpcAtkBean[]>([]);
  private readonly cells = signal<readonly CityMapInfoBean[]>([]);
  private readonly relations = signal<RelationMap>(new Map());
  private readonly points = signal<Points>({ attack: 0, defend: 0 });
  private readonly atkNum = signal(0);

  init() {
    gameNet.on(
      NetConst.City_getCityMap_Reader,
      replyHandler((reply) => this.onCityMap(reply), onCityMapRefused),
      this,
    );
    gameNet.on(NetConst.CityMapMarchUpdate, (push) => this.isAbout(push) && this.onMarchUpdate(push), this);
    gameNet.on(NetConst.CityMapBattleResultUpdate, (push) => this.isAbout(push) && this.onBattleResult(push), this);
    gameNet.on(NetConst.CityMapNpcUpdate, (push) => this.isAbout(push) && this.onNpcUpdate(push), this);
  }

  get cityBean(): MapCityBean | undefined {
    return this.city.value;
  }

  setIsOpenCity(isOpenCity: boolean) {
    this.isOpenCity = isOpenCity;
  }

  setCityBean(city: MapCityBean) {
    this.city.value = city;
    this.myHost = cityStanding(city, Player.instance.getBean()) === CityStanding.ENEMY ? Attack_City : Defense_City;
  }

  /** Whether a push or a march belongs to the loaded city. */
  isAbout({ cityId }: { cityId: number }): boolean {
    return cityId === this.cityBean?.cityId;
  }

  /** The player, on his side in the city. */
  getViewer(): Viewer {
    const { playerId, legionId, nationId } = Player.instance.getBean();
    return { playerId, legionId, nationId, host: this.myHost };
  }

  getMapdata(): readonly CityMapInfoBean[] {
    return this.cells.value;
  }

  getMapdataOfXY(place: Cell): CityMapInfoBean | undefined {
    return this.cells.value.find((cell) => isSameCell(cell, place));
  }

  getRelationMap(): RelationMap {
    return this.relations.value;
  }

  getPoints(): Points {
    return this.points.value;
  }

  getNpcList(): readonly MapNpcAtkBean[] {
    return this.npcList.value;
  }

  /** The attack bonus, in percent. */
  getAtk(): number {
    return this.atkNum.value;
  }

  getAttackList(): readonly MapMarchBean[] {
    return this.attackList.value;
  }

  getDefendList(): readonly MapMarchBean[] {
    return this.defendList.value;
  }

  getAllMarchList(): MapMarchBean[] {
    return [...this.attackList.value, ...this.defendList.value];
  }

  getMyMarchList(): MapMarchBean[] {
    return this.getAllMarchList().filter(({ playerId }) => playerId === Player.instance.getBean().playerId);
  }

  deleMarch({ id }: MapMarchBean) {
    const list = [this.attackList, this.defendList].find(({ value }) => value.some((march) => march.id === id));
    if (list) list.value = list.value.filter((march) => march.id !== id);
  }

  /** The way over friendly ground, without its start; empty if there is none. */
  seekPath(start: Cell, target: Cell): Cell[] {
    if (!this.getMapdataOfXY(start) || !this.getMapdataOfXY(target)) return [];
    const viewer = this.getViewer();
    const isPass = (place: Cell) => {
      const cell = this.getMapdataOfXY(place);
      return cell !== undefined && isFriend(cell, viewer);
    };
    return seekPath(start, target, isPass, console.debug);
  }

  /** The other two maps hide by the screen mode. */
  openSiegeMap() {
    openViewWithBar(PanelConst.SiegeBattle, undefined);
    MainConst.mainType = MainType.SIEGE;
  }

  private onCityMap(reply: CityMapFightResponse) {
    if (!this.isOpenCity && reply.bean) this.setCityBean(reply.bean);
    const isHere = (march: MapMarchBean) => this.isAbout(march);
    batch(() => {
      this.attackList.value = present(reply.redList).filter(isHere);
      this.defendList.value = present(reply.blueList).filter(isHere);
      this.npcList.value = present(reply.npcList);
      this.cells.value = present(reply.cityMapInfoList);
      this.relations.value = relationsOf(this.cells.value, this.getViewer());
      this.points.value = countPoints(this.cells.value);
      this.atkNum.value = reply.atkNum;
    });
    // Only after every other listener has heard the reply.
    setTimeout(() => (this.isOpenCity ? this.openCityView() : this.openSiegeMap()));
  }

  private openCityView() {
    const [city, map] = [this.cityBean, worldMap.current];
    if (!city || !map) return;
    gameNet.emit(eventType.closemainview);
    const { x, y } = anchorOf(city);
    const arrived = () => {
      openView(PanelConst.CityInfoView, { bean: city });
      map.zoomTo(CITY_ZOOM);
    };
    map.moveto(x, y, arrived, GLIDE_FACTOR);
  }

  /** Adds or replaces, whatever `updateType` says. */
  private onMarchUpdate({ march }: CityMapMarchUpdate) {
    if (march?.hostId !== Attack_City && march?.hostId !== Defense_City) return;
    const list = march.hostId === Attack_City ? this.attackList : this.defendList;
    const index = list.value.findIndex(({ id }) => id === march.id);
    list.value = index < 0 ? [...list.value, march] : list.value.with(index, march);
  }

  private onBattleResult(result: CityMapBattleResultUpdate) {
    this.atkNum.value = result.atkNum;
    const cell = result.cityMapInfoBean;
    if (!cell) return;
    if (hasCityFallen(result)) this.onCityFallen(result, cell);
    else this.updateCells([cell]);
  }

  private onCityFallen(result: CityMapBattleResultUpdate, city: CityMapInfoBean) {
    const isOurs = isVictor(result, this.getViewer());
    const type = isOurs ? Relation.OWN : Relation.ENEMY;
    this.replaceCells([city]);
    this.raiseFlag(city.nationId);
    this.relations.value = new Map([...this.relations.value].map(([key, entry]) => [key, { ...entry, type }]));
    if (!isOurs || currentScene.value !== 'Main') return;
    const cityname = CityInfo.instance.getName(result.cityId);
    const names = { cityname, legionname: city.legionName, playername: city.playerName };
    openDialog(DialogConst.WinDialog, t.rich('siegebattle.攻城胜利', names));
  }

  private raiseFlag(nationId: number) {
    const nationFlag = NationInfo.instance.getFlag(nationId);
    this.city.value = MapCityBean.create({ ...this.cityBean, nationId, nationFlag });
  }

  private onNpcUpdate({ cityMapInfoList }: CityMapNpcUpdate) {
    this.updateCells(present(cityMapInfoList));
  }

  private updateCells(changed: readonly CityMapInfoBean[]) {
    batch(() => {
      this.replaceCells(changed);
      this.relations.value = new Map([...this.relations.value, ...relationsOf(changed, this.getViewer())]);
      this.points.value = countPoints(this.cells.value);
    });
  }

  private replaceCells(changed: readonly CityMapInfoBean[]) {
    this.cells.value = this.cells.value.map((old) => changed.findLast((cell) => isSameCell(cell, old)) ?? old);
  }
}
