import { batch } from '@preact/signals';
import { onSnapshot, type Snapshot } from '@/game/snapshot';
import { applyChange, applyToEach } from '@/game/state/applyChange';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import {
  type AlarmStationUpdate,
  BattleConstants,
  type BattleStationBean,
  GeneralConstants,
  type MarchBean,
  type MarchUpdate,
  NetConst,
  present,
} from '@/protocol';
import { closeDialog, currentScene, DialogConst, openDialog } from '@/ui';

const idOf = ({ id }: { id: number }) => id;
const isGarrison = ({ type }: MarchBean) => type === BattleConstants.MARCH_STATUS_DEFENDED;

/** The attacks on the player, and his own marches and garrisons. */
export class BattleSituationManager {
  static readonly instance = new BattleSituationManager();

  private readonly alarms = playerState<readonly BattleStationBean[]>([]);
  private readonly marches = playerState<readonly MarchBean[]>([]);
  private readonly garrisons = playerState<readonly MarchBean[]>([]);

  init() {
    onSnapshot(this, (snapshot) => this.deal(snapshot));
    gameNet.on(NetConst.AlarmStationUpdate, (push) => this.changeAlarm(push), this);
    gameNet.on(NetConst.MarchUpdate, (push) => batch(() => this.changeMarch(push)), this);
  }

  getAlarmStationBean(): readonly BattleStationBean[] {
    return this.alarms.value;
  }

  /** The marches that are not garrisons. */
  getMilitarySituation(): readonly MarchBean[] {
    return this.marches.value;
  }

  getArmyDefendedData(): readonly MarchBean[] {
    return this.garrisons.value;
  }

  /** Shows the alarm overlay if an attack is on its way, and removes it if none is. */
  updateAlarm() {
    if (this.alarms.value.length > 0) openDialog(DialogConst.AlarmDialog);
    else closeDialog(DialogConst.AlarmDialog);
  }

  private deal({ alarmStations, marches }: Snapshot) {
    this.alarms.value = present(alarmStations);
    this.marches.value = present(marches).filter((march) => !isGarrison(march));
    this.garrisons.value = present(marches).filter(isGarrison);
  }

  private changeAlarm({ alarmStation, updateType }: AlarmStationUpdate) {
    if (alarmStation) this.alarms.value = applyChange(this.alarms.value, updateType, alarmStation, idOf);
    // Before the main scene there is nothing to show it on, and the main screen looks for itself as it starts.
    if (currentScene.value === 'Main') this.updateAlarm();
  }

  private changeMarch({ march, updateType }: MarchUpdate) {
    if (!march) return;
    const [own, other] = isGarrison(march) ? [this.garrisons, this.marches] : [this.marches, this.garrisons];
    const isSame = ({ id }: MarchBean) => id === march.id;
    if (updateType !== GeneralConstants.UPDATE_CHANGE_TYPE || own.value.some(isSame)) {
      own.value = applyToEach(own.value, updateType, march, idOf);
    } else {
      own.value = [...own.value, march];
      other.value = other.value.filter((held) => !isSame(held));
    }
  }
}
