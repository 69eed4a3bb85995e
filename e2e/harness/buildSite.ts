import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';

import { succeeds } from '../../scripts/run';

/** The folders that make up the site under test. */
export const siteFolders = () => (process.env.WRENFOLD_SITE ?? '').split(delimiter);

/**
 * Unless `WRENFOLD_SITE` names a finished build, makes one in a folder of this run's own, so that runs side by side
 * never disturb each other. Returns the clean-up.
 */
export async function buildSite(minify: boolean): Promise<() => void> {
  if (process.env.WRENFOLD_SITE) return () => {};
  // A maker that fails is reported, and fails just the journeys that need its work.
  succeeds('tsx', ['content/make.ts']);
  const outDir = mkdtempSync(join(tmpdir(), 'wrenfold-site-'));
  const remove = () => rmSync(outDir, { recursive: true, force: true });
  process.once('exit', remove);
  const { build } = await import('vite');
  await build({
    logLevel: 'error',
    configLoader: 'runner',
    build: { outDir, copyPublicDir: false, reportCompressedSize: false, minify },
  });
  process.env.WRENFOLD_SITE = [outDir, '.content/public'].join(delimiter);
  return remove;
}
