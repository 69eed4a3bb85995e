import { questNavigation } from '@/game/navigation';
import { Player } from '@/game/player/Player';
import { gameNet } from '@/net';
import { eventType } from '@/protocol';
import { ROUTES } from './routes';

/** Takes the player to the place where a goal is reached. */
export class QuestGPSManager {
  static readonly instance = new QuestGPSManager();

  init() {
    questNavigation.fill(this);
  }

  /** `mid` is a `GPSType`; one that is unknown leads nowhere. */
  GPS(mid: number, gid: number) {
    const route = ROUTES[mid];
    if (route && (!route.feature || Player.instance.IsFunctionalOpenOfid(route.feature))) route.go(gid);
    gameNet.emit(eventType.setFastMissionArrow);
  }
}
