import { signal } from '@preact/signals';
import { onOtherPlayer, onSnapshot } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { FunctionConstants, type NamedHeroTipBean, NetConst, present, type RouletteResponse } from '@/protocol';
import { DialogCtrl, ignoreRefusal, openView, PanelConst, replyHandler } from '@/ui';

export const WheelPage = { free: 0, gold: 1 } as const;
export type WheelPage = (typeof WheelPage)[keyof typeof WheelPage];

/** The activities and the wheels: opens their screens on the server's replies, at the page that was asked for. */
export class FuncViewManager {
  static readonly instance = new FuncViewManager();

  gid = 0;
  /** It may arrive before the wheels' screen has opened. */
  freeRouletteResponse: RouletteResponse | undefined;
  private index: WheelPage = WheelPage.free;
  private readonly activityFinished = signal(false);
  private readonly namedHeroBeans = signal<NamedHeroTipBean[]>([]);

  init() {
    onSnapshot(this, ({ hasFinishedActivity }) => (this.activityFinished.value = hasFinishedActivity));
    onOtherPlayer(this, () => (this.freeRouletteResponse = undefined));
    gameNet.on(NetConst.ActivityUpdate, ({ hasFinished }) => (this.activityFinished.value = hasFinished), this);
    gameNet.on(
      NetConst.Quest_activityList_Reader,
      replyHandler(({ activities }) => openView(PanelConst.ActivityView, { bean: present(activities), gid: this.gid })),
      this,
    );
    gameNet.on(
      NetConst.Hero_heroTips_Reader,
      replyHandler(({ tips }) => (this.namedHeroBeans.value = present(tips))),
      this,
    );
    gameNet.on(
      NetConst.Roulette_getRouletteItems_Reader,
      replyHandler((wheel) => openView(PanelConst.WheelMainView, wheel), ignoreRefusal),
      this,
    );
    gameNet.on(
      NetConst.Roulette_getRouletteFreeItems_Reader,
      replyHandler((wheel) => (this.freeRouletteResponse = wheel), ignoreRefusal),
      this,
    );
  }

  /** Whether some activity has a reward waiting. */
  getActivityFinished(): boolean {
    return this.activityFinished.value;
  }

  getNamedHeroBeans(): NamedHeroTipBean[] {
    return this.namedHeroBeans.value;
  }

  setgid(gid: number) {
    this.gid = gid;
  }

  setindex(page: WheelPage) {
    this.index = page;
  }

  getindex(): WheelPage {
    return this.index;
  }

  /** Fetches the activities; the reply opens the screen on this one. */
  openActivity(gid: number) {
    DialogCtrl.instance.showLoading();
    this.setgid(gid);
    request.quest_activityList();
  }

  /** Fetches both wheels; the first reply opens the screen on the wheel with this function id. */
  openWheel(functionId: string) {
    DialogCtrl.instance.showLoading();
    this.setindex(functionId === FunctionConstants.gratiswheel ? WheelPage.free : WheelPage.gold);
    request.roulette_getRouletteItems();
    request.roulette_getRouletteFreeItems();
  }
}
