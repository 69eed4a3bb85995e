import { signal } from '@preact/signals';
import { loginNet } from '@/net';
import { type LoginActivityPageBean, NetConst, present } from '@/protocol';

/** Keeps the operator's notices for the whole run: the login connection that brought them is closed in the game. */
export class NoticeManager {
  static readonly instance = new NoticeManager();

  private readonly loginactivity = signal<readonly LoginActivityPageBean[]>([]);

  init(): void {
    loginNet.follow(
      NetConst.Plat_getActivityPages_Reader,
      ({ activityPages }) => (this.loginactivity.value = present(activityPages).toSorted((a, b) => a.id - b.id)),
      this,
    );
  }

  /** The pages, by ascending id. */
  getloginactivity(): readonly LoginActivityPageBean[] {
    return this.loginactivity.value;
  }
}
