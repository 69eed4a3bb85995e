import { LocalStorageName } from '@/protocol';
import { GameConst } from './GameConst';

const { AllMsg, WorldMsg, NationMsg, LegionMsg, PrivateMsg, SelectAry, GuideOver, Server } = LocalStorageName;
/** What is kept for one lord. His account may have another on each server. */
const LORDS_OWN = [AllMsg, WorldMsg, NationMsg, LegionMsg, PrivateMsg, SelectAry, GuideOver];

/** Settings and cached texts on this device, filed by channel and by account. Storage that fails stops nothing. */
export class CustomLocalStorage {
  static readonly instance = new CustomLocalStorage();

  private accountName = '';
  /** What the browser refused to store, kept so that it at least holds until the page closes. */
  private readonly unsaved = new Map<string, string>();

  /** Drops what the account's lord on another server has left. */
  setAccountName(account: string, serverId: number): void {
    this.accountName = account;
    const [last, server] = [this.GetAccountData(Server), String(serverId)];
    if (last === server) return;
    if (last) for (const name of LORDS_OWN) this.SaveAccountData(name, '');
    this.SaveAccountData(Server, server);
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

  SaveAccountData(name: string, value: string): void {
    this.SaveGameData(`${this.accountName}_${name}`, value);
  }

  GetAccountData(name: string): string | undefined {
    return this.GetGameData(`${this.accountName}_${name}`);
  }
}

function keyOf(name: string): string {
  return `${GameConst.cp}_${name}`;
}
