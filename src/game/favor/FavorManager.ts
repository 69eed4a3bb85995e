import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { type FavorFilterBean, NetConst } from '@/protocol';
import { ATTRIBUTES } from '@/rules/heroes/attributes';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { ask, openView, PanelConst } from '@/ui';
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
  private readonly onOffer = playerState<readonly FavorHeroBean[]>([]);

  init() {
    this.templates = (JsonLoad.instance.getData('herodata') ?? []).map(favorHeroFrom);
    gameNet.follow(
      NetConst.Herofavor_getHeroFavorInfo_Reader,
      ({ filter }) => {
        this.onOffer.value = this.templates.filter((hero) => !filter || isOnOffer(hero, filter));
      },
      this,
    );
  }

  /** Fetches what is on offer, then opens the list. */
  openFavors() {
    ask(request.heroFavor_getHeroFavorInfo(), (res) => openView(PanelConst.FavorView, { res }));
  }

  /** Those on offer. */
  getAllHero(): readonly FavorHeroBean[] {
    return this.onOffer.value;
  }

  /** Any famous hero, on offer or not. */
  getHero(name: string | undefined): FavorHeroBean | undefined {
    return this.templates.find((hero) => hero.name === name);
  }
}
