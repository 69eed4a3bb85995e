export const MANIFEST_FILE = 'project.manifest';

export interface FileEntry {
  size: number;
  /** In lower-case hexadecimal. */
  sha256: string;
}

/** One version of the assets. */
export interface Manifest {
  version: string;
  /** The folder in which the next version is published: its manifest, and its files under their own paths. */
  updateUrl: string;
  /** By path, with the extension. */
  files: Record<string, FileEntry>;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const staysInFolder = (path: string) => !/[\\:]/.test(path) && path.split('/').every((step) => !/^\.{0,2}$/.test(step));

const isEntry = (entry: unknown) =>
  isRecord(entry) && Number.isSafeInteger(entry.size) && /^[\da-f]{64}$/.test(String(entry.sha256));

/** One bad entry spoils the whole manifest: a version with a file left out would not be the one published. */
export function isManifest(value: unknown): value is Manifest {
  return (
    isRecord(value) &&
    typeof value.version === 'string' &&
    typeof value.updateUrl === 'string' &&
    isRecord(value.files) &&
    Object.entries(value.files).every(([path, entry]) => staysInFolder(path) && isEntry(entry))
  );
}

/** Any difference counts, so that an operator can go back to an older version. */
export function needsUpdate(localVersion: string, remoteVersion: string): boolean {
  const local = localVersion.split('.');
  return remoteVersion
    .split('.')
    .some((part, index) => Number.parseInt(part, 10) !== Number.parseInt(local[index] ?? '', 10));
}

/** The files of a version that the package does not hold as they are. */
export function filesBeyond(shipped: Manifest, version: Manifest): [path: string, entry: FileEntry][] {
  return Object.entries(version.files).filter(([path, { sha256 }]) => shipped.files[path]?.sha256 !== sha256);
}
