import { gameNet, request } from '@/net';
import { host } from '@/platform/host';
import { eventType, type LoginInfoResponse, NetConst, OK_DEFAULT, type VersionResponse } from '@/protocol';
import { texts } from '@/rules/text';
import {
  closeView,
  currentScene,
  type DataOf,
  DialogCtrl,
  FixtureConst,
  guide,
  MainConst,
  MainType,
  openView,
  PanelConst,
  toastRefusal,
} from '@/ui';
import { guideOverlay } from './guide/guideOverlay';
import { requestGameLogin, returnToLogin, versionText } from './session/connections';
import { director } from './session/director';
import { sendFirstRequests } from './session/sendFirstRequests';
import { onOtherPlayer } from './snapshot';

const t = texts('ui-net');
const dialogs = DialogCtrl.instance;

/** Decides what follows the loss of the game connection, and starts battle replays. */
export class App {
  static readonly instance = new App();

  /** The server has ended this session; the reason is not looked at. */
  iskicked = false;
  private reconnecting = false;

  init(): void {
    gameNet.on(eventType.onopen, () => this.onOpen(), this);
    gameNet.on(eventType.onclose, () => this.onLost(), this);
    gameNet.on(NetConst.User_version_Reader, (reply) => this.onVersion(reply), this);
    gameNet.on(NetConst.User_newLogin_Reader, (reply) => this.deal(reply), this);
    gameNet.on(NetConst.DisconnectEvent, () => this.onKicked(), this);
    onOtherPlayer(this, () => {
      this.reconnecting = false;
    });
  }

  /** Replays a battle in place of the current map. The replay conceals what lies under it until it closes. */
  showFight(report: DataOf<'Fight'>): void {
    if (guide.running) guideOverlay.current?.setActive(false);
    MainConst.isJoinBattleView = true;
    if (MainConst.mainType === MainType.SIEGE) closeView(PanelConst.SiegeBattle);
    openView(FixtureConst.Fight, report);
  }

  private onOpen(): void {
    // The host app can lead past the prompt that clears this, and it would bar every later entry.
    this.iskicked = false;
    if (this.reconnecting) request.user_version(versionText());
  }

  private onVersion(reply: VersionResponse): void {
    if (reply.ok !== OK_DEFAULT) {
      dialogs.removeLoading();
      toastRefusal(reply);
      // Or the next entry from the login scene would be taken for this reconnect, and that scene loaded again.
      this.reconnecting = false;
    } else if (this.reconnecting) {
      requestGameLogin();
    }
  }

  private onKicked(): void {
    this.iskicked = true;
  }

  private deal(reply: LoginInfoResponse): void {
    dialogs.removeLoading();
    if (!this.reconnecting) return;
    this.reconnecting = false;
    if (reply.ok !== OK_DEFAULT) this.backToLogin();
    else if (!this.iskicked) this.resume();
  }

  /** Starts the scene afresh from the new snapshot, and asks again for what that lacks. */
  private resume(): void {
    if (currentScene.value === 'Main') {
      request.hero_getDeCommInfo();
      director.loadScene('Main', () => sendFirstRequests(true));
    } else {
      director.loadScene('Login');
    }
  }

  private onLost(): void {
    dialogs.removeLoading();
    this.showDialog();
    this.reconnecting = false;
  }

  private showDialog(): void {
    const backToLogin = () => this.backToLogin();
    if (this.iskicked) {
      dialogs.showCloseDialog(t('被踢'), backToLogin, director.endGame);
    } else if (host.isPhoneRuntime && host.networkType !== 'none') {
      // The phone knows that its own network is up, so it is the server that went away.
      dialogs.showCloseDialog(t('服务器维护'), backToLogin, backToLogin);
    } else {
      dialogs.showCloseDialog(t('重连确认'), () => this.reconnect(), backToLogin);
    }
  }

  private reconnect(): void {
    this.reconnecting = true;
    // Until the server answers, every order would be lost.
    dialogs.showLoading();
    gameNet.connect(gameNet.url);
  }

  private backToLogin(): void {
    this.iskicked = false;
    returnToLogin();
  }
}
