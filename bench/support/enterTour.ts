import type { ViewportSize } from '@playwright/test';
import type { Game } from '../../e2e/harness/Game';
import { serveBackstage } from '../../e2e/harness/serveBackstage';
import { locationOf } from '../../sandbox/model';

/** Enters the game in a window of this size, with `window.tour` ready to open every screen. */
export async function enterTour(game: Game, size: ViewportSize): Promise<void> {
  await game.page.setViewportSize(size);
  await serveBackstage(game.site, '/bench/page/tour.ts');
  await game.enter();
  const { x, y } = locationOf(game.lord);
  await game.page.evaluate((home) => window.tour.prepare(home), { x, y });
}
