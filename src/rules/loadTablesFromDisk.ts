import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { AssetLibrary } from '@/platform/AssetLibrary';
import { JsonLoad } from './tables/JsonLoad';
import { Lang, Properties } from './text';

const PUBLISHED = join(dirname(fileURLToPath(import.meta.url)), '../../.content/public');

class DiskAssets extends AssetLibrary {
  protected read(file: string): Promise<string> {
    return readFile(join(PUBLISHED, file), 'utf8');
  }
}

/** The made content as Node reads it; usable once `loadTables` has finished. */
export const diskAssets: AssetLibrary = new DiskAssets();

let loading: Promise<void> | undefined;

async function load(): Promise<void> {
  await diskAssets.load();
  await Promise.all([Lang, Properties, JsonLoad].map((loader) => loader.instance.init(diskAssets)));
}

/** Fills the text, property and rule tables for the sandbox and for tests, once however often it is called. */
export function loadTables(): Promise<void> {
  loading ??= load();
  return loading;
}
