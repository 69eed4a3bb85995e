import { ByteReader, ByteWriter, type RecordType } from '../wire';
import type { Argument, Exchange } from './ask';
import { type ArgsOf, type RequestName, requests } from './catalogue';

/** A request as a server reads it. */
export type DecodedRequest = { [Name in RequestName]: { name: Name; args: ArgsOf<Name> } }[RequestName];

const requestsById = new Map<number, [string, Exchange]>(
  Object.entries<Exchange>(requests).map((entry) => [entry[1].id, entry]),
);

/** The body of a request: its command id, then its arguments. */
export function encodeRequest({ id, wireTypes }: Exchange, args: readonly Argument[]): Uint8Array {
  const writer = new ByteWriter();
  writer.writeInt(id);
  for (const [index, wireType] of wireTypes.entries()) wireType.write(writer, args[index]);
  return writer.toBytes();
}

/** Nothing for an id that no request has. Throws a `WireError` for a body that is cut short. */
export function decodeRequest(body: Uint8Array): DecodedRequest | undefined {
  const reader = new ByteReader(body);
  const entry = requestsById.get(reader.readInt());
  if (!entry) return undefined;
  const [name, { wireTypes }] = entry;
  return { name, args: wireTypes.map((wireType) => wireType.read(reader)) } as DecodedRequest;
}

/** The body of a reply or a push. The fields that `values` leaves out are zero or absent. */
export function encodeMessage<T>(id: number, record: RecordType<T>, values?: Partial<T>): Uint8Array {
  const writer = new ByteWriter();
  writer.writeInt(id);
  record.writeBody(writer, record.create(values));
  return writer.toBytes();
}
