import type { AssetSource } from '@/platform/AssetSource';

/** The type of each JSON table, added by `declare module` beside the code that reads it. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface JsonTables {}

/** The JSON rule tables, by asset name. */
export class JsonLoad {
  static readonly instance = new JsonLoad();

  readonly url = 'json/';
  private data: Partial<JsonTables> = {};

  async init(source: AssetSource): Promise<void> {
    const files = await source.readFolder(this.url);
    this.data = Object.fromEntries([...files].map(([name, text]) => [name, JSON.parse(text)]));
  }

  getData<Name extends keyof JsonTables>(name: Name): Partial<JsonTables>[Name] {
    return this.data[name];
  }
}
