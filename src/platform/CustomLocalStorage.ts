import { LocalStorageName } from '@/protocol';
import { GameConst } from './GameConst';

const { AllMsg, WorldMsg, NationMsg, LegionMsg, PrivateMsg, SelectAry, GuideNum, Server } = LocalStorageName;
/** What is kept for one lord. His account may have another on each server. */
const LORDS_OWN: readonly string[] = [AllMsg, WorldMsg, NationMsg, LegionMsg, PrivateMsg, SelectAry, GuideNum];

/** Settings and cached texts on this device, filed by channel and by account. Storage that fails stops nothing. */
export class CustomLocalStorage {
  static readonly instance = new CustomLocalStorage();

  private accountName = '';
  private server = '';
  /** What the browser refused to store, kept so that it at least holds until the page closes. */
  private readonly unsaved = new Map<string, string>();

  setAccountName(account: string, serverId: number): void {
    this.accountName = account;
    this.server = String(serverId);
  }

  SaveGameData(name: string, value: string): void {
    const key = keyOf(name);
    try {
      localStorage.setItem(key, value);
      this.unsaved.delete(key);
    } catch {
      this.unsaved.set(key, value);
    }
  }

  GetGameData(name: string): string | undefined {
    const key = keyOf(name);
    try {
      return this.unsaved.get(key) ?? localStorage.getItem(key) ?? undefined;
    } catch {
      return undefined;
    }
  }

  /** The first word of the account's lord on another server takes the place of all that the last one has left. */
  SaveAccountData(name: string, value: string): void {
    if (this.isAbroad) for (const left of LORDS_OWN) this.SaveGameData(this.ownName(left), '');
    this.SaveGameData(this.ownName(Server), this.server);
    this.SaveGameData(this.ownName(name), value);
  }

  GetAccountData(name: string): string | undefined {
    return this.isAbroad && LORDS_OWN.includes(name) ? undefined : this.GetGameData(this.ownName(name));
  }

  /** Whether the account was last on another server. */
  private get isAbroad(): boolean {
    return (this.GetGameData(this.ownName(Server)) || this.server) !== this.server;
  }

  private ownName(name: string): string {
    return `${this.accountName}_${name}`;
  }
}

function keyOf(name: string): string {
  return `${GameConst.cp}_${name}`;
}
