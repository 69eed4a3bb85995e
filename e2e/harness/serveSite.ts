import { once } from 'node:events';
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** Not the root, so that every journey shows that the site works from a sub-path. */
const SUB_PATH = '/games/wrenfold/';

const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};

const GZIPPED = /^text|json$|svg/;

export interface Site {
  url: string;
  /** Files served in place of the folders' own, by their path in the site. */
  overrides: Map<string, string | Uint8Array>;
  /** Compresses texts, as a game's server would. The journeys are quicker without. */
  gzip: boolean;
  close(): void;
}

/** Serves each file from the first of the folders that has it, on a free port. */
export async function serveSite(folders: readonly string[]): Promise<Site> {
  const overrides: Site['overrides'] = new Map();

  async function read(file: string) {
    let body = overrides.get(file);
    for (const folder of folders) body ??= await readFile(join(folder, file)).catch(() => undefined);
    return body;
  }

  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(new URL(request.url ?? '', 'http://site').pathname);
    const file = path.slice(SUB_PATH.length) || 'index.html';
    const body = path.startsWith(SUB_PATH) && !path.includes('..') ? await read(file) : undefined;
    const type = CONTENT_TYPES[extname(file)] ?? 'application/octet-stream';
    const gzip = site.gzip && body !== undefined && GZIPPED.test(type);
    response
      .writeHead(body === undefined ? 404 : 200, { 'content-type': type, ...(gzip && { 'content-encoding': 'gzip' }) })
      .end(gzip ? gzipSync(body) : body);
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');

  const site: Site = {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}${SUB_PATH}`,
    overrides,
    gzip: false,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
  return site;
}
