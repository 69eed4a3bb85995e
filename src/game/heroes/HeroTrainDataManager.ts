/*
 * Holds the experience books named by the server's snapshot, for screens to read through the
 * getter.
 */
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { type ExpBookDataBean, present } from '@/protocol';

/** The experience that each kind of book gives. */
export class HeroTrainDataManager {
  static readonly instance = new HeroTrainDataManager();

  private readonly books = playerState<readonly ExpBookDataBean[] | undefined>(undefined);

  init() {
    // A snapshot that names no books leaves the held list as it is.
    onSnapshot(this, ({ expBooks }) => {
      if (expBooks) this.books.value = present(expBooks);
    });
  }

  geteExpBookDataBean(): readonly ExpBookDataBean[] | undefined {
    return this.books.value;
  }
}
