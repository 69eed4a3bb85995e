import { request } from '@/net';
import { ask } from '@/ui';

/**
 * Acts once the server has been heard, for a price that rises with each order: the last one may not have been answered yet,
 * and what it has changed is told first.
 */
export function afterNews(act: () => void): void {
  ask(request.user_serverTime(), act, act);
}
