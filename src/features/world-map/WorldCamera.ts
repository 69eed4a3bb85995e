import { Camera } from '@/platform/canvas/Camera';
import { distance, flip, type Rect } from '@/platform/canvas/geometry';
import { type Cell, cellAt, MapConst, type MapPixel } from '@/rules/world/MapConst';

/** The view keeps this far inside the camera rectangle. */
const INSET = 50;
const bounds: Rect = {
  x: MapConst.getMapDataX() + INSET,
  y: -(MapConst.getMapDataY() + MapConst.getMapDataHeight()) + INSET,
  width: MapConst.getMapDataWidth() - 2 * INSET,
  height: MapConst.getMapDataHeight() - 2 * INSET,
};

const GLIDE_PIXELS_PER_MS = 10;
const ZOOM_PER_MS = 0.0025;

/** The world map's camera. Only the game zooms it, never the player. */
export class WorldCamera extends Camera {
  private wantedZoom = 1;

  constructor() {
    super({ bounds });
  }

  get centreCell(): Cell {
    return cellAt(flip(this.position));
  }

  /** Returns its duration, which follows the way to the point as asked, even where the map's edge ends the glide sooner. */
  glide(to: MapPixel, factor: number, onDone: () => void): number {
    const duration = (distance(this.position, flip(to)) / GLIDE_PIXELS_PER_MS) * factor;
    this.glideTo(flip(to), { duration, onDone });
    return duration;
  }

  setZoom(zoom: number, atOnce: boolean): void {
    this.wantedZoom = zoom;
    if (atOnce) this.fixZoom(zoom);
  }

  override advance(elapsed: number): void {
    super.advance(elapsed);
    const gap = this.wantedZoom - this.zoom;
    const step = ZOOM_PER_MS * elapsed;
    if (gap !== 0) this.fixZoom(Math.abs(gap) <= step ? this.wantedZoom : this.zoom + Math.sign(gap) * step);
  }

  private fixZoom(zoom: number): void {
    this.setLimits({ bounds, minZoom: zoom, maxZoom: zoom });
  }
}
