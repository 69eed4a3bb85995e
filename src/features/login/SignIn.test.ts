import { beforeAll, expect, it, vi } from 'vitest';
import { loginNet, platRequest } from '@/net';
import { NetConst, SignInResponse } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { SignIn } from './SignIn';

beforeAll(() => loadTables());

it('drops the late reply for the account that the player has turned away from, and takes the next', () => {
  vi.spyOn(platRequest, 'plat_testConnect').mockReturnValue();
  const onSignedIn = vi.fn();
  const signIn = new SignIn({ onSignedIn, onNewCredentials() {} });
  signIn.start();
  signIn.abandon();
  signIn.start();
  for (const account of ['old', 'new']) loginNet.emit(NetConst.Plat_login_Reader, SignInResponse.create({ account }));
  signIn.dispose();
  expect(onSignedIn.mock.calls).toMatchObject([[{ account: 'new' }]]);
});
