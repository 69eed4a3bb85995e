import type { ComponentChildren } from 'preact';
import { type PlacedTraits, TRAIT_PLACES, traitText, traitTitle } from '@/game/heroes/traits';
import type { HeroSkillBean } from '@/protocol';
import { type BoxProps, box, Glyph, Label, Pressable, RichText } from '@/ui';
import css from './HeroTraits.module.css';

interface HeroTraitsProps extends BoxProps {
  /** From `placeTraits(hero.skills)`. */
  traits: PlacedTraits;
  /** Says what each trait does, in place of its name and level. An empty place is then left out. */
  described?: boolean;
  /** Stands at the end of a trait's line. */
  mark?: (trait: HeroSkillBean) => ComponentChildren;
  onSelect?: (trait: HeroSkillBean) => void;
}

/** A hero's five trait places, one under the other. */
export function HeroTraits({ traits, described, mark, onSelect, ...props }: HeroTraitsProps) {
  const line = ({ label, icon }: (typeof TRAIT_PLACES)[number], place: number) => {
    const trait = traits[place];
    if (described && !trait) return null;
    const content = (
      <>
        <Glyph icon={icon} size={34} tone="gold" />
        {described && trait ? (
          <RichText grow text={traitText(place, trait)} />
        ) : (
          <>
            <Label grow tone="dim">
              {label}
            </Label>
            <Label tone={trait ? 'gold' : 'dim'}>{trait ? traitTitle(trait) : '无'}</Label>
          </>
        )}
        {trait && mark?.(trait)}
      </>
    );
    return (
      <div key={place} class={css.place} data-row={place}>
        {trait && onSelect ? (
          <Pressable class={css.line} onClick={() => onSelect(trait)}>
            {content}
          </Pressable>
        ) : (
          <span class={css.line}>{content}</span>
        )}
      </div>
    );
  };
  return <div {...box(props, css.traits)}>{TRAIT_PLACES.map(line)}</div>;
}
