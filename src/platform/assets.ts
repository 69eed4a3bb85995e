import { AssetLibrary } from './AssetLibrary';
import { fetchFile } from './fetchFile';

/** Absolute, because a relative address in a CSS variable would be resolved against the stylesheet. */
export function fileUrl(file: string, base: string): string {
  return new URL(file.split('/').map(encodeURIComponent).join('/'), base).href;
}

/** The assets beside the page, wherever it is served from. */
class WebAssets extends AssetLibrary {
  private overrides: ReadonlyMap<string, string> = new Map();

  /** Nothing for a path that the index doesn't list, so a name from the wire never becomes an address. */
  url(path: string): string | undefined {
    const file = this.fileOf(path);
    return file === undefined ? undefined : this.locate(file);
  }

  /** Puts updated files (file with its extension → URL) before the shipped ones. Before `load`, the index too. */
  setOverrides(urlsByFile: ReadonlyMap<string, string>): void {
    this.overrides = urlsByFile;
  }

  protected async read(file: string, fresh: boolean): Promise<string> {
    const response = await fetchFile(this.locate(file), { cache: fresh ? 'no-cache' : 'default' });
    return response.text();
  }

  private locate(file: string): string {
    return this.overrides.get(file) ?? fileUrl(file, document.baseURI);
  }
}

export const assets = new WebAssets();
