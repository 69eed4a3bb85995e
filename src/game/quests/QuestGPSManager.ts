import { questNavigation } from '@/game/navigation';
import { Player } from '@/game/player/Player';
import { gameNet } from '@/net';
import { eventType } from '@/protocol';
import { screens } from '@/ui';
import { ROUTES, type Route } from './routes';

/** Answers every "go there" button of the game. */
export class QuestGPSManager {
  static readonly instance = new QuestGPSManager();

  init() {
    questNavigation.fill(this);
  }

  /** `mid` is a `GPSType`; one that is unknown leads nowhere. */
  GPS(mid: number, gid: number) {
    const { feature, screen, go }: Partial<Route> = ROUTES[mid] ?? {};
    if (!feature || Player.instance.IsFunctionalOpenOfid(feature)) {
      screens.closeAll(screen);
      go?.(gid);
    }
    gameNet.emit(eventType.setFastMissionArrow);
  }
}
