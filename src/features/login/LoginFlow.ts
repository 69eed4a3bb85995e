/*
 * Steers the login scene: it owns the agreement, the sign-in, the server choice and the game
 * entry, and its `panel` signal tells `LoginView` what to draw. `start` recalls the remembered
 * account and connects; the first opening asks for the notices, and their closing brings the first
 * panel. A sign-in fills the server choice and leads to the quick panel or the list, from where
 * `enterGame` passes the selected server on. `automatic_login` decides both the first panel and
 * the one after the sign-in.
 */
import { signal } from '@preact/signals';
import { closeConnections } from '@/game/session/connections';
import { dropCredentials } from '@/game/session/credentials';
import { director } from '@/game/session/director';
import { adoptUser } from '@/game/session/HostAccount';
import { gameNet, loginNet, platRequest, WSConst } from '@/net';
import { preloadGameFonts } from '@/platform/fonts';
import { GameConst, OWN_CHANNEL, settingAsInt } from '@/platform/GameConst';
import { host } from '@/platform/host';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { eventType, NetConst, type SignInResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl, toastRefusal } from '@/ui';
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
  readonly entry = new GameEntry(() => this.renewServers());
  readonly signIn = new SignIn({
    onSignedIn: (reply) => this.onSignedIn(reply),
    onNewCredentials: () => this.show('login'),
  });
  /** Whether the remembered account signs in by itself. */
  private automatic_login = false;

  constructor(private readonly scope: Scope) {
    loginNet.on(eventType.onopen, () => dialogs.removeLoading(), this);
    // Only the first opening asks for notices; `restoreConnection` opens the same connection again
    // later, when they must not return.
    loginNet.once(eventType.onopen, () => this.askForNotices(), this);
    loginNet.on(eventType.onclose, () => this.onLost(), this);
    loginNet.on(NetConst.DisconnectEvent, ({ reason }) => dialogs.showMsg(reason ? String(reason) : ''), this);
    // `LoginNotice` emits this at each closing, also when opened from the corner button, but only
    // the first may choose a panel.
    loginNet.once(eventType.closeLoginNotice, () => this.showFirstPanel(), this);
    scope.add(() => loginNet.targetOff(this));
    gameNet.on('waitAbandoned', () => this.testConnection(), this);
    scope.add(() => gameNet.targetOff(this));
    // `recall` also fills the form, to which a switch of accounts may lead him.
    const signIn = async (user: string) => adoptUser(user) && (await this.signIn.recall()) && this.signIn.start();
    scope.add(host.on('JavaLoginBack', signIn));
  }

  get hostSwitchesAccounts(): boolean {
    return host.isAndroid && settingAsInt(GameConst.cp) === SWITCHING_CHANNEL;
  }

  async start(): Promise<void> {
    GameConst.isThree = settingAsInt(GameConst.cp) !== OWN_CHANNEL;
    dialogs.showLoading();
    // Awaited before connecting, because the opening leads on to `showFirstPanel`, which reads
    // this flag.
    this.automatic_login = await this.signIn.recall();
    // The scene may have ended during the wait, and its listeners with it; a connection opened
    // then would serve nobody.
    if (!this.scope.disposed) loginNet.connect(WSConst.ISWS ? GameConst.ip : `${GameConst.ip}:${GameConst.port}`);
  }

  show(panel: LoginPanel | undefined): void {
    this.panel.value = panel;
  }

  /**
   * Without consent the tap only opens the prompt. Unlike `whenGiven`, `check` remembers no
   * action, so the player taps again after agreeing.
   */
  submitForm(): void {
    if (this.agreement.check()) this.signIn.submitForm();
  }

  /** The host answers with `JavaLoginBack`. */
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
    // What he no longer waits for must not be answered.
    closeConnections();
    if (this.hostSwitchesAccounts) {
      host.call('rlogin');
      // Dropped before the scene reloads, whose new flow would otherwise recall the old account.
      dropCredentials();
      director.loadScene('Login');
    } else {
      // With the flag cleared, the next sign-in opens the server list instead of the quick panel.
      this.automatic_login = false;
      this.show('login');
      this.restoreConnection();
    }
  }

  private renewServers(): void {
    // Signing in again is how fresh server states are fetched; `renew` then keeps the player's
    // chosen server.
    this.restoreConnection(() => this.signIn.start((reply) => this.servers.renew(reply)));
  }

  /** Entering a game server ends the login connection, also when that server then turns the player away. */
  private restoreConnection(onRestored = () => {}) {
    if (loginNet.isOpen) return onRestored();
    // The constructor's listeners take the loading sign away again, whether the connection opens
    // or closes.
    dialogs.showLoading();
    loginNet.once(eventType.onopen, onRestored, this);
    loginNet.connect(loginNet.url);
  }

  /** A connection may have died without a sign, as in a phone's sleep. */
  private testConnection(): void {
    platRequest.plat_testConnect();
    loginNet.expectSign();
  }

  private askForNotices(): void {
    this.agreement.whenGiven(() => {
      // Missing notices keep nobody from playing.
      const goOn = () => loginNet.emit(eventType.closeLoginNotice);
      const show = () => new LoginNotice().present();
      // After a long wait `goOn` reports the closing of a board that was not shown, so the first
      // panel appears. A real closing later changes nothing, as that event is heard once.
      gameNet.once('longWait', goOn, this);
      ask(platRequest.plat_getActivityPages(), show, (reply) => {
        toastRefusal(reply);
        goOn();
      });
    });
  }

  private onLost(): void {
    const startAfresh = () => director.loadScene('Login');
    dialogs.removeLoading();
    dialogs.showCloseDialog(netText('重连确认'), startAfresh, startAfresh);
  }

  private showFirstPanel(): void {
    // On a partner's channel the host signs the player in, so the remembered account goes through
    // `signInWithHost` rather than `signIn.start`.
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
    // Must precede `openServerList`, which picks its tab from the new list: the recent tab if it
    // holds a server, otherwise the last, so index 3 of four tabs.
    this.servers.offer(reply);
    if (this.automatic_login) this.show('qlogin');
    else this.openServerList();
  }
}
