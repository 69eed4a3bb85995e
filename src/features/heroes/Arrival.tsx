import type { ComponentChildren } from 'preact';
import { Backdrop, Picture, qualityColor, Row } from '@/ui';
import { FanfareTitle } from '@/widgets/Fanfare';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import type { PicturedHero } from '@/widgets/heroes/HeroPortrait';
import css from './Arrival.module.css';

interface ArrivalProps {
  heading: string;
  hero: PicturedHero;
  /** Stands between the card and the buttons. */
  note?: ComponentChildren;
  /** The buttons. */
  children: ComponentChildren;
}

/** A newcomer has the whole stage: his card springs into the light between two ranks of banners. */
export function Arrival({ heading, hero, note, children }: ArrivalProps) {
  return (
    <Backdrop name="bg_canvas">
      <div class={css.stage} role="dialog" aria-label={heading} style={{ '--light': qualityColor(hero.quality ?? 0) }}>
        <Picture path="heroes/muster" backdrop class={css.scenery} />
        <FanfareTitle>{heading}</FanfareTitle>
        <HeroCard key={hero} hero={hero} size={500} hideLevel class={css.card} />
        {note}
        <Row gap={40}>{children}</Row>
      </div>
    </Backdrop>
  );
}
