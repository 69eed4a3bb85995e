import { TAP_RADIUS } from '../taps';
import type { Camera } from './Camera';
import { distance, type Point } from './geometry';

/** The speed of a release is measured over this last stretch of the drag. */
const FLING_WINDOW_MS = 90;
/** In screen units per millisecond. */
const MIN_FLING_SPEED = 0.25;
const MAX_FLING_SPEED = 5;

export interface GestureRules {
  /** The player cannot move the camera; taps still count. */
  locked?: boolean;
  /** A press has become a drag. */
  onDragStart?: () => void;
  /** The camera is at rest again after the player moved it or caught it in motion. */
  onDragEnd?: () => void;
}

/** One report of a pointer, in screen units and milliseconds. */
export interface Touch extends Point {
  readonly id: number;
  readonly time: number;
}

function midpoint(a: Point, b: Point): Point {
  return { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
}

/** Turns presses, moves and releases into taps, drags, flings and pinches of a camera. */
export class MapGestures {
  /** Where each finger last moved the camera from. */
  private readonly fingers = new Map<number, Touch>();
  private trail: Touch[] = [];
  private dragging = false;
  private caught = false;
  private tapRadius = TAP_RADIUS;

  constructor(
    private readonly camera: Camera,
    private readonly rules: () => GestureRules,
  ) {}

  press(touch: Touch, tapRadius = TAP_RADIUS): void {
    if (this.fingers.size === 0) {
      this.dragging = false;
      this.tapRadius = tapRadius;
      this.caught = this.camera.moving && !this.rules().locked;
      if (this.caught) this.camera.stop();
    }
    this.fingers.set(touch.id, touch);
    this.trail = [];
  }

  move(touch: Touch): void {
    const last = this.fingers.get(touch.id);
    if (!last || this.rules().locked) return;
    if (!this.dragging) {
      if (distance(last, touch) <= this.tapRadius) return;
      this.dragging = true;
      this.rules().onDragStart?.();
    }
    this.fingers.set(touch.id, touch);

    const other = [...this.fingers.values()].find(({ id }) => id !== touch.id);
    if (other) {
      this.pinch(last, touch, other);
      return;
    }
    this.camera.dragBy({ x: touch.x - last.x, y: touch.y - last.y });
    this.trail = [...this.recent(touch.time), touch];
  }

  /** Tells whether the gesture was a tap. */
  release(touch: Touch): boolean {
    const last = this.fingers.get(touch.id);
    this.fingers.delete(touch.id);
    if (!last || this.fingers.size > 0) return false;

    const { onDragEnd, locked } = this.rules();
    const velocity = this.dragging && !locked ? this.flingVelocity(touch) : undefined;
    if (velocity) this.camera.coast(velocity, onDragEnd);
    else if (this.dragging || this.caught) onDragEnd?.();
    return !this.dragging && distance(last, touch) <= this.tapRadius;
  }

  cancel(id: number): void {
    const last = this.fingers.get(id);
    this.trail = [];
    if (last) this.release(last);
  }

  private pinch(from: Point, to: Point, other: Point): void {
    const [before, after] = [midpoint(from, other), midpoint(to, other)];
    this.camera.dragBy({ x: after.x - before.x, y: after.y - before.y });
    this.camera.zoomTo((this.camera.zoom * distance(to, other)) / Math.max(distance(from, other), 1), after);
  }

  private recent(now: number): Touch[] {
    return this.trail.filter(({ time }) => now - time <= FLING_WINDOW_MS);
  }

  private flingVelocity(end: Touch): Point | undefined {
    const [start] = this.recent(end.time);
    if (!start || end.time <= start.time) return undefined;
    const length = distance(start, end);
    const speed = Math.min(length / (end.time - start.time), MAX_FLING_SPEED);
    if (speed < MIN_FLING_SPEED) return undefined;
    return { x: ((end.x - start.x) / length) * speed, y: ((end.y - start.y) / length) * speed };
  }
}
