import type { ByteReader } from './ByteReader';
import type { ByteWriter } from './ByteWriter';

export type WireKind = 'int' | 'long' | 'bool' | 'float' | 'string' | 'list' | 'record';

/** A wire type: how one field, list item or request argument is laid out, its presence byte included. */
export interface Codec<T> {
  readonly kind: WireKind;
  /** The value of a field that nobody has set. */
  readonly zero: T;
  read(reader: ByteReader): T;
  write(writer: ByteWriter, value: T): void;
}

/** Puts a layout behind a presence byte. */
export function optional<T>(
  kind: WireKind,
  read: (reader: ByteReader) => T,
  write: (writer: ByteWriter, value: T) => void,
): Codec<T | undefined> {
  return {
    kind,
    zero: undefined,
    read: (reader) => (reader.readBoolean() ? read(reader) : undefined),
    write(writer, value) {
      // A hole in a list comes back from JSON as null.
      const isPresent = value !== undefined && value !== null;
      writer.writeBoolean(isPresent);
      if (isPresent) write(writer, value);
    },
  };
}
