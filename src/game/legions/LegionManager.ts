import { playerState } from '@/game/state/playerState';
import { serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import { type LegionBean, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl, openView, PanelConst } from '@/ui';

const t = texts('ui_legion');
const SEARCH_PAUSE_MS = 30_000;

/** The replies that bring the player's legion anew. */
const NEWS = [
  NetConst.Legion_myLegion_Reader,
  NetConst.Legion_changeName_Reader,
  NetConst.Legion_changeAnnounce_Reader,
  NetConst.Legion_buy_Reader,
  NetConst.Legion_donate_Reader,
  NetConst.Legion_addMemeberLimit_Reader,
] as const;

/** Those that only tell of its members. */
const NEW_MEMBERS = [
  NetConst.Legion_acceptApply_Reader,
  NetConst.Legion_kick_Reader,
  NetConst.Legion_transferLeader_Reader,
] as const;

/** The player's legion, and the pause between two searches among the others. */
export class LegionManager {
  static readonly instance = new LegionManager();

  private readonly myLegionBean = playerState<LegionBean | undefined>(undefined);
  private readonly searchTime = playerState(0);

  init() {
    for (const event of NEWS) gameNet.follow(event, ({ legion }) => this.take(legion), this);
    for (const event of NEW_MEMBERS) gameNet.follow(event, () => request.legion_myLegion(), this);
  }

  getMyLegionBean(): LegionBean | undefined {
    return this.myLegionBean.value;
  }

  openLegion() {
    ask(request.legion_myLegion(), () => openView(PanelConst.SelfLegionInfoView));
  }

  /** False, with a word to the player, if any list has searched within the last half minute. */
  maySearch(): boolean {
    const now = serverNow();
    const isRested = now - this.searchTime.value > SEARCH_PAUSE_MS;
    if (isRested) this.searchTime.value = now;
    else DialogCtrl.instance.showMsg(t('legion_list.搜索军团太快错误提示'));
    return isRested;
  }

  private take(legion: LegionBean | undefined) {
    if (legion) this.myLegionBean.value = legion;
  }
}
