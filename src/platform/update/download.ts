import { fileUrl } from '../assets';
import { type FileEntry, isManifest, MANIFEST_FILE, type Manifest } from './manifest';

/** A connection that stalls never fails by itself. */
const MANIFEST_TIMEOUT_MS = 20_000;
const FILE_TIMEOUT_MS = 180_000;

async function download(folderUrl: string, path: string, timeoutMs: number): Promise<Response> {
  const folder = new URL(folderUrl.replace(/\/?$/, '/'), document.baseURI).href;
  // Every version is published under the same addresses, so a cached copy may be the last one's.
  const response = await fetch(fileUrl(path, folder), { cache: 'no-store', signal: AbortSignal.timeout(timeoutMs) });
  if (!response.ok) throw new Error(`HTTP ${response.status}`);
  return response;
}

async function sha256Of(blob: Blob): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', await blob.arrayBuffer()));
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** Nothing when it cannot be had or is not sound. */
export async function downloadManifest(folderUrl: string): Promise<Manifest | undefined> {
  const manifest: unknown = await download(folderUrl, MANIFEST_FILE, MANIFEST_TIMEOUT_MS)
    .then((response) => response.json())
    .catch(() => undefined);
  return isManifest(manifest) ? manifest : undefined;
}

/** Rejects unless the file is what its entry says. */
export async function downloadFile(folderUrl: string, path: string, { size, sha256 }: FileEntry): Promise<Blob> {
  const blob = await (await download(folderUrl, path, FILE_TIMEOUT_MS)).blob();
  if (blob.size !== size || (await sha256Of(blob)) !== sha256) throw new Error('文件校验失败');
  return blob;
}
