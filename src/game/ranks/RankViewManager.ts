import { type Signal, signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { onOtherPlayer } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import {
  type ControllerResponse,
  NetConst,
  OpenFunctionId,
  type PlayerInfoBean,
  present,
  RankConstants,
  type RankHeroBean,
  type RankLegionBean,
  type RankNationBean,
} from '@/protocol';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const PAGE_SIZE = 30;
const NATION_PAGE_SIZE = 20;

/** The handler of a ranking's reply. */
function fill<Row>(board: Signal<readonly Row[]>, filled?: () => void) {
  return replyHandler<ControllerResponse & { beans?: (Row | undefined)[] }>(({ beans }) => {
    board.value = present(beans);
    filled?.();
  });
}

/** The rankings, and the tab on which their screen opens. */
export class RankViewManager {
  static readonly instance = new RankViewManager();

  readonly playerBeans = signal<readonly PlayerInfoBean[]>([]);
  readonly heroBeans = signal<readonly RankHeroBean[]>([]);
  readonly nationBeans = signal<readonly RankNationBean[]>([]);
  readonly legionBeans = signal<readonly RankLegionBean[]>([]);
  private requestType = 0;

  init() {
    onOtherPlayer(this, () => {
      for (const board of [this.playerBeans, this.heroBeans, this.nationBeans, this.legionBeans]) board.value = [];
    });
    const openScreen = () => openView(PanelConst.RankView);
    gameNet.on(NetConst.Rank_getPlayerRank_Reader, fill(this.playerBeans, openScreen), this);
    gameNet.on(NetConst.Rank_getHeroRank_Reader, fill(this.heroBeans), this);
    gameNet.on(NetConst.Rank_getNationRank_Reader, fill(this.nationBeans), this);
    gameNet.on(NetConst.Rank_getLegionRankPage_Reader, fill(this.legionBeans), this);
  }

  setRequestType(tab: number) {
    this.requestType = tab;
  }

  getRequestType(): number {
    return this.requestType;
  }

  /** Fetches the first page of every ranking, if the player has unlocked them. */
  openRankings() {
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.rank)) return;
    DialogCtrl.instance.showLoading();
    this.setRequestType(0);
    request.title_titleInfo();
    request.rank_getPlayerRank('', 1, PAGE_SIZE, RankConstants.PLAYER_RANK_TYPE_LV);
    request.rank_getHeroRank('', 1, PAGE_SIZE, RankConstants.HERO_RANK_TYPE_LE, false);
    request.rank_getNationRank('', 1, NATION_PAGE_SIZE, RankConstants.NATION_RANK_TYPE_MEMBER);
    request.rank_getLegionRankPage(RankConstants.WORLD_LEGION_TYPE, 1, PAGE_SIZE);
  }
}
