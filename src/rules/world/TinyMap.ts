import { properties } from '@/rules/text';
import { type Cell, MapConst, type MapPixel } from './MapConst';

const table = properties('properties_tiny_map');

const BLOCK = 10;
const CLEAR = '#FFFFFF00';

export interface HeldCity extends Cell {
  readonly nationId: number;
}

function readCell(text: string): Cell {
  const [x = 0, y = 0] = text.split(',').map(Number);
  return { x, y };
}

/** A nation without a colour is as clear as the default realm. */
export function nationColor(nationId: number): string {
  return (table.maybe(`颜色.1.${nationId}`) ?? table.maybe('颜色.1.0') ?? CLEAR).replace(/\s/g, '');
}

/** The four bytes of a pixel on a canvas, as one number. */
function pixelOf(color: string): number {
  const bytes = new DataView(new ArrayBuffer(4));
  bytes.setUint32(0, Number.parseInt(color.slice(1).padEnd(8, 'f'), 16));
  return new Uint32Array(bytes.buffer)[0] ?? 0;
}

/** A square picture of the land, in which each city's territory has the colour of its nation. */
export class TinyMap {
  /** The picture is the middle half of a board that holds the whole world. */
  private readonly board: number;
  private readonly grid: number;
  private readonly slots = Array.from({ length: Number(table('城市数量')) }, (_, slot) => ({
    location: readCell(table(`城市坐标.${slot}`)),
    points: table(`城市范围.${slot}`).split('|').slice(0, -1).map(readCell),
  }));

  constructor(readonly size: number) {
    this.board = size * 2;
    this.grid = this.board / MapConst.MAP_GRID_WIDTH;
  }

  /** Paints the territories, of which a later one wins an overlap. Returns the cities found and the picture's pixels. */
  refreshRGB<City extends HeldCity>(cityAt: (x: number, y: number) => City | undefined) {
    const allCitys: City[] = [];
    const rgb = new Uint32Array(this.size * this.size);
    for (let i = 0; i < MapConst.MAP_GRID_WIDTH; i += BLOCK) {
      for (let j = 0; j < MapConst.MAP_GRID_HEIGHT; j += BLOCK) {
        for (const { location, points } of this.slots) {
          const city = cityAt(i + location.x, j + location.y);
          if (!city) continue;
          allCitys.push(city);
          const pixel = pixelOf(nationColor(city.nationId));
          for (const { x, y } of points) this.fillData(rgb, { x: city.x + x, y: city.y + y }, pixel);
        }
      }
    }
    return { allCitys, rgb };
  }

  /** The picture point in the middle of a cell. */
  centreOf(cell: Cell): MapPixel {
    const { x, y } = this.cornerOf(cell);
    return { x: x + this.grid / 2, y: y + this.grid / 2 };
  }

  /** The map pixel that a picture point stands for. */
  toWorld({ x, y }: MapPixel): MapPixel {
    const scaled = (point: number, world: number) =>
      Math.trunc(((Math.trunc(point) + this.margin) * world) / this.board);
    return { x: scaled(x, MapConst.MAP_WIDTH), y: scaled(y, MapConst.MAP_HEIGHT) };
  }

  private get margin(): number {
    return Math.trunc(this.board / 4);
  }

  private cornerOf({ x: i, y: j }: Cell): MapPixel {
    const { board, grid, margin } = this;
    return {
      x: Math.trunc(board / 2 + ((i - j) * grid) / 2 - grid / 2) - margin,
      y: Math.trunc(((i + j) * grid) / 2) - margin,
    };
  }

  /** A cell's square reaches over its neighbours'. One that begins outside the picture is left out. */
  private fillData(rgb: Uint32Array, cell: Cell, pixel: number): void {
    const { size } = this;
    const { x: left, y: top } = this.cornerOf(cell);
    if (left < 0 || top < 0 || left >= size) return;
    const side = Math.ceil(this.grid + 1);
    const right = Math.min(left + side, size);
    const bottom = Math.min(top + side, size);
    for (let row = top; row < bottom; row++) {
      for (let index = row * size + left; index < row * size + right; index++) rgb[index] = pixel;
    }
  }
}
