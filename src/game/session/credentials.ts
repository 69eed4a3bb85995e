import { UserData } from '@/game/player/UserData';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { GameConst } from '@/platform/GameConst';
import { protectedStore } from '@/platform/protectedStore';
import { LocalStorageName } from '@/protocol';

export interface Credentials {
  account: string;
  password: string;
}

const passwordKey = () => `${GameConst.cp}_${LocalStorageName.PassWord}`;

/** Makes these the credentials of the next sign-in, and of the next start. */
export function rememberCredentials({ account, password }: Credentials): void {
  UserData.accoutname = account;
  UserData.password = password;
  CustomLocalStorage.instance.SaveGameData(LocalStorageName.AccountName, account);
  protectedStore.set(passwordKey(), password);
}

/** Takes up whichever of the two is remembered, and answers with those of the next sign-in. */
export async function recallCredentials(): Promise<Credentials> {
  const password = await protectedStore.get(passwordKey());
  UserData.accoutname = CustomLocalStorage.instance.GetGameData(LocalStorageName.AccountName) || UserData.accoutname;
  UserData.password = password || UserData.password;
  return { account: UserData.accoutname, password: UserData.password };
}

/** In memory only: what is remembered stays. */
export function dropCredentials(): void {
  UserData.accoutname = '';
  UserData.password = '';
}
