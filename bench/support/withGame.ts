import { chromium } from '@playwright/test';
import { buildSite } from '../../e2e/harness/buildSite';
import type { Game } from '../../e2e/harness/Game';
import { play } from '../../e2e/harness/play';
import { chromiumOptions } from '../../scripts/chromium';

/** Measures the production build in a browser on its real clock, with the journeys' own `game`. */
export async function withGame(measure: (game: Game) => Promise<void>): Promise<void> {
  await buildSite(true);
  const browser = await chromium.launch(chromiumOptions());
  try {
    const newContext = () => browser.newContext({ viewport: { width: 1920, height: 1080 } });
    await play(await (await newContext()).newPage(), newContext, measure, { realTime: true });
  } finally {
    await browser.close();
  }
}

/** Prints a figure beside its target. A miss makes the run fail. */
export function report(what: string, figure: string, target: string, met: boolean): void {
  console.log(`${what}: ${figure} (target: ${target})${met ? '' : '  MISSED'}`);
  if (!met) process.exitCode = 1;
}
