/*
 * Runs the live siege map: it feeds cells, marches and NPCs from SiegeBattleManager and the
 * server's pushes into a SiegeBoard, and turns taps into orders. A tap sets the tapped point,
 * whose pop-up offers an order; the order puts a function into pending, which makes
 * SiegeBattleView show the march chooser; the picked march then goes to a mission, directly or
 * through a screen that confirms it. Loading must finish before open fills the board. Tapping
 * elsewhere or dragging the map drops both the pop-up and the waiting order.
 */
import { effect, signal } from '@preact/signals';
import { CallBackMarchMission } from '@/game/siege/CallBackMarchMission';
import { JoinCityBattleMission } from '@/game/siege/JoinCityBattleMission';
import { MoveCityMapPointMission } from '@/game/siege/MoveCityMapPointMission';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import type { SiegeOrder } from '@/game/siege/SiegeMission';
import { gameNet, request } from '@/net';
import type { Point } from '@/platform/canvas/geometry';
import { onceForAll } from '@/platform/onceForAll';
import { SoundUntils } from '@/platform/SoundUntils';
import {
  type BattleStationsResponse,
  type CityMapBattleResultUpdate,
  type CityMapInfoBean,
  eventType,
  type MapMarchBean,
  NetConst,
  present,
} from '@/protocol';
import { type CellOrder, isCity, isSpawn, Relation } from '@/rules/siege/cells';
import { startOf } from '@/rules/siege/marches';
import { foughtIn, outcomeText, sideIn } from '@/rules/siege/results';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { cellKey } from '@/rules/world/MapConst';
import { ask, BaseView, FixtureConst, MainConst, MainType, openView, PanelConst, screens, toastRefusal } from '@/ui';
import { SallyButton } from '@/widgets/siege/CellPopup';
import { SiegeBoard } from '@/widgets/siege/SiegeBoard';
import { SiegeMap } from '@/widgets/siege/SiegeMap';
import { isBattleAim } from './isBattleAim';
import { SiegeBattleFiled } from './SiegeBattleFiled';
import { SiegeBattleView } from './SiegeBattleView';

const t = texts('SiegeBattle');
const siege = SiegeBattleManager.instance;
const { grid, MAP_SCALE, MAP_DIBAN_WIDTH, MAP_DIBAN_HEIGH } = SiegeConst;
const GAIN_SPEED = 1000;

/**
 * What a march needs to set out, before it is known which mission will carry it.
 */
type Route = Omit<SiegeOrder, 'mission'>;

/** A replay hides the map, which must not show all at once afterwards what has happened meanwhile. */
const isReplaying = () => screens.isOpen(FixtureConst.Fight);

/**
 * True for the player's own cells and those of allies. A cell missing from the relation map counts
 * as not ours.
 */
function isOurs(cell: CityMapInfoBean): boolean {
  const type = siege.getRelationMap().get(cellKey(cell))?.type;
  return type === Relation.OWN || type === Relation.ALLY;
}

/** The live map of a siege. */
export class SiegeBattle extends BaseView {
  /**
   * The view lies on the map layer and is not modal, so other screens can open above it.
   */
  override readonly layer = 'map';
  override readonly modal = false;

  private readonly board = new SiegeBoard(this.scope, {
    grid,
    zoom: MAP_SCALE,
    ground: { width: MAP_DIBAN_WIDTH, height: MAP_DIBAN_HEIGH },
  });
  /** Where the pop-up or the break-out button stands. */
  private readonly tapped = signal<Point | undefined>(undefined);
  /** The order that waits for a march to be picked. */
  private readonly pending = signal<((march: MapMarchBean) => void) | undefined>(undefined);
  private readonly announce = onceForAll(this.scope, (text: string) => this.showMsg(text));

  /**
   * Each push is checked with isAbout first, since it may concern a different siege from the one
   * on screen.
   */
  override init() {
    this.on(NetConst.CityMapMarchUpdate, (push) => siege.isAbout(push) && push.march && this.onMarch(push.march));
    this.on(NetConst.CityMapBattleResultUpdate, (push) => siege.isAbout(push) && this.onBattleResult(push));
    this.on(NetConst.CityMapNpcUpdate, (push) => siege.isAbout(push) && this.board.showNpcs(present(push.npcList)));
    // The screens behind the shortcuts can lead to another map, which brings its own mode and music.
    for (const leaving of [eventType.openditu, eventType.closeditu]) this.on(leaving, () => this.destroy());
    // An effect runs at once and again whenever a signal it has read changes, so the cells follow
    // the siege without a push handler of their own. The scope ends it together with the view.
    this.scope.add(effect(() => this.showCells()));
  }

