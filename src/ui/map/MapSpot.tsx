import { useContext } from 'preact/hooks';
import { contains, flip, type Point, rectAround, type Size } from '@/platform/canvas/geometry';
import { px } from '../kit/box';
import { CameraContext } from './CameraContext';
import css from './map.module.css';

interface MapSpotProps extends Size {
  /** The anchor, and with `row` one of several of that name. */
  name: string;
  row?: number;
  /** The world point at its centre. */
  at: Point;
  /** The accessible name. */
  label: string;
  /** The keyboard's way to do what a tap there does. */
  onActivate?: () => void;
}

/** Stands for a thing drawn on the canvas, so that the tutorial and the keyboard can find it. Takes no taps. */
export function MapSpot({ name, row, at, width, height, label, onActivate }: MapSpotProps) {
  const camera = useContext(CameraContext);
  const { x, y } = flip(at);
  const scrollIntoView = () => {
    // A screen may be waiting for a glide to end.
    if (!camera || camera.moving) return;
    const { width, height } = camera.view;
    // Towards the edges, what stands above the map may cover the place.
    const middle = rectAround(camera.position, { width: width / 2, height: height / 2 });
    if (!contains(middle, at)) camera.moveTo(at);
  };
  return (
    <button
      ref={(button) => {
        // A map is scrolled by its camera.
        if (button) button.scrollIntoView = scrollIntoView;
      }}
      type="button"
      class={css.spot}
      style={{ left: px(x - width / 2), top: px(y - height / 2), width: px(width), height: px(height) }}
      data-anchor={name}
      data-row={row}
      aria-label={label}
      onFocus={scrollIntoView}
      onClick={() => onActivate?.()}
    />
  );
}
