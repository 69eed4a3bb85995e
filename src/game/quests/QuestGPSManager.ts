import { questNavigation } from '@/game/navigation';
import { Player } from '@/game/player/Player';
import { gameNet } from '@/net';
import { eventType } from '@/protocol';
import { screens } from '@/ui';
import { ROUTES } from './routes';

/** Answers every "go there" button of the game. */
export class QuestGPSManager {
  static readonly instance = new QuestGPSManager();

  init() {
    questNavigation.fill(this);
  }

  /** `mid` is a `GPSType`; one that is unknown leads nowhere. */
  GPS(mid: number, gid: number) {
    const route = ROUTES[mid];
    if (route && (!route.feature || Player.instance.IsFunctionalOpenOfid(route.feature))) {
      screens.closeAll(route.screen);
      route.go(gid);
    }
    gameNet.emit(eventType.setFastMissionArrow);
  }
}
