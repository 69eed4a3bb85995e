import { build, type Plugin } from 'vite';
import type { Site } from './serveSite';

const addScript = (src: string): Plugin => ({
  name: 'add-backstage',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src }, injectTo: 'body' }],
  },
});

/**
 * Before entering: serves a build of the client with one more script. By default that is `window.backstage`, which
 * opens screens that have no way in.
 */
export async function serveBackstage(site: Site, script = '/e2e/harness/backstage.ts'): Promise<void> {
  const built = await build({
    logLevel: 'error',
    configLoader: 'runner',
    plugins: [addScript(script)],
    build: { write: false, copyPublicDir: false, reportCompressedSize: false, minify: false },
  });
  if (!('output' in built)) throw new Error('The client did not build into one bundle');
  for (const file of built.output) site.overrides.set(file.fileName, file.type === 'chunk' ? file.code : file.source);
}
