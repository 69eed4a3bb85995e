import { isBuiltin } from 'node:module';
import { build } from 'esbuild';

const PACKAGE_NAME = /^(@[^/]+\/)?[^/]+/;

/** Every file that the entries import, directly or not, from `root`. A package is stood for by its manifest. */
export async function importClosure(root: string, entries: string[]): Promise<string[]> {
  const { metafile } = await build({
    entryPoints: entries,
    absWorkingDir: root,
    outdir: 'unused',
    write: false,
    bundle: true,
    metafile: true,
    packages: 'external',
    platform: 'node',
    format: 'esm',
    logLevel: 'silent',
  });
  const manifests = Object.values(metafile.inputs)
    .flatMap(({ imports }) => imports)
    .filter(({ path, external }) => external && !isBuiltin(path))
    .map(({ path }) => `node_modules/${PACKAGE_NAME.exec(path)?.[0]}/package.json`);
  const sources = Object.keys(metafile.inputs).map((path) => path.replace(/ with \{.*$/, ''));
  return [...new Set([...sources, ...manifests])];
}
