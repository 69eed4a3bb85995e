import type { Page, PageScreenshotOptions } from '@playwright/test';
import sharp from 'sharp';
import { chromiumOptions } from '../scripts/chromium';
import { expect, test } from './harness';
import { openLadder, watchBattle } from './harness/ladder';
import { besiege, weakCity } from './harness/siege';

const { executablePath, args } = chromiumOptions();
const SOFTWARE_GL = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];

// The processor works out every pixel, so there are few.
test.use({
  launchOptions: { executablePath, args: [...args.filter((flag) => flag !== '--disable-gpu'), ...SOFTWARE_GL] },
  viewport: { width: 480, height: 270 },
});

/** The client leaves WebGL alone where the renderer's name tells that there is no GPU. */
const CLAIM_GPU = `for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
  const { getParameter } = prototype;
  const UNMASKED_RENDERER = 0x9246;
  prototype.getParameter = function (name) {
    return name === UNMASKED_RENDERER ? 'GPU' : getParameter.call(this, name);
  };
}`;

const FRAME_MS = 20;
const CANVAS_ALONE: PageScreenshotOptions = {
  style: 'body * { visibility: hidden !important } canvas { visibility: visible !important }',
  animations: 'disabled',
};
/** Of 255. Hardly anything on a map is as dark. */
const DARK = 32;
const CHANGED = 48;
/** Riders and fires that move on within a frame change up to a fiftieth of the picture. */
const MOST_CHANGED = 0.04;

type Pixel = Uint8Array;

/** Has one frame drawn, and returns the pixels of the canvas alone. */
async function look(page: Page): Promise<Pixel[]> {
  await page.clock.runFor(FRAME_MS);
  const bytes = await sharp(await page.screenshot(CANVAS_ALONE))
    .removeAlpha()
    .raw()
    .toBuffer();
  return Array.from({ length: bytes.length / 3 }, (_, index) => bytes.subarray(3 * index, 3 * index + 3));
}

const shareOf = (pixels: Pixel[], test: (pixel: Pixel, index: number) => boolean) =>
  pixels.filter(test).length / pixels.length;

/** Takes the canvas's context away, as a browser may at any time, and gives it back. */
async function loseContext(page: Page): Promise<void> {
  const lost = await page.locator('canvas:not([data-anchor])').evaluateHandle(async (canvas: HTMLCanvasElement) => {
    const extension = canvas.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    if (!extension) throw new Error('The canvas is not drawn by WebGL');
    extension.loseContext();
    await new Promise((told) => canvas.addEventListener('webglcontextlost', told, { once: true }));
    return { canvas, extension };
  });
  await lost.evaluate(async ({ canvas, extension }) => {
    extension.restoreContext();
    await new Promise((told) => canvas.addEventListener('webglcontextrestored', told, { once: true }));
  });
}

async function expectDrawn(page: Page, what: string): Promise<void> {
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
  let before: Pixel[] = [];
  const darkness = async () => {
    before = await look(page);
    return shareOf(before, (pixel) => Math.max(...pixel) < DARK);
  };
  await expect.poll(darkness, `the share of ${what} that is black`).toBeLessThan(0.02);
  await loseContext(page);
  const after = await look(page);
  const change = shareOf(after, (pixel, index) =>
    pixel.some((value, channel) => Math.abs(value - (before[index]?.[channel] ?? 0)) > CHANGED),
  );
  expect(change, `the share of ${what} that a lost context has changed`).toBeLessThan(MOST_CHANGED);
  await page.clock.resume();
}

test('WebGL draws every map despite failed downloads, and draws them again after a lost context', async ({ game }) => {
  test.slow();
  const { page } = game;
  await page.addInitScript(CLAIM_GPU);
  // Older browsers never ask again for a script that was lost, so no map may need one of its own.
  await page.route(/\/(?!index-|rolldown-runtime-|Main-)[^/]*\.js$/, (route) => route.abort());
  const sheet = '**/map/cells.sheet.webp';
  await page.route(sheet, (route) => route.abort());
  await game.enter();

  besiege(game, weakCity(game), 2, 2);
  await game.advance(2000);
  await game.tap('MainView/btn_OpenDiTu');
  await game.toast('加载失败');
  await page.unroute(sheet);
  game.forgive(/cells\.sheet/);
  await game.tap('MainView/btn_CloseDiTu');
  await game.tap('MainView/btn_OpenDiTu');
  await game.anchor('MainMap/city').waitFor();
  await expectDrawn(page, 'the world map');
  await game.tap('MainView/right_list', 0);
  await game.anchor('SiegeBattle/Top').waitFor();
  await expectDrawn(page, 'the siege');
  await game.tap('SiegeBattle/btn_closeditu');
  await game.anchor('MainView/btn_OpenDiTu').waitFor();
  await expectDrawn(page, 'the home city');

  await openLadder(game);
  await watchBattle(game);
  await game.anchor('Fight/unit').waitFor();
  await expectDrawn(page, 'the battle');
});
