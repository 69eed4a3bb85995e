import {
  type ArgsOf,
  ByteReader,
  decodeRequest,
  encodeRequest,
  type PushName,
  type PushOf,
  pushes,
  type ReplyOf,
  type RequestName,
  recordsById,
  requests,
} from '@/protocol';
import { answer, welcome } from './answer';
import type { Lord } from './entities';
import { LiveSession } from './LiveSession';
import type { LiveSite } from './LiveSite';

const decoders = recordsById(requests, pushes);

/** Plays a lord without a socket or a client. Everything still passes through its bytes. */
export class TestPlayer {
  /** Every reply and push so far, in order. */
  readonly heard: { id: number; message: unknown }[] = [];
  private readonly session: LiveSession;

  constructor(
    site: LiveSite,
    readonly lord: Lord,
  ) {
    const link = { send: (body: Uint8Array) => this.hear(body), close() {}, cut() {} };
    this.session = new LiveSession(site, lord.realm, link);
    this.session.signIn(lord);
    welcome(site, lord);
  }

  /** Sends a request and returns its reply, a refusal included. What a faulty handler throws is thrown here. */
  ask<Name extends RequestName>(name: Name, ...args: ArgsOf<Name>): ReplyOf<Name> {
    const { errors } = this.session.site;
    const [errorsBefore, heardBefore] = [errors.length, this.heard.length];
    const request = decodeRequest(encodeRequest(requests[name], args));
    if (request) answer(this.session, request);
    if (errors.length > errorsBefore) throw errors[errorsBefore];
    const reply = this.heard.slice(heardBefore).find(({ id }) => id === requests[name].id);
    if (!reply) throw new Error(`${name} got no reply: the session is over`);
    return reply.message as ReplyOf<Name>;
  }

  /** The pushes of one kind so far, oldest first. */
  pushed<Name extends PushName>(name: Name): PushOf<Name>[] {
    return this.heard.filter(({ id }) => id === pushes[name].id).map(({ message }) => message as PushOf<Name>);
  }

  leave(): void {
    this.session.close();
  }

  private hear(body: Uint8Array): void {
    const reader = new ByteReader(body);
    const id = reader.readInt();
    this.heard.push({ id, message: decoders[id]?.readBody(reader) });
  }
}
