import type { AssetSource } from './AssetSource';

const INDEX_FILE = 'assets.json';

/** The assets that the index lists, read from wherever a subclass keeps the files. */
export abstract class AssetLibrary implements AssetSource {
  private files = new Map<string, string>();

  protected abstract read(file: string): Promise<string>;

  /** Reads the index; no asset is known before that. */
  async load(): Promise<void> {
    const namesByFolder: Record<string, string[]> = JSON.parse(await this.read(INDEX_FILE));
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

  async text(path: string): Promise<string> {
    const file = this.fileOf(path);
    if (file === undefined) throw new Error(`Unknown asset: ${path}`);
    return this.read(file);
  }

  async json(path: string): Promise<unknown> {
    return JSON.parse(await this.text(path));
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
}

function asPrefix(folder: string): string {
  return folder.endsWith('/') ? folder : `${folder}/`;
}
