import type { Locator, Page } from '@playwright/test';

export interface Point {
  x: number;
  y: number;
}

const DRAG_STEPS = 4;
const FINGER_GAP = 60;
const MAX_DRAGS = 12;
/** How far one drag goes at most, as a share of the window. */
const REACH = 0.3;
/** Held still this long before the release, a drag does not fling the map. */
const SETTLE_MS = 150;

function middleOf(page: Page): Point {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  return { x: width / 2, y: height / 2 };
}

/** Waits until the element has come to rest, as after a glide of the camera. */
export function centreOf(element: Locator): Promise<Point> {
  return element.evaluate(async (found) => {
    for (let last: DOMRect | undefined; ; ) {
      const box = found.getBoundingClientRect();
      if (last && Math.hypot(box.x - last.x, box.y - last.y) < 0.5) {
        return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
      }
      last = box;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  });
}

export const hasTouch = (page: Page) => page.evaluate(() => navigator.maxTouchPoints > 0);

export async function press(page: Page, { x, y }: Point): Promise<void> {
  await ((await hasTouch(page)) ? page.touchscreen.tap(x, y) : page.mouse.click(x, y));
}

/** Just after a window has opened or closed, the game takes no touch. */
function settle(page: Page): Promise<void> {
  return page.evaluate(async () => {
    const pauses = document
      .getAnimations()
      .filter((it) => it instanceof CSSAnimation && /settle/.test(it.animationName));
    await Promise.allSettled(pauses.map(({ finished }) => finished));
  });
}

export async function drag(page: Page, by: Point): Promise<void> {
  await settle(page);
  const from = middleOf(page);
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + by.x, from.y + by.y, { steps: DRAG_STEPS });
  await page.waitForTimeout(SETTLE_MS);
  await page.mouse.up();
}

/** Moves a finger from the middle of the window by each of the ways, all at once. */
export async function stroke(page: Page, ...ways: Point[]): Promise<void> {
  await settle(page);
  const { x, y } = middleOf(page);
  const device = await page.context().newCDPSession(page);
  for (let step = 0; step <= DRAG_STEPS; step++) {
    const share = step / DRAG_STEPS;
    const touchPoints = ways.map((by, id) => ({ id, x: x + id * FINGER_GAP + by.x * share, y: y + by.y * share }));
    await device.send('Input.dispatchTouchEvent', { type: step === 0 ? 'touchStart' : 'touchMove', touchPoints });
  }
  await page.waitForTimeout(SETTLE_MS);
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await device.detach();
}

/** A stroke from the middle of the window: by a finger where there is a touch screen. */
export async function swipe(page: Page, by: Point): Promise<void> {
  await ((await hasTouch(page)) ? stroke(page, by) : drag(page, by));
}

/** Drags the map until a tap on the place would land on the map, and not off the window or on something above it. */
export async function bringIntoView(place: Locator): Promise<void> {
  const middle = middleOf(place.page());
  const towards = (centre: number, from: number) =>
    Math.sign(centre - from) * Math.min(Math.abs(centre - from), 2 * centre * REACH);

  for (let drags = 0; drags < MAX_DRAGS; drags++) {
    const at = await centreOf(place);
    const reachable = await place.evaluate(
      (found, { x, y }) => found.closest('[data-map]')?.contains(document.elementFromPoint(x, y)),
      at,
    );
    if (reachable) return;
    const by = { x: towards(middle.x, at.x), y: towards(middle.y, at.y) };
    // So short a drag would be a tap: the place is in the middle already, and something covers it.
    if (Math.hypot(by.x, by.y) < middle.y / 10) await place.page().waitForTimeout(SETTLE_MS);
    else await drag(place.page(), by);
  }
  throw new Error(`${place} stays covered or out of view`);
}
