import { Player } from '@/game/player/Player';
import { AwardManager, type RewardLine } from '@/game/rewards/AwardManager';
import { onSnapshot } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import {
  type AthleticItem,
  type AthleticRanksItemResponse,
  NetConst,
  OK_DEFAULT,
  OpenFunctionId,
  present,
} from '@/protocol';
import { bracketOf } from '@/rules/arena/brackets';
import { DialogCtrl, openView, PanelConst, replyHandler, toastRefusal } from '@/ui';

/** The way into the arena, and its prices and rewards. */
export class ArenaViewManager {
  static readonly instance = new ArenaViewManager();

  private addAthleTimesGold = 0;
  private rankitemlist: readonly AthleticItem[] = [];

  init() {
    onSnapshot(this, ({ addAthleTimesGold }) => {
      this.addAthleTimesGold = addAthleTimesGold;
    });
    gameNet.on(NetConst.Athletics_rankRule_Reader, (reply) => this.takeBrackets(reply), this);
    gameNet.on(
      NetConst.Athletics_pageInfo_Reader,
      replyHandler((page) => openView(PanelConst.ArenaMainView, page)),
      this,
    );
  }

  /** Asks for the reward brackets and then for the page, whose reply opens the screen. */
  openArenaMainView() {
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.arena)) return;
    DialogCtrl.instance.showLoading();
    request.athletics_rankRule();
  }

  /** The price of one more challenge. */
  getAddAthleTimesGold(): number {
    return this.addAthleTimesGold;
  }

  getranklist(): readonly AthleticItem[] {
    return this.rankitemlist;
  }

  getRewardsOfRank(rank: number): RewardLine[] {
    const bracket = bracketOf(this.getranklist(), rank);
    return bracket ? AwardManager.getAwardOfAthleticItem(bracket) : [];
  }

  private takeBrackets(reply: AthleticRanksItemResponse) {
    if (reply.ok === OK_DEFAULT) {
      this.rankitemlist = present(reply.ranklist);
      request.athletics_pageInfo();
    } else {
      DialogCtrl.instance.removeLoading();
      toastRefusal(reply);
    }
  }
}
