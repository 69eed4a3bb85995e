/*
 * Loads the property files of one folder and keeps each as a parsed table; before init has
 * finished, getData finds nothing.
 */
import type { AssetSource } from '@/platform/AssetSource';
import { parseTable, type TextTable } from './parseTable';

/** The property tables, by asset name. */
export class Properties {
  static readonly instance = new Properties();

  readonly languagePath = 'properties/';
  private data = new Map<string, TextTable>();

  async init(source: AssetSource): Promise<void> {
    const files = await source.readFolder(this.languagePath);
    // Assigned only after the read and the parsing, so a failure leaves the earlier tables in
    // place.
    this.data = new Map([...files].map(([name, text]) => [name, parseTable(text)]));
  }

  getData(name: string): TextTable | undefined {
    return this.data.get(name);
  }
}
