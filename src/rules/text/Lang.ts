/*
 * Loads the language files of one folder and keeps each as a parsed table for lookup by name.
 */
import type { AssetSource } from '@/platform/AssetSource';
import { parseTable, type TextTable } from './parseTable';

export const BLOCKED_WORDS_TABLE = 'Block_word_stock';

/** The text tables, by asset name. */
export class Lang {
  static readonly instance = new Lang();

  readonly languagePath = 'lang/cn/';
  private data = new Map<string, TextTable>();

  async init(source: AssetSource): Promise<void> {
    const files = await source.readFolder(this.languagePath);
    // Blocked words may contain =, so their table is split at =| instead; a plain = would cut the
    // list at the first such word.
    this.data = new Map(
      [...files].map(([name, text]) => [name, parseTable(text, name === BLOCKED_WORDS_TABLE ? '=|' : '=')]),
    );
  }

  getData(name: string): TextTable | undefined {
    return this.data.get(name);
  }
}
