/*
 * Checks how the client lives through bad connections: slow, cut, silently dead, or refused by the
 * server. Most tests bring the player to some place, set the fault on the shared line or sandbox,
 * and then expect either the connection prompt or a way back into the main scene. The order
 * matters, because a hold, loss or refusal has to be in place before the tap that sends the
 * request. Time is simulated, so the long waits cost nothing and the limits are exact.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { DisconnectConstants, type RequestName, ServerConstants } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { DAY_MS, HOUR_MS, SECOND_MS } from '@/rules/time';
import { besiege, weakCity } from '../e2e/harness/siege';
import type { Lord } from '../sandbox/core';
import { serverStateOf } from '../sandbox/login/servers';
import { pay, resourcesOf } from '../sandbox/model';
import { line } from './line';
import { Pupil } from './Pupil';
import { openPage } from './page';
import { phone } from './phone';
import {
  advance,
  anchor,
  enter,
  giveUp,
  inMain,
  isOpen,
  pass,
  press,
  screens,
  signIn,
  tap,
  text,
  toast,
  until,
} from './player';
import { lordOf, sandbox } from './world';

/**
 * Resolves to the prompt's words, so callers can check them at once. A dialog that is open but
 * still without text does not count yet.
 */
const prompt = () => until('connection prompt', () => isOpen('CloseDialog') && text('CloseDialog'), 20 * SECOND_MS);

const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));

/** The phone sleeps, and its owner comes back to the game. Its timers have stood still, and go on from there. */
function sleep(ms: number) {
  // Only the clock jumps here; the page's timers don't fire for the time slept, unlike with a
  // plain wait.
  vi.setSystemTime(Date.now() + ms);
  // The server has not slept, so what fell due there happens before the page wakes and asks for
  // the state.
  sandbox.clock.ringDue();
  comeBack();
}

/** A lord whose hall will be finished in five hours. */
async function inHomeCity() {
  const lord = await enter({ seed: (lord) => pay(lord, { food: 2_900_000 }) });
  await tap('FiledMap/building', Plot.hall);
  await tap('BuildingView/btn_up');
  return lord;
}

async function onWorldMap() {
  const lord = await inHomeCity();
  await tap('MainView/btn_OpenDiTu');
  return lord;
}

async function inSiege() {
  const lord = await inHomeCity();
  besiege({ lord }, weakCity({ lord }), 3);
  await tap('MainView/btn_OpenDiTu');
  await tap('MainView/right_list', 0);
  await until('siege', () => isOpen('SiegeBattle'));
  return lord;
}

async function inTutorial() {
  const lord = await enter({ realm: 'novice', tutorial: true });
  await new Pupil(lord).reach(12);
  return lord;
}

// The last entry breaks the connection and is absent where it survives the night. These functions
// are passed bare and called without their object, so they must not rely on "this".
it.each<[string, () => Promise<Lord>, (() => void)?]>([
  ['in the home city', inHomeCity],
  ['on the world map, where the connection died', onWorldMap, line.goDead],
  ['in a siege, where the connection was cut', inSiege, line.cut],
  ['in the tutorial, where the connection died', inTutorial, line.goDead],
])('after a night %s, he soon goes on and reads the truth', async (_, settle, breakLine) => {
  const lord = await settle();
  breakLine?.();
  sleep(6 * HOUR_MS);
  // Taken after the jump, so the six hours don't count towards the 20 seconds.
  const wokeAt = Date.now();
  if (breakLine) await tap('CloseDialog/btn_sure');
  await inMain();
  expect(Date.now() - wokeAt).toBeLessThan(20 * SECOND_MS);

  await pass(SECOND_MS);
  // The display counts in units of ten thousand: a text that begins with 12.3 is read as 123,000.
  // A missing display gives NaN and fails the check below.
  const food = Number.parseFloat(anchor('MainView/food')?.textContent ?? '') * 10_000;
  // One decimal digit means a difference under 0.05, so the food shown may be off by nearly five
  // per cent through rounding and production.
  expect(food / resourcesOf(lord).food).toBeCloseTo(1, 1);
  // The tutorial's lord has no upgrade running, so he proves himself by playing on to the next
  // chapter. For the others the hall, due after five hours of the six, must show its new level.
  if (settle === inTutorial) await new Pupil(lord).reach(13);
  else expect(text('FiledMap')).toContain('官 府16');
});

it.each([
  ['is merely slow', () => pass(14 * SECOND_MS)],
  ['was waited for on a phone that fell asleep', () => advance(HOUR_MS)],
])('keeps a connection that %s', async (_, wait) => {
  await enter();
  line.hold();
  comeBack();
  await wait();
  line.letGo();
  // As long as the prompt is given to appear elsewhere, so a late verdict on the old silence would
  // still be caught.
  await pass(20 * SECOND_MS);
  expect(isOpen('CloseDialog')).toBe(false);
});

