import { returnToLogin } from '@/game/session/connections';
import { quitGame } from '@/game/session/director';
import { type HostEvent, type HostMethod, host } from '@/platform/host';
import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';

const t = texts('ui-setting');

/** A way out of the game. The Android app has the first word, and answers with an event. */
interface WayOut {
  readonly hostMethod: HostMethod;
  readonly hostEvent: HostEvent;
  readonly ask: () => void;
}

export const SWITCH_ACCOUNT: WayOut = {
  hostMethod: 'sdkLogout',
  hostEvent: 'Logout',
  ask: () => DialogCtrl.instance.showConfirmDialog(t('切换账号询问'), returnToLogin),
};

export const EXIT_GAME: WayOut = {
  hostMethod: 'sdkExit',
  hostEvent: 'exit',
  ask: () => DialogCtrl.instance.showConfirmDialog(t('退出游戏询问'), quitGame),
};

export function leaveBy({ hostMethod, ask }: WayOut): void {
  if (host.isAndroid) host.call(hostMethod);
  else ask();
}
