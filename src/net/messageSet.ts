import {
  type ArgsOf,
  type Argument,
  type ByteReader,
  type Exchange,
  encodeRequest,
  type RecordType,
  type ReplyOf,
  type RequestName,
} from '@/protocol';
import type { Question } from './Questions';
import type { WebClient } from './WebClient';

/** One method for each request. Every reply is also an event; the request's own is told to the question it returns. */
type RequestMethods<Names extends RequestName> = {
  [Name in Names]: (...args: ArgsOf<Name>) => Question<ReplyOf<Name>>;
};

export interface IReader {
  /** Reads a message from just after its command id. */
  read(reader: ByteReader): unknown;
}

/** What the client can say to one server, and what it can read from it. */
type MessageSet<Names extends RequestName> = RequestMethods<Names> & {
  /** The decoders by command id, for whoever reads this server's messages without a connection. */
  readonly readerArray: IReader[];
  /** Fills `readerArray`. */
  init(): void;
};

export function messageSet<Names extends RequestName>(
  connection: WebClient,
  exchanges: Readonly<Record<Names, Exchange>>,
  records: readonly (RecordType<unknown> | undefined)[],
): MessageSet<Names> {
  const methods = Object.entries<Exchange>(exchanges).map(([name, exchange]) => {
    function send(...args: Argument[]): Question<never> {
      try {
        return connection.ask(exchange.id, encodeRequest(exchange, args));
      } catch (error) {
        console.error(`Request ${name} was dropped`, error);
        return {};
      }
    }
    return [name, send];
  });

  const readerArray: IReader[] = [];
  function init(): void {
    for (const [id, record] of records.entries()) if (record) readerArray[id] = { read: record.readBody };
  }

  return { ...Object.fromEntries(methods), readerArray, init };
}
