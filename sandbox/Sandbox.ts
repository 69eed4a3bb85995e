import type { ArgsOf, ReplyOf, RequestName } from '@/protocol';
import type { Clock } from './core/Clock';
import type { Lord, Realm, RealmKey } from './core/entities';
import type { LiveSite, ReceivedRequest } from './core/LiveSite';
import { refuse } from './core/Refusal';
import { TestPlayer } from './core/TestPlayer';

/** A running sandbox, and the ways in which a test reaches into it. None of them is on the wire. */
export class Sandbox {
  readonly clock: Clock;
  readonly realms: Readonly<Record<RealmKey, Realm>>;
  /** The requests so far, each with its arguments and its lord. */
  readonly received: readonly ReceivedRequest[];
  /** The names of requests that no area answers. */
  readonly unanswered: readonly string[];
  /** What handlers, hooks and jobs have thrown, refusals apart. */
  readonly errors: readonly Error[];

  constructor(
    readonly site: LiveSite,
    /** The login server's port. */
    readonly port: number,
    readonly stop: () => Promise<void>,
  ) {
    this.clock = site.clock;
    this.realms = site.realms;
    this.received = site.received;
    this.unanswered = site.unanswered;
    this.errors = site.errors;
  }

  /** The arguments of each request of one kind so far. */
  argsOf<Name extends RequestName>(name: Name): ArgsOf<Name>[] {
    return this.received.filter((request) => request.name === name).map(({ args }) => args as ArgsOf<Name>);
  }

  refuseNext(name: RequestName, text: string, code?: number): void {
    this.site.standIns.set(name, () => refuse(text, code));
  }

  /** Answers the next such request with these fields, and changes nothing. */
  answerNext<Name extends RequestName>(name: Name, reply: Partial<ReplyOf<Name>>): void {
    this.site.standIns.set(name, () => reply);
  }

  /** Drops the lord's socket, if asked after half a frame. */
  cut(lord: Lord, { midFrame = false } = {}): void {
    lord.session?.cut(midFrame);
  }

  /** Signs in the lord of that name without a client, creating him if he is new. */
  play(name: string, realmKey: RealmKey = 'seasoned'): TestPlayer {
    const realm = this.realms[realmKey];
    return new TestPlayer(this.site, realm.lordByName(name) ?? realm.createLord({ name, account: name }));
  }
}
