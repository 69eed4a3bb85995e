import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { HeroBean } from '@/protocol';
import { Label, type TextStyleProps } from '@/ui';

interface HeroNameProps extends TextStyleProps {
  hero: Partial<Pick<HeroBean, 'name' | 'quality' | 'rebirthCount'>>;
  /** Adds the count of rebirths: "赵云+2". */
  rebirth?: boolean;
}

/** A hero's name in the colour of his quality, which wants a dark ground. */
export function HeroName({ hero, rebirth, ...style }: HeroNameProps) {
  const info = HeroInfo.instance;
  return (
    <Label color={info.getNameColor(hero.quality ?? 0)} bold={!style.title} {...style}>
      {rebirth ? info.getNameWithRebirth(hero) : hero.name}
    </Label>
  );
}
