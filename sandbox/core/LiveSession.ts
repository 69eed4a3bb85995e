import {
  encodeMessage,
  type PushName,
  type PushOf,
  pushes,
  type RecordType,
  type ReplyOf,
  type RequestName,
  requests,
} from '@/protocol';
import type { Lord, Realm, Session } from './entities';
import type { LiveSite } from './LiveSite';

/** The way to one client. */
export interface Link {
  send(body: Uint8Array): void;
  /** Closes after what has been sent. */
  close(): void;
  /** Breaks off as a failing network would. */
  cut(midFrame: boolean): void;
}

export class LiveSession implements Session {
  lord: Lord | undefined;
  private isOver = false;

  /** A session of the login server has no realm. */
  constructor(
    readonly site: LiveSite,
    readonly realm: Realm | undefined,
    private readonly link: Link,
  ) {}

  get isOpen(): boolean {
    return !this.isOver;
  }

  signIn(lord: Lord): void {
    this.signOut();
    lord.session?.close();
    lord.session = this;
    this.lord = lord;
  }

  push<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>): void {
    this.send(pushes[name].id, pushes[name].record, values);
  }

  reply<Name extends RequestName>(name: Name, values?: Partial<ReplyOf<Name>>): void {
    this.send(requests[name].id, requests[name].reply, values);
  }

  close(): void {
    this.link.close();
    this.end();
  }

  cut(midFrame = false): void {
    this.link.cut(midFrame);
    this.end();
  }

  /** The link is gone. */
  end(): void {
    this.isOver = true;
    this.signOut();
  }

  private signOut(): void {
    const { lord, site } = this;
    if (!lord) return;
    this.lord = undefined;
    lord.session = undefined;
    for (const area of site.areas) site.attempt('afterLogout', () => area.afterLogout?.(lord));
  }

  private send(id: number, record: RecordType<unknown>, values: object = {}): void {
    // The compiler does not look for stray fields in what a handler returns.
    const stray = Object.keys(values).find((key) => !(key in record.fields));
    if (stray) throw new Error(`${record.name} has no field ${stray}`);
    if (!this.isOver) this.link.send(encodeMessage(id, record, this.site.tamper?.(record, values, id) ?? values));
  }
}
