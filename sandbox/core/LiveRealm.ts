/*
 * Holds one realm: its lords, its agenda, its state and its source of luck. It can be rebuilt from
 * what `toJSON` returns, and time comes from the site's clock. Lords and appointments draw their
 * ids from the same counter, which is saved with the rest.
 */
import type { PushName, PushOf } from '@/protocol';
import { type Random, random } from '../../content/pipeline/random';
import type { Area } from './area';
import type { Lord, Realm, RealmKey, Site, Slices } from './entities';
import { type Appointment, LiveAgenda } from './LiveAgenda';
import { LiveLord, type SavedLord } from './LiveLord';

export interface SavedRealm {
  lastId: number;
  lords: SavedLord[];
  agenda: Appointment[];
  slices: Slices;
}

export class LiveRealm implements Realm {
  readonly lords: LiveLord[];
  readonly slices: Slices;
  readonly agenda: LiveAgenda;
  readonly random: Random;
  port = 0;
  private lastId: number;

  /**
   * The default is built anew for each call, so two fresh realms do not share their lists.
   */
  constructor(
    readonly site: Site,
    private readonly areas: readonly Area[],
    readonly key: RealmKey,
    saved: SavedRealm = { lastId: 0, lords: [], agenda: [], slices: {} },
  ) {
    this.lastId = saved.lastId;
    this.slices = saved.slices;
    this.lords = saved.lords.map((lord) => new LiveLord(this, lord));
    // The agenda comes after the lords whom its jobs may look up. Even an overdue job waits for a
    // timer, so none runs inside this constructor.
    this.agenda = new LiveAgenda(this, saved.agenda);
    // The id is part of the seed so that a restart does not deal the same luck again.
    this.random = random(`${key} ${saved.lastId}`);
  }

  get seasoned(): boolean {
    return this.key === 'seasoned';
  }

  get now(): number {
    return this.site.clock.now();
  }

  nextId(): number {
    // The first id is 1, so 0 is not given to anyone.
    return ++this.lastId;
  }

  lordById(id: number): Lord | undefined {
    return this.lords.find((lord) => lord.id === id);
  }

  lordByName(name: string): Lord | undefined {
    return this.lords.find((lord) => lord.name === name);
  }

  lordByAccount(account: string): Lord | undefined {
    return this.lords.find((lord) => lord.account === account);
  }

  createLord({ name, account }: { name: string; account?: string }): Lord {
    const lord = new LiveLord(this, { id: this.nextId(), name, account, slices: {} });
    // The lord joins the list before the areas' hooks run, so a hook can already find him by id or
    // name.
    this.lords.push(lord);
    for (const area of this.areas) area.newLord?.(lord);
    return lord;
  }

  broadcast<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>, hears?: (lord: Lord) => boolean): void {
    // Without `hears`, every lord who is online gets the push.
    for (const lord of this.lords) if (lord.online && (hears?.(lord) ?? true)) lord.push(name, values);
  }

  toJSON(): SavedRealm {
    const lords = this.lords.map((lord) => lord.toJSON());
    return { lastId: this.lastId, lords, agenda: this.agenda.toJSON(), slices: this.slices };
  }
}
