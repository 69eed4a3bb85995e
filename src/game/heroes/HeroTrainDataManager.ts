import { onSnapshot } from '@/game/snapshot';
import { type ExpBookDataBean, present } from '@/protocol';

/** The experience that each kind of book gives. */
export class HeroTrainDataManager {
  static readonly instance = new HeroTrainDataManager();

  private books: ExpBookDataBean[] | undefined;

  init() {
    onSnapshot(this, ({ expBooks }) => {
      if (expBooks) this.books = present(expBooks);
    });
  }

  geteExpBookDataBean(): readonly ExpBookDataBean[] | undefined {
    return this.books;
  }
}
