import { FieldConstant } from '@/protocol/constants';

/** A cell of the world, as every record names it: `x` is its i and `y` its j. */
export interface Cell {
  readonly x: number;
  readonly y: number;
}

/** A point in map pixels, which grow right and down. */
export interface MapPixel {
  readonly x: number;
  readonly y: number;
}

const GRID_WIDTH = 256;
const GRID_HEIGHT = 128;
const MAP_WIDTH = FieldConstant.MAP_SIZE * GRID_WIDTH;
const MAP_HEIGHT = FieldConstant.MAP_SIZE * GRID_HEIGHT;

/** Drops the fraction toward zero, and never gives -0. */
const whole = (value: number) => Math.trunc(value) + 0;

/** The geometry of the world's diamond of isometric cells. */
export const MapConst = {
  GRID_WIDTH,
  GRID_HEIGHT,
  MAP_GRID_WIDTH: FieldConstant.MAP_SIZE,
  MAP_GRID_HEIGHT: FieldConstant.MAP_SIZE,
  MAP_WIDTH,
  MAP_HEIGHT,
  /** The battle replay's cells, in its own pixels. */
  GRID_WIDTH_TILE: 150,
  GRID_HEIGHT_TILE: 150,

  getX: (i: number, j: number) => whole(MAP_WIDTH / 2 + ((i - j) * GRID_WIDTH) / 2),
  getY: (i: number, j: number) => whole(((i + j) * GRID_HEIGHT) / 2),

  getI: (x: number, y: number) => whole(y / GRID_HEIGHT + (x - MAP_WIDTH / 2) / GRID_WIDTH),
  getJ: (x: number, y: number) => whole(y / GRID_HEIGHT - (x - MAP_WIDTH / 2) / GRID_WIDTH),

  // Where the camera may go. Any wider, and the diamond's empty corners would come into the picture.
  getMapDataX: () => MAP_WIDTH / 4,
  getMapDataY: () => MAP_HEIGHT / 4,
  getMapDataWidth: () => MAP_WIDTH / 2,
  getMapDataHeight: () => MAP_HEIGHT / 2,
} as const;

export const cellKey = ({ x, y }: Cell) => `${x}_${y}`;

/** A cell's place in a layer. */
export const cellIndex = ({ x, y }: Cell) => y * MapConst.MAP_GRID_WIDTH + x;

export const isOnMap = ({ x, y }: Cell) =>
  x >= 0 && y >= 0 && x < MapConst.MAP_GRID_WIDTH && y < MapConst.MAP_GRID_HEIGHT;

/** The pixel on which a cell's picture is centred. */
export const anchorOf = ({ x, y }: Cell): MapPixel => ({ x: MapConst.getX(x, y), y: MapConst.getY(x, y) });

export const cellAt = ({ x, y }: MapPixel): Cell => ({ x: MapConst.getI(x, y), y: MapConst.getJ(x, y) });

/** The straight distance between two cells, in cells, or between two pixels, in pixels. */
export const distance = (a: Cell | MapPixel, b: Cell | MapPixel) => Math.hypot(a.x - b.x, a.y - b.y);
