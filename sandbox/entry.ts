import type { Lord, RealmKey } from './core';
import { createAccount, findAccount } from './login/accounts';
import { freeLordName } from './login/lordName';
import { guideOf, TUTORIAL_OVER } from './model';
import { markSigned } from './model/lord/signIn';
import type { Sandbox } from './Sandbox';

export const PASSWORD = 'peach-garden';

/** How a test's player comes into the game: by default as a seasoned lord. */
export interface Entry {
  realm?: RealmKey;
  account?: string;
  /** Counts if the account is new. */
  password?: string;
  /** The lord's name, if he is new. */
  name?: string;
  /** Leaves a novice to the tutorial, which is otherwise marked as finished. */
  tutorial?: boolean;
  /** Leaves today unsigned, so that the sign-in calendar opens by itself. */
  unsigned?: boolean;
  /** Changes the lord's state before the client first sees it. */
  seed?: (lord: Lord) => unknown;
}

/** The account's lord, on the server that it will enter. */
export function prepareLord({ site, realms }: Sandbox, entry: Entry = {}): Lord {
  const { realm: key = 'seasoned', account = 'player1', password = PASSWORD } = entry;
  const realm = realms[key];
  const record = findAccount(site, account) ?? createAccount(site, account, password);
  record.lastRealm = key;
  const lord = realm.lordByAccount(account) ?? realm.createLord({ name: entry.name ?? freeLordName(realm), account });
  if (!entry.tutorial) guideOf(lord).chapter = TUTORIAL_OVER;
  if (!entry.unsigned) markSigned(lord);
  entry.seed?.(lord);
  return lord;
}
