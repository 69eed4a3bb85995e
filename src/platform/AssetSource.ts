/** Reads assets by their path without an extension. Every method rejects when an asset cannot be read. */
export interface AssetSource {
  text(path: string): Promise<string>;
  json(path: string): Promise<unknown>;
  /** The text of each asset directly in the folder, by the asset's name. */
  readFolder(folder: string): Promise<Map<string, string>>;
}
