import type { ByteReader } from './ByteReader';
import type { ByteWriter } from './ByteWriter';
import { type Codec, optional } from './codec';

/** A record's fields, in wire order. */
export type Fields = Readonly<Record<string, Codec<unknown>>>;

/**
 * A kind of record. As a `Codec` it is a field of another record, behind a presence byte; as a whole message it has
 * none, and goes through `readBody` and `writeBody`.
 */
export interface RecordType<T> extends Codec<T | undefined> {
  readonly name: string;
  readonly fields: Fields;
  readBody(reader: ByteReader): T;
  writeBody(writer: ByteWriter, value: T): void;
  /** A new record with the given values; the other numbers are 0, flags false, and the rest absent. */
  create(values?: Partial<T>): T;
  /** Whether the value was decoded or created as this kind. A spread copy is not: copy with `create`. */
  is(value: unknown): value is T;
}

/** The type of the records that a declaration describes. */
export type Infer<R extends RecordType<unknown>> = NonNullable<R['zero']>;

type Values = Record<string, unknown>;

const PLAIN_PROPERTY = { value: undefined, writable: true, enumerable: true, configurable: true };

/** Declares a record: its type, its reader and its writer all follow from the fields and their order. */
export function record<F extends Fields>(
  name: string,
  fields: F,
): RecordType<{ -readonly [K in keyof F]: F[K]['zero'] }>;
export function record(name: string, fields: Fields): RecordType<Values> {
  const layout = Object.entries(fields).map(([key, codec]) => ({ key, codec, isInt: codec.kind === 'int' }));

  // The prototype is the tag: JSON and comparisons by value do not see it, and it costs a record nothing.
  class Tagged {
    [key: string]: unknown;

    // An object that gains many computed keys becomes a slow hash table, unless the engine already knows its shape.
    static readonly specimen = Object.defineProperties(
      new Tagged(),
      Object.fromEntries(layout.map(({ key }) => [key, PLAIN_PROPERTY])),
    );
  }

  function readBody(reader: ByteReader): Values {
    const result = new Tagged();
    // Most fields are ints, and a direct call can be inlined where a call through the codec cannot.
    for (const { key, codec, isInt } of layout) result[key] = isInt ? reader.readInt() : codec.read(reader);
    return result;
  }

  function writeBody(writer: ByteWriter, value: Values): void {
    for (const { key, codec } of layout) codec.write(writer, value[key]);
  }

  function create(values: Values = {}): Values {
    const result = new Tagged();
    for (const { key, codec } of layout) result[key] = values[key] ?? codec.zero;
    return result;
  }

  const is = (value: unknown) => value instanceof Tagged;
  return { ...optional('record', readBody, writeBody), name, fields, readBody, writeBody, create, is };
}
