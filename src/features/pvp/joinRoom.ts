/*
 * Sends the request to join a room, then opens the room from the response, or else the one given.
 */
import { request } from '@/net';
import type { PvpRoomBean } from '@/protocol';
import { ask, askQuietly, openView, PanelConst } from '@/ui';

export function joinRoom(room: PvpRoomBean, password = ''): void {
  const send = password ? ask : askQuietly;
  send(request.pvpBattle_joinPvpRoom(room.id, false, password), ({ rooms }) =>
    openView(PanelConst.PVPRoomInfoView, rooms?.[0] ?? room),
  );
}
