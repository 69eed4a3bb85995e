/*
 * Sends login requests as a sandbox player and checks which tokens get in, what a repeated login
 * returns, and what the site's state holds afterwards. Every case begins by signing up one
 * account, which already issues a first token.
 */
import { expect, it } from 'vitest';
import { LoginInfoResponse, OK_DEFAULT } from '@/protocol';
import { renewSandbox, sandbox } from '../testing';
import { createAccount, issueToken, setPassword } from './accounts';

renewSandbox();

function signedUp() {
  const account = createAccount(sandbox.site, 'liubei', 'peach-garden');
  const player = sandbox.play('liubei');
  const logIn = (token: string) => player.ask('user_newLogin', 'liubei', '', token, 1, 2);
  return { account, token: issueToken(account), player, logIn };
}

it('admits only the latest token, and none after a password change', () => {
  // The token from signing up turns stale as soon as the next line issues another.
  const { account, token: stale, logIn } = signedUp();
  const latest = issueToken(account);
  expect([stale, '', latest].map((token) => logIn(token).ok === OK_DEFAULT)).toEqual([false, false, true]);
  setPassword(account, 'red-cliffs');
  expect(logIn(latest).ok).not.toBe(OK_DEFAULT);
});

it('answers a repeated login on one socket with a whole snapshot, and kicks nobody', () => {
  const { token, player, logIn } = signedUp();
  logIn(token);
  const snapshot = logIn(token);
  // The list fields are read from the message definition, so a list added there is checked here
  // too.
  const lists = Object.entries(LoginInfoResponse.fields).filter(([, { kind }]) => kind === 'list');
  expect(snapshot).toMatchObject(Object.fromEntries(lists.map(([field]) => [field, expect.any(Array)])));
  expect(player.pushed('DisconnectEvent')).toEqual([]);
});

it('saves neither the password nor the token', () => {
  const { token } = signedUp();
  expect(JSON.stringify(sandbox.site)).not.toMatch(new RegExp(`peach-garden|${token}`));
});
