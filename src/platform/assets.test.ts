/*
 * Loads the asset index through a stubbed `fetch`, then asks for pictures and data by path.
 * `INDEX` says which files exist and `SERVED` which addresses answer, so a file can be listed and
 * still fail to load. `AssetConst` is checked for the picture it chooses, `assets` for addresses,
 * reading and caching.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AssetConst } from './AssetConst';
import { assets } from './assets';

const BASE = 'https://example.test/games/wrenfold/';
/**
 * File names by folder. `json/deeper` and `jsonish` both begin like `json`, to catch a folder
 * match that goes by prefix alone.
 */
const INDEX = {
  icon: ['defaults.webp'],
  'icon/activity': ['icon_0.webp'],
  'icon/hero_icon': [1, 168, 297, 298, 299, 323].map((id) => `${id}.webp`),
  'icon/money_icon': ['contribution.webp'],
  json: ['a.json'],
  'json/deeper': ['b.json'],
  jsonish: ['lost.json'],
};
const SERVED: Record<string, string> = {
  [`${BASE}assets.json`]: JSON.stringify(INDEX),
  [`${BASE}json/a.json`]: '[1]',
  'blob:index': '{ "json": ["a.json", "new.json"] }',
  'blob:new': '[2]',
};

// The page address has a file name and a query, which must not end up in asset addresses.
// Overrides are emptied before `load`, because they could replace the index itself.
beforeEach(async () => {
  vi.spyOn(document, 'baseURI', 'get').mockReturnValue(`${BASE}index.html?from=app`);
  vi.stubGlobal('fetch', async (url: string) => new Response(SERVED[url], { status: url in SERVED ? 200 : 404 }));
  assets.setOverrides(new Map());
  await assets.load();
});
afterEach(() => vi.unstubAllGlobals());

// Plain objects inherit `__proto__` and `constructor`, so a careless lookup in the index would
// find them.
test.each(['missing', '../defaults', '//evil.test/x', '__proto__', 'constructor', '");x:url("', '', undefined])(
  'the picture name %j gives the default icon',
  (name) => {
    expect(AssetConst.getItemUrl(name)).toBe(`${BASE}icon/defaults.webp`);
    expect(assets.url(String(name))).toBeUndefined();
  },
);

test('a missing portrait has a stand-in by its range, the same every time', () => {
  const portrait = (id: string | number) => /(\d+)\.webp$/.exec(AssetConst.getHeroUrl(id))?.[1];
  expect([1, 150, '199', 300, 'x', ''].map(portrait)).toEqual(['1', '168', '168', '323', '323', '323']);
  // Sorted, since it matters only that three neighbouring ids get three different pictures, not
  // which gets which.
  expect([200, 201, 202].map(portrait).sort()).toEqual(['297', '298', '299']);
  expect(new Set(Array.from({ length: 20 }, () => portrait(250))).size).toBe(1);
});

test('a picture that cannot be fetched has a stand-in that is not replaced again', () => {
  const instead = (name: string) => AssetConst.instead(`${BASE}icon/${name}.webp`).slice(`${BASE}icon/`.length);
  expect(['money_icon/contribution', 'defaults'].map(instead)).toEqual(['defaults.webp', 'defaults.webp']);
  expect(['activity/icon_3', 'activity/icon_0'].map(instead)).toEqual(Array(2).fill('activity/icon_0.webp'));
  expect(['hero_icon/1', 'hero_icon/168', 'hero_icon/299'].map(instead)).toEqual(
    [168, 168, 299].map((id) => `hero_icon/${id}.webp`),
  );
});

test('rewards, activities and player portraits find their pictures', () => {
  expect(AssetConst.LoadSp('contribution', 'resource')).toBe(`${BASE}icon/money_icon/contribution.webp`);
  expect(AssetConst.getActivityUrl(9)).toBe(`${BASE}icon/activity/icon_0.webp`);
  // The first series ends at 6, so 7 starts the second at 1.
  expect([6, 7].map(AssetConst.getPlayerIconNum)).toEqual(['nan_6', 'nv_1']);
});

test('a folder is read without its neighbours, and what cannot be read rejects', async () => {
  expect(await assets.readFolder('json/')).toEqual(new Map([['a', '[1]']]));
  // `lost` is in the index but not served, so the request fails; `nothing` is not in the index at
  // all.
  await expect(assets.text('jsonish/lost')).rejects.toThrow('404');
  await expect(assets.text('nothing')).rejects.toThrow('Unknown asset');
});

test('a copy kept by the browser is checked for tables, and trusted for the data beside a picture', async () => {
  const fetched = vi.spyOn(globalThis, 'fetch');
  await assets.load();
  await assets.readFolder('json/');
  await assets.json('json/a');
  // The calls are the index, the folder's one file and the single file. With `no-cache` the
  // browser asks the server before it uses its copy.
  expect(fetched.mock.calls.map(([, init]) => init?.cache)).toEqual(['no-cache', 'no-cache', 'default']);
});

test('an update can replace the index and so add files', async () => {
  // `json/a` has no override, so it still comes from beside the page.
  assets.setOverrides(new Map(Object.entries({ 'assets.json': 'blob:index', 'json/new.json': 'blob:new' })));
  await assets.load();
  expect([await assets.json('json/a'), await assets.json('json/new')]).toEqual([[1], [2]]);
});
