import type { ComponentChildren, CSSProperties } from 'preact';
import { type BoxProps, box, classes, type Length, px } from './box';
import css from './layout.module.css';

export interface FlexProps extends BoxProps {
  gap?: number;
  padding?: Length;
  align?: 'start' | 'center' | 'end' | 'stretch' | 'baseline';
  justify?: 'start' | 'center' | 'end' | 'between' | 'around' | 'evenly';
  wrap?: boolean;
  children?: ComponentChildren;
}

const SPREADS = ['between', 'around', 'evenly'];

export function flexStyle({ gap, padding, align, justify, wrap }: FlexProps): CSSProperties {
  return {
    gap: px(gap),
    padding: px(padding),
    alignItems: align,
    justifyContent: justify && SPREADS.includes(justify) ? `space-${justify}` : justify,
    flexWrap: wrap ? 'wrap' : undefined,
  };
}

/** Children side by side, centred on their line; a row that grows stretches them to its height. */
export function Row(props: FlexProps) {
  const own = classes(css.row, Boolean(props.grow) && css.growing);
  return <div {...box(props, own, flexStyle(props))}>{props.children}</div>;
}

export function Column(props: FlexProps) {
  return <div {...box(props, css.column, flexStyle(props))}>{props.children}</div>;
}

/** A CSS grid for fixed content; `columns` is a count of equal columns or a template. */
export function Cells(props: FlexProps & { columns: number | string }) {
  const gridTemplateColumns = columnTemplate(props.columns);
  return <div {...box(props, css.cells, { ...flexStyle(props), gridTemplateColumns })}>{props.children}</div>;
}

export function columnTemplate(columns: number | string): string {
  return typeof columns === 'number' ? `repeat(${columns}, minmax(0, 1fr))` : columns;
}

/** Pushes its neighbours apart. */
export function Spacer() {
  return <span class={css.spacer} />;
}

export function Divider() {
  return <hr class={css.divider} />;
}
