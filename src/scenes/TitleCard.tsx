import type { ComponentChildren, CSSProperties } from 'preact';
import { Wordmark } from '@/widgets/Wordmark';
import css from './scenes.module.css';

interface TitleCardProps {
  /** The screen name of its anchors. */
  screen: string;
  picture: string | undefined;
  /** When "ready", the card fades away with the timing given in `style`. */
  state?: string;
  style?: CSSProperties;
  children: ComponentChildren;
}

/** The game's name and a few lines over the title picture. */
export function TitleCard({ screen, picture, state, style, children }: TitleCardProps) {
  return (
    <>
      {picture && <img class={css.picture} src={picture} alt="" />}
      <div class={css.card} data-screen={screen} data-state={state} style={style}>
        <Wordmark />
        <div class={css.lines}>{children}</div>
      </div>
    </>
  );
}
