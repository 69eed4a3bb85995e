import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { type NamedHeroTipBean, NetConst, present } from '@/protocol';
import { ask, openView, PanelConst } from '@/ui';

/** Whether the activities have something for the player, and the way to them. */
export class FuncViewManager {
  static readonly instance = new FuncViewManager();

  private readonly activityFinished = playerState(false);
  private readonly namedHeroBeans = playerState<NamedHeroTipBean[] | undefined>(undefined);

  init() {
    onSnapshot(this, ({ hasFinishedActivity }) => (this.activityFinished.value = hasFinishedActivity));
    gameNet.on(NetConst.ActivityUpdate, ({ hasFinished }) => (this.activityFinished.value = hasFinished), this);
    gameNet.follow(NetConst.Hero_heroTips_Reader, ({ tips }) => (this.namedHeroBeans.value = present(tips)), this);
  }

  /** Whether some activity has a reward waiting. */
  getActivityFinished(): boolean {
    return this.activityFinished.value;
  }

  /** Where the famous heroes show up; absent until the server has told. */
  getNamedHeroBeans(): NamedHeroTipBean[] | undefined {
    return this.namedHeroBeans.value;
  }

  /** Opens the activities on the one with this id, or else on the famous heroes. */
  openActivity(gid: number) {
    ask(request.quest_activityList(), ({ activities }) =>
      openView(PanelConst.ActivityView, { bean: present(activities), gid }),
    );
  }
}
