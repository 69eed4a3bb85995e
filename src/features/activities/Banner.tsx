/*
 * Draws a backdrop picture with any children after it in one div, passing the layout props through
 * `box` with the banner's class.
 */
import type { ComponentChildren } from 'preact';
import { type BoxProps, box, Picture } from '@/ui';
import css from './activities.module.css';

/** A painting with its children laid over it. */
export function Banner({ src, children, ...place }: BoxProps & { src: string; children?: ComponentChildren }) {
  return (
    <div {...box(place, css.banner)}>
      <Picture src={src} backdrop class={css.painting} />
      {children}
    </div>
  );
}
