/*
 * Turns pointer, click and wheel events on an element into gestures, taps and zooming of a camera.
 * Pointer positions become stage coordinates before the gestures see them. A release that counts
 * as a tap leaves a world point behind, which the following click hands to `onTap`.
 */
import type { Camera } from '@/platform/canvas/Camera';
import type { Point } from '@/platform/canvas/geometry';
import { type GestureRules, MapGestures } from '@/platform/canvas/MapGestures';
import { type Cancel, Scope } from '@/platform/Scope';
import { toStage } from '@/platform/stage';
import { tapRadiusOf } from '@/platform/taps';

const ZOOM_PER_WHEEL_PIXEL = 0.0015;
const WHEEL_REST_MS = 200;

export interface MapInput extends GestureRules {
  onTap?: (world: Point) => void;
}

/** Feeds an element's mouse and touch events to a camera. */
export function listenToMap(element: HTMLElement, camera: Camera, input: () => MapInput): Cancel {
  const gestures = new MapGestures(camera, input);
  const scope = new Scope();
  let tap: Point | undefined;
  let cancelWheelRest: Cancel | undefined;

  const on = <Type extends keyof HTMLElementEventMap>(
    type: Type,
    listen: (event: HTMLElementEventMap[Type]) => void,
  ) => {
    element.addEventListener(type, listen);
    scope.add(() => element.removeEventListener(type, listen));
  };
  const locate = ({ clientX, clientY }: MouseEvent) => {
    const { left, top } = element.getBoundingClientRect();
    return toStage(clientX - left, clientY - top);
  };
  const touchOf = (event: PointerEvent) => ({ ...locate(event), id: event.pointerId, time: event.timeStamp });

  on('pointerdown', (event) => {
    if (event.button !== 0) return;
    element.setPointerCapture(event.pointerId);
    gestures.press(touchOf(event), tapRadiusOf(event));
  });
  on('pointermove', (event) => gestures.move(touchOf(event)));
  on('pointerup', (event) => {
    const touch = touchOf(event);
    tap = gestures.release(touch) ? camera.toWorld(touch) : undefined;
  });
  // This also follows an ordinary pointerup, so a cancel can arrive for a pointer already
  // released.
  on('lostpointercapture', (event) => gestures.cancel(event.pointerId));
  on('pointercancel', (event) => gestures.cancel(event.pointerId));
  // Not on the release: the click that follows a touch would land on whatever the tap had opened.
  on('click', () => {
    if (tap) input().onTap?.(tap);
    tap = undefined;
  });
  on('wheel', (event) => {
    event.preventDefault();
    const { zoom } = camera;
    // The exponential makes equal turns scale by equal factors: a `deltaY` of 100 multiplies the
    // zoom by about 0.86, and -100 undoes it.
    if (!input().locked) camera.zoomTo(zoom * Math.exp(-event.deltaY * ZOOM_PER_WHEEL_PIXEL), locate(event));
    if (camera.zoom === zoom) return;
    // Each wheel event that changes the zoom restarts the wait, so `onDragEnd` runs once, 200 ms
    // after the last.
    cancelWheelRest?.();
    cancelWheelRest = scope.after(WHEEL_REST_MS, () => input().onDragEnd?.());
  });
  return () => scope.dispose();
}
