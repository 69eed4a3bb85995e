import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import { listFiles } from '../content/pipeline/files.ts';
import { type FileEntry, isManifest, MANIFEST_FILE, needsUpdate } from '../src/platform/update/manifest.ts';

export function entryOf(bytes: Uint8Array): FileEntry {
  return { size: bytes.length, sha256: createHash('sha256').update(bytes).digest('hex') };
}

function manifestText({ root, publicDir }: ResolvedConfig): string {
  const files = listFiles(publicDir).map((file) => [file, entryOf(readFileSync(join(publicDir, file)))]);
  const release: object = JSON.parse(readFileSync(join(root, 'release.json'), 'utf8'));
  const manifest = { ...release, files: Object.fromEntries(files) };
  // A version that differs from itself would have every phone update at every start.
  if (!isManifest(manifest) || needsUpdate(manifest.version, manifest.version)) {
    throw new Error(
      'release.json needs a version of numbers and dots and an updateUrl; no asset may be named with ":"',
    );
  }
  return JSON.stringify(manifest);
}

/** Lists every asset with its size and digest, under the version and the update address of `release.json`. */
export function updateManifest(): Plugin {
  return {
    name: 'update-manifest',
    generateBundle() {
      const source = manifestText(this.environment.getTopLevelConfig());
      this.emitFile({ type: 'asset', fileName: MANIFEST_FILE, source });
    },
    configureServer({ middlewares, config }) {
      middlewares.use(`/${MANIFEST_FILE}`, (_request, response) => response.end(manifestText(config)));
    },
  };
}
