import { signal } from '@preact/signals';
import { App } from '@/game/App';
import { UserData } from '@/game/player/UserData';
import { requestGameLogin, versionText } from '@/game/session/connections';
import { director } from '@/game/session/director';
import { sendFirstRequests } from '@/game/session/sendFirstRequests';
import { forgetPlayer, hasPlayer } from '@/game/snapshot';
import { gameNet, loginNet, request, WSConst } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import {
  eventType,
  type LoginInfoResponse,
  NetConst,
  OK_DEFAULT,
  type ServerBean,
  ServerConstants,
  type VersionResponse,
} from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, toastRefusal } from '@/ui';

const t = texts('ui_login');
const netText = texts('ui-net');
const dialogs = DialogCtrl.instance;

const REFUSALS: Record<number, string> = {
  [ServerConstants.SERVER_STATUS_FULL]: '爆满提示',
  [ServerConstants.SERVER_STATUS_VINDICATE]: '维护提示',
};

/** From the tap on the enter button to the main scene. */
export class GameEntry {
  /** Disables the enter buttons. */
  readonly entering = signal(false);

  constructor(private readonly onEntered: () => void) {}

  onGoGame(server: ServerBean | undefined): void {
    const refusal = server ? REFUSALS[server.status] : 'login.无服务器不能登陆';
    if (refusal) dialogs.showMsg(t(refusal));
    else if (server) this.connect(server);
  }

  dispose(): void {
    gameNet.targetOff(this);
  }

  private connect(server: ServerBean): void {
    this.entering.value = true;
    dialogs.showLoading();
    UserData.serverName = server.name ?? '';
    UserData.serverId = server.id;

    gameNet.targetOff(this);
    gameNet.on(eventType.onopen, () => this.onOpen(), this);
    gameNet.on(NetConst.User_version_Reader, (reply) => this.onVersion(reply), this);
    gameNet.on(NetConst.User_newLogin_Reader, (reply) => this.onSnapshot(reply), this);
    gameNet.on(NetConst.User_getGuideNum_Reader, () => this.goToMain(), this);
    forgetPlayer();
    gameNet.connect(WSConst.ISWS ? (server.webip ?? '') : `${server.ip}:${server.port}`);
  }

  private onOpen(): void {
    loginNet.closeQuietly();
    request.user_version(versionText());
  }

  private onVersion(reply: VersionResponse): void {
    if (reply.ok !== OK_DEFAULT) {
      // `App` shows the server's text.
      this.release();
    } else if (reply.strongUpdate) {
      dialogs.removeLoading();
      dialogs.showMsg(`${netText('请更新版本到')}${reply.serverVersion ?? ''}`);
    } else {
      requestGameLogin();
    }
  }

  private onSnapshot(reply: LoginInfoResponse): void {
    this.release();
    if (hasPlayer(reply)) {
      CustomLocalStorage.instance.setAccountName(reply.accountName ?? '');
      UserData.level = reply.playerInfo.level;
      request.hero_getDeCommInfo();
      request.user_getGuideNum();
      this.onEntered();
    } else if (reply.ok === OK_DEFAULT) {
      dialogs.showMsg(t('login.无角色'));
    } else {
      toastRefusal(reply);
    }
  }

  private goToMain(): void {
    if (App.instance.iskicked) return;
    this.dispose();
    director.loadScene('Main', () => sendFirstRequests());
  }

  private release(): void {
    this.entering.value = false;
    dialogs.removeLoading();
  }
}
