/*
 * Draws one hero on offer with his figures and his price in copper. The price function is shared
 * with the tavern's confirmation, so both quote the same sum.
 */
import { ResourceKeys } from '@/game/resources/ResourceKey';
import type { HeroBean } from '@/protocol';
import { FIGURE_NAMES } from '@/rules/heroes/attributes';
import { HeroLogic } from '@/rules/pricing/HeroLogic';
import { Cells, Label } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { CostLine } from '@/widgets/items/CostLine';

/**
 * Each entry is a key of both the hero and FIGURE_NAMES, and the order here is the order on the
 * card.
 */
const FIGURES = ['power', 'manage', 'intelli', 'politics', 'glamour', 'growth'] as const;
const NAME_COLOR = '#6a97d0';

/**
 * Rounds a fraction up: 1200.25 becomes 1201.
 */
export const hirePrice = (hero: HeroBean) => Math.ceil(HeroLogic.hireNeedCopper(hero));

/** A hero who waits to be hired. */
export function OfferCard({ hero, selected }: { hero: HeroBean; selected: boolean }) {
  return (
    <HeroCard hero={hero} size={312} selected={selected} hideLevel>
      <Cells columns={2} gap={10} padding={6} width="100%">
        {FIGURES.map((figure) => (
          <Label key={figure} tone={figure === 'growth' ? 'gold' : undefined}>
            <Label color={NAME_COLOR}>{FIGURE_NAMES[figure]}：</Label>
            {hero[figure]}
          </Label>
        ))}
      </Cells>
      <CostLine id={ResourceKeys.copper} amount={hirePrice(hero)} />
    </HeroCard>
  );
}
