import { type BoxProps, box } from '@/ui';
import css from './TierStars.module.css';

const STARS = 5;
const TOP_VARIANT = 4;

/** A count is dealt out over five stars, from the left and round again. */
export function starLevels(count: number): number[] {
  return Array.from({ length: STARS }, (_, star) => Math.floor(count / STARS) + Number(star < count % STARS));
}

/** Empty at level 0, then bronze, silver, gold and crimson. */
export function TierStar({ level, size = 32 }: { level: number; size?: number }) {
  const variant = Math.min(level, TOP_VARIANT);
  return (
    <svg
      class={css.star}
      data-variant={variant}
      width={size}
      height={size}
      viewBox="-12 -12.6 24 24"
      aria-hidden="true"
    >
      <path class={css.body} d="M0-11.4 3.2-4.4 10.8-3.5 5.2 1.7 6.7 9.2 0 5.5-6.7 9.2-5.2 1.7-10.8-3.5-3.2-4.4Z" />
      <path
        class={css.facets}
        d="M0 0V-10.4L-2.9-4ZM0 0 9.9-3.2 2.9-4ZM0 0 6.1 8.4 4.7 1.5ZM0 0-6.1 8.4 0 5ZM0 0-9.9-3.2-4.7 1.5Z"
      />
    </svg>
  );
}

/** A hero's count of hones or of rank-ups. `size` is that of one star. */
export function TierStars({ count, size, ...props }: BoxProps & { count: number; size?: number }) {
  return (
    <span {...box(props, css.stars)} role="img" aria-label={`${count}星`}>
      {starLevels(count).map((level, star) => (
        <TierStar key={star} level={level} size={size} />
      ))}
    </span>
  );
}
