import { gameNet } from '@/net';
import { type LoginInfoResponse, NetConst, type PlayerInfoBean } from '@/protocol';

declare module '@/net/events' {
  interface ClientEvents {
    otherPlayer: undefined;
  }
}

/** A login reply that holds a player's whole starting state. */
export type Snapshot = LoginInfoResponse & { playerInfo: PlayerInfoBean };

export function hasPlayer(reply: LoginInfoResponse): reply is Snapshot {
  return !reply.needCreatePlayer && reply.playerInfo !== undefined;
}

/** Hears every login that succeeded with a player, the silent one after a lost connection included. */
export function onSnapshot(owner: object, handler: (snapshot: Snapshot) => void) {
  gameNet.follow(NetConst.User_newLogin_Reader, (reply) => hasPlayer(reply) && handler(reply), owner);
}

/** For state that no snapshot carries: it outlives a reconnect, but must not pass to the next account. */
export function onOtherPlayer(owner: object, reset: () => void) {
  gameNet.on('otherPlayer', reset, owner);
}

/** Before a connection from the login scene: its pushes may come ahead of the login reply, and must outlast it. */
export function forgetPlayer() {
  gameNet.emit('otherPlayer');
}
