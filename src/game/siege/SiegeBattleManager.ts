/*
 * Holds the state of one city under siege and keeps it current. visit and enter ask the server for
 * the map, and load writes the reply into the signals; after that the pushes wired up in init
 * change single marches and cells, or the whole map when the city falls. Relations and points are
 * derived from the cells, seen from the side the player is on. The getters read the signals, so an
 * effect that calls them runs again when the state changes.
 */
import { batch, effect } from '@preact/signals';
import { NationInfo } from '@/game/nations/NationInfo';
import { Player } from '@/game/player/Player';
import { playerState } from '@/game/state/playerState';
import { serverNow } from '@/game/TimeManager';
import { MapWindow } from '@/game/world/MapWindow';
import { gameNet, request } from '@/net';
import {
  type CityMapBattleResultUpdate,
  type CityMapFightResponse,
  type CityMapInfoBean,
  type CityMapMarchUpdate,
  type CityMapNpcUpdate,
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
import { departureOf, isReturning } from '@/rules/siege/marches';
import { hasCityFallen, isVictor } from '@/rules/siege/results';
import { seekPath } from '@/rules/siege/seekPath';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { CityStanding, cityStanding } from '@/rules/world/cityStanding';
import type { Cell } from '@/rules/world/MapConst';
import {
  ask,
  closeView,
  currentScene,
  DialogConst,
  MainConst,
  MainType,
  openDialog,
  openView,
  openViewWithBar,
  PanelConst,
} from '@/ui';

const t = texts('SiegeBattle');
const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;

/** The siege map of the city that the player has asked for. */
export class SiegeBattleManager {
  static readonly instance = new SiegeBattleManager();

  private readonly city = playerState<MapCityBean | undefined>(undefined);
  /**
   * The player's side, Attack_City or Defense_City; undefined until a city is loaded.
   */
  private readonly myHost = playerState<number | undefined>(undefined);
  private readonly marches = playerState<readonly MapMarchBean[]>([]);
  private readonly npcList = playerState<readonly MapNpcAtkBean[]>([]);
  private readonly cells = playerState<readonly CityMapInfoBean[]>([]);
  /**
   * Keyed by place, such as "1_0" for x 1 and y 0.
   */
  private readonly relations = playerState<RelationMap>(new Map());
  private readonly points = playerState<Points>({ attack: 0, defend: 0 });
  private readonly atkNum = playerState(0);

  init() {
    gameNet.on(NetConst.CityMapMarchUpdate, (push) => this.isAbout(push) && this.onMarchUpdate(push), this);
    gameNet.on(NetConst.CityMapBattleResultUpdate, (push) => this.isAbout(push) && this.onBattleResult(push), this);
    gameNet.on(NetConst.CityMapNpcUpdate, (push) => this.isAbout(push) && this.onNpcUpdate(push), this);
    // Reads the marches, and so runs again whenever that list is replaced.
    effect(() => this.awaitDepartures());
  }

  get cityBean(): MapCityBean | undefined {
    return this.city.value;
  }

  /** Shows a city that the player has tapped on the world map. Nobody waits for it once he has tapped another place. */
  visit(city: MapCityBean) {
    MapWindow.ClickCityNode.value = city;
    ask(request.city_getCityMap(city.cityId), (reply) => {
      // Cities are compared as objects, so only the latest tap counts: if city 2 is tapped while
      // city 1 is awaited, the answer for 1 is dropped.
      if (MainConst.mainType !== MainType.WORLD || MapWindow.ClickCityNode.value !== city) return;
      this.load(city, reply);
      openView(PanelConst.CityInfoView, { bean: city });
    });
  }

  /** Leads straight onto a city's siege map, unless the player has gone home or tapped another place meanwhile. */
  enter(cityId: number) {
    // The check below takes a selected city for a later tap, so an earlier selection has to be
    // closed before the request.
    MapWindow.CloseClickCity();
    ask(request.city_getCityMap(cityId), (reply) => {
      if (!reply.bean || MainConst.mainType === MainType.HOME || MapWindow.ClickCityNode.value) return;
      this.load(reply.bean, reply);
      this.openSiegeMap();
    });
  }

  /** Whether a push or a march belongs to the loaded city. */
  isAbout({ cityId }: { cityId: number }): boolean {
    // Before the first load cityBean is undefined and equals no id, so pushes are ignored until
    // then.
    return cityId === this.cityBean?.cityId;
  }

  /** The player, on his side in the city. */
  getViewer(): Viewer {
    const { playerId, legionId, nationId } = Player.instance.getBean();
    return { playerId, legionId, nationId, host: this.myHost.value };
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
    return this.marches.value.filter(({ hostId }) => hostId === Attack_City);
  }

  getDefendList(): readonly MapMarchBean[] {
    return this.marches.value.filter(({ hostId }) => hostId === Defense_City);
  }

  getAllMarchList(): readonly MapMarchBean[] {
    return this.marches.value;
  }

  getMyMarchList(): MapMarchBean[] {
    return this.marches.value.filter(({ playerId }) => playerId === Player.instance.getBean().playerId);
  }

  /**
   * Changes the list on the client only; no request goes out.
   */
  deleMarch({ id }: MapMarchBean) {
    this.marches.value = this.marches.value.filter((march) => march.id !== id);
  }

  /** The way over friendly ground, without its start; empty if there is none. */
  seekPath(start: Cell, target: Cell): Cell[] {
    // Both ends have to be cells of the loaded map.
    if (!this.getMapdataOfXY(start) || !this.getMapdataOfXY(target)) return [];
    const viewer = this.getViewer();
    const isPass = (place: Cell) => {
      const cell = this.getMapdataOfXY(place);
      return cell !== undefined && isFriend(cell, viewer);
    };
    // Calls the imported function, not this method.
    return seekPath(start, target, isPass, console.debug);
  }

  /** The other two maps hide by the screen mode. */
  openSiegeMap() {
    closeView(PanelConst.CityInfoView);
    openViewWithBar(PanelConst.SiegeBattle, undefined);
    // From here on a late answer to visit is dropped, because that one insists on WORLD.
    MainConst.mainType = MainType.SIEGE;
  }

  private load(city: MapCityBean, reply: CityMapFightResponse) {
    // Only an enemy of the city attacks; a player of any other standing is put on the defending
    // side.
    const isEnemy = cityStanding(city, Player.instance.getBean()) === CityStanding.ENEMY;
    // Effects wait for the end of the batch, so none sees the cells of one city with the relations
    // of another. The order inside still matters: isAbout reads the new city, and getViewer reads
    // the new myHost.
    batch(() => {
      this.city.value = city;
      this.myHost.value = isEnemy ? Attack_City : Defense_City;
      const marches = [...present(reply.redList), ...present(reply.blueList)];
      this.marches.value = marches.filter((march) => this.isAbout(march));
      this.npcList.value = present(reply.npcList);
      this.cells.value = present(reply.cityMapInfoList);
      this.relations.value = relationsOf(this.cells.value, this.getViewer());
      this.points.value = countPoints(this.cells.value);
      this.atkNum.value = reply.atkNum;
    });
  }

  /** Adds or replaces, whatever `updateType` says. */
  private onMarchUpdate({ march }: CityMapMarchUpdate) {
    // This also turns away a push without a march, whose hostId reads as undefined.
    if (march?.hostId !== Attack_City && march?.hostId !== Defense_City) return;
    const index = this.marches.value.findIndex(({ id }) => id === march.id);
    // The signal notifies only for a new array, so the list is copied rather than changed in
    // place. A replaced march keeps its position.
    this.marches.value = index < 0 ? [...this.marches.value, march] : this.marches.value.with(index, march);
  }

  /** No push takes a march away: one that returns leaves in time. */
  private awaitDepartures() {
    // A return with 10000 ms to go is removed after that time; if its moment has already passed,
    // the delay is negative and the timer fires as soon as it can. deleMarch replaces the list,
    // which starts this method again for the marches that are left.
    const timers = this.marches.value
      .filter(isReturning)
      .map((march) => setTimeout(() => this.deleMarch(march), departureOf(march) - serverNow()));
    // The effect calls this before its next run. Without it, the timer set for an older state of a
    // march could still delete its replacement.
    return () => timers.forEach(clearTimeout);
  }

  private onBattleResult(result: CityMapBattleResultUpdate) {
    // The bonus is taken over even when no cell comes with the result.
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
    // The whole map changes hands with the city, so each entry gets the same type whatever its
    // cell's host. Keys and the other fields stay.
    this.relations.value = new Map([...this.relations.value].map(([key, entry]) => [key, { ...entry, type }]));
    // Outside the main scene, as during login, the map changes without a dialog.
    if (!isOurs || currentScene.value !== 'Main') return;
    const cityname = CityInfo.instance.getName(result.cityId);
    const names = { cityname, legionname: city.legionName, playername: city.playerName };
    openDialog(DialogConst.WinDialog, t.rich('siegebattle.攻城胜利', names));
  }

  private raiseFlag(nationId: number) {
    const nationFlag = NationInfo.instance.getFlag(nationId);
    // A new bean rather than a changed one, so that readers of the city are notified.
    this.city.value = MapCityBean.create({ ...this.cityBean, nationId, nationFlag });
  }

  private onNpcUpdate({ cityMapInfoList }: CityMapNpcUpdate) {
    this.updateCells(present(cityMapInfoList));
  }

  private updateCells(changed: readonly CityMapInfoBean[]) {
    batch(() => {
      this.replaceCells(changed);
      // Later entries win, so the new relations override the old ones under the same key, and
      // untouched cells keep theirs.
      this.relations.value = new Map([...this.relations.value, ...relationsOf(changed, this.getViewer())]);
      // Counts the whole map, so it has to come after replaceCells.
      this.points.value = countPoints(this.cells.value);
    });
  }

  private replaceCells(changed: readonly CityMapInfoBean[]) {
    // A pushed cell that the map does not hold is ignored, so the number and order of cells stay
    // the same. If a push names one place twice, the last entry counts.
    this.cells.value = this.cells.value.map((old) => changed.findLast((cell) => isSameCell(cell, old)) ?? old);
  }
}
