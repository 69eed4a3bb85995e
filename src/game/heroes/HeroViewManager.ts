import { FieldData } from '@/game/state/FieldData';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import { type HeroBean, HeroConstants, type HireHerosResponse, NetConst, OK_DEFAULT, present } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const IN_CAPTIVITY: readonly number[] = [HeroConstants.HERO_STATUS_MY_CAPTIVE, HeroConstants.HERO_STATUS_CAPTIVE];

/** The way into the tavern, and the hire list as the last hire or refresh left it. */
export class HeroViewManager {
  static readonly instance = new HeroViewManager();

  private heros: HeroBean[] = [];
  private refreshAt = 0;
  private isOpening = false;

  init() {
    gameNet.on(
      NetConst.Hero_getHireHeros_Reader,
      replyHandler((offer) => this.show(offer)),
      this,
    );
    gameNet.on(NetConst.Hero_refreshHireHeros_Reader, (reply) => this.take(reply), this);
    gameNet.on(NetConst.Hero_hireHero_Reader, (reply) => this.take(reply), this);
  }

  /** Fetches the offer, then opens the tavern. */
  openTavern() {
    this.isOpening = true;
    DialogCtrl.instance.showLoading();
    request.hero_getHireHeros();
  }

  getHeros(): readonly HeroBean[] {
    return this.heros;
  }

  /** The seconds until the server renews the list. */
  getRefreshTime(): number {
    return secondsUntil(this.refreshAt);
  }

  checkCanTrainHero(): boolean {
    return FieldData.instance.allHeros.some(({ status }) => !IN_CAPTIVITY.includes(status));
  }

  private show(offer: HireHerosResponse) {
    // The tavern renews its offer by itself, and a late answer must not bring it back.
    if (this.isOpening) openView(PanelConst.HeroIncludingView, offer);
    this.isOpening = false;
  }

  private take({ ok, heros, seconds }: HireHerosResponse) {
    if (ok !== OK_DEFAULT) return;
    this.heros = present(heros);
    this.refreshAt = serverNow() + seconds * SECOND_MS;
  }
}
