/*
 * Opens the arena page and keeps the figures that go with it. The price arrives with the snapshot,
 * while the brackets are fetched anew at each opening; until then they are 0 and an empty list.
 */
import { Player } from '@/game/player/Player';
import { AwardManager, type RewardLine } from '@/game/rewards/AwardManager';
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { request } from '@/net';
import { type AthleticItem, OpenFunctionId, present } from '@/protocol';
import { bracketOf } from '@/rules/arena/brackets';
import { ask, openView, PanelConst } from '@/ui';

/** The way into the arena, and its prices and rewards. */
export class ArenaViewManager {
  static readonly instance = new ArenaViewManager();

  private readonly addAthleTimesGold = playerState(0);
  private readonly rankitemlist = playerState<readonly AthleticItem[]>([]);

  init() {
    onSnapshot(this, ({ addAthleTimesGold }) => {
      this.addAthleTimesGold.value = addAthleTimesGold;
    });
  }

  /** Asks for the reward brackets and then for the page. */
  openArenaMainView() {
    // While the arena is not open to the player, this ends without a request or a message.
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.arena)) return;
    ask(request.athletics_rankRule(), ({ ranklist }) => {
      // Stored before the page is requested, so that the brackets are in place when the view
      // opens.
      this.rankitemlist.value = present(ranklist);
      ask(request.athletics_pageInfo(), (page) => openView(PanelConst.ArenaMainView, page));
    });
  }

  /** The price of one more challenge. */
  getAddAthleTimesGold(): number {
    return this.addAthleTimesGold.value;
  }

  getranklist(): readonly AthleticItem[] {
    return this.rankitemlist.value;
  }

  getRewardsOfRank(rank: number): RewardLine[] {
    const bracket = bracketOf(this.getranklist(), rank);
    // A rank for which no bracket is found gives an empty list, never undefined.
    return bracket ? AwardManager.getAwardOfAthleticItem(bracket) : [];
  }
}
