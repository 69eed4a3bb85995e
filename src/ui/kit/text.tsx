import type { ComponentChildren } from 'preact';
import { type BoxProps, box, classes, type Length, px } from './box';
import { fitLine } from './fitLine';
import css from './text.module.css';
import { qualityColor, type Tone, toneColor } from './tones';

export interface TextStyleProps extends BoxProps {
  tone?: Tone;
  /** Colours the text by a quality from 1 to 6. */
  quality?: number;
  /** Any CSS colour; one that is too dark for a dark surface is lightened there. */
  color?: string;
  /** 24, 28, 34 or 46 units; that of the surrounding text when absent. */
  size?: 'small' | 'normal' | 'large' | 'huge';
  /** Set in the brush font. */
  title?: boolean;
  bold?: boolean;
  align?: 'left' | 'center' | 'right';
  /** Kept on one line, or on two if it would become too small there. What these cannot hold is cut. */
  truncate?: boolean;
  /** Edged in black, to stand on a picture or a map. */
  outlined?: boolean;
}

/** Text. Line breaks and runs of blanks are kept. */
export function Label(props: TextStyleProps & { children?: ComponentChildren }) {
  const { tone, quality, size, align } = props;
  const tint = props.color ?? (quality === undefined ? undefined : qualityColor(quality));
  const own = classes(
    css.label,
    tint && css.tinted,
    size && css[size],
    align && css.block,
    props.title && css.title,
    props.bold && css.bold,
    props.truncate && css.truncate,
    props.outlined && css.outlined,
  );
  const color = tint ? { '--tint': tint } : { color: toneColor(tone) };
  // A new function each time: the text may have changed.
  const ref = props.truncate ? (element: HTMLElement | null) => fitLine(element) : undefined;
  return (
    <span {...box(props, own, { ...color, textAlign: align })} ref={ref}>
      {props.children}
    </span>
  );
}

/** The title of a section, with a rule running from it. */
export function Heading(props: BoxProps & { center?: boolean; children?: ComponentChildren }) {
  return <h3 {...box(props, classes(css.heading, props.center && css.centered))}>{props.children}</h3>;
}

interface FactProps extends BoxProps {
  label: ComponentChildren;
  tone?: Tone;
  /** Lines up the values of several facts. */
  labelWidth?: Length;
  /** Puts the value at the far end, over a hairline. */
  spread?: boolean;
  children?: ComponentChildren;
}

/** A label and its value on one line. */
export function Fact(props: FactProps) {
  return (
    <div {...box(props, classes(css.fact, props.spread && css.spread))}>
      <span class={css.factLabel} style={{ width: px(props.labelWidth) }}>
        {props.label}
      </span>
      <span class={css.label} style={{ color: toneColor(props.tone) }}>
        {props.children}
      </span>
    </div>
  );
}

/** A word of status in a small frame. */
export function Tag(props: BoxProps & { tone?: Tone; children?: ComponentChildren }) {
  return <span {...box(props, css.tag, { color: toneColor(props.tone ?? 'gold') })}>{props.children}</span>;
}
