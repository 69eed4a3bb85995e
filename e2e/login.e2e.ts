/*
 * Plays the way from the loading screen to the main scene in a browser, against a sandbox that
 * takes the server's part. The screens are reached and read through `game`, while `game.sandbox`
 * tells what was sent and which lords are online, so a step can be checked from both sides. The
 * order is fixed: consent, notices, sign-in, choice of server, main scene. Failures are planted
 * just before the step that should meet them, through refused requests, overridden files or a cut
 * session.
 */
import { ServerConstants } from '@/protocol';
import { createAccount } from '../sandbox/login/accounts';
import { serverStateOf } from '../sandbox/login/servers';
import { expect, type Game, PASSWORD, test } from './harness';

/**
 * Needs a browser that has not agreed yet, because the first tap answers the consent prompt. The
 * notices open after it and have to be closed before the sign-in form can be used.
 */
async function reachSignInForm(game: Game) {
  await game.start();
  await game.tap('alert/btn_agree');
  await game.tap('LoginNotice/btn_close');
}

test('a newcomer agrees, reads the notices, registers and arrives in the main scene', async ({ game }) => {
  createAccount(game.sandbox.site, 'liubei', PASSWORD);
  await game.load();
  await expect(game.screen('Loading')).toContainText('健康游戏忠告');
  await game.shot('Loading', 'allow');
  await game.passLogo();

  await expect(game.screen('alert')).toContainText('用户协议及隐私保护指引');
  await game.shot('AgreementPrompt');
  // Has to stand before the tap on the agree button, as requests are expected from then on.
  expect(game.sandbox.received, 'nothing is sent without consent').toEqual([]);
  await game.tap('alert/show_private');
  await expect(game.screen('show').frameLocator('iframe').getByRole('heading', { level: 1 })).toHaveText('隐私政策');
  await game.shot('PageView');
  await game.tap('show/btn_close');
  await game.tap('alert/btn_agree');

  await expect(game.anchor('LoginNotice/des')).toContainText('汉室倾颓');
  await game.shot('LoginNotice');
  await game.tap('LoginNotice/list', 1);
  await expect(game.anchor('LoginNotice/des')).toContainText('桃园结义');
  await game.tap('LoginNotice/btn_close');
  await expect(game.screen('Login')).toContainText('游戏版本：1.80.1409');
  await game.shot('Login');
  await game.tap('Login/btn_showAge');
  await game.shot('AgeView');
  await game.tap('Age/btn_close');

  await game.tap('Login/btn_changeRes');
  // This name was taken by `createAccount` at the top of the test, so the registration is turned
  // down. Quick registration then draws an account of its own, shown as wf and digits, and the
  // sign-in goes on with that one.
  await game.fill('Login/s1', 'liubei');
  await game.fill('Login/s2', 'another-one');
  await game.shot('Login-registration');
  await game.tap('Login/btn_onResBtn');
  await game.toast('该账号已被注册');
  await game.tap('Login/btn_quickres2');
  await expect(game.screen('SureDialog')).toContainText(/账号:wf\d+\s*密码:\d+/);
  await game.tap('SureDialog/btn_sure');
  await game.tap('Login/btn_login');

  await game.tap('Login/tabs', 0);
  await expect(game.anchor('Login/servers')).toContainText('没有最近登录的服务器');
  // Tab 0 holds the servers used lately, which a new account lacks, so there is nothing to start
  // until a row of tab 1 is chosen.
  await expect(game.anchor('Login/btn_start')).toBeDisabled();
  await game.tap('Login/tabs', 1);
  await game.tap('Login/servers', 1);
  await game.shot('Login-servers');
  await game.tap('Login/btn_start');
  await game.inMain();

  expect(game.sandbox.realms.seasoned.lords.filter((lord) => lord.online)).toHaveLength(1);
  // Polled, because the request may come a little after the main scene shows.
  await expect.poll(() => game.sandbox.argsOf('weather_getWeather')).not.toEqual([]);
  // Nor do the scripts of this harness run in the frame of the policy.
  game.forgive(/Blocked script/);
});

test('a second start goes through a lost connection and the quick panel, past a server under maintenance', async ({
  game,
}) => {
  await game.enter({ realm: 'seasoned' });
  // Row 0 of the server list is this realm and row 1 the seasoned one, so the start on row 0 below
  // is refused and the list stays open for another choice.
  serverStateOf(game.sandbox.realms.novice).status = ServerConstants.SERVER_STATUS_VINDICATE;
  await game.start();
  // Cutting the session instead of answering makes the client see a lost connection, not a
  // refusal. Reconnecting leads back to the notices, which is why they are closed a second time.
  game.sandbox.site.standIns.set('plat_testConnect', ({ session }) => void session.cut());
  await game.tap('LoginNotice/btn_close');
  await expect(game.screen('CloseDialog')).toContainText('网络断开了，确定要重连吗？');
  await game.tap('CloseDialog/btn_sure');
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/qlogin')).toContainText('群雄逐鹿');
  await game.shot('Login-quick');

  await game.tap('Login/btn_changeserver');
  await game.tap('Login/tabs', 1);
  await game.tap('Login/servers', 0);
  await game.tap('Login/btn_start');
  await game.toast('服务器维护中，请等待维护结束后重新进入游戏。');
  await game.tap('Login/servers', 1);
  await game.tap('Login/btn_close');

  // The refusal holds for one request, so the same button gets through on the second tap.
  game.sandbox.refuseNext('user_version', '版本校验失败');
  await game.tap('Login/btn_login');
  await game.toast('版本校验失败');
  await game.tap('Login/btn_login');
  await game.inMain();
  expect(game.lord.online).toBe(true);
});

