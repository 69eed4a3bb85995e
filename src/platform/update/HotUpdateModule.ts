import { downloadFile, downloadManifest } from './download';
import { type Manifest, needsUpdate } from './manifest';
import { applySearchPaths, prependSearchPath, STORAGE_PATH } from './searchPaths';
import { UpdateConst } from './UpdateConst';
import { UpdateFolder } from './UpdateFolder';

const PARALLEL_DOWNLOADS = 2;
const RETRIES = 3;

interface UpdateListener {
  /** The share of the files that has arrived. */
  onProgress(fraction: number): void;
  /** The update goes on. */
  onFileError(path: string, reason: string): void;
  /** Some files have failed; another pass follows while there are retries left. */
  onPassFailed(reason: string): void;
}

export interface NewVersion {
  bytes: number;
  /** Resolves once the next start will use the new version. If it rejects, the old one is whole. */
  install(listener: UpdateListener): Promise<void>;
}

type CheckResult = NewVersion | 'upToDate' | 'noLocalManifest' | 'noRemoteManifest';

export const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Keeps a phone's assets at the version that the operator publishes. */
export class HotUpdateModule {
  private local: { manifest: Manifest; folder: UpdateFolder } | undefined;

  /** Puts the last finished update in force. It must precede the first use of an asset. */
  async load(): Promise<void> {
    const shipped = await downloadManifest('.');
    if (!shipped) return;
    this.local = { manifest: await applySearchPaths(shipped), folder: new UpdateFolder(STORAGE_PATH, shipped) };
    UpdateConst.resVersion = this.local.manifest.version;
  }

  async check(): Promise<CheckResult> {
    if (!this.local) await this.load();
    if (!this.local) return 'noLocalManifest';
    const { manifest, folder } = this.local;
    const remote = await downloadManifest(manifest.updateUrl);
    if (!remote) return 'noRemoteManifest';
    if (!needsUpdate(manifest.version, remote.version)) return 'upToDate';

    const missing = await folder.missingOf(remote);
    return {
      bytes: missing.reduce((sum, [, { size }]) => sum + size, 0),
      async install(listener) {
        await takeAll(missing, listener, async ([path, entry]) =>
          folder.add(entry, await downloadFile(manifest.updateUrl, path, entry)),
        );
        await folder.install(remote);
        prependSearchPath(STORAGE_PATH);
      },
    };
  }
}

/** Takes the files a few at a time, then those that failed again. */
async function takeAll<File extends [path: string, ...unknown[]]>(
  files: readonly File[],
  listener: UpdateListener,
  take: (file: File) => Promise<void>,
): Promise<void> {
  const left = new Set(files);
  for (let retries = 0; ; retries++) {
    const queue = [...left].values();
    const work = async () => {
      for (const file of queue) {
        try {
          await take(file);
          left.delete(file);
          listener.onProgress((files.length - left.size) / files.length);
        } catch (error) {
          listener.onFileError(file[0], reasonOf(error));
        }
      }
    };
    await Promise.all(Array.from({ length: PARALLEL_DOWNLOADS }, work));
    if (left.size === 0) return;
    const reason = `${left.size}个文件未能下载`;
    if (retries === RETRIES) throw new Error(reason);
    listener.onPassFailed(reason);
  }
}
