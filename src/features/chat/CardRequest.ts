import { request } from '@/net';
import { PlayerConstants, type PlayerInfoBean, type PlayerInfoResponse } from '@/protocol';
import { DialogCtrl, openView, PanelConst, toastRefusal } from '@/ui';

/** Several screens hear the reply with a player's card; only the one that asked for it shows it. */
export class CardRequest {
  private questInfo = false;

  ask(playerName: string | undefined) {
    DialogCtrl.instance.showLoading();
    this.questInfo = true;
    request.user_getPlayerInfo(playerName);
  }

  show(playerInfo: PlayerInfoBean | undefined, isMyFriend: boolean) {
    if (!playerInfo || !this.questInfo) return;
    this.questInfo = false;
    openView(PanelConst.PlayerInfoView, { playerInfo, isMyFriend, relation: PlayerConstants.RELATION_FRIENDS });
  }

  refused(reply: PlayerInfoResponse) {
    this.questInfo = false;
    toastRefusal(reply);
  }
}
