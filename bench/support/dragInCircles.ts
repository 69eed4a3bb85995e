import type { Page } from '@playwright/test';

const LAP_MS = 2000;
/** The names and places that move along with a map. */
const MAP_LABELS = '[data-map] > :last-child';

/** Drags the map round the middle of the window for this long. Throws if `moving`, an element of it, stays put. */
export async function dragInCircles(page: Page, ms: number, moving = MAP_LABELS): Promise<void> {
  const { mouse } = page;
  const locate = () => {
    const place = page.locator(moving).last();
    return place.evaluate((element) => JSON.stringify(element.getBoundingClientRect()));
  };
  await mouse.move(1360, 540);
  await mouse.down();
  const [origin, start] = [await locate(), performance.now()];
  let moved = false;
  for (let time = 0; time < ms; time = performance.now() - start) {
    const angle = (time / LAP_MS) * 2 * Math.PI;
    await mouse.move(960 + Math.cos(angle) * 400, 540 + Math.sin(angle) * 300);
    moved ||= (await locate()) !== origin;
  }
  await mouse.up();
  if (!moved) throw new Error('The drag did not move the map');
}
