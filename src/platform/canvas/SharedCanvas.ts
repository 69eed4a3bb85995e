import type { Container, Renderer } from 'pixi.js';
import { loadOnce } from '../loadOnce';
import { type Cancel, Scope } from '../Scope';
import { stageSize } from '../stage';
import { createRenderer } from './createRenderer';
import type { Point } from './geometry';

/** Finer than this costs more than it shows. */
const MAX_PIXEL_RATIO = 2;

const pixelsPerUnit = () => stageSize.peek().scale * Math.min(window.devicePixelRatio, MAX_PIXEL_RATIO);

/** Something that wants to be drawn. */
interface Surface {
  /** Holds the canvas while it is this surface's turn. */
  readonly host: HTMLElement;
  readonly root: Container;
  /** Runs at each frame with the milliseconds since the last; false if the picture need not be drawn again. */
  update(elapsed: number): boolean;
}

/** The game's one canvas. The surface shown last has it, and without one no frames run. */
export class SharedCanvas {
  static readonly instance = new SharedCanvas();

  /** Makes the renderer, without which surfaces stay empty. A loading screen may do it ahead. */
  readonly prepare = loadOnce(async () => {
    this.renderer = await createRenderer();
  });

  private surfaces: Surface[] = [];
  private renderer: Renderer | undefined;
  private frames: Scope | undefined;
  private fitted = '';

  show(surface: Surface): Cancel {
    this.surfaces.push(surface);
    if (!this.frames) {
      this.frames = new Scope();
      this.frames.onFrame((elapsed) => this.frame(elapsed));
    }
    return () => this.hide(surface);
  }

  /** The nearest whole pixel. A picture drawn between pixels is blurred, and without a GPU much slower. */
  snap({ x, y }: Point): Point {
    const resolution = pixelsPerUnit();
    return { x: Math.round(x * resolution) / resolution, y: Math.round(y * resolution) / resolution };
  }

  private hide(surface: Surface): void {
    this.surfaces = this.surfaces.filter((other) => other !== surface);
    if (this.surfaces.length > 0) return;
    this.frames?.dispose();
    this.frames = undefined;
    this.renderer?.canvas.remove();
  }

  private frame(elapsed: number): void {
    const surface = this.surfaces.at(-1);
    const changed = surface?.update(elapsed);
    const { renderer } = this;
    if (!renderer || !surface || surface !== this.surfaces.at(-1)) return;
    if (renderer.canvas.parentElement !== surface.host) surface.host.append(renderer.canvas);
    else if (!changed) return;
    this.fit(renderer);
    renderer.render(surface.root);
  }

  private fit(renderer: Renderer): void {
    const { width, height } = stageSize.peek();
    const resolution = pixelsPerUnit();
    const wanted = [width, height, resolution].join();
    if (wanted === this.fitted) return;
    this.fitted = wanted;
    renderer.resize(width, height, resolution);
  }
}
