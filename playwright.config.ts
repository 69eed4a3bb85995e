import { defineConfig } from '@playwright/test';
import { chromiumOptions } from './scripts/chromium';

const PHONE_MAX_WIDTH = 1000;

const [width = 1280, height = 720] = process.env.WRENFOLD_SHOTS?.split('x').map(Number) ?? [];
const isPhone = width < PHONE_MAX_WIDTH;

// The workers read this file too, and inherit the first reader's choice.
process.env.WRENFOLD_RUN ??= String(process.pid);

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  globalSetup: './e2e/harness/globalSetup.ts',
  outputDir: `test-results/${process.env.WRENFOLD_RUN}`,
  preserveOutput: 'failures-only',
  fullyParallel: true,
  forbidOnly: true,
  // On a shared machine a journey can lose a race with the clock. One that passes at its second try is listed as flaky.
  retries: process.env.CI ? 1 : 0,
  workers: process.env.WRENFOLD_SITE ? '50%' : 2,
  timeout: 240_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    launchOptions: chromiumOptions(),
    viewport: { width, height },
    hasTouch: isPhone,
    deviceScaleFactor: isPhone ? 2 : 1,
    locale: 'zh-CN',
    actionTimeout: 20_000,
    screenshot: 'only-on-failure',
  },
});
