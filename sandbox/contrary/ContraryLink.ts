import { ByteReader, encodeMessage, type ListType, pushes, type RecordType, recordsById, requests } from '@/protocol';
import type { Link } from '../core/LiveSession';
import { UNREAD } from './unreadFields';

const LATE_MS = 100;

const records = recordsById(requests, pushes);
const replies = new Set<number>(Object.values(requests).map(({ id }) => id));
const idOf = (body: Uint8Array) => new ByteReader(body).readInt();

/** A copy without the unread fields. */
function strip(record: RecordType<unknown>, values: object): object {
  const unread = new Set(UNREAD[record.name]?.split(' '));
  const entries = Object.entries(values).filter(([field]) => !unread.has(field));
  return Object.fromEntries(entries.map(([field, value]) => [field, stripValue(record.fields[field], value)]));
}

function stripValue(codec: unknown, value: unknown): unknown {
  const { kind } = codec as RecordType<unknown>;
  if (Array.isArray(value)) return value.map((item) => stripValue((codec as ListType<unknown>).item, item));
  return kind === 'record' && value ? strip(codec as RecordType<unknown>, value) : value;
}

function leaner(body: Uint8Array): Uint8Array {
  const reader = new ByteReader(body);
  const id = reader.readInt();
  const record = records[id];
  return record ? encodeMessage(id, record, strip(record, record.readBody(reader) as object)) : body;
}

/**
 * Sends what the sandbox sends as another server might: each frame late, the pushes on the other side of their reply,
 * and the fields that the client does not read zero or absent.
 */
export class ContraryLink implements Link {
  private held: Uint8Array[] | undefined;

  constructor(private readonly link: Link) {}

  /** Turns round what `answer` sends for one request. */
  turn(answer: () => void): void {
    const held: Uint8Array[] = [];
    this.held = held;
    answer();
    this.held = undefined;
    const at = held.findIndex((body) => replies.has(idOf(body)));
    const turned = at < 0 ? held : [...held.slice(at + 1), ...held.slice(at, at + 1), ...held.slice(0, at)];
    for (const body of turned) this.send(body);
  }

  send(body: Uint8Array): void {
    if (this.held) this.held.push(body);
    else setTimeout(() => this.link.send(leaner(body)), LATE_MS);
  }

  close(): void {
    setTimeout(() => this.link.close(), LATE_MS);
  }

  cut(midFrame: boolean): void {
    this.link.cut(midFrame);
  }
}