test('a changed password replaces the old one, and no secret reaches the console or local storage', async ({
  game,
}) => {
  const newPassword = 'red-cliffs';
  createAccount(game.sandbox.site, 'liubei', PASSWORD);
  await reachSignInForm(game);
  await game.tap('Login/btn_changePassword');
  // The fields count from 1 and `entries()` from 0: index 0 puts the account into s1, index 1 the
  // old password into s2, and the new one goes into s3 and s4.
  for (const [index, text] of ['liubei', PASSWORD, newPassword, newPassword].entries()) {
    await game.fill(`Login/s${index + 1}`, text);
  }
  await game.shot('Login-password');
  await game.tap('Login/btn_onPasswordBtn');
  await game.toast('修改密码成功');

  // The old password is tried first, since a success with the new one alone would not show that
  // the old one has ceased to work.
  await game.signIn('liubei', PASSWORD);
  await game.toast('账号或密码错误');
  await game.signIn('liubei', newPassword);
  await game.tap('Login/btn_start');
  await game.inMain();

  const token = game.sandbox.argsOf('user_newLogin')[0]?.[2];
  const stored = await game.page.evaluate(() => JSON.stringify([localStorage, sessionStorage, document.cookie]));
  // Finding the account name proves that the dump really holds stored data; with an empty dump the
  // checks for secrets below would pass without meaning anything.
  expect(stored).toContain('liubei');
  for (const secret of [PASSWORD, newPassword, token]) expect([stored, ...game.log].join()).not.toContain(secret);
});

test('a browser that is too old is told so', async ({ game }) => {
  // An init script runs before the scripts of the page, so it has to be registered before the
  // load.
  await game.page.addInitScript(() => Reflect.deleteProperty(window, 'OffscreenCanvas'));
  await game.load();
  await expect(game.page.getByText('浏览器或 WebView 版本过低，请更新后再进入游戏。')).toBeVisible();
  await expect(game.page.locator('main')).toHaveCount(0);
});

test('a start that fails can be tried again, and refused notices keep nobody out', async ({ game }) => {
  const script = '**/assets/index-*.js';
  await game.page.route(script, (route) => route.abort());
  await game.load();
  // The route is lifted before the restart is clicked, so that the second attempt does get the
  // script.
  await game.page.unroute(script);
  game.forgive(/ERR_FAILED/);
  // This text breaks while it is parsed. The `null` used further down is valid JSON and fails only
  // when its content is used, hence the TypeError.
  game.site.overrides.set('json/loaddialog.json', '[{');
  await game.page.getByText('重新开始').click();
  await expect(game.screen('Loading')).toContainText('加载失败');
  await game.shot('Loading-failed');
  game.site.overrides.delete('json/loaddialog.json');
  game.site.overrides.set('json/buildingdata.json', 'null');
  await game.tap('Loading/btn_retry');
  // Both failures end at the same retry button, so the log is what tells this one from the one
  // before.
  await expect.poll(() => game.log.join()).toContain('The game could not be loaded: TypeError');
  game.site.overrides.delete('json/buildingdata.json');
  await game.tap('Loading/btn_retry');
  await game.passLogo();

  game.sandbox.refuseNext('plat_getActivityPages', '公告暂不可用');
  await game.tap('alert/btn_agree');
  await game.toast('公告暂不可用');
  // Takes the consent back, so that the sign-in brings up the prompt again and refusing it ends
  // the game.
  await game.tap('Login/toggleAgree');
  await game.tap('Login/btn_login');
  await game.tap('alert/btn_refuse');
  await expect(game.screen('Ended')).toContainText('游戏已结束');
  expect(game.sandbox.argsOf('plat_testConnect')).toEqual([]);
});

test("on a partner's channel the host app signs the player in and out, and switches accounts", async ({ game }) => {
  await game.host.install({ returns: { getCp: '12149101' } });
  await reachSignInForm(game);
  await game.shot('Login-partner');
  await game.tap('Login/onQuickGame');
  // The part after the # becomes the account: '1#user-8' below ends as a lord whose account is
  // 'user-8'.
  await game.host.emit('JavaLoginBack', '1#user-7');
  await game.tap('Login/btn_start');
  await game.inMain();
  await expect.poll(() => game.host.callsOf('setGameUserInfo')).toEqual([expect.stringContaining('#1#桃园结义#')]);

  await game.host.emit('JavaLogoutBack', '1');
  await expect(game.screen('LoginNotice')).toBeVisible();
  // A logout asked for by the host must not pass for a lost connection. Waiting for the notices
  // first makes sure the logout has taken effect when the dialog is looked for.
  await expect(game.screen('CloseDialog')).toHaveCount(0);

  await game.tap('LoginNotice/btn_close');
  await game.tap('Login/btn_change_accounts');
  await expect.poll(() => game.host.callsOf('rlogin')).toHaveLength(1);
  await game.host.emit('ChangeLoginBack', '1#user-8');
  await game.tap('LoginNotice/btn_close');
  await game.host.emit('JavaLoginBack', '1#user-8');
  await game.tap('Login/btn_login');
  await game.inMain();
  // The pattern is an array of one, so it also demands that the lord of user-7 is no longer
  // online.
  expect(game.sandbox.realms.novice.lords.filter(({ online }) => online)).toMatchObject([{ account: 'user-8' }]);
});
