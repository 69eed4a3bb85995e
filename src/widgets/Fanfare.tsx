import type { ComponentChildren } from 'preact';
import { isOnControl, Scroll } from '@/ui';
import css from './Fanfare.module.css';
import { Sunburst } from './Sunburst';

export const FanfareTitle = ({ children }: { children: string }) => <h2 class={css.heading}>{children}</h2>;

/** Good news on a band across the stage, under turning rays. Give the keyboard a button beside it. */
export function Fanfare(props: { heading: string; onClick?: () => void; children: ComponentChildren }) {
  const tap = ({ target }: MouseEvent) => {
    if (!isOnControl(target)) props.onClick?.();
  };
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button beside it serves the keyboard
    <div class={css.banner} role="dialog" aria-label={props.heading} onClick={tap}>
      <Sunburst class={css.rays} />
      <FanfareTitle>{props.heading}</FanfareTitle>
      <Scroll class={css.band}>{props.children}</Scroll>
    </div>
  );
}
