import { request } from '@/net';
import { ask } from '@/ui';

/**
 * Acts once the server has been heard, unless the player tires of waiting. For a price that rises with each order: the last
 * one may not have been answered yet, and what it has changed is told first.
 */
export function afterNews(act: () => void): void {
  const look = request.user_serverTime();
  const heard = () => void (look.isAbandoned || act());
  ask(look, heard, heard);
}
