import { request } from '@/net';
import type { PvpRoomBean } from '@/protocol';
import { ask, openView, PanelConst } from '@/ui';

export function joinRoom(room: PvpRoomBean, password = ''): void {
  ask(request.pvpBattle_joinPvpRoom(room.id, false, password), ({ rooms }) =>
    openView(PanelConst.PVPRoomInfoView, rooms?.[0] ?? room),
  );
}
