/*
 * Holds one lord's identity and state, and passes pushes on to his session while he has one.
 * `LiveRealm` builds him from saved data, and `toJSON` gives the same shape back. The session is
 * set and cleared from outside, and `online` follows from it.
 */
import type { PushName, PushOf } from '@/protocol';
import type { Lord, Realm, Session, Slices } from './entities';

export interface SavedLord {
  id: number;
  name: string;
  account?: string;
  slices: Slices;
}

export class LiveLord implements Lord {
  readonly id: number;
  name: string;
  readonly account: string | undefined;
  readonly slices: Slices;
  session: Session | undefined;

  constructor(
    readonly realm: Realm,
    saved: SavedLord,
  ) {
    this.id = saved.id;
    this.name = saved.name;
    this.account = saved.account;
    this.slices = saved.slices;
  }

  get online(): boolean {
    return this.session !== undefined;
  }

  /**
   * Without a session the push is dropped and not kept for later.
   */
  push<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>): void {
    this.session?.push(name, values);
  }

  toJSON(): SavedLord {
    return { id: this.id, name: this.name, account: this.account, slices: this.slices };
  }
}
