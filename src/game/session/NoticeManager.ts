import { signal } from '@preact/signals';
import { loginNet } from '@/net';
import { type LoginActivityPageBean, type LoginActivityResponse, NetConst, OK_DEFAULT, present } from '@/protocol';
import { DialogCtrl, toastRefusal } from '@/ui';

/** Keeps the operator's notices for the whole run: the login connection that brought them is closed in the game. */
export class NoticeManager {
  static readonly instance = new NoticeManager();

  private readonly loginactivity = signal<readonly LoginActivityPageBean[]>([]);

  init(): void {
    loginNet.on(NetConst.Plat_getActivityPages_Reader, (reply) => this.onPlat_getActivityPages(reply), this);
  }

  /** The pages, by ascending id. */
  getloginactivity(): readonly LoginActivityPageBean[] {
    return this.loginactivity.value;
  }

  private onPlat_getActivityPages(reply: LoginActivityResponse): void {
    DialogCtrl.instance.removeLoading();
    if (reply.ok === OK_DEFAULT)
      this.loginactivity.value = present(reply.activityPages).toSorted((a, b) => a.id - b.id);
    else toastRefusal(reply);
  }
}
