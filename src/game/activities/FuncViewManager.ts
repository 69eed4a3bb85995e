import { signal } from '@preact/signals';
import { onSnapshot } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { NetConst } from '@/protocol';
import { DialogCtrl } from '@/ui';

/** The activities: whether one has a reward waiting, and which of them the screen opens on. */
export class FuncViewManager {
  static readonly instance = new FuncViewManager();

  gid = 0;
  private readonly activityFinished = signal(false);

  init() {
    onSnapshot(this, ({ hasFinishedActivity }) => (this.activityFinished.value = hasFinishedActivity));
    gameNet.on(NetConst.ActivityUpdate, ({ hasFinished }) => (this.activityFinished.value = hasFinished), this);
  }

  getActivityFinished(): boolean {
    return this.activityFinished.value;
  }

  setgid(gid: number) {
    this.gid = gid;
  }

  /** Fetches the activities; the reply opens the screen on this one. */
  openActivity(gid: number) {
    DialogCtrl.instance.showLoading();
    this.setgid(gid);
    request.quest_activityList();
  }
}
