import type { ComponentChildren } from 'preact';
import { Scroll } from '@/ui';
import css from './Fanfare.module.css';

/** Good news on a band across the stage, under turning rays. Give the keyboard a button beside it. */
export function Fanfare(props: { heading: string; onClick?: () => void; children: ComponentChildren }) {
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button beside it serves the keyboard
    <div class={css.banner} role="dialog" aria-label={props.heading} onClick={props.onClick}>
      <div class={css.rays} />
      <h2 class={css.heading}>{props.heading}</h2>
      <Scroll class={css.band}>{props.children}</Scroll>
    </div>
  );
}
