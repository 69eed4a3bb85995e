/*
 * Feeds SignIn with replies emitted by hand on loginNet and watches the onSignedIn spy to see
 * which of them reach the listener. loginNet is shared by the tests, so it is closed before each
 * one begins.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loginNet } from '@/net';
import { CommonResponse, NetConst, SignInResponse, VersionResponse } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { SignIn } from './SignIn';

beforeAll(() => loadTables());

const onSignedIn = vi.fn();
let signIn: SignIn;

beforeEach(() => {
  loginNet.closeQuietly();
  onSignedIn.mockClear();
  signIn = new SignIn({ onSignedIn, onNewCredentials() {} });
});

/**
 * Replies go out stage by stage, one per account at each stage, because a start asks for the
 * version only after the connection test is answered, and logs in only after the version.
 */
function answer(...accounts: string[]) {
  for (const _ of accounts) loginNet.emit(NetConst.Plat_testConnect_Reader, CommonResponse.create({ ok: 0 }));
  for (const _ of accounts) loginNet.emit(NetConst.Plat_version_Reader, VersionResponse.create({ strongUpdate: true }));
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
  loginNet.closeQuietly();
  signIn.start();
  answer('new');
  expect(onSignedIn).toHaveBeenCalledOnce();
});
