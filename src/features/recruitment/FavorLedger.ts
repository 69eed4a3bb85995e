import { signal } from '@preact/signals';
import type { FavorHeroBean } from '@/game/favor/FavorHeroBean';
import { HeroFavorResponse, present, type SendHeroGiftResponse } from '@/protocol';
import { giftPrice } from '@/rules/heroes/giftPrice';

/** How the player stands with one famous hero. */
export interface Standing {
  readonly favor: number;
  /** The favour at which the hero joins. */
  readonly limit: number;
  /** When he takes the next gift, on the server's clock. */
  readonly unlockTime: number;
  /** How many players woo him. */
  readonly popularity: number;
  /** How often he has been won. */
  readonly gainCount: number;
}

/** The wooing as the server last told it, with all that has changed since. The list and its dialog share one. */
export class FavorLedger {
  private readonly info;
  private readonly changes = signal<ReadonlyMap<number, Partial<Standing>>>(new Map());

  constructor(info = HeroFavorResponse.create()) {
    this.info = signal(info);
  }

  /** Of the next gift, in gold. */
  get price(): number {
    const { gold, todayGiftCount } = this.info.value;
    return giftPrice(gold, todayGiftCount);
  }

  take(info: HeroFavorResponse) {
    this.info.value = info;
    this.changes.value = new Map();
  }

  standingWith(hero: Pick<FavorHeroBean, 'id' | 'quality'>): Standing {
    const info = this.info.value;
    const his = <Entry extends { id: number }>(entries: readonly (Entry | undefined)[] | undefined) =>
      entries?.findLast((entry) => entry?.id === hero.id);
    const rule = present(info.rules).find(({ quality }) => quality === hero.quality);
    return {
      favor: his(info.heroFavors)?.favor ?? 0,
      limit: his(info.heroFavorLimits)?.favorLimit ?? rule?.baseFavorLimit ?? 0,
      unlockTime: his(info.heroFavorCDs)?.unlockTime ?? 0,
      popularity: his(info.heroFavorPopularitys)?.popularity ?? 0,
      gainCount: his(info.heroFavorGainCounts)?.gainCount ?? 0,
      ...this.changes.value.get(hero.id),
    };
  }

  change(heroId: number, change: Partial<Standing>) {
    const changes = this.changes.value;
    this.changes.value = new Map(changes).set(heroId, { ...changes.get(heroId), ...change });
  }

  takeGift({ heroId, heroFavor, heroFavorLimit, heroFavorCD, todayGiftCount }: SendHeroGiftResponse) {
    this.info.value = HeroFavorResponse.create({ ...this.info.value, todayGiftCount });
    this.change(heroId, { favor: heroFavor, limit: heroFavorLimit, unlockTime: heroFavorCD });
  }

  /** The most favourable first, and among equals the best quality. */
  rank(heroes: readonly FavorHeroBean[]): FavorHeroBean[] {
    const favorOf = (hero: FavorHeroBean) => this.standingWith(hero).favor;
    return [...heroes].sort((a, b) => favorOf(b) - favorOf(a) || b.quality - a.quality);
  }
}
