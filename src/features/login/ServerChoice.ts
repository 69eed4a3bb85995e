import { signal } from '@preact/signals';
import { present, type ServerBean, type SignInResponse } from '@/protocol';
import { type ServerTab, serverTabs } from './serverTabs';

const RECENT_TAB = 0;

/** The game servers of the last sign-in, and the player's way through their list. */
export class ServerChoice {
  readonly tabs = signal<readonly ServerTab[]>([]);
  readonly tab = signal(RECENT_TAB);
  /** A new tab highlights its first row, but only a tap changes the selected server. */
  readonly highlightedRow = signal(0);
  readonly selected = signal<ServerBean | undefined>(undefined);

  get rows(): readonly ServerBean[] {
    return this.tabs.value[this.tab.value]?.servers ?? [];
  }

  get onRecentTab(): boolean {
    return this.tab.value === RECENT_TAB;
  }

  constructor() {
    this.offer({ servers: [], lastServer: undefined });
  }

  offer({ servers, lastServer }: Pick<SignInResponse, 'servers' | 'lastServer'>): void {
    this.tabs.value = serverTabs(present(servers), lastServer);
    this.selected.value = lastServer ?? present(servers)[0];
  }

  /** The same choice, with the state that the servers are in now. */
  renew(reply: Pick<SignInResponse, 'servers' | 'lastServer'>): void {
    const chosen = this.selected.value;
    this.offer(reply);
    if (chosen) this.selected.value = present(reply.servers).find(({ id }) => id === chosen.id) ?? chosen;
  }

  /** The last server entered, or for a newcomer the newest page. */
  selectOpeningTab(): void {
    const tabs = this.tabs.value;
    this.selectTab(tabs[RECENT_TAB]?.servers.length ? RECENT_TAB : tabs.length - 1);
  }

  selectTab(tab: number): void {
    this.tab.value = tab;
    this.highlightedRow.value = 0;
  }

  selectRow(row: number): void {
    this.highlightedRow.value = row;
    this.selected.value = this.rows[row];
  }
}
