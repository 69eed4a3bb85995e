import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { BaseDialog } from '@/ui';
import css from './military.module.css';

/** The edges of the stage blink red while an attack on the player is on its way. */
export class AlarmDialog extends BaseDialog {
  override readonly layer = 'dialog_bottom';
  override readonly modal = false;

  override render() {
    // An attack may end while the connection is down, and then no push comes to close this.
    if (BattleSituationManager.instance.getAlarmStationBean().length === 0) return null;
    return <div class={css.alarm} role="alert" aria-label="敌军来袭" />;
  }
}
