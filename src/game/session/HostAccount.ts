import { UserData } from '@/game/player/UserData';
import { host } from '@/platform/host';
import { returnToLogin } from './connections';
import { dropCredentials, rememberCredentials } from './credentials';

const SUCCESS = '1';

/** Takes the user id of an answer "1#id" as both account and password; tells whether the answer was one. */
export function adoptUser(answer: string): boolean {
  const [outcome, userId = ''] = answer.split('#');
  if (outcome === SUCCESS) rememberCredentials({ account: userId, password: userId });
  return outcome === SUCCESS;
}

/** On a partner's channel the host app owns the account, and may switch or sign out at any time. */
export class HostAccount {
  static readonly instance = new HostAccount();

  init(): void {
    host.on('ChangeLoginBack', (answer) => {
      if (adoptUser(answer)) UserData.rechange = true;
      else dropCredentials();
      returnToLogin();
    });
    host.on('JavaLogoutBack', (answer) => {
      if (answer !== SUCCESS) return;
      dropCredentials();
      returnToLogin();
    });
  }
}
