import { assets } from '../assets';
import type { Manifest } from './manifest';
import { UpdateFolder } from './UpdateFolder';

/** Where updates are kept. It is always looked in: with local storage full or blocked, nothing else would find them. */
export const STORAGE_PATH = 'wrenfold-remote-asset';

/** Not under a channel's prefix: the settings that name the channel are themselves an asset. */
const STORAGE_KEY = 'HotUpdateSearchPaths';

/** The folders that are looked in before the shipped assets, the first first. */
function searchPaths(): string[] {
  try {
    const saved: unknown = JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '[]');
    return Array.isArray(saved) ? saved.filter((path) => typeof path === 'string') : [];
  } catch {
    return [];
  }
}

export function prependSearchPath(path: string): void {
  try {
    localStorage.setItem(STORAGE_KEY, JSON.stringify([...new Set([path, ...searchPaths()])]));
  } catch (error) {
    console.warn('The search paths could not be saved:', error);
  }
}

/** Has the asset loader use the first whole version on the search paths, else the shipped one; gives its manifest. */
export async function applySearchPaths(shipped: Manifest): Promise<Manifest> {
  for (const path of new Set([...searchPaths(), STORAGE_PATH])) {
    const installed = await new UpdateFolder(path, shipped).read().catch(() => undefined);
    if (!installed) continue;
    assets.setOverrides(new Map([...installed.files].map(([file, blob]) => [file, URL.createObjectURL(blob)])));
    return installed.manifest;
  }
  return shipped;
}
