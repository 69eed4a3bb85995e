import type { HeroBean } from '@/protocol';
import { Label, Window } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { Showcase } from './Showcase';

interface LimitReachedProps {
  title: string;
  hero: HeroBean;
  text: string;
  onClose: () => void;
}

/** What is left of a screen once a push has taken its hero past the last step, which may come after the reply. */
export function LimitReached({ title, hero, text, onClose }: LimitReachedProps) {
  return (
    <Window title={title} size="small" onClose={onClose}>
      <Showcase quality={hero.quality} gap={24} padding={48}>
        <HeroCard hero={hero} size={380} hideLevel />
        <Label tone="gold" outlined>
          {text}
        </Label>
      </Showcase>
    </Window>
  );
}
