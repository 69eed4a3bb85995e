import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loginNet, platRequest } from '@/net';
import { eventType, NetConst, SignInResponse } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { SignIn } from './SignIn';

beforeAll(() => loadTables());

const onSignedIn = vi.fn();
let signIn: SignIn;

beforeEach(() => {
  vi.spyOn(platRequest, 'plat_testConnect').mockReturnValue();
  onSignedIn.mockClear();
  signIn = new SignIn({ onSignedIn, onNewCredentials() {} });
  return () => signIn.dispose();
});

function answer(...accounts: string[]) {
  for (const account of accounts) loginNet.emit(NetConst.Plat_login_Reader, SignInResponse.create({ account }));
}

it('drops the late reply for the account that the player has turned away from, and takes the next', () => {
  signIn.start();
  signIn.abandon();
  signIn.start();
  answer('old', 'new');
  expect(onSignedIn.mock.calls).toMatchObject([[{ account: 'new' }]]);
});

it('drops no reply in place of one that was lost with its connection', () => {
  signIn.start();
  signIn.abandon();
  loginNet.emit(eventType.onopen, new Event('open'));
  signIn.start();
  answer('new');
  expect(onSignedIn).toHaveBeenCalledOnce();
});
