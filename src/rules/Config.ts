/*
 * Shares one table of connection settings. `load1` replaces it only after reading succeeds; until
 * then, lookups in the empty table give undefined.
 */
import type { AssetSource } from '@/platform/AssetSource';
import { parseTable, type TextTable } from './text';

/** The connection settings. */
export class Config {
  static readonly instance = new Config();

  private data: TextTable = new Map();

  async load1(source: AssetSource): Promise<void> {
    this.data = parseTable(await source.text('ip'));
  }

  getData(key: string): string | undefined {
    return this.data.get(key);
  }
}
