import { effect, signal } from '@preact/signals';
import { CallBackMarchMission } from '@/game/siege/CallBackMarchMission';
import { JoinCityBattleMission } from '@/game/siege/JoinCityBattleMission';
import { MoveCityMapPointMission } from '@/game/siege/MoveCityMapPointMission';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import type { SiegeOrder } from '@/game/siege/SiegeMission';
import { gameNet, request } from '@/net';
import type { Point } from '@/platform/canvas/geometry';
import { SoundUntils } from '@/platform/SoundUntils';
import {
  type BattleStationsResponse,
  type CityMapBattleResultUpdate,
  type CityMapInfoBean,
  eventType,
  type MapMarchBean,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { type CellOrder, isCity, isSpawn, Relation } from '@/rules/siege/cells';
import { startOf } from '@/rules/siege/marches';
import { foughtIn, sideIn } from '@/rules/siege/results';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { cellKey } from '@/rules/world/MapConst';
import { BaseView, MainConst, MainType, openView, PanelConst, toastRefusal } from '@/ui';
import { SallyButton } from '@/widgets/siege/CellPopup';
import { SiegeBoard } from '@/widgets/siege/SiegeBoard';
import { SiegeMap } from '@/widgets/siege/SiegeMap';
import { isBattleAim } from './isBattleAim';
import { SiegeBattleFiled } from './SiegeBattleFiled';
import { SiegeBattleView } from './SiegeBattleView';

const t = texts('SiegeBattle');
const battleText = texts('ui-battle');
const siege = SiegeBattleManager.instance;
const { grid, MAP_SCALE, MAP_DIBAN_WIDTH, MAP_DIBAN_HEIGH } = SiegeConst;
const GAIN_SPEED = 1000;

type Route = Omit<SiegeOrder, 'mission'>;

function isOurs(cell: CityMapInfoBean): boolean {
  const type = siege.getRelationMap().get(cellKey(cell))?.type;
  return type === Relation.OWN || type === Relation.ALLY;
}

/** The live map of a siege. */
export class SiegeBattle extends BaseView {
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
  /** The ways to the cells whose battles have been asked for. The replies come in the same order, and name none. */
  private readonly joining: Route[] = [];

  override init() {
    const closeclick = () => this.closeclick();
    this.onSuccess(NetConst.Battle_moveCityMapPoint_Reader, closeclick);
    this.onSuccess(NetConst.Battle_joinCityBattle_Reader, closeclick);
    this.on(NetConst.Battle_getMapPointCityBattles_Reader, (reply) => this.onBattles(reply));
    this.on(NetConst.CityMapMarchUpdate, (push) => siege.isAbout(push) && push.march && this.onMarch(push.march));
    this.on(NetConst.CityMapBattleResultUpdate, (push) => siege.isAbout(push) && this.onBattleResult(push));
    this.on(NetConst.CityMapNpcUpdate, (push) => siege.isAbout(push) && this.board.showNpcs(present(push.npcList)));
    this.on(eventType.goGetIitem, () => this.btn_onClose());
    // The screens behind the shortcuts can lead to another map, which brings its own mode and music.
    for (const leaving of [eventType.openditu, eventType.closeditu]) this.on(leaving, () => this.destroy());
    this.scope.add(effect(() => this.showCells()));
  }

  override async loading(_data: undefined, progress: (fraction: number) => void) {
    // Music halts a slow phone as it arrives, which the bar should hide.
    SoundUntils.playMusic('attackcity', true);
    try {
      await this.board.load();
    } catch (error) {
      MainConst.mainType = MainType.WORLD;
      SoundUntils.playMusic('bigmap', true);
      throw error;
    }
    progress(0.5);
    // The siege can be fought without their figures.
    if (siege.getNpcList().length > 0) await this.board.loadNpcs().catch(console.warn);
  }

  override open() {
    const { board } = this;
    this.showCells(true);
    board.showNpcs(siege.getNpcList());
    board.hosts.clear();
    for (const march of siege.getAllMarchList()) board.showMarch(march);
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
          onLeave={() => this.goHome()}
        />
      </>
    );
  }

  protected override dismiss() {
    super.dismiss();
    SoundUntils.playMusic('town', true);
  }

  private renderPopup() {
    const point = this.tapped.value;
    if (!point) return null;
    const cell = this.board.cellAt(point);
    if (!cell || isSpawn(cell)) {
      return <SallyButton at={cell ? grid.pointOf(cell) : point} onClick={() => this.sally()} />;
    }
    const isBurning = this.board.isBurning(cell);
    return <SiegeBattleFiled cell={cell} isBurning={isBurning} onOrder={(order) => this.order(order, cell)} />;
  }

  private showCells(atOnce = false) {
    this.board.cityType.value = siege.cityBean?.cityType ?? 1;
    this.board.showCells(siege.getMapdata(), siege.getRelationMap(), atOnce);
  }

  /** A replay closes the screen without this, and so comes back to it. */
  private btn_onClose() {
    MainConst.mainType = MainType.WORLD;
    this.onClose();
  }

  private goHome() {
    this.btn_onClose();
    gameNet.emit(eventType.closeditu);
  }

  private readonly tap = (point: Point) => {
    this.closeclick();
    this.tapped.value = point;
    this.board.select(this.board.cellAt(point));
  };

  private closeclick() {
    this.tapped.value = undefined;
    this.pending.value = undefined;
    this.board.select(undefined);
  }

  private sally() {
    const mission = new CallBackMarchMission(battleText('battle_situation.部队召回确认'));
    this.pending.value = (march) => mission.submit(march);
  }

  private order(order: CellOrder, filed: CityMapInfoBean) {
    this.pending.value = (march) => {
      const road = siege.seekPath(startOf(march), filed).length;
      if (road === 0) this.showMsg(t('siegebattle.无路径'));
      else if (order === 'join') this.askForBattles({ march, filed, road });
      else this.advance({ march, filed, road });
    };
  }

  private advance(route: Route) {
    const mission = new MoveCityMapPointMission(route.filed);
    if (isOurs(route.filed)) mission.submit(route.march);
    else openView(PanelConst.SiegeAttackView, { ...route, mission });
  }

  private askForBattles(route: Route) {
    this.joining.push(route);
    request.battle_getMapPointCityBattles(route.filed.x, route.filed.y, route.march.cityId);
  }

  private onBattles(reply: BattleStationsResponse) {
    const route = this.joining.shift();
    if (reply.ok !== OK_DEFAULT) {
      toastRefusal(reply);
      return this.closeclick();
    }
    const [battleStation] = present(reply.battleStations);
    if (!route || !battleStation) return;
    const mission = new JoinCityBattleMission(route.march.cityId, battleStation);
    const isAim = isBattleAim(isOurs(route.filed), battleStation.startPlayer, siege.getViewer());
    openView(PanelConst.BattleInfoView, { battleStation, isAim, data: { ...route, mission } });
  }

  private onMarch(march: MapMarchBean) {
    if (!this.shown || !this.board.showMarch(march)) return;
    const cityname = CityInfo.instance.getName(march.cityId);
    this.showMsg(t('siegebattle.部队加入', { playername: march.playerName, cityname }));
  }

  private onBattleResult(result: CityMapBattleResultUpdate) {
    const { win, filedName: name } = result;
    const viewer = siege.getViewer();
    const [cell, side] = [siege.getMapdataOfXY(result), sideIn(result, viewer)];
    if (this.shown && cell && side && !isCity(cell)) {
      this.board.showResult(cell, win === (side === 'attack'));
      if (win && side === 'attack') this.board.showGain(cell, GAIN_SPEED);
    }
    if (foughtIn(result, viewer.playerId)) {
      this.showMsg(t(win ? 'siegebattle.战斗胜利' : 'siegebattle.战斗失败', { name }));
    }
  }
}