it('waits for a slow login after a reconnect, and asks nothing before it', async () => {
  await enter();
  line.cut();
  line.hold('user_newLogin');
  await tap('CloseDialog/btn_sure');
  await pass(40 * SECOND_MS);
  // The one request stems from the first entry. During 40 seconds without a login the new
  // connection must not add another.
  expect(sandbox.argsOf('user_serverTime')).toHaveLength(1);
  line.letGo();
  await inMain();
});

it('tells him who gives up waiting for a reconnect', async () => {
  await enter();
  line.cut();
  line.lose('user_newLogin');
  await tap('CloseDialog/btn_sure');
  await giveUp();
  expect(await prompt()).toContain('网络断开了');
});

it.each([
  ['maintenance', DisconnectConstants.DISCONNECT_REASON_SERVER_MAINTAIN, '服务器进行维护'],
  ['a ban', DisconnectConstants.DISCONNECT_REASON_LOGIN_FORBIDDEN, '已被禁止登录'],
  ['a login elsewhere', DisconnectConstants.DISCONNECT_REASON_RE_LOGIN, '帐号在其他地方登录'],
])('tells of %s once, when the server ends the session', async (_, reason, words) => {
  const lord = await enter();
  lord.push('DisconnectEvent', { reason });
  await pass(SECOND_MS);
  // The server hangs up after naming its reason, and the prompt must still give that reason rather
  // than the general words.
  line.cut();
  expect(await prompt()).toContain(words);
  await tap('CloseDialog/btn_sure');
  await signIn();
  line.isDown = true;
  await tap('Login/btn_start');
  // The reason is used up by the first prompt: a later failure that has nothing to do with it gets
  // the general words again.
  expect(await prompt()).toContain('网络断开了');
});

it('lets a phone reconnect after its sleep, and speaks of maintenance only once that has failed', async () => {
  phone.install();
  await enter();
  sleep(DAY_MS);
  line.cut();
  expect(await prompt()).toContain('网络断开了');
  // The first prompt came while the server was up. Only now does the reconnect itself fail, which
  // is what changes the words.
  line.isDown = true;
  await tap('CloseDialog/btn_sure');
  expect(await prompt()).toContain('服务器进行维护');
});

it('notices by itself that a connection has died, and opens the calendar of the new day after the reconnect', async () => {
  const lord = await enter();
  line.goDead();
  sleep(DAY_MS);
  // Nobody taps anything after the sleep; the client has to find out for itself that no answer
  // comes.
  expect(await prompt()).toContain('网络断开了');
  await tap('CloseDialog/btn_sure');
  await until('calendar', () => isOpen('DailySignInView'));
  expect(lord.online).toBe(true);
});

it.each([
  ['waits', false],
  ['gives up and taps again', true],
])('tells him who %s that the connection has died', async (_, isImpatient) => {
  await enter();
  line.goDead();
  const tapOn = () => {
    const overlay = anchor('LoadingPred/bg_mask');
    // The impatient player taps the waiting overlay away and then the button again; the patient
    // one leaves the overlay alone and taps only when it is gone.
    const next = isImpatient ? (overlay ?? anchor('MainView/btn_nation')) : !overlay && anchor('MainView/btn_nation');
    if (next) press(next);
  };
  // The void makes each failed look yield undefined, so the polling goes on and taps once more
  // every round.
  await until('prompt', () => isOpen('CloseDialog') || void tapOn(), 20 * SECOND_MS);
  expect(text('CloseDialog')).toContain('网络断开了');
});

it('lets him in, though neither the notices nor the first answer to his sign-in ever come', async () => {
  lordOf();
  await openPage();
  line.lose('plat_getActivityPages');
  await tap('alert/btn_agree');
  await giveUp();
  line.lose('plat_testConnect');
  await signIn();
  await giveUp();
  await tap('Login/btn_start');
  await inMain();
});

/** He has signed in, and turns from the list of servers to another account. */
async function changeMind() {
  await tap('Login/btn_close');
  await tap('Login/btn_change_accounts');
}

it('notices a dead connection in the login scene, too', async () => {
  lordOf();
  await openPage();
  await signIn();
  await changeMind();
  line.goDead();
  await tap('Login/btn_login');
  await giveUp();
  expect(await prompt()).toContain('网络断开了');
});

it.each<[string, number, RequestName]>([
  ['entry', ServerConstants.SERVER_STATUS_NORMAL, 'user_newLogin'],
  ['look for a free server', ServerConstants.SERVER_STATUS_FULL, 'plat_login'],
])('leaves the form to him who turns to another account, though his %s is answered then', async (_, status, reply) => {
  // Set before the page opens, so that the list of servers already shows it.
  serverStateOf(lordOf().realm).status = status;
  await openPage();
  await signIn();
  line.hold(reply);
  await tap('Login/btn_start');
  await giveUp();
  await changeMind();
  line.letGo();
  await pass(5 * SECOND_MS);
  // The late answer belongs to a login he has abandoned, and must not take him away from the form.
  expect(anchor('Login/btn_login')).toBeDefined();
});

