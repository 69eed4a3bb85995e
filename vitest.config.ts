/*
 * Splits the tests into three projects on top of the Vite config, whose `@` alias they need to
 * resolve imports. Setting `WRENFOLD_FUZZ_SEED` makes `lab` run its fuzz files instead of its
 * tests.
 */
import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

/**
 * Included by `dom` and excluded by `node`, so that a matching test does not run in both.
 */
const inBrowser = 'src/{scenes,features,widgets,game,ui,platform}/**/*.test.{ts,tsx}';

export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      testTimeout: 30_000,
      hookTimeout: 30_000,
      silent: 'passed-only',
      globalSetup: 'content/pipeline/globalSetup.ts',
      projects: [
        { extends: true, test: { name: 'dom', environment: 'happy-dom', include: [inBrowser] } },
        {
          extends: true,
          test: { name: 'node', include: ['{src,sandbox,content,scripts}/**/*.test.ts'], exclude: [inBrowser] },
        },
        {
          extends: true,
          test: {
            name: 'lab',
            environment: 'happy-dom',
            include: [process.env.WRENFOLD_FUZZ_SEED ? 'lab/**/*.fuzz.ts' : 'lab/**/*.test.{ts,tsx}'],
            setupFiles: 'lab/setup.ts',
            testTimeout: 300_000,
            hookTimeout: 60_000,
          },
        },
      ],
    },
  }),
);
