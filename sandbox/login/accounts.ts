/*
 * Keeps the accounts in one list in the site's slice, above both realms, and checks passwords and
 * sign-in tokens. Only their hashes are stored, so a plain token exists just in what `issueToken`
 * returns. The functions change the account record in place, and so the site's state with it.
 */
import { createHash, randomBytes, randomInt, scryptSync } from 'node:crypto';
import { type RealmKey, type Site, siteState } from '../core';

export interface Account {
  name: string;
  salt: string;
  passwordHash: string;
  /** Of the latest sign-in's token. */
  tokenHash?: string;
  lastRealm?: RealmKey;
}

const HASH_BYTES = 32;
const RANDOM_BYTES = 16;

const accountsOf = siteState('accounts', (): Account[] => []);

const randomText = () => randomBytes(RANDOM_BYTES).toString('hex');
/**
 * The salt gives equal passwords different hashes. The call is synchronous and costly by design,
 * so it holds up other work while it runs.
 */
const hashPassword = (password: string, salt: string) => scryptSync(password, salt, HASH_BYTES).toString('hex');
const hashToken = (token: string) => createHash('sha256').update(token).digest('hex');

export function findAccount(site: Site, name: string): Account | undefined {
  return accountsOf(site).find((account) => account.name === name);
}

/**
 * Does not look for the name first, so callers do: `findAccount` returns the first match and would
 * never reach a duplicate.
 */
export function createAccount(site: Site, name: string, password: string): Account {
  const salt = randomText();
  const account = { name, salt, passwordHash: hashPassword(password, salt) };
  accountsOf(site).push(account);
  return account;
}

/** A name that is free, and a password, both easy to copy down. */
export function inventCredentials(site: Site): { name: string; password: string } {
  // The upper bound is excluded, so names run from wf100000 to wf999999. A taken one leads to
  // another draw.
  const name = `wf${randomInt(100_000, 1_000_000)}`;
  return findAccount(site, name) ? inventCredentials(site) : { name, password: String(randomInt(1e7, 1e8)) };
}

export function hasPassword(account: Account, password: string): boolean {
  return hashPassword(password, account.salt) === account.passwordHash;
}

export function setPassword(account: Account, password: string): void {
  account.passwordHash = hashPassword(password, account.salt);
  // Ends the current token: `hasToken` then compares a hash with undefined, which is false for any
  // token.
  account.tokenHash = undefined;
}

/** The token with which the game servers admit the account. It replaces the one before. */
export function issueToken(account: Account): string {
  const token = randomText();
  account.tokenHash = hashToken(token);
  return token;
}

export function hasToken(account: Account, token: string): boolean {
  return hashToken(token) === account.tokenHash;
}
