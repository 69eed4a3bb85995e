import { properties } from '@/rules/text';
import { type Cell, MapConst, type MapPixel } from './MapConst';
import { outlinesOf } from './outlines';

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

/** A square picture of the land, in which each city's territory has the colour of its nation. */
export class TinyMap {
  /** Territories are painted on squares half a cell wide: this many across the picture, and a bleed all round. */
  static readonly SQUARES = MapConst.MAP_GRID_WIDTH;
  static readonly BLEED = 8;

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

  /** Paints the territories, of which a later one wins an overlap. Returns the cities found and each colour's outlines. */
  refreshRGB<City extends HeldCity>(cityAt: (x: number, y: number) => City | undefined) {
    const allCitys: City[] = [];
    const side = TinyMap.SQUARES + 2 * TinyMap.BLEED;
    const rgb = new Array<string | undefined>(side * side);
    for (let i = 0; i < MapConst.MAP_GRID_WIDTH; i += BLOCK) {
      for (let j = 0; j < MapConst.MAP_GRID_HEIGHT; j += BLOCK) {
        for (const { location, points } of this.slots) {
          const city = cityAt(i + location.x, j + location.y);
          if (!city) continue;
          allCitys.push(city);
          const color = nationColor(city.nationId);
          const paint = color === CLEAR ? undefined : color;
          for (const { x, y } of points) this.fillData(rgb, side, { x: city.x + x, y: city.y + y }, paint);
        }
      }
    }
    return { allCitys, outlines: outlinesOf(rgb, side) };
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

  private fillData(rgb: (string | undefined)[], side: number, { x: i, y: j }: Cell, color: string | undefined): void {
    const { SQUARES, BLEED } = TinyMap;
    const [left, top] = [i - j - 1 + SQUARES / 2 + BLEED, i + j - SQUARES / 2 + BLEED];
    if (Math.min(left, top) < 0 || Math.max(left, top) + 2 > side) return;
    const corner = top * side + left;
    for (const square of [corner, corner + 1, corner + side, corner + side + 1]) rgb[square] = color;
  }
}
