import { contains, flip, type Point, type Rect, rectAround, type Size } from '@/platform/canvas/geometry';
import { FieldConstant, type FiledBean } from '@/protocol';
import { LAST_OBJECT } from '@/rules/world/layers';
import { anchorOf, type Cell, distance, MapConst } from '@/rules/world/MapConst';

/** A cell on which something stands. */
export interface Filed extends Cell {
  /** Its value in the layers. */
  readonly type: number;
}

/** The cells around a view, as screen columns (i - j) and rows (i + j). */
export type CellWindow = readonly [left: number, right: number, top: number, bottom: number];

/** How far the largest pictures reach from their anchors. */
const REACH = { sideways: 300, up: 250, down: 170 };
const FIELD_SIZE: Size = { width: 230, height: 150 };
const CITY_SIZE: Size = { width: 380, height: 240 };

/** A cell's anchor in game coordinates. */
export const pointOf = (cell: Cell): Point => flip(anchorOf(cell));

export const isObject = ({ type }: Filed) => type <= LAST_OBJECT;
export const isCity = ({ type }: Filed) => type === FieldConstant.TYPE_CITY;
export const hasRoom = ({ num, max }: Pick<FiledBean, 'num' | 'max'>) => num < max;
export const tapSizeOf = (filed: Filed) => (isCity(filed) ? CITY_SIZE : FIELD_SIZE);

/** Every cell whose picture can reach into the view. */
export function cellWindow(view: Rect): CellWindow {
  const column = (x: number) => (x - MapConst.MAP_WIDTH / 2) / (MapConst.GRID_WIDTH / 2);
  const row = (y: number) => -y / (MapConst.GRID_HEIGHT / 2);
  return [
    Math.ceil(column(view.x - REACH.sideways)),
    Math.floor(column(view.x + view.width + REACH.sideways)),
    Math.ceil(row(view.y + view.height + REACH.down)),
    Math.floor(row(view.y - REACH.up)),
  ];
}

/** From the back to the front. */
export function cellsIn([left, right, top, bottom]: CellWindow): Cell[] {
  const cells: Cell[] = [];
  for (let row = top; row <= bottom; row++) {
    for (let column = left + Math.abs((left + row) % 2); column <= right; column += 2) {
      cells.push({ x: (row + column) / 2, y: (row - column) / 2 });
    }
  }
  return cells;
}

/** The field or city under a tap; of two whose boxes overlap, the nearer. */
export function testClick(fileds: readonly Filed[], point: Point): Filed | undefined {
  return fileds
    .filter((filed) => isObject(filed) && contains(rectAround(pointOf(filed), tapSizeOf(filed)), point))
    .sort((a, b) => distance(pointOf(a), point) - distance(pointOf(b), point))[0];
}
