import { FieldData } from '@/game/state/FieldData';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { gameNet } from '@/net';
import { type HeroBean, HeroConstants, type HireHerosResponse, NetConst, OK_DEFAULT, present } from '@/protocol';
import { SECOND_MS } from '@/rules/time';

const IN_CAPTIVITY: readonly number[] = [HeroConstants.HERO_STATUS_MY_CAPTIVE, HeroConstants.HERO_STATUS_CAPTIVE];

/** The hire list as the last hire or refresh left it. */
export class HeroViewManager {
  static readonly instance = new HeroViewManager();

  private heros: HeroBean[] = [];
  private refreshAt = 0;

  init() {
    gameNet.on(NetConst.Hero_refreshHireHeros_Reader, (reply) => this.take(reply), this);
    gameNet.on(NetConst.Hero_hireHero_Reader, (reply) => this.take(reply), this);
  }

  getHeros(): readonly HeroBean[] {
    return this.heros;
  }

  /** The seconds until the server renews the list. */
  getRefreshTime(): number {
    return secondsUntil(this.refreshAt);
  }

  checkCanTrainHero(): boolean {
    const heroes = FieldData.instance.fields.value.flatMap((fief) => present(fief.heros));
    return heroes.some(({ status }) => !IN_CAPTIVITY.includes(status));
  }

  private take({ ok, heros, seconds }: HireHerosResponse) {
    if (ok !== OK_DEFAULT) return;
    this.heros = present(heros);
    this.refreshAt = serverNow() + seconds * SECOND_MS;
  }
}
