import { signal } from '@preact/signals';
import { dropCredentials } from '@/game/session/credentials';
import { director } from '@/game/session/director';
import { loginNet, platRequest, WSConst } from '@/net';
import { preloadGameFonts } from '@/platform/fonts';
import { GameConst, OWN_CHANNEL, settingAsInt } from '@/platform/GameConst';
import { host } from '@/platform/host';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { eventType, type LoginActivityResponse, NetConst, OK_DEFAULT, type SignInResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';
import { Agreement } from './Agreement';
import { AgreementPrompt } from './AgreementPrompt';
import { GameEntry } from './GameEntry';
import { LoginNotice } from './LoginNotice';
import { ServerChoice } from './ServerChoice';
import { SignIn } from './SignIn';

const netText = texts('ui-net');
const dialogs = DialogCtrl.instance;

/** The one partner whose app can switch accounts. */
const SWITCHING_CHANNEL = 12149101;

export type LoginPanel = 'login' | 'zhuce' | 'forgetpw' | 'qlogin' | 'loginthree' | 'serverview';

/** The player's way through the login scene: agreement, notices, a sign-in panel, a server. */
export class LoginFlow {
  readonly panel = signal<LoginPanel | undefined>(undefined);
  readonly agreement: Agreement = new Agreement(() => new AgreementPrompt(this.agreement).present());
  readonly servers = new ServerChoice();
  readonly entry = new GameEntry(() => this.show(undefined));
  readonly signIn = new SignIn({
    onSignedIn: (reply) => this.onSignedIn(reply),
    onNewCredentials: () => this.show('login'),
  });
  /** Whether the remembered account signs in by itself. */
  private automatic_login = false;

  constructor(private readonly scope: Scope) {
    loginNet.on(eventType.onopen, () => dialogs.removeLoading(), this);
    loginNet.once(eventType.onopen, () => this.askForNotices(), this);
    loginNet.on(eventType.onclose, () => this.onLost(), this);
    loginNet.on(NetConst.DisconnectEvent, ({ reason }) => dialogs.showMsg(reason ? String(reason) : ''), this);
    loginNet.on(NetConst.Plat_getActivityPages_Reader, (reply) => this.onNotices(reply), this);
    loginNet.once(eventType.closeLoginNotice, () => this.showFirstPanel(), this);
    scope.add(() => {
      loginNet.targetOff(this);
      this.signIn.dispose();
      this.entry.dispose();
    });
  }

  get hostSwitchesAccounts(): boolean {
    return host.isAndroid && settingAsInt(GameConst.cp) === SWITCHING_CHANNEL;
  }

  async start(): Promise<void> {
    GameConst.isThree = settingAsInt(GameConst.cp) !== OWN_CHANNEL;
    dialogs.showLoading();
    this.automatic_login = await this.signIn.recall();
    if (!this.scope.disposed) loginNet.connect(WSConst.ISWS ? GameConst.ip : `${GameConst.ip}:${GameConst.port}`);
  }

  show(panel: LoginPanel | undefined): void {
    this.panel.value = panel;
  }

  submitForm(): void {
    if (this.agreement.check()) this.signIn.submitForm();
  }

  /** The host answers through `HostAccount`, which starts the sign-in. */
  signInWithHost(): void {
    if (!host.isAndroid || !this.agreement.check()) return;
    host.call('alert');
    host.call('login');
  }

  openServerList(): void {
    this.servers.selectOpeningTab();
    this.show('serverview');
  }

  enterGame(): void {
    if (this.agreement.check()) this.entry.onGoGame(this.servers.selected.value);
  }

  switchAccount(): void {
    if (this.hostSwitchesAccounts) {
      host.call('rlogin');
      dropCredentials();
      loginNet.closeQuietly();
      director.loadScene('Login');
    } else {
      this.automatic_login = false;
      this.signIn.abandon();
      this.show('login');
      this.restoreConnection();
    }
  }

  /** Entering a game server ends the login connection, also when that server then turns the player away. */
  private restoreConnection(): void {
    if (loginNet.isOpen) return;
    dialogs.showLoading();
    loginNet.connect(loginNet.url);
  }

  private askForNotices(): void {
    this.agreement.whenGiven(() => {
      dialogs.showLoading();
      platRequest.plat_getActivityPages();
    });
  }

  private onLost(): void {
    const startAfresh = () => director.loadScene('Login');
    dialogs.removeLoading();
    dialogs.showCloseDialog(netText('重连确认'), startAfresh, startAfresh);
  }

  /** `NoticeManager` has kept the pages, or toasted the refusal; missing notices keep nobody from playing. */
  private onNotices(reply: LoginActivityResponse): void {
    if (reply.ok === OK_DEFAULT) new LoginNotice().present();
    else loginNet.emit(eventType.closeLoginNotice);
  }

  private showFirstPanel(): void {
    if (GameConst.isThree) {
      this.show('loginthree');
      if (this.automatic_login) this.signInWithHost();
    } else if (this.automatic_login) {
      this.show('qlogin');
      this.signIn.start();
    } else {
      this.show('login');
    }
  }

  private onSignedIn(reply: SignInResponse): void {
    // The line is free while he looks at the servers.
    void preloadGameFonts().then(() => SoundUntils.preload('town'));
    this.servers.offer(reply);
    if (this.automatic_login) this.show('qlogin');
    else this.openServerList();
  }
}
