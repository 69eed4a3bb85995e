/*
 * Fetches the first page of the player, hero, nation and legion rankings and keeps each in a
 * signal of its own. All requests go out together, but only the player ranking's answer opens the
 * view, so a reader must cope with the other boards being absent or still holding an earlier page.
 */
import type { Signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { playerState } from '@/game/state/playerState';
import { request } from '@/net';
import {
  OpenFunctionId,
  type PlayerInfoBean,
  present,
  RankConstants,
  type RankHeroBean,
  type RankLegionBean,
  type RankNationBean,
} from '@/protocol';
import { ask, askQuietly, openView, PanelConst } from '@/ui';

const PAGE_SIZE = 30;
const NATION_PAGE_SIZE = 20;

/** Absent until it is known. */
type Board<Line> = Signal<readonly Line[] | undefined>;

/** The rankings, but for merit and honour, which are told with the nation's titles. */
export class RankViewManager {
  static readonly instance = new RankViewManager();

  readonly playerBeans: Board<PlayerInfoBean> = playerState(undefined);
  readonly heroBeans: Board<RankHeroBean> = playerState(undefined);
  readonly nationBeans: Board<RankNationBean> = playerState(undefined);
  readonly legionBeans: Board<RankLegionBean> = playerState(undefined);

  /** Fetches the first page of every ranking, if the player has unlocked them. */
  openRankings() {
    // A locked feature ends the call without a request or a message.
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.rank)) return;
    const { PLAYER_RANK_TYPE_LV, HERO_RANK_TYPE_LE, NATION_RANK_TYPE_MEMBER, WORLD_LEGION_TYPE } = RankConstants;
    // The answer is not used here.
    askQuietly(request.title_titleInfo());
    ask(request.rank_getPlayerRank('', 1, PAGE_SIZE, PLAYER_RANK_TYPE_LV), ({ beans }) => {
      // Stored before the view opens, so its first rendering already has the players.
      this.playerBeans.value = present(beans);
      openView(PanelConst.RankView);
    });
    // This and the two below fill their boards whenever they arrive, in any order, before or after
    // the view opens.
    askQuietly(request.rank_getHeroRank('', 1, PAGE_SIZE, HERO_RANK_TYPE_LE, false), ({ beans }) => {
      this.heroBeans.value = present(beans);
    });
    askQuietly(request.rank_getNationRank('', 1, NATION_PAGE_SIZE, NATION_RANK_TYPE_MEMBER), ({ beans }) => {
      this.nationBeans.value = present(beans);
    });
    // Unlike the calls above, this one takes the type first, then the page and its size.
    askQuietly(request.rank_getLegionRankPage(WORLD_LEGION_TYPE, 1, PAGE_SIZE), ({ beans }) => {
      this.legionBeans.value = present(beans);
    });
  }
}
