/*
 * Holds the hidden names as a set that each login may replace and that local changes edit in
 * between. Every change assigns a new set, because a signal notices a new value and not a change
 * inside the old one.
 */
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { type LoginInfoResponse, present } from '@/protocol';

/** The names whose chat the client hides. Changes made here are local: the next login brings the server's list. */
export class RelationManager {
  static readonly instance = new RelationManager();

  private readonly blackList = playerState<ReadonlySet<string>>(new Set());

  init() {
    onSnapshot(this, ({ blackList }) => this.updateBlackList(blackList));
  }

  updateBlackList(list: LoginInfoResponse['blackList']) {
    // Without a list the current names stay. Entries that have no name are dropped.
    if (list) this.blackList.value = new Set(present(list).flatMap((entry) => entry.playerName ?? []));
  }

  addToBlackList(name: string) {
    this.blackList.value = new Set(this.blackList.value).add(name);
  }

  removeFromBlackList(name: string) {
    this.blackList.value = new Set([...this.blackList.value].filter((blocked) => blocked !== name));
  }

  isInBlackList(name: string | undefined): boolean {
    return name !== undefined && this.blackList.value.has(name);
  }
}
