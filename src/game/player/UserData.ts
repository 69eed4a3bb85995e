import { gameNet } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { LocalStorageName } from '@/protocol';

function parseIds(json: string | undefined): number[] {
  try {
    const parsed: unknown = JSON.parse(json ?? '[]');
    return Array.isArray(parsed) ? parsed.filter((id) => typeof id === 'number') : [];
  } catch {
    return [];
  }
}

/** What signing in, entering a server and reconnecting need. Only `selectAry` is ever stored. */
export const UserData = {
  /** The credentials that the next sign-in sends. */
  accoutname: '',
  password: '',
  /** The account and its session token, as the login server gave them. */
  accout: '',
  passToken: '',
  playerName: '',
  serverId: 0,
  serverName: '',
  level: 0,
  /** Whether the host app has changed the account. */
  rechange: false,
  /** The ids of the heroes last picked. */
  selectAry: [] as number[],

  saveSelectAry(heroes: readonly { id: number }[]): void {
    UserData.selectAry = heroes.map((hero) => hero.id);
    UserData.save();
  },

  getSelectAry(): number[] {
    UserData.selectAry = parseIds(CustomLocalStorage.instance.GetAccountData(LocalStorageName.SelectAry));
    return UserData.selectAry;
  },

  getSelectById(heroId: number): boolean {
    return UserData.selectAry.includes(heroId);
  },

  save(): void {
    CustomLocalStorage.instance.SaveAccountData(LocalStorageName.SelectAry, JSON.stringify(UserData.selectAry));
  },
};

gameNet.on('otherPlayer', () => Object.assign(UserData, { playerName: '', level: 0, selectAry: [] }));
