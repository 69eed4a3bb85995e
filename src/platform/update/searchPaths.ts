import { assets } from '../assets';
import type { Manifest } from './manifest';
import { UpdateFolder } from './UpdateFolder';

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
  localStorage.setItem(STORAGE_KEY, JSON.stringify([...new Set([path, ...searchPaths()])]));
}

/** Has the asset loader use the first whole version on the search paths, else the shipped one; gives its manifest. */
export async function applySearchPaths(shipped: Manifest): Promise<Manifest> {
  for (const path of searchPaths()) {
    const installed = await new UpdateFolder(path, shipped).read().catch(() => undefined);
    if (!installed) continue;
    assets.setOverrides(new Map([...installed.files].map(([file, blob]) => [file, URL.createObjectURL(blob)])));
    return installed.manifest;
  }
  return shipped;
}
