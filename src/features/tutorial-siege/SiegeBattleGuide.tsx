/*
 * Puts the scripted siege on screen and turns the player's use of it into progress. The board
 * draws the map, the mock battle changes it, and the director says which step is on. A tap on the
 * target cell opens a pop-up, its order opens the chooser of marches, and the picked march opens
 * the same views that a real siege uses. Each of these acts is passed to the director, which moves
 * on if the step asked for it. Closing the victory dialog leads to the epilogue and then out of
 * the screen.
 */
import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { JoinCityBattleMission } from '@/game/siege/JoinCityBattleMission';
import { MoveCityMapPointMission } from '@/game/siege/MoveCityMapPointMission';
import { gameNet } from '@/net';
import type { Point } from '@/platform/canvas/geometry';
import { SoundUntils } from '@/platform/SoundUntils';
import { type CityMapInfoBean, eventType, type MapMarchBean } from '@/protocol';
import { type CellOrder, isCity, isDefended, isSameCell, kindName } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { GRID_HEIGHT, GRID_WIDTH } from '@/rules/siege/SiegeGrid';
import { BaseView, DialogConst, guide, MainConst, MainType, openView, PanelConst } from '@/ui';
import { MapSpot } from '@/ui/map/MapSpot';
import { CellPopup } from '@/widgets/siege/CellPopup';
import { SiegeBoard } from '@/widgets/siege/SiegeBoard';
import { SiegeMap } from '@/widgets/siege/SiegeMap';
import { battleOf, CITY_TYPE, cityName } from './armies';
import { GRID } from './battlefield';
import { Director } from './Director';
import { LessonSheet } from './LessonSheet';
import { MockBattle } from './MockBattle';
import { SiegeBattleViewGuide } from './SiegeBattleViewGuide';
import css from './tutorial-siege.module.css';

const GROUND = { width: 2556, height: 1280 };
/** The map never moves: this keeps all the fighting between the point bar and the dialogue box. */
const VIEW_CENTRE: Point = { x: 210, y: -150 };
const NO_CITY_ID = 0;

/** The tutorial's siege, played from a script over the controls of a real one. */
export class SiegeBattleGuide extends BaseView {
  override readonly layer = 'map';
  override readonly modal = false;

  /**
   * These three fields must stay in this order, since the battle draws on the board as it is
   * constructed and the director is handed the battle.
   */
  private readonly board = new SiegeBoard(this.scope, { grid: GRID, zoom: SiegeConst.MAP_SCALE, ground: GROUND });
  private readonly battle = new MockBattle(this.scope, this.board, Player.instance.getBean());
  private readonly director = new Director(this.battle, () => this.board.hosts.clearSigns());
  /** The cell whose pop-up is open. */
  private readonly chosen = signal<CityMapInfoBean | undefined>(undefined);
  /** The order that waits for a march to be picked. */
  private readonly pending = signal<((march: MapMarchBean) => void) | undefined>(undefined);

  override init() {
    // The attack is confirmed: pop-up and chooser are put away before the director moves on, so
    // neither covers the step that follows.
    this.on(eventType.siegebattleguide, () => {
      this.chosen.value = undefined;
      this.pending.value = undefined;
      this.director.hear('confirm');
    });
    this.scope.add(guide.listen((screen, moment) => void this.onMoment(screen, moment)));
  }

  override async loading() {
    // Music halts a slow phone as it arrives, which the bar should hide.
    SoundUntils.playMusic('attackcity', true);
    // If the board fails to load, the home screen's mode and music are restored first, and the
    // error is thrown on so that the caller still learns of it.
    try {
      await this.board.load();
    } catch (error) {
      MainConst.mainType = MainType.HOME;
      SoundUntils.playMusic('town', true);
      this.report('unloaded');
      throw error;
    }
  }

  override open() {
    this.board.cityType.value = CITY_TYPE;
    this.board.camera.moveTo(VIEW_CENTRE);
    this.director.start();
  }

