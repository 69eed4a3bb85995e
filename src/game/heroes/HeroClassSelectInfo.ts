import type { HeroBean } from '@/protocol';

/** Tells `HeroClassSelectView` whom to list for some place, and what a pick does. */
export interface HeroClassSelectInfo {
  /** In the order of display. */
  getHeroList(): HeroBean[];
  /** Whether this hero holds the place now. */
  IsHero(hero: HeroBean): boolean;
  /** The label of the holder's button. */
  getB1(): string;
  /** The label of everyone else's button. */
  getB2(): string;
  setHeroListSelected(hero: HeroBean): void;
}
