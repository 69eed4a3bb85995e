import type { Page } from '@playwright/test';

const LAP_MS = 2000;

/** Drags the map round the middle of the window for this long. */
export async function dragInCircles({ mouse }: Page, ms: number): Promise<void> {
  await mouse.move(1360, 540);
  await mouse.down();
  const start = performance.now();
  for (let time = 0; time < ms; time = performance.now() - start) {
    const angle = (time / LAP_MS) * 2 * Math.PI;
    await mouse.move(960 + Math.cos(angle) * 400, 540 + Math.sin(angle) * 300);
  }
  await mouse.up();
}