  override render() {
    const lesson = this.director.lesson.value;
    // True while the player has to tap a cell; the class then covers map and display alike.
    const isAiming = this.director.step.value?.kind === 'cell';
    return (
      <div class={isAiming ? css.aiming : undefined}>
        <SiegeMap board={this.board} locked onTap={this.tap}>
          {this.renderTarget()}
          {this.renderPopup()}
        </SiegeMap>
        <SiegeBattleViewGuide battle={this.battle} gains={this.board.gains} onPick={this.pending.value} />
        {lesson && <LessonSheet {...lesson} />}
      </div>
    );
  }

  protected override dismiss() {
    gameNet.emit(eventType.setFastMissionArrow);
    gameNet.emit(eventType.closeditu);
    super.dismiss();
  }

  /**
   * Gives the guide something to point at, as the anchor SiegeBattleGuide/target. It exists during
   * cell steps alone, and its activation goes through the same tap() as a touch on the map.
   */
  private renderTarget() {
    const step = this.director.step.value;
    if (step?.kind !== 'cell') return null;
    const at = GRID.pointOf(step.cell);
    const size = { width: GRID_WIDTH, height: GRID_HEIGHT };
    return <MapSpot name="target" label="目标据点" at={at} {...size} onActivate={() => this.tap(at)} />;
  }

  /**
   * A burning cell offers to join and another offers to attack, which has to agree with the
   * script: the gate is attacked in place at step 11, so step 15 expects the join button.
   */
  private renderPopup() {
    const cell = this.chosen.value;
    if (!cell) return null;
    return (
      <CellPopup
        at={GRID.pointOf(cell)}
        title={isCity(cell) ? cityName() : kindName(cell)}
        walls={isCity(cell) ? 0 : cell.walls}
        marches={[]}
        isFriend={!isDefended(cell)}
        order={this.board.isBurning(cell) ? 'join' : 'attack'}
        onOrder={(order) => this.order(order, cell)}
      />
    );
  }

  private onMoment(screen: string, moment: string) {
    // A plain attack opens this view too, from the pick below, but the step is then not a join and
    // the director ignores it.
    if (screen === PanelConst.SiegeAttackView && moment === 'open') this.director.hear('join');
    // Without a running guide, as when the tutorial was skipped, the closed dialog brings no
    // epilogue.
    if (screen === DialogConst.WinDialog && moment === 'close' && guide.running) {
      this.director.tellEpilogue(() => this.onClose());
    }
  }

  private readonly tap = (point: Point) => {
    const [step, cell] = [this.director.step.value, this.board.cellAt(point)];
    // Outside a cell step, or off the step's own cell, a tap does nothing: at step 4 the cell (8,
    // 5) alone is accepted.
    if (step?.kind !== 'cell' || !cell || !isSameCell(cell, step.cell)) return;
    // Set before advancing, because the next step points at the button inside this pop-up.
    this.chosen.value = cell;
    this.director.advance();
  };

  private order(order: CellOrder, filed: CityMapInfoBean) {
    // Read now, while the order step is current. By the time a march is picked the step has
    // changed, and a pick step names no fighters.
    const fighters = this.director.step.value?.fighters ?? [];
    this.pending.value = (march) => {
      const route = { march, filed, road: 1 };
      if (order === 'join') {
        // The marches are looked up when the player picks, so the battle shows their state at that
        // moment. At step 40 the fighters are 3 and 2, in that order.
        const battleStation = battleOf(fighters.map((id) => this.battle.marchOf(id)));
        const mission = new JoinCityBattleMission(NO_CITY_ID, battleStation);
        openView(PanelConst.BattleInfoView, { battleStation, isAim: true, data: { ...route, mission } });
      } else {
        openView(PanelConst.SiegeAttackView, { ...route, mission: new MoveCityMapPointMission(filed) });
      }
      this.director.hear('pick');
    };
    // Comes after pending is set, since the pick step points at a row of the chooser, which is
    // drawn only while an order waits.
    this.director.hear('order');
  }
}
