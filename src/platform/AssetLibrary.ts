import type { AssetSource } from './AssetSource';

const INDEX_FILE = 'assets.json';

/** The assets that the index lists, read from wherever a subclass keeps the files. */
export abstract class AssetLibrary implements AssetSource {
  private files = new Map<string, string>();

  /** With `fresh`, a copy that was kept from an earlier run is used only if the file has not changed since. */
  protected abstract read(file: string, fresh: boolean): Promise<string>;

  /** Reads the index; no asset is known before that. */
  async load(): Promise<void> {
    const namesByFolder: Record<string, string[]> = JSON.parse(await this.read(INDEX_FILE, true));
    const files = Object.entries(namesByFolder).flatMap(([folder, names]) =>
      names.map((name) => (folder ? `${folder}/${name}` : name)),
    );
    this.files = new Map(files.map((file) => [file.replace(/\.[^./]+$/, ''), file]));
  }

  has(path: string): boolean {
    return this.files.has(path);
  }

  /** The paths of the assets in a folder and in the folders below it. */
  list(folder: string): string[] {
    const prefix = asPrefix(folder);
    return [...this.files.keys()].filter((path) => path.startsWith(prefix));
  }

  /** Tables and settings, which must suit the scripts: always those that are published now. */
  async text(path: string): Promise<string> {
    return this.read(this.known(path), true);
  }

  /** The data beside a picture or a sound, and no fresher than that. */
  async json(path: string): Promise<unknown> {
    return JSON.parse(await this.read(this.known(path), false));
  }

  async readFolder(folder: string): Promise<Map<string, string>> {
    const prefix = asPrefix(folder);
    const names = this.list(folder)
      .map((path) => path.slice(prefix.length))
      .filter((name) => !name.includes('/'));
    return new Map(await Promise.all(names.map(async (name) => [name, await this.text(prefix + name)] as const)));
  }

  protected fileOf(path: string): string | undefined {
    return this.files.get(path);
  }

  private known(path: string): string {
    const file = this.fileOf(path);
    if (file === undefined) throw new Error(`Unknown asset: ${path}`);
    return file;
  }
}

function asPrefix(folder: string): string {
  return folder.endsWith('/') ? folder : `${folder}/`;
}
