import type { ComponentChildren, CSSProperties } from 'preact';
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

/** The game's name and a few lines over the dimmed title picture. */
export function TitleCard({ screen, picture, state, style, children }: TitleCardProps) {
  return (
    <>
      {picture && <img class={css.picture} src={picture} alt="" />}
      <div class={css.card} data-screen={screen} data-state={state} style={style}>
        <h1 class={css.name}>Wrenfold</h1>
        {children}
      </div>
    </>
  );
}
