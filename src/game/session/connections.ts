import { UserData } from '@/game/player/UserData';
import { ClientActionFactroy, gameNet, loginNet, request } from '@/net';
import { GameConst, settingAsInt } from '@/platform/GameConst';
import { director } from './director';

/** What both servers check: the version prefix, then the protocol number. */
export const versionText = () => `${GameConst.version}${ClientActionFactroy.getProtocol()}`;

export function requestGameLogin(): void {
  const { accout, playerName, passToken, serverId } = UserData;
  request.user_newLogin(accout, playerName, passToken, settingAsInt(GameConst.phoneType), serverId);
}

/** Wanted closes: no prompt follows. */
export function closeConnections(): void {
  loginNet.closeQuietly();
  gameNet.closeQuietly();
}

/** Leaves the game server, as for switching accounts. */
export function returnToLogin(): void {
  closeConnections();
  director.loadScene('Login');
}
