/*
 * Shows a coming battle with both sides and a countdown, and lets the player join one of them. The
 * opened signal holds the battle and the terms it was opened on; pushes replace the battle in it,
 * and the countdown is measured from it. When the battle is removed or its time runs out, the view
 * and its dialog close. Joining leads to the siege screen if an order came along, and otherwise to
 * picking heroes.
 */
import { signal } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import { JoinStationBattleMission } from '@/game/missions/JoinStationBattleMission';
import { pickHeroesFor } from '@/game/missions/launch';
import type { JoinCityBattleMission } from '@/game/siege/JoinCityBattleMission';
import type { SiegeOrder } from '@/game/siege/SiegeMission';
import { BattleSituationViewManager } from '@/game/situation/BattleSituationViewManager';
import { secondsUntil } from '@/game/TimeManager';
import type { Cancel } from '@/platform/Scope';
import { BattleStationBean, GeneralConstants, NetConst, present } from '@/protocol';
import { StringUtil } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import {
  BaseView,
  Button,
  Column,
  closeDialog,
  DialogConst,
  guide,
  Label,
  openDialog,
  openView,
  PanelConst,
  Picture,
  Row,
  Window,
} from '@/ui';
import { LordPicture, TargetPicture } from './SidePicture';
import { StationSide } from './StationSide';
import { BLUE_CAPTION, defenderName } from './sides';

interface StationData {
  battleStation: BattleStationBean;
  /** Whether the player's side attacks or is attacked. Without it he may join either. */
  isAim?: boolean | undefined;
  /** An order given on a siege map, which only lacks its side. */
  data?: SiegeOrder<JoinCityBattleMission> | undefined;
}

/** A battle that is about to be fought, and that the player may join. */
export class BattleInfoView extends BaseView<StationData> {
  /**
   * Starts with an empty battle, so render and the getters have something to read before the first
   * open.
   */
  private readonly opened = signal<StationData>({ battleStation: BattleStationBean.create({}) });
  private readonly secondsLeft = signal(0);
  /**
   * Cancels the running countdown; unset until a first one starts.
   */
  private stopCountdown: Cancel | undefined;

  override init() {
    this.on(NetConst.AlarmStationUpdate, ({ alarmStation, updateType }) => {
      const opened = this.opened.value;
      // Alarms for other battles arrive here too and must not touch the one on show.
      if (alarmStation?.id !== opened.battleStation.id) return;
      // Only the battle is replaced. isAim and data are carried over, or the player would lose his
      // side or his siege order. Going through open also restarts the countdown, as the end time
      // may have changed.
      if (updateType === GeneralConstants.UPDATE_CHANGE_TYPE) this.open({ ...opened, battleStation: alarmStation });
      if (updateType === GeneralConstants.REMOVE_CHANGE_TYPE) this.end();
    });
  }

  /**
   * Runs for the first opening and again for each change to the battle, so it must cope with a
   * countdown that is already running.
   */
  override open(data: StationData) {
    this.opened.value = data;
    // Without this, a second open would leave two timers ticking on the same signal.
    this.stopCountdown?.();
    // During the guide the time stands at 0 and no timer starts, so the battle cannot run out and
    // close the view under the player.
    this.secondsLeft.value = guide.running ? 0 : this.measure();
    if (!guide.running) this.stopCountdown = this.scope.every(SECOND_MS, () => this.tick());
  }

  override render() {
    const { attackHeroes, defendHeroes } = this;
    // The join buttons compare isAim with true and false strictly, so undefined disables neither
    // of them.
    const { battleStation: station, isAim } = this.opened.value;
    return (
      <Window title="战局" size="large" onClose={() => this.onClose()}>
        <Label align="center" size="large" tone="gold">
          {BattleSituationViewManager.getBattleStationInfo(station)}
        </Label>
        <Row grow>
          <StationSide
            side="attack"
            name={station.startPlayer?.playerName ?? ''}
            picture={<LordPicture lord={station.startPlayer} />}
            marches={attackHeroes}
          >
            <Button name="btn_join_attack" disabled={isAim === false} onClick={() => this.join(true)}>
              加入进攻方
            </Button>
          </StationSide>
          <Column width={240} align="center" justify="center">
            <Picture path="icon/fighttype/5" size={192} />
            <Label color={BLUE_CAPTION}>剩余时间：</Label>
            <Label name="time" size="large" bold>
              {StringUtil.getTime(this.secondsLeft.value)}
            </Label>
            <Button
              name="btn_look"
              kind="lacquer"
              size="small"
              onClick={() => openDialog(DialogConst.BattleInfoDialog, this)}
            >
              查 看
            </Button>
          </Column>
          <StationSide
            side="defend"
            name={defenderName(station.target)}
            picture={<TargetPicture target={station.target} defenders={defendHeroes} />}
            marches={defendHeroes}
          >
            <Button name="btn_join_defend" disabled={isAim === true} onClick={() => this.join(false)}>
              加入防守方
            </Button>
          </StationSide>
        </Row>
      </Window>
    );
  }

  /**
   * A public getter, as is defendHeroes, because BattleInfoDialog is opened with this view and
   * reads both. They go through the signal, so a pushed battle shows up there too.
   */
  get attackHeroes() {
    return present(this.opened.value.battleStation.attackMarches);
  }

  get defendHeroes() {
    return present(this.opened.value.battleStation.defendMarches);
  }

  /**
   * Counts from the end time afresh and not down from the last value, so late or missed ticks do
   * not add up. A time that has passed gives 0.
   */
  private measure(): number {
    return Math.max(secondsUntil(this.opened.value.battleStation.endTime), 0);
  }

  private tick() {
    this.secondsLeft.value = this.measure();
    // A battle opened after its end shows 0 and closes at the first tick, one second later.
    if (this.secondsLeft.value <= 0) this.end();
  }

  /**
   * The dialog is closed as well, since it lists the marches of the battle that has just ended.
   */
  private end() {
    this.onClose();
    closeDialog(DialogConst.BattleInfoDialog);
  }

  /**
   * isAttack is true for the attackers. While the guide runs, joining also closes it.
   */
  private join(isAttack: boolean) {
    const { battleStation, data } = this.opened.value;
    if (guide.running) GuideManager.instance.setClose();
    if (data) {
      // The mission inside the order is changed in place, so its side must be set before the siege
      // screen receives it.
      data.mission.setIsAttack(isAttack);
      openView(PanelConst.SiegeAttackView, data);
    } else {
      // The hero list starts empty, to be filled by the picking that follows.
      pickHeroesFor(new JoinStationBattleMission([], battleStation, isAttack));
    }
  }
}
