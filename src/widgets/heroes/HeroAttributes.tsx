import { ATTRIBUTE_NAMES, ATTRIBUTES, type Attribute, type Attributes } from '@/rules/heroes/attributes';
import { HeroPropertyDrawSix } from '@/rules/heroes/HeroPropertyDrawSix';
import { type BoxProps, box, Glyph, Label, ProgressBar } from '@/ui';
import css from './HeroAttributes.module.css';

export const ATTRIBUTE_ICONS: Record<Attribute, string> = {
  power: 'sword',
  manage: 'banner',
  intelli: 'fan',
  glamour: 'lantern',
  politics: 'scales',
};

interface HeroAttributesProps extends BoxProps {
  /** A hero's record gives his base values; `attributeTotals(hero, …)` those with points and equipment. */
  values: Attributes;
  /** Written in green after each value. */
  additions?: Attributes;
  /** What fills a bar; the radar's maximum when absent. */
  scale?: number;
}

/** The five attributes, one under the other, each with a bar. */
export function HeroAttributes({
  values,
  additions,
  scale = HeroPropertyDrawSix.Power_Max,
  ...props
}: HeroAttributesProps) {
  return (
    <div {...box(props, css.attributes)}>
      {ATTRIBUTES.map((attribute, row) => (
        <div key={attribute} class={css.line} data-row={row}>
          <Glyph icon={ATTRIBUTE_ICONS[attribute]} size={32} tone="gold" />
          <Label tone="dim">{ATTRIBUTE_NAMES[attribute]}</Label>
          <ProgressBar
            class={css.bar}
            value={values[attribute]}
            max={scale}
            tone="gold"
            label={ATTRIBUTE_NAMES[attribute]}
          />
          <Label bold align="right">
            {values[attribute]}
          </Label>
          {additions && <Label tone="green" size="small">{`(+${additions[attribute]})`}</Label>}
        </div>
      ))}
    </div>
  );
}
