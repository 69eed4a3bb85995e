export type TextTable = ReadonlyMap<string, string | undefined>;

/** Reads key=value lines. A value ends at a second separator, nothing is trimmed, and a later line wins. */
export function parseTable(text: string, separator = '='): TextTable {
  const table = new Map<string, string | undefined>();
  for (const line of text.split('\n')) {
    if (line === '') continue;
    const [key = '', value] = line.split(separator);
    table.set(key, value);
  }
  return table;
}
