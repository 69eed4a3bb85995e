/*
 * Checks that dialogs and passing notices fit windows of several shapes, are accessible, and show
 * hostile text as plain text. Each piece is brought up by a real action or a prepared server
 * answer, then measured and photographed at each size. Things that vanish by themselves are
 * examined with the page's clock stopped, and things that end with an answer are kept up by
 * holding back the request or its reply.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Locator, Route } from '@playwright/test';
import { Portal } from '@/rules/buildings/places';
import { SECOND_MS } from '@/rules/time';
import { expect, type Game, PASSWORD, test } from './harness';

/**
 * Mixes an HTML tag with a script handler, a colour tag, a bracketed style mark and $&, which a
 * string replacement would expand into the matched text.
 */
const HOSTILE = '<img src=x onerror=alert(1)><color=#ff0000>[粗体开始]$&';
const TOAST_MS = 3000;
const FRAME_MS = 50;

/**
 * Two 16:9 windows, a very wide phone shape of about 2.16:1, and a 4:3 one. The extremes show
 * pieces placed too far to the side or too far down.
 */
const WINDOWS = [
  { width: 1920, height: 1080 },
  { width: 1280, height: 720 },
  { width: 844, height: 390 },
  { width: 1024, height: 768 },
];

/** The piece is wholly in view in a window of every shape. */
async function expectToFit(game: Game, name: string, piece: Locator) {
  const { page } = game;
  // Can be null when the page has no fixed size, in which case there is nothing to restore at the
  // end.
  const before = page.viewportSize();
  for (const size of WINDOWS) {
    await page.setViewportSize(size);
    // The layout follows the resize with a delay. Once main is as wide as the window, the piece is
    // in its new place and can be judged.
    await expect.poll(async () => Math.round((await page.locator('main').boundingBox())?.width ?? 0)).toBe(size.width);
    // A little less than 1, so that rounding to whole pixels at the edge does not count as being
    // cut off.
    await expect(piece).toBeInViewport({ ratio: 0.99 });
    // The map is drawn again in the next frame, which a stopped clock holds back.
    await page.clock.runFor(FRAME_MS);
    await game.shotAsItIs(`dialogs/${name}-${size.width}x${size.height}`);
  }
  if (before) await page.setViewportSize(before);
}

async function expectAccessible(game: Game, screen: string) {
  const { violations } = await new AxeBuilder({ page: game.page })
    .include(`[data-screen="${screen}"]`)
    .setLegacyMode()
    .analyze();
  // Minor and moderate findings are let through, so a failure here means a serious or critical
  // one.
  expect(violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')).toEqual([]);
}

async function inspectDialog(game: Game, screen: string) {
  await expectToFit(game, screen, game.screen(screen).getByRole('dialog'));
  await expectAccessible(game, screen);
}

/** Stops the page's timers while looking at something that would go by itself. */
async function whileTimeStands(game: Game, look: () => Promise<void>) {
  const { page } = game;
  // The clock can only be paused at a moment ahead of it, and the time must be the page's own,
  // since its clock is a controlled one. The jump of three seconds gives that margin.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + TOAST_MS);
  await look();
  await page.clock.resume();
}

test('hostile text in a dialog and a toast appears as typed, and the loading bar fits every window', async ({
  game,
}) => {
  await game.start();
  await game.tap('alert/btn_agree');
  await game.tap('LoginNotice/btn_close');
  game.sandbox.answerNext('plat_quickRegister', { account: HOSTILE, passToken: PASSWORD });
  await game.tap('Login/btn_quickres');
  await expect(game.anchor('SureDialog/txt')).toContainText(HOSTILE);
  await inspectDialog(game, 'SureDialog');
  await game.tap('SureDialog/btn_sure');

  await whileTimeStands(game, async () => {
    // Armed and tapped with the clock already stopped, so the toast stays up through all four
    // window sizes.
    game.sandbox.refuseNext('plat_quickRegister', HOSTILE);
    await game.tap('Login/btn_quickres');
    const toast = game.screen('Toasts').getByRole('paragraph');
    await expect(toast).toHaveText(HOSTILE);
    await expectToFit(game, 'Toast', toast);
  });
  await expectAccessible(game, 'Toasts');

  await game.tap('Login/btn_quickres');
  await game.tap('SureDialog/btn_sure');
  await game.tap('Login/btn_login');
  const held: Route[] = [];
  // The requests are collected and not answered, which keeps the loading bar on screen until they
  // are released below. The route must stand before the tap that starts the loading.
  await game.page.route('**/Main-*.js', (route) => void held.push(route));
  await game.tap('Login/btn_start');
  await expectToFit(game, 'Loadbar', game.anchor('Loadbar/bar'));
  await expectAccessible(game, 'Loadbar');
  for (const route of held) await route.continue();
  await game.inMain();
});

test('the standard dialogs, the marquee and the loading overlay fit every window and are accessible', async ({
  game,
}) => {
  // Gives the test three times the usual time, as it goes through many screens at four sizes each.
  test.slow();
  await game.enter();
  await whileTimeStands(game, async () => {
    // The scroll flag sends the message to the marquee, again with the clock stopped so that it
    // does not run out.
    game.lord.push('SystemMsgEvent', { msg: `捷报：蜀国攻占了汉中！${HOSTILE}`, scroll: true });
    const marquee = game.screen('TopDialog').getByRole('marquee');
    await expect(marquee).toContainText(HOSTILE);
    await expectToFit(game, 'TopDialog', marquee);
  });

  await game.tap('MainView/btn_hero');
  await game.tap(game.anchor('HeroClassifyView/list').getByText('赵云'));
  await game.tap('HeroInfoNewView/btn_heroUpgrade');
  await game.tap('HeroUpgradeView/btn_help');
  await inspectDialog(game, 'InfoDialog');
  await game.tap('InfoDialog/txt');
  // Closed from the top down, in the reverse of the order in which they were opened.
  for (const screen of ['HeroUpgradeView', 'HeroInfoNewView', 'HeroClassifyView'])
    await game.tap(`${screen}/btn_close`);

  await game.tap('FiledMap/portal', Portal.market);
  await game.screen('MarketView').getByLabel('输入获取数量').fill('500');
  await game.tap('MarketView/btn_convert');
  await inspectDialog(game, 'ConfirmDialog');

  // The request is lost on its way, so only a tap can end the overlay.
  await game.page.evaluate(() => {
    // Sockets look up send on the prototype at each call, so the one already open is silenced too.
    // From here on the page can ask the server for nothing, so steps that need an answer must come
    // earlier.
    WebSocket.prototype.send = () => {};
  });
  await game.confirm();
  await expectToFit(game, 'LoadingPred', game.anchor('LoadingPred/bg_mask'));
  await expectAccessible(game, 'LoadingPred');
  // The overlay must still be there after three seconds without an answer, and then go at a tap.
  await game.advance(3 * SECOND_MS);
  await game.anchor('LoadingPred/bg_mask').click();
  await expect(game.screen('LoadingPred')).toHaveCount(0);

  // The cut comes from the sandbox's side, so it reaches the page although the page can no longer
  // send.
  game.sandbox.cut(game.lord);
  await inspectDialog(game, 'CloseDialog');
});
