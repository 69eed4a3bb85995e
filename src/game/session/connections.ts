import { UserData } from '@/game/player/UserData';
import { ClientActionFactroy, gameNet, loginNet, request } from '@/net';
import { GameConst, settingAsInt } from '@/platform/GameConst';
import { eventType, type LoginInfoResponse, type VersionResponse } from '@/protocol';
import { ask, DialogCtrl } from '@/ui';
import { director } from './director';

/** What both servers check: the version prefix, then the protocol number. */
export const versionText = () => `${GameConst.version}${ClientActionFactroy.getProtocol()}`;

interface Entrance {
  /** The server's version is known; false if the player can go no further with his own. */
  mayEnter?(version: VersionResponse): boolean;
  onEntered(snapshot: LoginInfoResponse): void;
  onRefused(reply: VersionResponse | LoginInfoResponse): void;
}

const opening = {};

let lastAttempt = () => {};

/** Does what `enterGameServer` did last. */
export const enterAgain = () => lastAttempt();

/**
 * Connects to a game server, checks the version and logs the player in, behind the loading overlay. A later attempt takes
 * the place of this one.
 */
export function enterGameServer(address: string, entrance: Entrance): void {
  const { mayEnter, onEntered, onRefused } = entrance;
  const logIn = () => {
    const { accout, playerName, passToken, serverId } = UserData;
    const login = request.user_newLogin(accout, playerName, passToken, settingAsInt(GameConst.phoneType), serverId);
    ask(login, onEntered, onRefused);
  };
  const endWait = DialogCtrl.instance.wait();
  lastAttempt = () => enterGameServer(address, entrance);
  // Were both lost at once, there would be two prompts.
  loginNet.closeQuietly();
  gameNet.targetOff(opening);
  gameNet.once(
    eventType.onopen,
    () => {
      ask(request.user_version(versionText()), (version) => (mayEnter?.(version) ?? true) && logIn(), onRefused);
      endWait();
    },
    opening,
  );
  gameNet.connect(address);
}

/** Wanted closes: no prompt follows. */
export function closeConnections(): void {
  loginNet.closeQuietly();
  gameNet.closeQuietly();
}

/** Leaves the game server, as for switching accounts. */
export function returnToLogin(onRunning?: () => void): void {
  closeConnections();
  director.loadScene('Login', onRunning);
}
