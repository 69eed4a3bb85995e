import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Label, Picture } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { type Conversion, nameOf, type Staple } from './conversions';
import css from './Scales.module.css';

function Pan({ staple, units }: { staple: Staple; units: number }) {
  return (
    <div class={css.pan}>
      <ResourceIcon id={ResourceKeys[staple]} size={128} />
      <Label size="large" tone="gold" bold outlined>{`${units} ${nameOf(staple)}`}</Label>
    </div>
  );
}

/** The rate of a conversion, weighed out on the stall's scales: what is paid lies on the left. */
export function Scales({ conversion: { paid, received, priceOf } }: { conversion: Conversion }) {
  return (
    <div class={css.stall} data-anchor="rate">
      <Picture path="market/stall" backdrop />
      <Pan key={paid} staple={paid} units={priceOf(1)} />
      <Pan key={received} staple={received} units={1} />
    </div>
  );
}
