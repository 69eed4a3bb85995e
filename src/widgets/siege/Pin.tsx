import type { ComponentChildren } from 'preact';
import { flip, type Point } from '@/platform/canvas/geometry';
import { classes } from '@/ui';
import css from './map.module.css';

/** DOM at a point of the siege map that keeps its size whatever the map's scale. Its children place themselves. */
export function Pin(props: { at: Point; class?: string | undefined; children: ComponentChildren }) {
  const { x, y } = flip(props.at);
  return (
    <div class={classes(css.pin, props.class)} style={{ translate: `${x}px ${y}px` }}>
      {props.children}
    </div>
  );
}
