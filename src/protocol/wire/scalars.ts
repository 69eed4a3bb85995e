/*
 * Lays out the single values that lists and records are built from. The number and flag codecs
 * have no presence byte, so they always carry a value and start at 0 or false; `string` goes
 * through `optional` and can be absent.
 */
import { type Codec, optional } from './codec';

export const int: Codec<number> = {
  kind: 'int',
  zero: 0,
  read: (reader) => reader.readInt(),
  write: (writer, value) => writer.writeInt(value),
};

export const long: Codec<number> = {
  kind: 'long',
  zero: 0,
  read: (reader) => reader.readLong(),
  write: (writer, value) => writer.writeLong(value),
};

export const float: Codec<number> = {
  kind: 'float',
  zero: 0,
  read: (reader) => reader.readFloat(),
  write: (writer, value) => writer.writeFloat(value),
};

export const bool: Codec<boolean> = {
  kind: 'bool',
  zero: false,
  read: (reader) => reader.readBoolean(),
  write: (writer, value) => writer.writeBoolean(value),
};

export const string: Codec<string | undefined> = optional(
  'string',
  (reader) => reader.readUTF(),
  (writer, value) => writer.writeUTF(value),
);
