import { HeroInfo } from '@/game/heroes/HeroInfo';
import { AssetConst } from '@/platform/AssetConst';
import { HeroConstants } from '@/protocol';
import { texts } from '@/rules/text';
import { Badge, box, classes, Picture, Pressable, type PressProps, qualityColor } from '@/ui';
import css from './HeroCard.module.css';
import { HeroName } from './HeroName';
import { JobEmblem, type PicturedHero } from './HeroPortrait';

const t = texts('ui-hero');

interface HeroCardProps extends PressProps {
  hero: PicturedHero;
  /** The width, 260 when absent. The picture is square; the name and the children stand below it. */
  size?: number;
  /** Adds the count of rebirths to the name. */
  rebirth?: boolean;
  hideLevel?: boolean;
}

/** A hero as a card to collect. Those of the best qualities gleam. With `onClick` it is a button. */
export function HeroCard({ hero, size = 260, rebirth, hideLevel, badge, grey, children, ...props }: HeroCardProps) {
  const { quality = 0, jobTroop, level } = hero;
  const grade = t.maybe(`hero_quality.${quality}`);
  const style = { '--size': `${size}px`, '--frame': qualityColor(quality), ...props.style };
  const look = classes(css.card, props.selected && css.selected, grey && css.grey);
  const content = (
    <>
      <span class={classes(css.art, quality >= HeroConstants.QUALITY_LEVEL_GOLD && css.gleam)}>
        <Picture src={AssetConst.getHeroUrl(hero.iconId)} class={css.picture} fit="cover" />
        {grade && <span class={css.grade}>{grade}</span>}
        {level && !hideLevel ? <span class={css.level}>{HeroInfo.instance.getLv(level)}</span> : null}
      </span>
      {jobTroop ? <JobEmblem jobTroop={jobTroop} class={css.job} /> : null}
      <HeroName name="txt_name" hero={hero} rebirth={rebirth} class={css.name} title truncate outlined />
      {children && <span class={css.details}>{children}</span>}
      <Badge value={badge} />
    </>
  );
  if (props.onClick) {
    return (
      <Pressable {...props} class={classes(look, props.class)} style={style}>
        {content}
      </Pressable>
    );
  }
  return (
    <span {...box({ ...props, style }, look)} data-surface="dark">
      {content}
    </span>
  );
}
