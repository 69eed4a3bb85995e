import { gameNet } from '@/net';
import { type LoginInfoResponse, NetConst, OK_DEFAULT, type PlayerInfoBean } from '@/protocol';
import { UserData } from './player/UserData';

/** A login reply that holds a player's whole starting state. */
export type Snapshot = LoginInfoResponse & { playerInfo: PlayerInfoBean };

export function hasPlayer(reply: LoginInfoResponse): reply is Snapshot {
  return reply.ok === OK_DEFAULT && !reply.needCreatePlayer && reply.playerInfo !== undefined;
}

/** Hears every login that succeeded with a player, the silent one after a lost connection included. */
export function onSnapshot(owner: object, handler: (snapshot: Snapshot) => void) {
  gameNet.on(
    NetConst.User_newLogin_Reader,
    (reply) => {
      if (hasPlayer(reply)) handler(reply);
    },
    owner,
  );
}

/** For state that no snapshot carries: it outlives a reconnect, but must not pass to the next account. */
export function onOtherPlayer(owner: object, reset: () => void) {
  let last: string | undefined;
  onSnapshot(owner, ({ playerInfo }) => {
    // Each server numbers its own players.
    const identity = `${UserData.serverId}/${playerInfo.playerId}`;
    if (identity !== last) reset();
    last = identity;
  });
}
