import { signal } from '@preact/signals';
import { UserData } from '@/game/player/UserData';
import { versionText } from '@/game/session/connections';
import { type Credentials, recallCredentials, rememberCredentials } from '@/game/session/credentials';
import { loginNet, platRequest } from '@/net';
import { GameConst, settingAsInt } from '@/platform/GameConst';
import { type ControllerResponse, eventType, NetConst, OK_DEFAULT, type SignInResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, toastRefusal } from '@/ui';
import { type PasswordChange, passwordChangeComplaint, registrationComplaint } from './formChecks';

const t = texts('ui_login');
const netText = texts('ui-net');
const dialogs = DialogCtrl.instance;

const REGISTRATION_REPLIES = [
  NetConst.Plat_register_Reader,
  NetConst.Plat_registerWithMobile_Reader,
  NetConst.Plat_twRegister_Reader,
];

const channel = () => settingAsInt(GameConst.cp);
const device = () => [channel(), settingAsInt(GameConst.phoneType)] as const;

interface SignInListener {
  onSignedIn(reply: SignInResponse): void;
  /** A registration or password change went through; the sign-in form holds its result. */
  onNewCredentials(): void;
}

/** Ends the wait for a reply, and toasts it if it is a refusal. */
function accepted(reply: ControllerResponse): boolean {
  dialogs.removeLoading();
  if (reply.ok !== OK_DEFAULT) toastRefusal(reply);
  return reply.ok === OK_DEFAULT;
}

/** The account's dealings with the login server: signing in, registering, changing the password. */
export class SignIn {
  /** The fields of the sign-in form. */
  readonly account = signal('');
  readonly password = signal('');
  /** Those of the registration or password change that waits for its reply. */
  private pending: Credentials = { account: '', password: '' };
  /** The sign-ins that wait for their reply, and how many of those the player has turned away from. */
  private awaited = 0;
  private abandoned = 0;

  constructor(private readonly listener: SignInListener) {
    // What was asked on an earlier connection is never answered.
    const forget = () => {
      this.awaited = 0;
      this.abandoned = 0;
    };
    loginNet.on(eventType.onopen, forget, this);
    loginNet.on(NetConst.Plat_testConnect_Reader, () => platRequest.plat_version(versionText(), channel()), this);
    loginNet.on(NetConst.Plat_version_Reader, () => this.sendCredentials(), this);
    loginNet.on(NetConst.Plat_login_Reader, (reply) => this.onSignIn(reply), this);
    for (const event of REGISTRATION_REPLIES) loginNet.on(event, (reply) => this.onRegistration(reply), this);
    loginNet.on(NetConst.Plat_quickRegister_Reader, (reply) => this.onQuickRegistration(reply), this);
    loginNet.on(NetConst.Plat_changePassword_Reader, (reply) => this.onPasswordChange(reply), this);
  }

  dispose(): void {
    loginNet.targetOff(this);
  }

  /** Fills the form with what is remembered, and tells whether that is enough to sign in. */
  async recall(): Promise<boolean> {
    const credentials = await recallCredentials();
    this.fill(credentials);
    return credentials.account !== '' && credentials.password !== '';
  }

  /** Starts the chain of connection test, version and sign-in, with the credentials that `UserData` holds. */
  start(): void {
    this.awaited++;
    platRequest.plat_testConnect();
  }

  /** The player turns to another account: a late reply must not take the form away from him. */
  abandon(): void {
    this.abandoned = this.awaited;
  }

  submitForm(): void {
    rememberCredentials({ account: this.account.value, password: this.password.value });
    this.start();
  }

  register(account: string, password: string): void {
    if (!this.mayAsk(registrationComplaint(account, password), { account, password })) return;
    platRequest.plat_register(account, password, '', GameConst.version, ...device());
  }

  quickRegister(): void {
    dialogs.showLoading();
    platRequest.plat_quickRegister(GameConst.version, ...device());
  }

  changePassword(change: PasswordChange): void {
    const { account, oldPassword, newPassword } = change;
    if (!this.mayAsk(passwordChangeComplaint(change), { account, password: newPassword })) return;
    platRequest.plat_changePassword(account, oldPassword, newPassword);
  }

  private mayAsk(complaint: string | undefined, credentials: Credentials): boolean {
    if (complaint) {
      dialogs.showMsg(complaint);
      return false;
    }
    this.pending = credentials;
    dialogs.showLoading();
    return true;
  }

  private sendCredentials(): void {
    platRequest.plat_login(UserData.accoutname, UserData.password, versionText(), ...device());
  }

  private onSignIn(reply: SignInResponse): void {
    this.awaited = Math.max(this.awaited - 1, 0);
    if (this.abandoned > 0) {
      this.abandoned--;
      return;
    }
    if (!accepted(reply)) return;
    UserData.accout = reply.account ?? '';
    UserData.passToken = reply.passToken ?? '';
    this.listener.onSignedIn(reply);
  }

  private onRegistration(reply: SignInResponse): void {
    if (!accepted(reply)) return;
    if (reply.success) {
      this.adopt(this.pending);
      dialogs.showSureDialog(t('login.注册成功'));
    } else {
      dialogs.showMsg(reply.failDesc);
    }
  }

  private onQuickRegistration(reply: SignInResponse): void {
    if (!accepted(reply)) return;
    const { account = '', passToken: password = '' } = reply;
    this.adopt({ account, password });
    dialogs.showSureDialog(`${t('login.user')}:${account}\n${t('login.password')}:${password}`);
  }

  private onPasswordChange(reply: ControllerResponse): void {
    if (!accepted(reply)) return;
    this.adopt(this.pending);
    dialogs.showMsg(netText('修改密码成功'));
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
