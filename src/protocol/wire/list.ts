import type { ByteReader } from './ByteReader';
import type { ByteWriter } from './ByteWriter';
import { type Codec, optional } from './codec';
import { WireError } from './WireError';

export interface ListType<T> extends Codec<T[] | undefined> {
  readonly item: Codec<T>;
}

/** A count, then the items. An absent string or record keeps its index and reads as `undefined`: a hole. */
export function list<T>(item: Codec<T>): ListType<T> {
  function read(reader: ByteReader): T[] {
    const count = reader.readInt();
    // Every item takes at least one byte, so a larger count can only be damage.
    if (count < 0 || count > reader.bytesAvailable) throw new WireError(`A list cannot hold ${count} items`);
    const items: T[] = [];
    for (let index = 0; index < count; index++) items.push(item.read(reader));
    return items;
  }

  function write(writer: ByteWriter, items: T[]): void {
    writer.writeInt(items.length);
    for (const value of items) item.write(writer, value);
  }

  return { ...optional('list', read, write), item };
}

/** The items that are there, in a new array: none for an absent list, and no holes. */
export function present<T>(items: readonly (T | undefined)[] | undefined): T[] {
  return items?.filter((item): item is T => item !== undefined && item !== null) ?? [];
}
