import { KeyValueStore } from '../KeyValueStore';
import { type FileEntry, filesBeyond, MANIFEST_FILE, type Manifest } from './manifest';

interface Installed {
  /** The version of the package that was updated. A newer package brings its own assets, which must win. */
  base: string;
  manifest: Manifest;
}

interface InstalledVersion {
  manifest: Manifest;
  /** The files that replace or add to the shipped ones, by path. */
  files: Map<string, Blob>;
}

/**
 * Downloaded files, and the manifest that makes a version of them. A file is kept under its digest, so a download
 * never touches the version in use, and one write of the manifest changes over from one version to the next.
 */
export class UpdateFolder {
  private readonly store: KeyValueStore<Blob | Installed>;

  constructor(
    path: string,
    private readonly shipped: Manifest,
  ) {
    this.store = new KeyValueStore(path);
  }

  /** Nothing unless a whole version is here. */
  async read(): Promise<InstalledVersion | undefined> {
    const installed = await this.store.get(MANIFEST_FILE);
    if (installed instanceof Blob || installed?.base !== this.shipped.version) return undefined;
    const files = new Map<string, Blob>();
    const wanted = filesBeyond(this.shipped, installed.manifest);
    await Promise.all(
      wanted.map(async ([path, { sha256 }]) => {
        const blob = await this.store.get(sha256);
        if (blob instanceof Blob) files.set(path, blob);
      }),
    );
    return files.size === wanted.length ? { manifest: installed.manifest, files } : undefined;
  }

  /** What is still to be downloaded of a version. An interrupted update thus goes on where it stopped. */
  async missingOf(manifest: Manifest): Promise<[path: string, entry: FileEntry][]> {
    const held = new Set(await this.store.keys().catch(() => []));
    return filesBeyond(this.shipped, manifest).filter(([, { sha256 }]) => !held.has(sha256));
  }

  add({ sha256 }: FileEntry, blob: Blob): Promise<void> {
    return this.store.put(sha256, blob);
  }

  /** Makes this the folder's version, and drops the files that it has no use for. */
  async install(manifest: Manifest): Promise<void> {
    const used = new Set(filesBeyond(this.shipped, manifest).map(([, { sha256 }]) => sha256));
    const obsolete = (await this.store.keys()).filter((key) => !used.has(key));
    await this.store.put(MANIFEST_FILE, { base: this.shipped.version, manifest }, obsolete);
  }
}
