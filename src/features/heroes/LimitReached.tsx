import type { HeroBean } from '@/protocol';
import { Label, Window } from '@/ui';
import { Arrival } from './Arrival';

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
      <Arrival hero={hero}>
        <Label tone="gold" outlined>
          {text}
        </Label>
      </Arrival>
    </Window>
  );
}
