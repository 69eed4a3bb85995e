import type { LoginInfoResponse, LoginRequestName, ParamsOf, ReplyOf, RequestName } from '@/protocol';
import type { Lord, Realm, Session, Site } from './entities';

/** What a handler of the login server is given. */
interface LoginContext {
  readonly site: Site;
  readonly session: Session;
  readonly now: number;
  /** Puts off work, such as a push, that must follow the reply. A refusal drops it. */
  afterReply(work: () => void): void;
}

/** What a game server's handler is given when its request may come before signing in. */
interface GuestContext extends LoginContext {
  readonly realm: Realm;
}

export interface Context extends GuestContext {
  readonly lord: Lord;
}

export const guestRequests = [
  'user_checkPlayerName',
  'user_createPlayer',
  'user_getRandomPlayerName',
  'user_login',
  'user_newCreatePlayer',
  'user_newLogin',
  'user_serverTime',
  'user_testConnect',
  'user_version',
] as const satisfies RequestName[];

type ContextOf<Name> = Name extends LoginRequestName
  ? LoginContext
  : Name extends (typeof guestRequests)[number]
    ? GuestContext
    : Context;

/** A handler returns the reply's fields, of which it may leave any out. An absent string reaches it as ''. */
type Handlers = {
  [Name in RequestName]?: (ctx: ContextOf<Name>, ...args: ParamsOf<Name>) => Partial<ReplyOf<Name>> | undefined;
};

export interface Area {
  requests?: Handlers;
  /** Runs once for a fresh realm. */
  populate?(realm: Realm): void;
  /** Runs once for each lord, the computer's too. Most areas need only their slice's initial value. */
  newLord?(lord: Lord): void;
  /** The area's fields of the login reply. */
  snapshot?(lord: Lord): Partial<LoginInfoResponse>;
  /** Runs after the login reply has gone out. */
  afterLogin?(lord: Lord): void;
  afterLogout?(lord: Lord): void;
}

/** The default export of a file in `areas/`. The hooks of `lord.ts` run first, the rest by file name. */
export function area(definition: Area): Area {
  return definition;
}

export type AnyHandler = (ctx: LoginContext, ...args: unknown[]) => object | undefined;

export function handlersOf(areas: readonly Area[]): Map<string, AnyHandler> {
  const handlers = new Map<string, AnyHandler>();
  for (const [name, handler] of areas.flatMap(({ requests = {} }) => Object.entries(requests))) {
    if (handlers.has(name)) throw new Error(`Two areas answer ${name}`);
    handlers.set(name, handler as AnyHandler);
  }
  return handlers;
}
