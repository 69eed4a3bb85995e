/*
 * Takes the player from a chosen server to the main scene. `onGoGame` turns a barred server down
 * or connects, and the connection calls back for the version, the snapshot or a refusal. A
 * snapshot with a player leads to the question for the guide number, and its answer to `goToMain`.
 * Whoever is turned away after connecting has the game connection closed before the reason is
 * shown.
 */
import { signal } from '@preact/signals';
import { App } from '@/game/App';
import { GuideManager } from '@/game/guide/GuideManager';
import { UserData } from '@/game/player/UserData';
import { enterGameServer } from '@/game/session/connections';
import { director } from '@/game/session/director';
import { sendFirstRequests } from '@/game/session/sendFirstRequests';
import { forgetPlayer, hasPlayer } from '@/game/snapshot';
import { gameNet, request, WSConst } from '@/net';
import { type LoginInfoResponse, type ServerBean, ServerConstants, type VersionResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl } from '@/ui';

const t = texts('ui_login');
const netText = texts('ui-net');
const dialogs = DialogCtrl.instance;

/**
 * Text keys for the statuses that bar entry; with a status not listed here the connection goes
 * ahead.
 */
const REFUSALS: Record<number, string> = {
  [ServerConstants.SERVER_STATUS_FULL]: '爆满提示',
  [ServerConstants.SERVER_STATUS_VINDICATE]: '维护提示',
};

/** From the tap on the enter button to the main scene. */
export class GameEntry {
  /** The server demands a newer client, so the enter buttons stay disabled. */
  readonly outdated = signal(false);

  constructor(private readonly renewServers: () => void) {}

  onGoGame(server: ServerBean | undefined) {
    const refusal = server ? REFUSALS[server.status] : 'login.无服务器不能登陆';
    if (server && !refusal) return this.connect(server);
    dialogs.showMsg(refusal && t(refusal));
    // By the next tap the server may be open.
    this.renewServers();
  }

  private connect(server: ServerBean): void {
    UserData.serverName = server.name ?? '';
    UserData.serverId = server.id;
    // Must come before the connection, or data arriving for the new player could mix with the old
    // player's.
    forgetPlayer();
    enterGameServer(WSConst.ISWS ? (server.webip ?? '') : `${server.ip}:${server.port}`, {
      mayEnter: (version) => this.checkVersion(version),
      onEntered: (snapshot) => this.onSnapshot(snapshot),
      onRefused: ({ errorMsg }) => this.turnAway(errorMsg),
    });
  }

  /** The server may hang up as well, and a prompt about that would cover the reason. */
  private turnAway(reason: string | undefined): void {
    gameNet.closeQuietly();
    dialogs.showMsg(reason);
  }

  private checkVersion({ strongUpdate, serverVersion = '' }: VersionResponse): boolean {
    // Set by each version reply, so a later one without the demand enables the buttons again.
    this.outdated.value = strongUpdate;
    if (strongUpdate) this.turnAway(`${netText('请更新版本到')}${serverVersion}`);
    return !strongUpdate;
  }

  private onSnapshot(reply: LoginInfoResponse) {
    if (!hasPlayer(reply)) return this.turnAway(t('login.无角色'));
    UserData.level = reply.playerInfo.level;
    request.hero_getDeCommInfo();
    const enter = () => this.goToMain();
    // Success and refusal share one handler: a missing guide number keeps nobody out.
    ask(GuideManager.instance.user_getGuideNum(), enter, enter);
  }

  private goToMain(): void {
    // The session may have been taken over while the guide number was on its way.
    if (App.instance.iskicked) return;
    director.loadScene('Main', () => sendFirstRequests());
  }
}
