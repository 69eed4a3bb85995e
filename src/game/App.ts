import { gameNet, request } from '@/net';
import { host } from '@/platform/host';
import { DisconnectConstants, eventType, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { currentScene, type DataOf, DialogCtrl, FixtureConst, guide, MainConst, openView, toastRefusal } from '@/ui';
import { guideOverlay } from './guide/guideOverlay';
import { enterAgain, enterGameServer, returnToLogin } from './session/connections';
import { director } from './session/director';
import { sendFirstRequests } from './session/sendFirstRequests';
import { playerState } from './state/playerState';

const t = texts('ui-net');
const dialogs = DialogCtrl.instance;
const backToLogin = () => returnToLogin();

/** What the server said when it ended this session, by its reason. Any other reason is a login elsewhere. */
const FAREWELLS: Readonly<Record<number, string>> = {
  [DisconnectConstants.DISCONNECT_REASON_SERVER_MAINTAIN]: '服务器维护',
  [DisconnectConstants.DISCONNECT_REASON_LOGIN_FORBIDDEN]: '封账号',
};

/** Decides what follows the loss of the game connection, and starts battle replays. */
export class App {
  static readonly instance = new App();

  /** Why the server has ended this session. */
  private readonly farewell = playerState<string | undefined>(undefined);
  private reconnecting = false;

  get iskicked(): boolean {
    return this.farewell.value !== undefined;
  }

  init(): void {
    gameNet.on(eventType.onopen, () => (this.reconnecting = false), this);
    gameNet.on(eventType.onclose, () => this.onLost(), this);
    gameNet.on(NetConst.DisconnectEvent, ({ reason }) => (this.farewell.value = FAREWELLS[reason] ?? '被踢'), this);
  }

  /** Replays a battle in place of the current map. The replay conceals what lies under it until it closes. */
  showFight(report: DataOf<'Fight'>): void {
    if (guide.running) guideOverlay.current?.setActive(false);
    MainConst.isJoinBattleView = true;
    openView(FixtureConst.Fight, report);
  }

  private onLost(): void {
    dialogs.removeLoading();
    // The phone knows that its own network is up, so a server that can't be reached again has gone away.
    const isServerGone = this.reconnecting && host.isPhoneRuntime && host.networkType !== 'none';
    const farewell = this.farewell.value ?? (isServerGone ? '服务器维护' : undefined);
    this.reconnecting = false;
    if (!farewell) dialogs.showCloseDialog(t('重连确认'), () => this.reconnect(), backToLogin);
    else dialogs.showCloseDialog(t(farewell), backToLogin, farewell === '被踢' ? director.endGame : backToLogin);
  }

  private reconnect(): void {
    this.reconnecting = true;
    if (currentScene.value !== 'Main') {
      enterAgain();
      return;
    }
    enterGameServer(gameNet.url, {
      onEntered: () => this.resume(),
      onRefused: (reply) => returnToLogin(() => toastRefusal(reply)),
    });
  }

  /** Starts the scene afresh from the new snapshot, and asks again for what that lacks. */
  private resume(): void {
    if (this.iskicked) return;
    request.hero_getDeCommInfo();
    director.loadScene('Main', () => sendFirstRequests(true));
  }
}
