/*
 * Hosts the three pages of the lord's window and shows one at a time. A page is unmounted when its
 * tab is left, so the selected buff and the half-typed gift code are kept here, where they last as
 * long as the view.
 */
import { signal } from '@preact/signals';
import { host } from '@/platform/host';
import { BaseView, Tabs, Window } from '@/ui';
import { BUFFER_CONSTANTS } from './buffs';
import { EXIT_GAME, SWITCH_ACCOUNT } from './leaving';
import { RoleAchievementView } from './RoleAchievementView';
import { RoleInformationView } from './RoleInformationView';
import { SettingView } from './SettingView';

const Tab = { INFORMATION: 0, STATUS: 1, SETTINGS: 2 } as const;
/**
 * The value is the position in the list, so the labels must stay in the order of the numbers in
 * Tab.
 */
const TABS = ['信 息', '状 态', '设 置'].map((label, value) => ({ value, label, name: `toggle${value}` }));

/** The lord's own record, his buffs and the settings. `gid` is the tab. */
export class RoleView extends BaseView<{ gid: number }> {
  private readonly tab = signal<number>(Tab.INFORMATION);
  /**
   * The first buff is selected from the start, so the button on the status page has something to
   * act on.
   */
  private readonly selected = signal(BUFFER_CONSTANTS[0]);
  private readonly cardNum = signal('');

  override init() {
    // On Android, leaveBy only calls the host; the question to the player comes from these
    // listeners once the host answers. They are tied to the view's scope.
    for (const { hostEvent, ask } of [SWITCH_ACCOUNT, EXIT_GAME]) this.scope.add(host.on(hostEvent, ask));
  }

  override open({ gid }: { gid: number }) {
    this.toggleChoose(gid);
  }

  override render() {
    const tab = this.tab.value;
    const tabs = <Tabs name="tabs" options={TABS} value={tab} onChange={(chosen) => this.toggleChoose(chosen)} />;
    return (
      <Window title="君主" size="large" tabs={tabs} onClose={() => this.onClose()}>
        {tab === Tab.INFORMATION && <RoleInformationView />}
        {tab === Tab.STATUS && (
          <RoleAchievementView selected={this.selected.value} onSelect={(buff) => (this.selected.value = buff)} />
        )}
        {tab === Tab.SETTINGS && <SettingView cardNum={this.cardNum} />}
      </Window>
    );
  }

  /**
   * The one way to change tabs, for open and for a tap alike, so the buff types are reported
   * whenever the status page is chosen.
   */
  private toggleChoose(tab: number) {
    this.tab.value = tab;
    if (tab === Tab.STATUS)
      this.report(
        'rows',
        BUFFER_CONSTANTS.map(({ type }) => type),
      );
  }
}
