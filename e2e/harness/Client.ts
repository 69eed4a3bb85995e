import { expect, type Locator, type Page, type PageScreenshotOptions } from '@playwright/test';
import type { AnchorPath } from '@/ui/anchors';
import type { SceneName } from '@/ui/currentScene';
import { bringIntoView, centreOf, drag, hasTouch, type Point, press } from './pointer';
import { recentToasts } from './toasts';

const SIZE_OF_SHOTS = process.env.WRENFOLD_SHOTS;
/** A journey is quicker than a toast, which would hang over the next few screens. */
const NO_TOASTS = '[data-screen="Toasts"] { display: none }';

/** One browser page, handled as a player would: by looking and tapping. */
export class Client {
  /** Console errors and uncaught errors. Any that is left fails the journey. */
  readonly errors: string[] = [];
  /** Everything written to the console. */
  readonly log: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      this.log.push(message.text());
      if (message.type() === 'error') this.errors.push(`${message.text()} (${message.location().url})`);
    });
  }

  /** The front instance of a screen. */
  screen(name: string): Locator {
    return this.page.locator(`[data-screen="${name}"]`).last();
  }

  /** With `row`: that row of the list of this name, or the control of this name within that row. */
  anchor(path: AnchorPath, row?: number): Locator {
    const [screen = '', ...name] = path.split('/');
    const named = `[data-anchor="${name.join('/')}"]`;
    const inRow = `[data-row="${row}"]`;
    const selector = row === undefined ? named : `${named}${inRow}, ${named} ${inRow}, ${inRow} ${named}`;
    return this.screen(screen).locator(selector).first();
  }

  /** A real click or touch in the middle of a control, or of a place on a map, which is dragged into view first. */
  async tap(target: AnchorPath | Locator, row?: number): Promise<void> {
    const element = typeof target === 'string' ? this.anchor(target, row) : target;
    await element.waitFor({ state: 'attached' });
    await expect(this.screen('LoadingPred'), 'the loading overlay should go').toHaveCount(0);
    const isPlace = await element.evaluate(
      (found) => found.closest('[data-map]') && getComputedStyle(found).pointerEvents === 'none',
    );
    if (isPlace) {
      await bringIntoView(element);
      await press(this.page, await centreOf(element));
    } else {
      await ((await hasTouch(this.page)) ? element.tap() : element.click());
    }
  }

  /** Taps the button with this label; spaces between its characters don't matter. */
  async tapButton(screen: string, label: string): Promise<void> {
    const name = new RegExp(`^${[...label.replaceAll(' ', '')].map((sign) => `[${sign}]`).join('\\s*')}$`);
    await this.tap(this.screen(screen).getByRole('button', { name }).first());
  }

  async fill(path: AnchorPath, text: string): Promise<void> {
    const named = this.anchor(path);
    await named.locator('xpath=descendant-or-self::*[self::input or self::textarea]').first().fill(text);
  }

  /** Drags from the middle of the window, in window pixels. */
  async drag(by: Point): Promise<void> {
    await drag(this.page, by);
  }

  /** Answers the standard confirmation. */
  async confirm(text?: string | RegExp): Promise<void> {
    if (text) await expect(this.screen('ConfirmDialog')).toContainText(text);
    await this.tap('ConfirmDialog/btn_sure');
  }

  /** Waits for a toast that contains the text, unless one has been seen since the last tap. */
  async toast(text: string | RegExp): Promise<void> {
    await expect.poll(() => recentToasts(this.page)).toMatch(text);
  }

  async inScene(name: SceneName): Promise<void> {
    await expect(this.page.locator('[data-scene]')).toHaveAttribute('data-scene', name, { timeout: 30_000 });
  }

  /** Forgives the errors so far that match, for a journey that provokes them. */
  forgive(pattern: RegExp): void {
    this.errors.splice(0, Infinity, ...this.errors.filter((error) => !pattern.test(error)));
  }

  /** Under `npm run screenshots`, writes a picture of the page, its animations run to their end. Else nothing. */
  async shot(name: string, animations: 'disabled' | 'allow' = 'disabled'): Promise<void> {
    if (!SIZE_OF_SHOTS) return;
    await expect(this.screen('LoadingPred')).toHaveCount(0);
    await this.shotAsItIs(name, { animations, style: NO_TOASTS });
  }

  /** As `shot`, with the toasts and the loading overlay in the picture. */
  async shotAsItIs(name: string, options: PageScreenshotOptions = {}): Promise<void> {
    if (!SIZE_OF_SHOTS) return;
    await this.page.evaluate(async () => {
      await Promise.allSettled(
        [...document.images].filter((image) => image.loading !== 'lazy').map((image) => image.decode()),
      );
      await document.fonts.ready;
    });
    await this.page.screenshot({ path: `screenshots/${SIZE_OF_SHOTS}/${name}.png`, ...options });
  }
}