it('lets him into a server that was full, once it has room', async () => {
  const state = serverStateOf(lordOf().realm);
  state.status = ServerConstants.SERVER_STATUS_FULL;
  await openPage();
  await signIn();
  await tap('Login/btn_start');
  await toast('服务器人数已满');
  // The sandbox reads this same object, so changing it in place is what makes room on the server.
  state.status = ServerConstants.SERVER_STATUS_NORMAL;
  await tap('Login/btn_start');
  await pass(SECOND_MS);
  await tap('Login/btn_start');
  await inMain();
});

it('logs him in once when the game server is reached only at the second attempt', async () => {
  lordOf();
  await openPage();
  await signIn();
  line.isDown = true;
  await tap('Login/btn_start');
  // The login server is lost, too.
  line.cut();
  await prompt();
  await pass(30 * SECOND_MS);
  // Two connections have failed, but he must see a single prompt, even after half a minute more.
  expect(screens().filter((name) => name === 'CloseDialog')).toHaveLength(1);
  line.isDown = false;
  await tap('CloseDialog/btn_sure');
  await inMain();
  // The failed attempt must leave nothing behind that would log him in a second time once the
  // server is up.
  expect([sandbox.argsOf('user_version').length, sandbox.argsOf('user_newLogin').length]).toEqual([1, 1]);
});

it('waits for the login after a reconnect, though the game has been fetched meanwhile', async () => {
  // The promise's executor runs at once, so this placeholder has been replaced by the real
  // resolver before anyone calls it.
  let arrive = () => {};
  const script = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // Delays the main scene's module until arrive is called, as a slow download would. Unlike
  // vi.mock, doMock is not hoisted, so its factory may use the promise above.
  vi.doMock('@/scenes/Main', (load) => script.then(load));
  onTestFinished(() => void vi.doUnmock('@/scenes/Main'));
  lordOf();
  await openPage();
  await signIn();
  await tap('Login/btn_start');
  await pass(SECOND_MS);
  line.cut();
  await pass(SECOND_MS);
  sandbox.refuseNext('user_newLogin', '登录已失效');
  line.hold('user_newLogin');
  await tap('CloseDialog/btn_sure');
  // The scene arrives while the login is still held. If its arrival alone let him in, the refusal
  // released below would come too late to keep him in the login scene.
  arrive();
  await import('@/scenes/Main');
  await pass(SECOND_MS);
  line.letGo();
  await toast('登录已失效');
  await tap('Login/btn_start');
  await inMain();
});

it("lets a partner's user sign in again whom the game server has turned away", async () => {
  const account = 'user-7';
  // The app's answer to a login names the same account that the lord is created with, so the two
  // have to stay alike.
  phone.install({ returns: { getCp: '1' }, answers: { login: ['JavaLoginBack', `1#${account}`] } });
  lordOf({ account, password: account });
  await openPage();
  for (const path of ['alert/btn_agree', 'LoginNotice/btn_close', 'Login/onQuickGame'] as const) await tap(path);
  // Only the next login is refused, so the same user gets in when he signs in again.
  sandbox.refuseNext('user_newLogin', '登录已失效');
  await tap('Login/btn_start');
  await changeMind();
  for (const path of ['Login/btn_login', 'Login/btn_start'] as const) await tap(path);
  await inMain();
});

it.each([
  ['登录已失效', () => sandbox.refuseNext('user_newLogin', '登录已失效')],
  ['请更新版本到1.90', () => sandbox.answerNext('user_version', { strongUpdate: true, serverVersion: '1.90' })],
])('covers "%s" with no prompt, though the server hangs up', async (reason, turnAway) => {
  lordOf();
  await openPage();
  await signIn();
  // Arms the answer to a request that the tap below sends, so it has to come first.
  turnAway();
  await tap('Login/btn_start');
  await toast(reason);
  line.cut();
  await pass(SECOND_MS);
  // The toast has already told him why. Neither a prompt nor a waiting overlay may cover it once
  // the line is cut.
  expect([isOpen('CloseDialog'), isOpen('LoadingPred')]).toEqual([false, false]);
});

it.each(['user_version', 'user_newLogin', 'user_getGuideNum'] as const)(
  'lets him try again when %s is never answered',
  async (name) => {
    lordOf();
    await openPage();
    await signIn();
    // Only the first request is swallowed; the second start is answered and has to succeed without
    // a reload.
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
  // Had the first player's unanswered sign-in left its mark, the name shown would be that of the
  // other lord.
  expect(text('MainView')).toContain(other.name);
});