  override async loading(_data: undefined, progress: (fraction: number) => void) {
    // Music halts a slow phone as it arrives, which the bar should hide.
    SoundUntils.playMusic('attackcity', true);
    // Without its board the siege can't be shown, so a failure brings back the mode and music of
    // the world map before the error goes on to the caller.
    try {
      await this.board.load();
    } catch (error) {
      this.showWorld();
      throw error;
    }
    progress(0.5);
    // The siege can be fought without their figures.
    if (siege.getNpcList().length > 0) await this.board.loadNpcs().catch(console.warn);
  }

  /**
   * Fills the board from the manager's present state. Cells are drawn at once, as there is no
   * earlier state to move on from.
   */
  override open() {
    const { board } = this;
    this.showCells(true);
    board.showNpcs(siege.getNpcList());
    // Clears the marches of an earlier opening, so that one which has since gone does not linger.
    board.hosts.clear();
    for (const march of siege.getAllMarchList()) board.showMarch(march);
    // The camera starts at the player's first march, or at the city if he has none or it has no
    // place on the board.
    const [first] = siege.getMyMarchList();
    board.camera.moveTo((first && board.placeOf(first)) ?? board.cityAt.value);
  }

  override render() {
    const city = siege.cityBean;
    const cityTitle = city && {
      nationId: city.nationId,
      nationFlag: city.nationFlag,
      children: CityInfo.instance.getName(city.cityId),
    };
    return (
      <>
        <SiegeMap board={this.board} cityTitle={cityTitle} onTap={this.tap} onDragStart={() => this.closeclick()}>
          {this.renderPopup()}
        </SiegeMap>
        <SiegeBattleView
          gains={this.board.gains}
          onPick={this.pending.value}
          onFind={(march) => this.board.glideTo(march)}
          onLeave={() => gameNet.emit(eventType.closeditu)}
        />
      </>
    );
  }

  /**
   * The mode and music are given back here, before the base class closes the view.
   */
  override onClose() {
    this.showWorld();
    super.onClose();
  }

  private showWorld() {
    MainConst.mainType = MainType.WORLD;
    SoundUntils.playMusic('bigmap', true);
  }

  /**
   * Chooses what stands at the tapped point: the break-out button on a spawn cell or outside the
   * cells, and the cell's pop-up elsewhere.
   */
  private renderPopup() {
    const point = this.tapped.value;
    if (!point) return null;
    const cell = this.board.cellAt(point);
    // Outside the grid there is no cell to align to, so the button stands exactly where the player
    // tapped.
    if (!cell || isSpawn(cell)) {
      return <SallyButton at={cell ? grid.pointOf(cell) : point} onClick={() => this.sally()} />;
    }
    const isBurning = this.board.isBurning(cell);
    return <SiegeBattleFiled cell={cell} isBurning={isBurning} onOrder={(order) => this.order(order, cell)} />;
  }

  /**
   * Passes atOnce on to the board; the effect leaves it false, and open sets it.
   */
  private showCells(atOnce = false) {
    this.board.cityType.value = siege.cityBean?.cityType ?? 1;
    this.board.showCells(siege.getMapdata(), siege.getRelationMap(), atOnce);
  }

  /**
   * Clears the old state first: a waiting order belongs to the cell tapped before and must not be
   * applied to the new one. It is an arrow field because it is handed to SiegeMap as a bare
   * function.
   */
  private readonly tap = (point: Point) => {
    this.closeclick();
    this.tapped.value = point;
    this.board.select(this.board.cellAt(point));
  };

  /**
   * The three go together; clearing just one would leave a highlight or a chooser without its
   * pop-up.
   */
  private closeclick() {
    this.tapped.value = undefined;
    this.pending.value = undefined;
    this.board.select(undefined);
  }

  /**
   * Breaking out needs no target, so the picked march goes to the mission at once. The pop-up is
   * closed before it is submitted.
   */
  private sally() {
    const mission = new CallBackMarchMission();
    this.pending.value = (march) => {
      this.closeclick();
      mission.submit(march);
    };
  }

