import { GameConst } from './GameConst';

/** Settings and cached texts on this device, filed by channel and by account. Storage that fails stops nothing. */
export class CustomLocalStorage {
  static readonly instance = new CustomLocalStorage();

  private accountName = '';
  /** What the browser refused to store, kept so that it at least holds until the page closes. */
  private readonly unsaved = new Map<string, string>();

  setAccountName(account: string): void {
    this.accountName = account;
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
