import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../assets';
import { HotUpdateModule } from './HotUpdateModule';
import { isManifest, MANIFEST_FILE, type Manifest, needsUpdate } from './manifest';
import { UpdateConst } from './UpdateConst';

/**
 * Vitest lifts `vi.mock` above the imports, so the map that its factory uses is lifted with it.
 * The mock ignores the store's path, so every `UpdateFolder` sees the same entries.
 */
const stored = vi.hoisted(() => new Map<string, unknown>());
vi.mock('../KeyValueStore', () => ({
  KeyValueStore: class {
    get = async (key: string) => stored.get(key);
    keys = async () => [...stored.keys()];
    /**
     * The deletions must come first: on a second install the manifest's own key is among the
     * obsolete ones, being no file's digest, and the new manifest would be lost.
     */
    async put(key: string, value: unknown, obsolete: string[] = []) {
      for (const old of obsolete) stored.delete(old);
      stored.set(key, value);
    }
  },
}));

const PACKAGE = 'https://app.test/';
const UPDATES = 'https://updates.test/live/';
const SHIPPED = { 'a.txt': 'a', 'b.txt': 'b', 'c.txt': 'c', 'd.txt': 'd' };

const served = new Map<string, string>();
const listener = { onProgress: vi.fn(), onFileError: vi.fn(), onPassFailed: vi.fn() };
let downloads: string[];
let mostAtOnce: number;

function manifestOf(version: string, texts: Record<string, string>): Manifest {
  // `text.length` equals the size in bytes only while the texts are ASCII.
  const entryOf = (text: string) => ({ size: text.length, sha256: createHash('sha256').update(text).digest('hex') });
  const files = Object.fromEntries(Object.entries(texts).map(([path, text]) => [path, entryOf(text)]));
  return { version, updateUrl: UPDATES, files };
}

/**
 * `changes` are relative to `SHIPPED`, not to the version published before, so a file left out
 * returns to its shipped text.
 */
function publish(folder: string, version: string, changes: Record<string, string> = {}) {
  const texts = { ...SHIPPED, ...changes };
  for (const [path, text] of Object.entries(texts)) served.set(folder + path, text);
  served.set(folder + MANIFEST_FILE, JSON.stringify(manifestOf(version, texts)));
}

/** What a fresh start would use: the version, and the files that are not the shipped ones. */
async function restart() {
  // Clearing the spy drops the calls of an earlier restart; when no override is set, the list then
  // holds the version alone.
  const setOverrides = vi.spyOn(assets, 'setOverrides').mockClear();
  await new HotUpdateModule().load();
  return [UpdateConst.resVersion, ...[...(setOverrides.mock.lastCall?.[0].keys() ?? [])].sort()];
}

async function update() {
  downloads = [];
  const found = await new HotUpdateModule().check();
  if (typeof found === 'string') throw new Error(found);
  await found.install(listener);
  return found.bytes;
}

beforeEach(() => {
  for (const each of [stored, served, localStorage]) each.clear();
  let running = 0;
  mostAtOnce = 0;
  vi.spyOn(document, 'baseURI', 'get').mockReturnValue(PACKAGE);
  vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:updated');
  vi.stubGlobal('fetch', async (url: string) => {
    if (!url.endsWith(MANIFEST_FILE)) downloads.push(url.slice(UPDATES.length));
    mostAtOnce = Math.max(mostAtOnce, ++running);
    // Giving up the turn lets requests overlap; otherwise `running` would never pass 1.
    await new Promise((resolve) => setTimeout(resolve));
    running--;
    return new Response(served.get(url), { status: served.has(url) ? 200 : 404 });
  });
  publish(PACKAGE, '1.0');
});
// This also restores `localStorage`, which one test sets to null and the next `beforeEach` has to
// clear.
afterEach(() => vi.unstubAllGlobals());

// Only the remote's parts are compared. A part missing locally parses as NaN, which differs even
// from 0, and so does `x` from `x`.
test.each([
  ['1.2.0', '1.2.0', false],
  ['1.2.0', '1.1.9', true],
  ['1.2', '1.2.0', true],
  ['1.2.0', '1.2', false],
  ['1.02', '1.2', false],
  ['1.x', '1.x', true],
])('local %s and remote %s: update %s', (local, remote, expected) => {
  expect(needsUpdate(local, remote)).toBe(expected);
});

test.each(['../x', 'a/../../x', '/x', '//evil.test/x', 'https://evil.test/x', '..\\x', 'a/./x', ''])(
  'a manifest that lists %j is refused',
  (path) => {
    // Dots within a name are fine; only a step that is empty, `.` or `..` is refused.
    expect(isManifest(manifestOf('2', { 'icon/..a.b.webp': '' }))).toBe(true);
    expect(isManifest(manifestOf('2', { [path]: '' }))).toBe(false);
  },
);

test('only what has changed is downloaded, two files at a time', async () => {
  publish(UPDATES, '1.1', { 'a.txt': 'a2', 'b.txt': 'b2', 'new/e.txt': 'e' });
  // Two bytes each for `a2` and `b2`, and one for `e`.
  expect(await update()).toBe(5);
  expect([downloads, mostAtOnce]).toEqual([['a.txt', 'b.txt', 'new/e.txt'], 2]);
  expect(await restart()).toEqual(['1.1', 'a.txt', 'b.txt', 'new/e.txt']);

  publish(UPDATES, '1.2', { 'a.txt': 'a2', 'c.txt': 'c2' });
  await update();
  // `a2` is still held under its digest, and `b.txt` is back to its shipped text, so neither is
  // fetched.
  expect(downloads).toEqual(['c.txt']);
  expect(await restart()).toEqual(['1.2', 'a.txt', 'c.txt']);
  expect(stored.size, 'the manifest and its two files').toBe(3);
  expect(localStorage.getItem('HotUpdateSearchPaths')).toBe('["wrenfold-remote-asset"]');
});

test('a file that stays corrupt is tried four times, and leaves the old version whole', async () => {
  publish(UPDATES, '1.1', { 'a.txt': 'a2' });
  await update();
  publish(UPDATES, '1.2', { 'a.txt': 'a3', 'b.txt': 'b3' });
  // `xx` is as long as `b3`, so only the digest can tell them apart.
  served.set(`${UPDATES}b.txt`, 'xx');
  await expect(update()).rejects.toThrow('1个文件');
  expect(downloads).toEqual(['a.txt', 'b.txt', 'b.txt', 'b.txt', 'b.txt']);
  expect(await restart()).toEqual(['1.1', 'a.txt']);

  served.set(`${UPDATES}b.txt`, 'b3');
  await update();
  // The failed update had already stored `a3`, so only `b.txt` is left to fetch.
  expect(downloads).toEqual(['b.txt']);
});

test('an update is in force after the restart even where there is no local storage', async () => {
  vi.stubGlobal('localStorage', null);
  publish(UPDATES, '1.1', { 'a.txt': 'a2' });
  await update();
  expect(await restart()).toEqual(['1.1', 'a.txt']);
});

test('a newer package is not overlaid by the updates of the old one', async () => {
  publish(UPDATES, '1.1', { 'a.txt': 'a2' });
  await update();
  // The stored update has base 1.0, which no longer matches the shipped 2.0, so it is passed over.
  publish(PACKAGE, '2.0', { 'a.txt': 'a9' });
  expect(await restart()).toEqual(['2.0']);
});
