import { batch, signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { worldMap } from '@/game/world/worldMap';
import { gameNet } from '@/net';
import {
  type CityMapFightResponse,
  type CityMapInfoBean,
  type CityMapMarchUpdate,
  eventType,
  type MapCityBean,
  type MapMarchBean,
  type MapNpcAtkBean,
  NetConst,
  present,
  SiegeBattleTroopsBelongs,
} from '@/protocol';
import { CityStanding, cityStanding } from '@/rules/world/cityStanding';
import { anchorOf } from '@/rules/world/MapConst';
import { MainConst, MainType, openView, openViewWithBar, PanelConst, replyHandler } from '@/ui';

const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;
const GLIDE_FACTOR = 10;
const CITY_ZOOM = 1.6;

/** The siege map of the city that the player has asked for. */
export class SiegeBattleManager {
  static readonly instance = new SiegeBattleManager();

  /** Whether the next city map that arrives opens the city screen, and not the siege map itself. */
  isOpenCity = true;
  cityBean: MapCityBean | undefined;

  private myHost: number | undefined;
  private readonly attackList = signal<readonly MapMarchBean[]>([]);
  private readonly defendList = signal<readonly MapMarchBean[]>([]);
  private readonly npcList = signal<readonly MapNpcAtkBean[]>([]);
  private readonly cells = signal<readonly CityMapInfoBean[]>([]);
  private readonly atkNum = signal(0);

  init() {
    gameNet.on(
      NetConst.City_getCityMap_Reader,
      replyHandler((reply) => this.onCityMap(reply)),
      this,
    );
    gameNet.on(NetConst.CityMapMarchUpdate, (push) => this.onMarchUpdate(push), this);
  }

  setIsOpenCity(isOpenCity: boolean) {
    this.isOpenCity = isOpenCity;
  }

  setCityBean(city: MapCityBean) {
    this.cityBean = city;
    this.myHost = cityStanding(city, Player.instance.getBean()) === CityStanding.ENEMY ? Attack_City : Defense_City;
  }

  /** The player's side in the city. */
  getMyHost(): number | undefined {
    return this.myHost;
  }

  getMapdata(): readonly CityMapInfoBean[] {
    return this.cells.value;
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

  /** The other two maps hide by the screen mode. */
  openSiegeMap() {
    openViewWithBar(PanelConst.SiegeBattle, undefined);
    MainConst.mainType = MainType.SIEGE;
  }

  private onCityMap(reply: CityMapFightResponse) {
    if (!this.isOpenCity && reply.bean) this.setCityBean(reply.bean);
    const isHere = ({ cityId }: MapMarchBean) => cityId === this.cityBean?.cityId;
    batch(() => {
      this.attackList.value = present(reply.redList).filter(isHere);
      this.defendList.value = present(reply.blueList).filter(isHere);
      this.npcList.value = present(reply.npcList);
      this.cells.value = present(reply.cityMapInfoList);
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

  /** A push never removes a march. */
  private onMarchUpdate({ cityId, march }: CityMapMarchUpdate) {
    if (!march || cityId !== this.cityBean?.cityId) return;
    if (march.hostId !== Attack_City && march.hostId !== Defense_City) return;
    const list = march.hostId === Attack_City ? this.attackList : this.defendList;
    const index = list.value.findIndex(({ id }) => id === march.id);
    list.value = index < 0 ? [...list.value, march] : list.value.with(index, march);
  }
}
