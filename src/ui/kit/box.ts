import type { CSSProperties } from 'preact';

/** A number is in design units; a string is any CSS length. */
export type Length = number | string;

/** What every piece of the kit takes: its anchor and its place in the layout. */
export interface BoxProps {
  /** The anchor by which the tutorial and the journeys find it. */
  name?: string;
  /** Takes the free room of its row or column; a number is its share. */
  grow?: boolean | number;
  width?: Length;
  height?: Length;
  class?: string;
  style?: CSSProperties;
}

type ClassName = string | false | undefined;

export function classes(...names: ClassName[]): string {
  return names.filter(Boolean).join(' ');
}

export function px(length: Length | undefined): string | undefined {
  return typeof length === 'number' ? `${length}px` : length;
}

function sizing({ grow, width, height }: BoxProps): CSSProperties {
  const size = { width: px(width), height: px(height) };
  if (grow) return { ...size, flex: `${Number(grow)} 1 0%`, minWidth: 0, minHeight: 0 };
  return width === undefined && height === undefined ? {} : { ...size, flex: 'none' };
}

/** The attributes of a piece's root element: its own class and style, then what the caller asked for. */
export function box(props: BoxProps, ownClass?: ClassName, ownStyle?: CSSProperties) {
  return {
    'data-anchor': props.name,
    class: classes(ownClass, props.class),
    style: { ...ownStyle, ...sizing(props), ...props.style },
  };
}
