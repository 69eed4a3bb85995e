import { MapConst } from './MapConst';

/** Where two layers fill the same cell, the earlier one is shown. */
export const LAYER_PATHS = { data: 'map/map2', ornaments1: 'map/map3', ornaments2: 'map/map4' } as const;

export type LayerName = keyof typeof LAYER_PATHS;

/** Values up to this one are fields and cities, which take taps; higher ones are ornaments. */
export const LAST_OBJECT = 17;

/** The name of the picture of a cell's value: "1" to "17", then "0-1" to "0-16". */
export const templateOf = (value: number) => (value <= LAST_OBJECT ? `${value}` : `0-${value - LAST_OBJECT}`);

/** The ornament that rivers and lakes are made of. */
export const WATER = 30;

const SIDE = MapConst.MAP_GRID_WIDTH;
export const CELL_COUNT = SIDE * MapConst.MAP_GRID_HEIGHT;

/** A value that is missing or unreadable counts as an empty cell. */
export function readLayer(text: string): Uint8Array {
  const layer = new Uint8Array(CELL_COUNT);
  const values = text.split('=')[1]?.split(',') ?? [];
  layer.set(values.slice(0, -1).slice(0, CELL_COUNT).map(Number));
  return layer;
}

export function writeLayer(layer: Uint8Array): string {
  const line = (j: number) => `${layer.subarray(j * SIDE, (j + 1) * SIDE).join(',')},`;
  return `dat=${Array.from({ length: MapConst.MAP_GRID_HEIGHT }, (_, j) => line(j)).join('\r\n')}`;
}

/** Each ornament is drawn in this many ways, so that a forest or a range does not repeat itself. */
export const ORNAMENT_VARIANTS = 3;
