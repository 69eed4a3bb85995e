import type { Page } from '@playwright/test';

/** Frames a second over the next `ms`. The page's clock must be the real one. */
export function frameRate(page: Page, ms = 3000): Promise<number> {
  return page.evaluate(async (duration) => {
    const start = await new Promise(requestAnimationFrame);
    let frames = 0;
    let now = start;
    for (; now - start < duration; frames++) now = await new Promise(requestAnimationFrame);
    return (frames * 1000) / (now - start);
  }, ms);
}

/** The page's frame rate while `during` runs, as a share of an empty page's in the same browser. */
export async function frameRateShare(page: Page, during?: () => Promise<void>, ms?: number): Promise<number> {
  const [measured] = await Promise.all([frameRate(page, ms), during?.()]);
  const empty = await page.context().newPage();
  const reference = await frameRate(empty, ms);
  await empty.close();
  console.log(`${measured.toFixed(0)} frames a second; an empty page ${reference.toFixed(0)}`);
  return measured / reference;
}
