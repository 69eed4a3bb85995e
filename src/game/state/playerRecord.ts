import { signal } from '@preact/signals';
import { PlayerInfoBean } from '@/protocol';

/** The player's record, blank before the first login. `Player` writes it; it stands apart for those that `Player` needs. */
export const playerRecord = signal(PlayerInfoBean.create({}));
