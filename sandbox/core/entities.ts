// What an area may use of the site, a realm, a lord and a session. They point at one another, so they are declared
// together; the `Live…` classes behind them add what only the sandbox itself needs.
import type { LoginInfoResponse, PushName, PushOf, ReplyOf, RequestName } from '@/protocol';
import type { Random } from '../../content/pipeline/random';
import type { Clock } from './Clock';

/** Each area's part of an owner's state, by key. It is saved as JSON, so it holds plain data only. */
export type Slices = Record<string, unknown>;

export type RealmKey = 'novice' | 'seasoned';

/** The login server's state and both realms. */
export interface Site {
  readonly slices: Slices;
  readonly realms: Readonly<Record<RealmKey, Realm>>;
  readonly clock: Clock;
  /** Every area's part of the login reply. */
  snapshot(lord: Lord): Partial<LoginInfoResponse>;
  /** Runs an area's code so that its failure is recorded and stops nothing else. */
  attempt(what: string, work: () => void): void;
}

/** One game server's world. */
export interface Realm {
  readonly site: Site;
  readonly key: RealmKey;
  readonly lords: readonly Lord[];
  readonly slices: Slices;
  readonly agenda: Agenda;
  readonly random: Random;
  /** Where its server listens on the loopback address. */
  readonly port: number;
  /** Whether new lords begin with every feature open, rather than with the tutorial. */
  readonly seasoned: boolean;
  readonly now: number;
  /** A number from 1 that nothing else in the realm has been given. */
  nextId(): number;
  lordById(id: number): Lord | undefined;
  lordByName(name: string): Lord | undefined;
  lordByAccount(account: string): Lord | undefined;
  /** Without an account he is a computer lord. */
  createLord(who: { name: string; account?: string }): Lord;
  /** Pushes to every lord who is online, or to those of them whom `hears` picks. */
  broadcast<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>, hears?: (lord: Lord) => boolean): void;
}

/** The runs of jobs that a realm still has ahead of it. Areas reach it through a `job`. */
export interface Agenda {
  add(job: string, time: number, args: unknown): number;
  cancel(id: number): void;
  reschedule(id: number, time: number): void;
}

/** A player's or the computer's character in one realm. All else about him is in the areas' slices. */
export interface Lord {
  readonly realm: Realm;
  readonly id: number;
  name: string;
  /** A computer lord has none. */
  readonly account: string | undefined;
  readonly slices: Slices;
  session: Session | undefined;
  readonly online: boolean;
  /** Goes out at once, so ahead of the reply in hand. A lord who is away misses it. */
  push<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>): void;
}

/** One client's connection to one server. */
export interface Session {
  /** A session that the lord still has elsewhere is closed. */
  signIn(lord: Lord): void;
  push<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>): void;
  /** Sends a reply, also one that was not asked for. */
  reply<Name extends RequestName>(name: Name, values?: Partial<ReplyOf<Name>>): void;
  close(): void;
  cut(midFrame?: boolean): void;
}
