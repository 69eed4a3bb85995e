/*
 * Breaks the game's connection in different ways and checks what the player is offered and whether
 * the game can be entered again. Most tests cut the socket from the sandbox's side; one lets it go
 * silent without closing, and one has a second login take its place. A refusal is armed before the
 * step that should meet it, because it applies to the next call of that name. Many tests end by
 * entering the game once more, to show that nothing of the failed attempt is left.
 */
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS, SECOND_MS } from '@/rules/time';
import { putBuilding } from '../sandbox/model';
import { expect, test } from './harness';

test('a socket cut in mid-frame gives one prompt, and reconnecting brings fresh state', async ({ game }) => {
  await game.enter();
  game.sandbox.cut(game.lord, { midFrame: true });
  // Given an array, the matcher demands exactly as many elements as entries, so a second prompt
  // would fail the test.
  await expect(game.page.locator('[data-screen="CloseDialog"]')).toHaveText([/网络断开了，确定要重连吗？/]);
  await game.shot('CloseDialog');

  // Changed while the page is cut off. The level 17 on the map can therefore only come from state
  // fetched on reconnecting.
  putBuilding(game.lord, Plot.hall, { level: 17 });
  await game.tap('CloseDialog/btn_sure');
  await expect(game.screen('FiledMap')).toContainText(/官\s*府\s*17/);
  await expect(game.screen('CloseDialog')).toHaveCount(0);
  expect(game.lord.online).toBe(true);
});

test('a refused reconnect leads to the login scene, and the next loss is still announced', async ({ game }) => {
  await game.enter();
  // Armed before the cut, so that it meets the login made by the reconnect and not a later one.
  game.sandbox.refuseNext('user_newLogin', '登录已失效');
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/qlogin')).toContainText('群雄逐鹿');
  await game.tap('Login/btn_login');
  await game.inMain();

  // The first loss ended in a refusal. A second one must still bring up the prompt.
  game.sandbox.cut(game.lord);
  await expect(game.screen('CloseDialog')).toContainText('网络断开了');
});

test('a second login elsewhere ends the first', async ({ game }) => {
  await game.enter({ account: 'liubei' });
  // The same account as above, so this login pushes out the first page, while the new page must
  // show no prompt.
  const elsewhere = await game.another({ account: 'liubei' });
  await expect(game.screen('CloseDialog')).toContainText('帐号在其他地方登录，是否重新开始？');
  await expect(elsewhere.screen('CloseDialog')).toHaveCount(0);

  await game.tap('CloseDialog/btn_click');
  await expect(game.screen('Ended')).toContainText('游戏已结束');
  await game.shot('Ended');
  await game.tap('Ended/btn_restart');
  // Restarting begins from the logo again and not from the login scene.
  await game.passLogo();
});

test('a phone finds after its sleep that the connection has died, and reconnects', async ({ game }) => {
  const { page } = game;
  const lines: { isDead: boolean }[] = [];
  // Set before the game is entered, because a route applies to sockets opened after it.
  await page.routeWebSocket(/ws$/, (client) => {
    const server = client.connectToServer();
    // One flag for each socket. The old line can stay dead while the one opened by the reconnect
    // works.
    const line = { isDead: false };
    lines.push(line);
    // Setting a handler ends the automatic forwarding, so messages pass only through here. A dead
    // line drops them in both directions without closing, and neither end is told.
    client.onMessage((message) => line.isDead || server.send(message));
    server.onMessage((message) => line.isDead || client.send(message));
  });
  await game.host.install({ platform: 'ios' });
  await game.enter();
  for (const line of lines) line.isDead = true;
  await game.advance(HOUR_MS);
  // Stands for the phone waking up. No close event has come, so the page has to find out for
  // itself, and gets 15 seconds for it.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await game.advance(15 * SECOND_MS);
  await expect(game.screen('CloseDialog')).toContainText('网络断开了');
  await game.tap('CloseDialog/btn_sure');
  await game.tap('MainView/btn_hero');
  await expect(game.screen('HeroClassifyView')).toBeVisible();
  expect(game.host.calls, 'only an Android app is called').toEqual([]);
});

test('a reconnect that fails its version check does not haunt the next entry', async ({ game }) => {
  await game.enter();
  game.sandbox.refuseNext('user_version', '版本校验失败');
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await game.toast('版本校验失败');

  // The logout comes from the host app while the failed reconnect is still unresolved. The login
  // that follows must lead straight into the game.
  await game.host.emit('JavaLogoutBack', '1');
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/qlogin')).toContainText('群雄逐鹿');
  await game.tap('Login/btn_login');
  await game.inMain();
});

test('a connection lost behind the loading bar is taken up again, into the game', async ({ game }) => {
  await game.enter();
  await game.start();
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/qlogin')).toContainText('群雄逐鹿');
  // Matches the main scene's module, such as /Main-abc.js or /Main.ts. The request is held while
  // the socket is cut, and goes on once the prompt is up, so the loss falls in the middle of
  // loading.
  await game.page.route(/\/Main[^/]*\.(js|ts)/, async (route) => {
    game.sandbox.cut(game.lord);
    await expect(game.screen('CloseDialog')).toBeVisible();
    await route.continue();
  });
  await game.tap('Login/btn_login');
  await expect(game.screen('CloseDialog')).toBeVisible();
  // The loading bar must give way, or the prompt would stand in front of a load that no longer
  // gets anywhere.
  await expect(game.screen('Loadbar')).toHaveCount(0);
  await game.tap('CloseDialog/btn_sure');
  await game.inMain();
});

test('a player whom the game server turns away can sign in again', async ({ game }) => {
  await game.enter();
  await game.start();
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/qlogin')).toContainText('群雄逐鹿');
  game.sandbox.refuseNext('user_newLogin', '登录已失效');
  await game.tap('Login/btn_login');
  await game.toast('登录已失效');

  // After the refusal the player goes through the account panel, so entering takes the start
  // button as a separate step.
  await game.tap('Login/btn_change_accounts');
  await game.tap('Login/btn_login');
  await game.tap('Login/btn_start');
  await game.inMain();
});
