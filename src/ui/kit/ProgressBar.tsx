import type { ComponentChildren } from 'preact';
import { type BoxProps, box, classes } from './box';
import css from './ProgressBar.module.css';

export interface ProgressBarProps extends BoxProps {
  value: number;
  /** 1 when absent; with 0 the bar is empty. */
  max?: number;
  /** Written on the bar; `true` writes "value/max". Without one the bar is thin. */
  caption?: ComponentChildren;
  tone?: 'green' | 'gold' | 'red' | 'blue';
  /** The accessible name. */
  label?: string;
}

export function ProgressBar(props: ProgressBarProps) {
  const { value, max = 1, tone = 'green' } = props;
  const percent = max > 0 && value > 0 ? Math.min(value / max, 1) * 100 : 0;
  const caption = props.caption === true ? `${value}/${max}` : props.caption;
  const captioned = caption !== undefined && caption !== false;
  return (
    <span
      {...box(props, classes(css.bar, css[tone], captioned && css.tall))}
      role="progressbar"
      aria-label={props.label ?? '进度'}
      aria-valuenow={Math.round(percent)}
    >
      <span class={css.fill} style={{ width: `${percent}%` }} />
      {captioned && <span class={css.caption}>{caption}</span>}
    </span>
  );
}
