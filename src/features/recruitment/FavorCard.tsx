import type { FavorHeroBean } from '@/game/favor/FavorHeroBean';
import { ProgressBar } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import type { Standing } from './FavorLedger';
import { giftWait } from './gifts';
import css from './recruitment.module.css';

/** A famous hero in the list: grey for as long as he takes no gift. */
export function FavorCard({ hero, standing }: { hero: FavorHeroBean; standing: Standing }) {
  const wait = giftWait(standing);
  return (
    <div class={css.card}>
      <HeroCard hero={hero} size={210} grey={wait !== undefined}>
        <ProgressBar width="100%" tone="red" label="好感" caption value={standing.favor} max={standing.limit} />
      </HeroCard>
      {wait && <span class={css.wait}>{wait}</span>}
    </div>
  );
}
