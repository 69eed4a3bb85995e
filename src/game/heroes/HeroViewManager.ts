import { onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import {
  type CommonResponse,
  type HeroBean,
  HeroConstants,
  type HireHerosResponse,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const t = texts('ui-hero');
const IN_CAPTIVITY: readonly number[] = [HeroConstants.HERO_STATUS_MY_CAPTIVE, HeroConstants.HERO_STATUS_CAPTIVE];

/** The way into the tavern, the hire list as the last hire or refresh left it, and the release of captives. */
export class HeroViewManager {
  static readonly instance = new HeroViewManager();

  private heros: HeroBean[] = [];
  private refreshAt = 0;
  private isOpening = false;
  /** A reply does not name its captive, but replies come in the order of their requests. */
  private releasing: HeroBean[] = [];

  init() {
    // What was asked on a lost connection is never answered.
    onSnapshot(this, () => {
      this.releasing = [];
    });
    gameNet.on(
      NetConst.Hero_getHireHeros_Reader,
      replyHandler((offer) => this.show(offer)),
      this,
    );
    gameNet.on(NetConst.Hero_refreshHireHeros_Reader, (reply) => this.take(reply), this);
    gameNet.on(NetConst.Hero_hireHero_Reader, (reply) => this.take(reply), this);
    // Heard here because the prison closes with its last captive, which may be ahead of the reply.
    gameNet.on(NetConst.Hero_release_Reader, (reply) => this.tellRelease(reply), this);
  }

  /** Fetches the offer, then opens the tavern. */
  openTavern() {
    this.isOpening = true;
    DialogCtrl.instance.showLoading();
    request.hero_getHireHeros();
  }

  release(captive: HeroBean) {
    this.releasing.push(captive);
    request.hero_release(FieldData.instance.lastId.value, captive.id);
  }

  getHeros(): readonly HeroBean[] {
    return this.heros;
  }

  /** Seconds until there are new heroes to hire. */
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

  private tellRelease(reply: CommonResponse) {
    const name = this.releasing.shift()?.name;
    replyHandler(() => DialogCtrl.instance.showMsg(t('hero_capture.释放成功', { name })))(reply);
  }

  private take({ ok, heros, seconds }: HireHerosResponse) {
    if (ok !== OK_DEFAULT) return;
    this.heros = present(heros);
    this.refreshAt = serverNow() + seconds * SECOND_MS;
  }
}
