import type { DecodedRequest, LoginInfoResponse, RecordType, RequestName } from '@/protocol';
import { type AnyHandler, type Area, handlersOf } from './area';
import type { Clock } from './Clock';
import type { Lord, RealmKey, Site, Slices } from './entities';
import { LiveRealm, type SavedRealm } from './LiveRealm';

export interface SavedSite {
  slices: Slices;
  realms: Record<RealmKey, SavedRealm>;
}

export type ReceivedRequest = DecodedRequest & { lord: Lord | undefined };

/** Besides the state, it holds the areas and what tests want to know of the traffic. */
export class LiveSite implements Site {
  readonly slices: Slices;
  readonly realms: Readonly<Record<RealmKey, LiveRealm>>;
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
  /** Whether clients are answered late, in another order and with fewer fields, as other servers may. */
  isContrary = false;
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
      novice: new LiveRealm(this, areas, 'novice', saved?.realms.novice),
      seasoned: new LiveRealm(this, areas, 'seasoned', saved?.realms.seasoned),
    };
    if (saved) return;
    for (const realm of Object.values(this.realms)) for (const area of areas) area.populate?.(realm);
  }

  snapshot(lord: Lord): Partial<LoginInfoResponse> {
    return Object.assign({}, ...this.areas.map((area) => area.snapshot?.(lord)));
  }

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
