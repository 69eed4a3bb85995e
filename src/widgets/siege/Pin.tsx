import type { ComponentChildren } from 'preact';
import { useContext } from 'preact/hooks';
import { flip, type Point } from '@/platform/canvas/geometry';
import { classes } from '@/ui';
import { CameraContext } from '@/ui/map/CameraContext';
import css from './map.module.css';

/** DOM at a point of the siege map that keeps its size whatever the map's scale. Its children place themselves. */
export function Pin(props: { at: Point; class?: string | undefined; children: ComponentChildren }) {
  const zoom = useContext(CameraContext)?.zoom ?? 1;
  const { x, y } = flip(props.at);
  // Text between two of the screen's pixels is blurred.
  const snapped = (value: number) => `${Math.round(value * zoom) / zoom}px`;
  return (
    <div class={classes(css.pin, props.class)} style={{ translate: `${snapped(x)} ${snapped(y)}`, scale: 1 / zoom }}>
      {props.children}
    </div>
  );
}
