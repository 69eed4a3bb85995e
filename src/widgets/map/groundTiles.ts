import type { Rect } from '@/platform/canvas/geometry';
import type { MapPixel } from '@/rules/world/MapConst';

const TILE = 1280;

/** The centres of the ground tiles under a view. Odd columns sit half a tile higher, which hides the repetition. */
export function groundTiles(view: Rect): MapPixel[] {
  const tiles: MapPixel[] = [];
  const top = -(view.y + view.height);
  for (let column = Math.floor(view.x / TILE); column * TILE < view.x + view.width; column++) {
    const lift = (column % 2) * (TILE / 2);
    for (let row = Math.floor((top + lift) / TILE); row * TILE - lift < top + view.height; row++) {
      tiles.push({ x: (column + 0.5) * TILE, y: (row + 0.5) * TILE - lift });
    }
  }
  return tiles;
}
