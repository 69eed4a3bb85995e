import type { PushName, PushOf } from '@/protocol';
import { type Random, random } from '../../content/pipeline/random';
import { Agenda, type Appointment } from './Agenda';
import { Lord, type SavedLord } from './Lord';
import type { Site } from './Site';
import type { Slices } from './slices';

export type RealmKey = 'novice' | 'seasoned';

export interface SavedRealm {
  lastId: number;
  lords: SavedLord[];
  agenda: Appointment[];
  slices: Slices;
}

/** One game server's world. */
export class Realm {
  readonly lords: Lord[];
  readonly slices: Slices;
  readonly agenda: Agenda;
  readonly random: Random;
  /** Where its server listens on the loopback address. */
  port = 0;
  private lastId: number;

  constructor(
    readonly site: Site,
    readonly key: RealmKey,
    saved: SavedRealm = { lastId: 0, lords: [], agenda: [], slices: {} },
  ) {
    this.lastId = saved.lastId;
    this.slices = saved.slices;
    this.lords = saved.lords.map((lord) => new Lord(this, lord));
    this.agenda = new Agenda(this, saved.agenda);
    // The id is part of the seed so that a restart does not deal the same luck again.
    this.random = random(`${key} ${saved.lastId}`);
  }

  /** Whether new lords begin with every feature open, rather than with the tutorial. */
  get seasoned(): boolean {
    return this.key === 'seasoned';
  }

  get now(): number {
    return this.site.clock.now();
  }

  /** A number from 1 that nothing else in the realm has been given. */
  nextId(): number {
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

  /** Without an account he is a computer lord. */
  createLord({ name, account }: { name: string; account?: string }): Lord {
    const lord = new Lord(this, { id: this.nextId(), name, account, slices: {} });
    this.lords.push(lord);
    for (const area of this.site.areas) area.newLord?.(lord);
    return lord;
  }

  /** Pushes to every lord who is online, or to those of them whom `hears` picks. */
  broadcast<Name extends PushName>(name: Name, values?: Partial<PushOf<Name>>, hears?: (lord: Lord) => boolean): void {
    for (const lord of this.lords) if (lord.online && (hears?.(lord) ?? true)) lord.push(name, values);
  }

  toJSON(): SavedRealm {
    const lords = this.lords.map((lord) => lord.toJSON());
    return { lastId: this.lastId, lords, agenda: this.agenda.toJSON(), slices: this.slices };
  }
}
