import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import { type HeroBean, HeroConstants, NetConst, present } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { ask, openView, PanelConst } from '@/ui';

const IN_CAPTIVITY: readonly number[] = [HeroConstants.HERO_STATUS_MY_CAPTIVE, HeroConstants.HERO_STATUS_CAPTIVE];

/** The heroes for hire. */
export class HeroViewManager {
  static readonly instance = new HeroViewManager();

  private readonly heros = playerState<readonly HeroBean[]>([]);
  /** When there are new heroes to hire, on the server's clock. */
  readonly refreshAt = playerState(0);

  init() {
    const { Hero_getHireHeros_Reader, Hero_refreshHireHeros_Reader, Hero_hireHero_Reader } = NetConst;
    for (const event of [Hero_getHireHeros_Reader, Hero_refreshHireHeros_Reader, Hero_hireHero_Reader]) {
      gameNet.follow(
        event,
        ({ heros, seconds }) => {
          this.heros.value = present(heros);
          // A second at the least, or a server that answers 0 would be asked without a pause.
          this.refreshAt.value = serverNow() + Math.max(seconds, 1) * SECOND_MS;
        },
        this,
      );
    }
  }

  /** Fetches the offer, then opens the tavern. */
  openTavern() {
    ask(request.hero_getHireHeros(), () => openView(PanelConst.HeroIncludingView));
  }

  getHeros(): readonly HeroBean[] {
    return this.heros.value;
  }

  /** Seconds until there are new heroes to hire. */
  getRefreshTime(): number {
    return secondsUntil(this.refreshAt.value);
  }

  checkCanTrainHero(): boolean {
    return FieldData.instance.allHeros.some(({ status }) => !IN_CAPTIVITY.includes(status));
  }
}
