import type { ComponentChildren } from 'preact';
import { type BoxProps, box, classes } from './box';
import css from './ProgressBar.module.css';

interface ProgressBarProps extends BoxProps {
  value: number;
  /** 1 when absent; with 0 the bar is empty. */
  max?: number;
  /** What an action would add, drawn paler beyond the value. */
  gain?: number;
  /** Written on the bar; `true` writes "value/max". Without one the bar is thin. */
  caption?: ComponentChildren;
  tone?: 'green' | 'gold' | 'red' | 'blue';
  /** The accessible name. */
  label?: string;
}

export function ProgressBar(props: ProgressBarProps) {
  const { value, max = 1, gain = 0, tone = 'green' } = props;
  const percentOf = (amount: number) => (max > 0 && amount > 0 ? Math.min(amount / max, 1) * 100 : 0);
  const percent = percentOf(value);
  const caption = props.caption === true ? `${value}/${max}` : props.caption;
  const captioned = caption !== undefined && caption !== false;
  return (
    <span
      {...box(props, classes(css.bar, css[tone], captioned && css.tall))}
      role="progressbar"
      aria-label={props.label ?? '进度'}
      aria-valuenow={Math.round(percent)}
    >
      {gain > 0 && <span class={classes(css.fill, css.gain)} style={{ width: `${percentOf(value + gain)}%` }} />}
      <span class={css.fill} style={{ width: `${percent}%` }} />
      {captioned && <span class={css.caption}>{caption}</span>}
    </span>
  );
}
