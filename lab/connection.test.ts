import { expect, it } from 'vitest';
import { DisconnectConstants, ServerConstants } from '@/protocol';
import { DAY_MS, SECOND_MS } from '@/rules/time';
import { serverStateOf } from '../sandbox/login/servers';
import { line } from './line';
import { openPage } from './page';
import { phone } from './phone';
import { advance, enter, giveUp, inMain, isOpen, pass, signIn, tap, text, toast, until } from './player';
import { lordOf, sandbox } from './world';

const prompt = () => until('connection prompt', () => isOpen('CloseDialog') && text('CloseDialog'), 20 * SECOND_MS);

/** The phone sleeps, and its owner comes back to the game. */
async function sleep(ms: number) {
  await advance(ms);
  document.dispatchEvent(new Event('visibilitychange'));
}

it.each([
  ['maintenance', DisconnectConstants.DISCONNECT_REASON_SERVER_MAINTAIN, '服务器进行维护'],
  ['a ban', DisconnectConstants.DISCONNECT_REASON_LOGIN_FORBIDDEN, '已被禁止登录'],
  ['a login elsewhere', DisconnectConstants.DISCONNECT_REASON_RE_LOGIN, '帐号在其他地方登录'],
])('tells of %s when the server ends the session', async (_, reason, words) => {
  const lord = await enter();
  lord.push('DisconnectEvent', { reason });
  await pass(SECOND_MS);
  line.cut();
  expect(await prompt()).toContain(words);
});

it('lets a phone reconnect after its sleep, and speaks of maintenance only once that has failed', async () => {
  phone.install();
  await enter();
  await sleep(DAY_MS);
  line.cut();
  expect(await prompt()).toContain('网络断开了');
  line.isDown = true;
  await tap('CloseDialog/btn_sure');
  expect(await prompt()).toContain('服务器进行维护');
});

it('notices by itself that a connection has died, and opens the calendar of the new day after the reconnect', async () => {
  const lord = await enter();
  line.goDead();
  await sleep(DAY_MS);
  expect(await prompt()).toContain('网络断开了');
  await tap('CloseDialog/btn_sure');
  await until('calendar', () => isOpen('DailySignInView'));
  expect(lord.online).toBe(true);
});

it('notices a dead connection when he gives up waiting', async () => {
  await enter();
  line.goDead();
  await tap('MainView/btn_nation');
  await giveUp();
  expect(await prompt()).toContain('网络断开了');
});

it('lets him into a server that was full, once it has room', async () => {
  const state = serverStateOf(lordOf().realm);
  state.status = ServerConstants.SERVER_STATUS_FULL;
  await openPage();
  await signIn();
  await tap('Login/btn_start');
  await toast('服务器人数已满');
  state.status = ServerConstants.SERVER_STATUS_NORMAL;
  await tap('Login/btn_start');
  await pass(SECOND_MS);
  await tap('Login/btn_start');
  await inMain();
});

it('logs in once when the game server is reached only at the second attempt', async () => {
  lordOf();
  await openPage();
  await signIn();
  line.isDown = true;
  await tap('Login/btn_start');
  await prompt();
  line.isDown = false;
  await tap('CloseDialog/btn_sure');
  await until('login', () => sandbox.argsOf('user_newLogin').length > 0);
  await pass(5 * SECOND_MS);
  expect([sandbox.argsOf('user_version').length, sandbox.argsOf('user_newLogin').length]).toEqual([1, 1]);
});

it('covers the reason of a refused entry with no prompt, though the server hangs up', async () => {
  lordOf();
  await openPage();
  await signIn();
  sandbox.refuseNext('user_newLogin', '登录已失效');
  await tap('Login/btn_start');
  await toast('登录已失效');
  line.cut();
  await pass(SECOND_MS);
  expect(isOpen('CloseDialog')).toBe(false);
});

it.each(['user_version', 'user_newLogin', 'user_getGuideNum'] as const)(
  'lets him try again when %s is never answered',
  async (name) => {
    lordOf();
    await openPage();
    await signIn();
    line.lose(name);
    await tap('Login/btn_start');
    await giveUp();
    await tap('Login/btn_start');
    await inMain();
  },
);

it('tells a second player nothing of a sign-in that was never answered', async () => {
  const other = lordOf({ account: 'player2' });
  lordOf();
  await openPage();
  line.lose('plat_login');
  await signIn();
  await giveUp();
  await signIn('player2');
  await tap('Login/btn_start');
  await inMain();
  expect(text('MainView')).toContain(other.name);
});
