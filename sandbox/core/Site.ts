import type { DecodedRequest, LoginInfoResponse, RecordType, RequestName } from '@/protocol';
import { type AnyHandler, type Area, handlersOf } from './area';
import type { Clock } from './Clock';
import type { Lord } from './Lord';
import { Realm, type RealmKey, type SavedRealm } from './Realm';
import type { Slices } from './slices';

export interface SavedSite {
  slices: Slices;
  realms: Record<RealmKey, SavedRealm>;
}

export type ReceivedRequest = DecodedRequest & { lord: Lord | undefined };

/** The login server's state and both realms, with what tests want to know of the traffic. */
export class Site {
  readonly slices: Slices;
  readonly realms: Readonly<Record<RealmKey, Realm>>;
  readonly handlers: ReadonlyMap<string, AnyHandler>;
  /** The latest requests, oldest first. */
  readonly received: ReceivedRequest[] = [];
  /** The names of requests that no area answers. */
  readonly unanswered: string[] = [];
  /** What handlers, hooks and jobs have thrown, refusals apart. */
  readonly errors: Error[] = [];
  /** Each stands in for its request's own handler, once. */
  readonly standIns = new Map<RequestName, AnyHandler>();
  /** Sees every reply and push on its way out, and gives the values that are sent. */
  tamper: ((record: RecordType<unknown>, values: object, id: number) => object) | undefined;
  /** Called after anything that may have changed the state. */
  onChange: (() => void) | undefined;

  constructor(
    readonly areas: readonly Area[],
    readonly clock: Clock,
    saved?: SavedSite,
  ) {
    this.handlers = handlersOf(areas);
    this.slices = saved?.slices ?? {};
    this.realms = {
      novice: new Realm(this, 'novice', saved?.realms.novice),
      seasoned: new Realm(this, 'seasoned', saved?.realms.seasoned),
    };
    if (saved) return;
    for (const realm of Object.values(this.realms)) for (const area of areas) area.populate?.(realm);
  }

  /** Every area's part of the login reply. */
  snapshot(lord: Lord): Partial<LoginInfoResponse> {
    return Object.assign({}, ...this.areas.map((area) => area.snapshot?.(lord)));
  }

  /** Runs an area's code so that its failure is recorded and stops nothing else. */
  attempt(what: string, work: () => void): void {
    try {
      work();
    } catch (error) {
      this.report(what, error);
    }
    this.onChange?.();
  }

  report(what: string, cause: unknown): void {
    console.error(`Sandbox: ${what} failed`, cause);
    this.errors.push(new Error(`${what} failed: ${cause}`, { cause }));
  }

  toJSON(): SavedSite {
    const { novice, seasoned } = this.realms;
    return { slices: this.slices, realms: { novice: novice.toJSON(), seasoned: seasoned.toJSON() } };
  }
}
