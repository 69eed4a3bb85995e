/*
 * Draws the login scene from the signals of `LoginFlow` and turns taps into calls on it. The view
 * creates the flow with its own scope and starts it in `open`; from then on a change of `panel`
 * redraws the scene. A sign-in panel stands inside `LoginFrame`, while the server list replaces
 * the frame altogether.
 */
import type { ComponentChildren } from 'preact';
import { BaseView, Button, Label, Plate, Pressable, Row } from '@/ui';
import { Card, PasswordForm, RegistrationForm, SignInForm } from './forms';
import { LoginFlow, type LoginPanel } from './LoginFlow';
import { LoginFrame } from './LoginFrame';
import css from './login.module.css';
import { ServerLine } from './ServerLine';
import { ServerList } from './ServerList';

type PanelProps = { flow: LoginFlow };

function SwitchAccount({ flow }: PanelProps) {
  return (
    <Row justify="center">
      <Pressable name="btn_change_accounts" class={css.link} onClick={() => flow.switchAccount()}>
        切换账号
      </Pressable>
    </Row>
  );
}

function QuickPanel({ flow }: PanelProps) {
  // Undefined while an automatic sign-in awaits its reply, since this panel is shown before that.
  // The enter button works even then, and `GameEntry` answers with a toast about the missing
  // server.
  const server = flow.servers.selected.value;
  return (
    <Card name="qlogin">
      <Plate row padding="20px 28px" align="center" justify="between">
        {server ? <ServerLine server={server} /> : <Label tone="dim">尚未选择服务器</Label>}
        <Button name="btn_changeserver" kind="lacquer" size="small" onClick={() => flow.openServerList()}>
          换区
        </Button>
      </Plate>
      <Button name="btn_login" size="large" disabled={flow.entry.outdated.value} onClick={() => flow.enterGame()}>
        进入游戏
      </Button>
      <SwitchAccount flow={flow} />
    </Card>
  );
}

function PartnerPanel({ flow }: PanelProps) {
  return (
    <Card name="loginthree">
      <Button name="onQuickGame" size="large" onClick={() => flow.signInWithHost()}>
        进入游戏
      </Button>
      {flow.hostSwitchesAccounts && <SwitchAccount flow={flow} />}
    </Card>
  );
}

/**
 * `Exclude` makes the compiler demand an entry for each panel but the server list, so a new name
 * in `LoginPanel` cannot be forgotten here.
 */
const PANELS: Record<Exclude<LoginPanel, 'serverview'>, (flow: LoginFlow) => ComponentChildren> = {
  login: (flow) => (
    <SignInForm
      signIn={flow.signIn}
      onSubmit={() => flow.submitForm()}
      onRegister={() => flow.show('zhuce')}
      onChangePassword={() => flow.show('forgetpw')}
    />
  ),
  zhuce: (flow) => <RegistrationForm signIn={flow.signIn} onBack={() => flow.show('login')} />,
  forgetpw: (flow) => <PasswordForm signIn={flow.signIn} onBack={() => flow.show('login')} />,
  qlogin: (flow) => <QuickPanel flow={flow} />,
  loginthree: (flow) => <PartnerPanel flow={flow} />,
};

/** The panels of the login scene, one at a time. */
export class LoginView extends BaseView {
  override readonly layer = 'main';
  /**
   * Created with the view, so the flow's listeners stand before `open` connects.
   */
  private readonly flow = new LoginFlow(this.scope);

  override open(): void {
    void this.flow.start();
  }

  override render() {
    const { flow } = this;
    const panel = flow.panel.value;
    if (panel !== 'serverview')
      return <LoginFrame agreement={flow.agreement}>{panel && PANELS[panel](flow)}</LoginFrame>;
    // Closing leads to the quick panel, also when the list opened straight after a sign-in from
    // the form.
    return (
      <ServerList
        choice={flow.servers}
        outdated={flow.entry.outdated.value}
        onEnter={() => flow.enterGame()}
        onClose={() => flow.show('qlogin')}
      />
    );
  }
}
