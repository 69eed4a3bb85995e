import { signal } from '@preact/signals';
import { UserData } from '@/game/player/UserData';
import { versionText } from '@/game/session/connections';
import { type Credentials, recallCredentials, rememberCredentials } from '@/game/session/credentials';
import { platRequest } from '@/net';
import { GameConst, settingAsInt } from '@/platform/GameConst';
import type { SignInResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl } from '@/ui';
import { type PasswordChange, passwordChangeComplaint, registrationComplaint } from './formChecks';

const t = texts('ui_login');
const netText = texts('ui-net');
const dialogs = DialogCtrl.instance;

const channel = () => settingAsInt(GameConst.cp);
const device = () => [channel(), settingAsInt(GameConst.phoneType)] as const;

interface SignInListener {
  onSignedIn(reply: SignInResponse): void;
  /** A registration or password change went through; the sign-in form holds its result. */
  onNewCredentials(): void;
}

/** The account's dealings with the login server: signing in, registering, changing the password. */
export class SignIn {
  /** The fields of the sign-in form. */
  readonly account = signal('');
  readonly password = signal('');

  constructor(private readonly listener: SignInListener) {}

  /** Fills the form with what is remembered, and tells whether that is enough to sign in. */
  async recall(): Promise<boolean> {
    const credentials = await recallCredentials();
    this.fill(credentials);
    return credentials.account !== '' && credentials.password !== '';
  }

  /**
   * Signs in with the credentials that `UserData` holds. The login server's own check of the version never stops the client,
   * nor does its answer to the test of the connection.
   */
  start(onSignedIn = this.listener.onSignedIn): void {
    const logIn = () =>
      ask(platRequest.plat_login(UserData.accoutname, UserData.password, versionText(), ...device()), (reply) => {
        UserData.accout = reply.account ?? '';
        UserData.passToken = reply.passToken ?? '';
        onSignedIn(reply);
      });
    const checkVersion = () => ask(platRequest.plat_version(versionText(), channel()), logIn, logIn);
    ask(platRequest.plat_testConnect(), checkVersion, checkVersion);
  }

  submitForm(): void {
    rememberCredentials({ account: this.account.value, password: this.password.value });
    this.start();
  }

  register(account: string, password: string) {
    const complaint = registrationComplaint(account, password);
    if (complaint) return dialogs.showMsg(complaint);
    ask(platRequest.plat_register(account, password, '', GameConst.version, ...device()), ({ success, failDesc }) => {
      if (!success) return dialogs.showMsg(failDesc);
      this.adopt({ account, password });
      dialogs.showSureDialog(t('login.注册成功'));
    });
  }

  quickRegister(): void {
    ask(
      platRequest.plat_quickRegister(GameConst.version, ...device()),
      ({ account = '', passToken: password = '' }) => {
        this.adopt({ account, password });
        dialogs.showSureDialog(`${t('login.user')}:${account}\n${t('login.password')}:${password}`);
      },
    );
  }

  changePassword(change: PasswordChange) {
    const complaint = passwordChangeComplaint(change);
    if (complaint) return dialogs.showMsg(complaint);
    const { account, oldPassword, newPassword } = change;
    ask(platRequest.plat_changePassword(account, oldPassword, newPassword), () => {
      this.adopt({ account, password: newPassword });
      dialogs.showMsg(netText('修改密码成功'));
    });
  }

  private adopt(credentials: Credentials): void {
    rememberCredentials(credentials);
    this.fill(credentials);
    this.listener.onNewCredentials();
  }

  private fill({ account, password }: Credentials): void {
    this.account.value = account;
    this.password.value = password;
  }
}
