import type { PushName, PushOf } from '@/protocol';
import type { Realm } from './Realm';
import type { Session } from './Session';
import type { Slices } from './slices';

export interface SavedLord {
  id: number;
  name: string;
  account?: string;
  slices: Slices;
}

/** A player's or the computer's character in one realm. All else about him is in the areas' slices. */
export class Lord {
  readonly id: number;
  name: string;
  /** A computer lord has none. */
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

  /** Goes out at once, so ahead of the reply in hand. A lord who is away misses it. */
  push<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>): void {
    this.session?.push(name, values);
  }

  toJSON(): SavedLord {
    return { id: this.id, name: this.name, account: this.account, slices: this.slices };
  }
}
