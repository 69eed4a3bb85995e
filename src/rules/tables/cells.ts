/** A table row whose named cells are all text, as every scalar of a rule table is. */
export type Cells<Key extends string> = Record<Key, string>;

/** The integer at the start of a cell, or the fallback where the cell is absent or has none. */
export function integer(cell: string | undefined, fallback = 0): number {
  const value = Number.parseInt(cell ?? '', 10);
  return Number.isNaN(value) ? fallback : value;
}

/** The named cells of a row as integers. */
export function integers<Key extends string>(row: Cells<NoInfer<Key>>, keys: readonly Key[]): Record<Key, number> {
  return Object.fromEntries(keys.map((key) => [key, integer(row[key])])) as Record<Key, number>;
}

/** The integers of a comma-separated cell. */
export function integerList(cell: string | undefined): number[] {
  return cell ? cell.split(',').map((part) => integer(part)) : [];
}

/** The groups of a cell such as "1,2|3,4". */
export function integerGroups(cell: string | undefined): number[][] {
  return cell ? cell.split('|').map(integerList) : [];
}

/** A list of one may lack its brackets. */
export type OneOrMany<Entry> = Entry | Entry[];

export function asList<Entry>(entries: OneOrMany<Entry>): Entry[] {
  return Array.isArray(entries) ? entries : [entries];
}

/** Finds the icon of an id in another table. */
export type IconLookup = (id: string) => string | undefined;
