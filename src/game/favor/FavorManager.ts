import { gameNet } from '@/net';
import { type FavorFilterBean, type HeroFavorResponse, NetConst } from '@/protocol';
import { ATTRIBUTES } from '@/rules/heroes/attributes';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { openView, PanelConst, replyHandler } from '@/ui';
import { type FavorHeroBean, favorHeroFrom } from './FavorHeroBean';

function isOnOffer(hero: FavorHeroBean, filter: FavorFilterBean): boolean {
  const figures = { ...hero, heroQuality: hero.quality };
  return ([...ATTRIBUTES, 'growth', 'heroQuality'] as const).every(
    (figure) => figures[figure] >= filter[`${figure}Min`] && figures[figure] <= filter[`${figure}Max`],
  );
}

/** The famous heroes, and which of them the server lets the player woo. */
export class FavorManager {
  static readonly instance = new FavorManager();

  private templates: readonly FavorHeroBean[] = [];
  private onOffer: readonly FavorHeroBean[] = [];

  init() {
    this.templates = (JsonLoad.instance.getData('herodata') ?? []).map(favorHeroFrom);
    gameNet.on(
      NetConst.Herofavor_getHeroFavorInfo_Reader,
      replyHandler((reply: HeroFavorResponse) => this.openList(reply)),
      this,
    );
  }

  /** Those on offer. */
  getAllHero(): readonly FavorHeroBean[] {
    return this.onOffer;
  }

  /** Any famous hero, on offer or not. */
  getHero(name: string | undefined): FavorHeroBean | undefined {
    return this.templates.find((hero) => hero.name === name);
  }

  private openList(res: HeroFavorResponse) {
    const { filter } = res;
    this.onOffer = this.templates.filter((hero) => !filter || isOnOffer(hero, filter));
    openView(PanelConst.FavorView, { res });
  }
}
