import css from './Proclamation.module.css';

/** Stamps a battle's outcome on a map, and fades within two seconds. */
export function Proclamation({ win }: { win: boolean }) {
  return <div class={win ? css.won : css.lost}>{win ? '胜利' : '失败'}</div>;
}
