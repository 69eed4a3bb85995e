import type { ComponentChildren } from 'preact';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { HeroBean } from '@/protocol';
import { Column, Label } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';

/** The content of a list's row: a hero's face, name and level, and then the children. */
export function HeroLine({ hero, children }: { hero: HeroBean; children?: ComponentChildren }) {
  return (
    <>
      <HeroPortrait hero={hero} size={100} />
      <Column grow gap={2}>
        <HeroName hero={hero} size="large" truncate />
        <Label tone="dim" size="small">
          {HeroInfo.instance.getLv(hero.level)}
        </Label>
      </Column>
      {children}
    </>
  );
}
