import type { ComponentChildren } from 'preact';
import { flip, type Point } from '@/platform/canvas/geometry';
import { type BoxProps, box, classes, px } from '../kit/box';
import css from './map.module.css';

interface MapLabelProps extends BoxProps {
  /** A world point. */
  at: Point;
  /** Where it stands from the point; centred on it when absent. */
  side?: 'above' | 'below';
  /** Leaves out the dark name plate. */
  bare?: boolean;
  children?: ComponentChildren;
}

/** DOM at a place on the map. Taps pass through it, except on the buttons it holds. */
export function MapLabel(props: MapLabelProps) {
  const { x, y } = flip(props.at);
  const own = classes(css.label, props.side && css[props.side], !props.bare && css.plate);
  return <div {...box(props, own, { left: px(x), top: px(y) })}>{props.children}</div>;
}
