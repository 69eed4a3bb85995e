import { playerState } from '@/game/state/playerState';
import { PlayerInfoBean } from '@/protocol';

/** The player's record, blank before the first login. `Player` writes it; it stands apart for those that `Player` needs. */
export const playerRecord = playerState(PlayerInfoBean.create({}));