  /**
   * Makes an order wait for a march. It is refused straight away if the player has marches but
   * none can reach the cell; with no marches at all the chooser still opens.
   */
  private order(order: CellOrder, filed: CityMapInfoBean) {
    // The length of the path in steps, where 0 means that there is no way. This lets it serve as a
    // test in some as well as a distance.
    const roadOf = (march: MapMarchBean) => siege.seekPath(startOf(march), filed).length;
    const marches = siege.getMyMarchList();
    if (marches.length > 0 && !marches.some(roadOf)) return this.showMsg(t('siegebattle.无路径'));
    // Picking a march that has no path gives a message and leaves pending as it is, so another can
    // be picked.
    const pick = (march: MapMarchBean) => {
      const road = roadOf(march);
      if (road === 0) this.showMsg(t('siegebattle.无路径'));
      else if (order === 'join') this.askForBattles({ march, filed, road }, settle);
      else this.advance({ march, filed, road }, settle);
    };
    // He may have gone on to another cell.
    const settle = () => this.pending.value === pick && this.closeclick();
    // Set last, and compared by identity in settle: an order given later has a different function,
    // so a late answer to this one can't close it.
    this.pending.value = pick;
  }

  /**
   * Moving onto a cell of ours needs no confirmation, while any other cell goes through
   * SiegeAttackView. Both ways use the same mission, which carries settle with it.
   */
  private advance(route: Route, settle: () => void) {
    const mission = new MoveCityMapPointMission(route.filed, settle);
    if (isOurs(route.filed)) mission.submit(route.march);
    else openView(PanelConst.SiegeAttackView, { ...route, mission });
  }

  /**
   * Asks the server for the battles on the cell and opens BattleInfoView with the first. The rest
   * of the order travels along as its data, mission included.
   */
  private askForBattles({ march, filed, road }: Route, settle: () => void) {
    // Remembered before the request, so that the answer can tell whether the player still waits
    // for it.
    const order = this.pending.value;
    const preview = ({ battleStations }: BattleStationsResponse) => {
      // The view may have been hidden, or another cell tapped, while the request was under way; a
      // screen opened now would come out of nowhere.
      if (!this.shown || this.pending.value !== order) return;
      const [battleStation] = present(battleStations);
      if (!battleStation) return this.showMsg('此处的战斗已经结束');
      const mission = new JoinCityBattleMission(march.cityId, battleStation, settle);
      // Tells which side may be joined: false on a cell of ours, true if the player or his legion
      // started the battle, undefined when both are open.
      const isAim = isBattleAim(isOurs(filed), battleStation.startPlayer, siege.getViewer());
      openView(PanelConst.BattleInfoView, { battleStation, isAim, data: { march, filed, road, mission } });
    };
    ask(request.battle_getMapPointCityBattles(filed.x, filed.y, march.cityId), preview, (reply) => {
      toastRefusal(reply);
      settle();
    });
  }

  private onMarch(march: MapMarchBean) {
    // The order matters: showMarch runs even during a replay, so the board stays up to date, and a
    // replay holds back just the announcement. A falsy answer from showMarch also means no
    // announcement.
    if (!this.shown || !this.board.showMarch(march) || isReplaying()) return;
    const cityname = CityInfo.instance.getName(march.cityId);
    this.announce(t('siegebattle.部队加入', { playername: march.playerName, cityname }));
  }

  /**
   * Shows a result on the map for a viewer who has a side in it, and tells him about it in words
   * if he fought himself.
   */
  private onBattleResult(result: CityMapBattleResultUpdate) {
    const { win } = result;
    const viewer = siege.getViewer();
    const [cell, side] = [siege.getMapdataOfXY(result), sideIn(result, viewer)];
    if (this.shown && !isReplaying() && cell && side && !isCity(cell)) {
      // Turns the attackers' win into the viewer's: for a defender and win = false, false ===
      // false gives true, a success. A gain is shown just for a won attack.
      this.board.showResult(cell, win === (side === 'attack'));
      if (win && side === 'attack') this.board.showGain(cell, GAIN_SPEED);
    }
    // Stands outside the condition above, so a player who fought learns the outcome even during a
    // replay or when the cell is the city.
    if (foughtIn(result, viewer.playerId)) this.showMsg(outcomeText(result, side));
  }
}
