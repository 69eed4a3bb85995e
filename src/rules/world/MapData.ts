import type { AssetSource } from '@/platform/AssetSource';
import { CELL_COUNT, LAYER_PATHS, type LayerName, readLayer } from './layers';
import { type Cell, cellIndex, isOnMap } from './MapConst';

/** What stands on each cell of the world. Until a layer has arrived, and if it never does, its cells are empty. */
export class MapData {
  static readonly instance = new MapData();

  data: Uint8Array = new Uint8Array(CELL_COUNT);
  ornaments1: Uint8Array = new Uint8Array(CELL_COUNT);
  ornaments2: Uint8Array = new Uint8Array(CELL_COUNT);

  /** Calls `arrived` as each layer comes in: none waits for another. */
  async init(source: Pick<AssetSource, 'text'>, arrived: () => void): Promise<void> {
    const load = async (name: LayerName) => {
      this[name] = readLayer(await source.text(LAYER_PATHS[name]));
      arrived();
    };
    await Promise.all([load('data'), load('ornaments1'), load('ornaments2')]);
  }

  getData(index: number): number {
    return this.data[index] ?? 0;
  }

  /** The value of the first layer that has one on the cell, or 0. */
  valueAt(cell: Cell): number {
    if (!isOnMap(cell)) return 0;
    const index = cellIndex(cell);
    return this.data[index] || this.ornaments1[index] || this.ornaments2[index] || 0;
  }
}
