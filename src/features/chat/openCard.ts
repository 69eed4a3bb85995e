/*
 * Asks the server for a player by name and opens the card from the reply; a reply without a bean
 * opens nothing.
 */
import { request } from '@/net';
import { PlayerConstants } from '@/protocol';
import { ask, openView, PanelConst } from '@/ui';

/** Fetches another player's card. */
export function openCard(playerName: string | undefined, isFriend: (playerId: number) => boolean = () => false) {
  ask(request.user_getPlayerInfo(playerName), ({ bean: playerInfo }) => {
    if (!playerInfo) return;
    // Friendship is tested when the reply arrives, not at the click.
    const isMyFriend = isFriend(playerInfo.playerId);
    openView(PanelConst.PlayerInfoView, { playerInfo, isMyFriend, relation: PlayerConstants.RELATION_FRIENDS });
  });
}
