import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { OpenFunctionId, RankConstants } from '@/protocol';
import { DialogCtrl } from '@/ui';

const PAGE_SIZE = 30;
const NATION_PAGE_SIZE = 20;

/** The rankings, and the tab on which their screen opens. */
export class RankViewManager {
  static readonly instance = new RankViewManager();

  private requestType = 0;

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
