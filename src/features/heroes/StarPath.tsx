import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import type { Markup } from '@/rules/text';
import { Button, classes, Heading, Label, Plate, RichText, Row } from '@/ui';
import { starLevels, TierStar } from '@/widgets/heroes/TierStars';
import css from './StarPath.module.css';
import { t } from './wording';

interface StarPathProps {
  title: string;
  count: number;
  captions?: readonly string[];
  /** What a star is worth after so many steps. One that is still dark shows what its first will give. */
  gain: (steps: number) => Markup | string;
  /** Stands beside the title. */
  children?: ComponentChildren;
}

/** The five stars of a hero's hones or ranks, with the one that comes next in the light. */
export function StarPath({ title, count, captions, gain, children }: StarPathProps) {
  const [gainsShown, showGains] = useState(true);
  const levels = starLevels(count);
  return (
    <Plate>
      <Row>
        <Heading grow>{title}</Heading>
        {children}
        <Button name="btn_show" kind="dark" size="small" onClick={() => showGains(!gainsShown)}>
          {t(gainsShown ? 'hero.隐藏' : 'hero.显示')}
        </Button>
      </Row>
      <div class={css.path} data-anchor="stars">
        {levels.map((level, star) => (
          <div key={star} class={css.step} data-row={star}>
            <span class={classes(css.socket, star === count % levels.length && css.next)}>
              <TierStar level={level} size={88} />
            </span>
            {captions && (
              <Label title size="large" tone="gold">
                {captions[star]}
              </Label>
            )}
            <RichText size="small" class={classes(!gainsShown && css.hidden)} text={gain(Math.max(level, 1))} />
          </div>
        ))}
      </div>
    </Plate>
  );
}
