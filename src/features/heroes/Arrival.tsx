import type { ComponentChildren } from 'preact';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import type { PicturedHero } from '@/widgets/heroes/HeroPortrait';
import css from './Arrival.module.css';
import { Showcase } from './Showcase';

/** A newcomer's card, which springs into the light. */
export function Arrival({ hero, children }: { hero: PicturedHero; children?: ComponentChildren }) {
  return (
    <Showcase quality={hero.quality ?? 0} class={css.stage} gap={24}>
      <HeroCard key={hero} hero={hero} size={380} hideLevel class={css.card} />
      {children}
    </Showcase>
  );
}
