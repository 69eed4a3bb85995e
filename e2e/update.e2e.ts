/*
 * Two tests take the packaged client through an update from a published manifest to the restart
 * that puts it to use. The site's overrides play the update server, and the installed host answers
 * the calls that a phone's shell would. The first test gets past a corrupt download and finds the
 * new files in use; the second goes through failures and a restart that the host declines.
 */
import { MANIFEST_FILE, type Manifest } from '@/platform/update/manifest';
import { entryOf } from '../scripts/updateManifest';
import { expect, type Game, test } from './harness';

const FOLDER = 'updates/';
const TEXTS = 'lang/cn/ui_login.txt';
const PICTURE = 'scene/title.webp';

const read = async (game: Game, file: string) => (await game.page.request.get(game.site.url + file)).body();

/** Has the package look for updates in a folder of the site, and publishes a version with these files changed there. */
async function publish(game: Game, changes: Record<string, Uint8Array>) {
  const shipped: Manifest = { ...JSON.parse(String(await read(game, MANIFEST_FILE))), updateUrl: FOLDER };
  // A copy, because the installed manifest written below must keep the old list. A second call
  // therefore starts from the shipped files again, without the changes of the first.
  const files = { ...shipped.files };
  for (const [file, bytes] of Object.entries(changes)) {
    files[file] = entryOf(bytes);
    game.site.overrides.set(FOLDER + file, bytes);
  }
  game.site.overrides.set(MANIFEST_FILE, JSON.stringify({ ...shipped, version: '1.80.00.1' }));
  // Only the manifest in the update folder has the higher version and the new entries. The
  // difference between the two is what the client has to download.
  game.site.overrides.set(FOLDER + MANIFEST_FILE, JSON.stringify({ ...shipped, version: '1.80.00.2', files }));
}

test('an update off Wi-Fi survives a corrupt file, and is in use after the restart', async ({ game }) => {
  const texts = Buffer.from(String(await read(game, TEXTS)).replace('=最近登录', '=常去之地'));
  // Two bytes at the end make it a different file that still shows as a picture, which the check
  // of naturalWidth relies on.
  const picture = Buffer.concat([await read(game, PICTURE), Buffer.alloc(2)]);
  await publish(game, { [TEXTS]: texts, [PICTURE]: picture });
  // The same bytes backwards: the length is right and only the content is wrong, so comparing
  // sizes would not find it out.
  const corrupt = Buffer.from(texts).reverse();
  let letThrough = () => {};
  // Holds back every request after the first, so that the message of failure stays on the screen
  // until it has been checked.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  let attempts = 0;
  await game.page.route(`**/${FOLDER}${TEXTS}`, (route) =>
    attempts++ === 0 ? route.fulfill({ body: corrupt }) : held.then(() => route.continue()),
  );
  await game.host.install({
    network: 'mobile',
    returns: { getCp: '12149101' },
    answers: { gameOut: ['gameOutEnd', '1'], login: ['JavaLoginBack', '1#user-7'] },
  });

  await game.load();
  await expect(game.screen('Update')).toContainText(/当前版本：1\.80\.00\.1.*本次更新大小为：[\d.]+kb/s);
  await game.shot('Update');
  await game.tap('Update/btn');
  await expect(game.screen('Update')).toContainText('您目前处于非Wifi网络');
  // Off Wi-Fi the first tap only brings up the warning. Nothing may be fetched before the second.
  expect(attempts).toBe(0);
  await game.tap('Update/btn');
  await expect(game.screen('Update')).toContainText('更新失败.');
  await game.shot('Update-retrying');
  letThrough();

  await game.passLogo();
  // Two downloads of the texts, one corrupt and one good, and a single restart.
  expect([attempts, game.host.callsOf('gameOut').length]).toEqual([2, 1]);
  const title = game.page.locator('[data-scene] > img');
  // An address of this kind shows that the picture comes from the downloaded bytes and not from
  // the site.
  await expect(title).toHaveAttribute('src', /^blob:/);
  await expect(title).not.toHaveJSProperty('naturalWidth', 0);
  await game.tap('alert/btn_agree');
  await game.tap('LoginNotice/btn_close');
  await expect(game.anchor('Login/txt_res_version')).toHaveText('资源版本：1.80.00.2');
  await game.tap('Login/onQuickGame');
  await expect(game.anchor('Login/tabs', 0)).toHaveText('常去之地');
  await game.tap('Login/btn_start');
  await game.inMain();
});

test('an update that cannot be had asks again, and the host may decline the restart', async ({ game }) => {
  const texts = Buffer.from('changed');
  // The path leads out of the update folder. The client then treats the manifest itself as one it
  // could not get.
  await publish(game, { '../outside.txt': texts });
  await game.host.install({ returns: { getCp: '12149101' }, answers: { gameOut: ['gameOutEnd', '0'] } });
  await game.load();
  await expect(game.screen('Update')).toContainText('下载manifest文件失败');
  await game.tap('Update/nobtn');
  await expect.poll(() => game.host.callsOf('fin')).toHaveLength(1);

  await game.page.context().setOffline(true);
  await game.tap('Update/btn');
  await expect(game.screen('Update')).toContainText('无法连接到服务器');
  await game.page.context().setOffline(false);
  game.forgive(/ERR_INTERNET_DISCONNECTED/);

  await publish(game, { [TEXTS]: texts });
  // Must follow publish, which stores the right bytes. Now the manifest describes one content and
  // the folder serves another, at every try.
  game.site.overrides.set(FOLDER + TEXTS, 'corrupt');
  await game.tap('Update/btn');
  await expect(game.screen('Update')).toContainText('需先完成更新');
  await game.tap('Update/btn');
  await expect(game.anchor('Update/btn')).toBeVisible();
  await expect(game.screen('Update')).toContainText('更新失败.');

  game.site.overrides.set(FOLDER + TEXTS, texts);
  await game.load();
  // The failed attempts have left the old version in place, so the update is offered afresh.
  await expect(game.screen('Update')).toContainText('当前版本：1.80.00.1');
  await game.tap('Update/btn');
  // The host answered the restart with 0 this time, and the client has to show a screen instead of
  // waiting for it.
  await expect(game.screen('gameOutEnd')).toBeVisible();
  await game.shot('Update-declined');
});
