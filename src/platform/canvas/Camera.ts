import { batch, signal } from '@preact/signals';
import { Easing } from '@tweenjs/tween.js';
import { stageSize } from '../stage';
import { distance, flip, type Point, type Rect, rectAround, type Size } from './geometry';

interface CameraLimits {
  /** The view stays within it; along a side on which the view is the larger, it is centred. */
  bounds?: Rect;
  minZoom?: number;
  maxZoom?: number;
}

interface Glide {
  /** In milliseconds; one for each unit of the way when absent. */
  duration?: number;
  /** Dropped when the glide is stopped or replaced. */
  onDone?: () => void;
}

interface Motion extends Required<Glide> {
  from: Point;
  to: Point;
  ease: (progress: number) => number;
  elapsed: number;
}

const COAST_MS = 600;
/** A cubic ease-out sets off at three times its mean speed. */
const COAST_REACH_MS = COAST_MS / 3;

function clampAxis(centre: number, viewLength: number, start: number, length: number): number {
  if (viewLength >= length) return start + length / 2;
  return Math.min(Math.max(centre, start + viewLength / 2), start + length - viewLength / 2);
}

/**
 * What part of a map is in view. World points are game coordinates; screen points are design units from the view's top
 * left corner. Every getter reads signals, so an effect or a render that uses one follows the camera.
 */
export class Camera {
  private readonly centre = signal<Point>({ x: 0, y: 0 });
  private readonly scale = signal(1);
  private readonly screen = signal<Size>(stageSize.peek());
  private motion: Motion | undefined;

  constructor(private limits: CameraLimits = {}) {
    this.place(this.centre.peek());
  }

  /** The world point in the middle of the view. */
  get position(): Point {
    return this.centre.value;
  }

  get zoom(): number {
    return this.scale.value;
  }

  get view(): Rect {
    const { width, height } = this.screen.value;
    return rectAround(this.position, { width: width / this.zoom, height: height / this.zoom });
  }

  /** Whether a glide or a coast is under way. */
  get moving(): boolean {
    return this.motion !== undefined;
  }

  toScreen(world: Point): Point {
    const { position, zoom } = this;
    const { width, height } = this.screen.value;
    const offset = flip({ x: (world.x - position.x) * zoom, y: (world.y - position.y) * zoom });
    return { x: width / 2 + offset.x, y: height / 2 + offset.y };
  }

  toWorld(point: Point): Point {
    const { width, height } = this.screen.value;
    return this.shifted({ x: point.x - width / 2, y: point.y - height / 2 }, 1);
  }

  resize(size: Size): void {
    batch(() => {
      this.screen.value = size;
      this.place(this.position);
    });
  }

  setLimits(limits: CameraLimits): void {
    this.limits = limits;
    this.zoomTo(this.zoom);
  }

  /** Goes there at once, ending any glide. */
  moveTo(world: Point): void {
    this.stop();
    this.place(world);
  }

  /** Moves the map along with a finger that has moved by this much on the screen. */
  dragBy(step: Point): void {
    this.moveTo(this.shifted(step, -1));
  }

  /** Lets the map run on after a finger that left it at this velocity, in screen units per millisecond. */
  coast(velocity: Point, onDone?: () => void): void {
    this.start(this.shifted(velocity, -COAST_REACH_MS), Easing.Cubic.Out, COAST_MS, onDone);
  }

  glideTo(world: Point, { duration, onDone }: Glide = {}): void {
    const to = this.clamped(world);
    this.start(to, Easing.Sinusoidal.Out, duration ?? distance(this.position, to), onDone);
  }

  /** Keeps the world point under the screen point `pivot` in place; the middle when there is none. */
  zoomTo(zoom: number, pivot?: Point): void {
    const { minZoom = 1, maxZoom = 1 } = this.limits;
    const held = pivot ? this.toWorld(pivot) : this.position;
    batch(() => {
      this.scale.value = Math.min(Math.max(zoom, minZoom), maxZoom);
      const slid = pivot ? this.toWorld(pivot) : this.position;
      this.place({ x: this.position.x + held.x - slid.x, y: this.position.y + held.y - slid.y });
    });
  }

  stop(): void {
    this.motion = undefined;
  }

  /** Carries a glide or a coast on by this many milliseconds. */
  advance(elapsed: number): void {
    const { motion } = this;
    if (!motion) return;
    motion.elapsed += elapsed;
    const { from, to, duration, ease } = motion;
    if (motion.elapsed >= duration) {
      this.moveTo(to);
      motion.onDone();
      return;
    }
    const part = ease(motion.elapsed / duration);
    this.place({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  }

  private start(to: Point, ease: Motion['ease'], duration: number, onDone = () => {}): void {
    this.motion = { from: this.position, to, ease, duration, onDone, elapsed: 0 };
  }

  /** The world point that lies `times` this screen offset from the middle. */
  private shifted(offset: Point, times: number): Point {
    const { x, y } = flip(offset);
    return { x: this.position.x + (x * times) / this.zoom, y: this.position.y + (y * times) / this.zoom };
  }

  private clamped(world: Point): Point {
    const { bounds } = this.limits;
    if (!bounds) return { x: world.x, y: world.y };
    const { width, height } = this.view;
    return {
      x: clampAxis(world.x, width, bounds.x, bounds.width),
      y: clampAxis(world.y, height, bounds.y, bounds.height),
    };
  }

  private place(world: Point): void {
    const next = this.clamped(world);
    if (distance(next, this.centre.peek()) > 0) this.centre.value = next;
  }
}
