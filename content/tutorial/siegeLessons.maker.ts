/*
 * Draws two teaching pictures of a siege on a board of 11 by 11 cells. Cell coordinates run from
 * -5 to 5 with the origin in the middle. Figures that stand upright are set with place, which
 * turns a cell into a point on the screen, while squares and arrows are drawn in ground units and
 * projected by onGround. Later strings cover earlier ones, so the order of each sum decides what
 * stands in front.
 */
import { SiegeBattleFiledType as Kind } from '@/protocol/EnumType';
import { GRID_HEIGHT as CELL } from '@/rules/siege/SiegeGrid';
import { arrange, at, iso, onGround, paint } from '../art/iso';
import { palette } from '../art/palette';
import { soldier } from '../art/people';
import { banner, flame } from '../art/props';
import { circle, line, moved, outlined, type Point, polygon, rect, stroke, svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { kindPictures } from '../siege/plots';

const FRAME = { left: -580, top: -310, width: 1160, height: 580 };
const [OWN, ALLY, ENEMY] = ['#3fae4c', '#3f86dd', '#d8402f'];
const GOLD = '#ffd23a';

type Holding = readonly [x: number, y: number, color: string];

const place = ([x, y]: Point) => iso(x * CELL, y * CELL);

function board(holdings: readonly Holding[]): string {
  // A square is centred on its cell and 0.96 of it wide, so the gap between neighbours shows the
  // background as a grid line.
  const square = (x: number, y: number, fill: string, more = {}) =>
    rect((x - 0.48) * CELL, (y - 0.48) * CELL, 0.96 * CELL, 0.96 * CELL, fill, more);
  // Index 0 gives the cell (-5, -5), index 60 the middle (0, 0) and index 120 the last, (5, 5).
  const grid = times(121, (index) => square((index % 11) - 5, Math.floor(index / 11) - 5, '#e2d2a8'));
  const held = holdings.map(([x, y, color]) => square(x, y, color, { opacity: 0.8, ...outlined(palette.ink, 2) }));
  return rect(FRAME.left, FRAME.top, FRAME.width, FRAME.height, '#c9b584') + onGround([...grid, ...held].join(''));
}

/** Along the ground through these cells. */
function arrow(...cells: Point[]): string {
  const points = cells.map(([x, y]): Point => [x * CELL, y * CELL]);
  // The last leg alone sets the way the head points. A path therefore needs at least two cells, or
  // the origin would be taken as its end.
  const [[fromX, fromY] = [0, 0], [x, y] = [0, 0]] = points.slice(-2);
  // For a leg towards smaller x, dx is -26 and dy is 0: the tip lies 39 beyond the last point, and
  // the barbs 26 to either side of it.
  const [dx, dy] = [Math.sign(x - fromX) * 26, Math.sign(y - fromY) * 26];
  const head: Point[] = [
    [x + dx * 1.5, y + dy * 1.5],
    [x - dy, y + dx],
    [x + dy, y - dx],
  ];
  // The dark line is 22 wide and the gold one 16, which leaves an edge of 3 on both sides. Gold
  // comes last to cover the seam between shaft and head.
  return onGround(
    line(points, palette.ink, 22) + polygon(head, GOLD, outlined(palette.ink, 3)) + line(points, GOLD, 16),
  );
}

function company(cell: Point, color: string): string {
  // Two rows of three men: x is -18, 0 or 18, and y is -6 or 14.
  const men = times(6, (index) => at((index % 3) * 18 - 18, Math.floor(index / 3) * 20 - 6, soldier(color)));
  return moved(place(cell), paint(arrange(at(-24, -24, banner(color, 70)), ...men)), 1.5);
}

const barred = (cell: Point) =>
  moved(
    place(cell),
    circle([0, -14], 36, ENEMY, outlined(palette.paper, 5)) + stroke('M-15-29L15 1M15-29L-15 1', palette.paper, 9),
  );

/**
 * A missing picture becomes an empty drawing, not the text "undefined".
 */
const city = (cell: Point) => moved(place(cell), kindPictures()[`${Kind.city}_1`] ?? '', 0.9);

/** A march crosses only what its side holds. */
const passage = () =>
  board([
    [2, 1, OWN],
    [2, 0, OWN],
    [2, -1, OWN],
    [1, -1, ALLY],
    [0, -1, ALLY],
    [-1, -1, ENEMY],
    [-1, 0, ENEMY],
    [0, 2, OWN],
    [-1, 2, ENEMY],
    [-1, 1, ENEMY],
    [-2, 2, ENEMY],
  ]) +
  city([-1, -1]) +
  arrow([2, 0.6], [2, -1], [-0.2, -1]) +
  arrow([-0.2, 2], [-0.55, 2]) +
  company([-1, 1], palette.goldTile) +
  barred([-1.1, 2]) +
  company([0.1, 2], OWN) +
  company([2, 1], OWN);

/** Several marches storm the city together. */
const assault = () =>
  board([
    [0, 0, ENEMY],
    ...[1, 2].flatMap((out): Holding[] => [
      [out, 0, OWN],
      [0, out, OWN],
      [0, -out, ALLY],
      [-out, 0, ALLY],
    ]),
  ]) +
  [arrow([2, 0], [0.9, 0]), arrow([0, 2], [0, 0.9]), arrow([0, -2], [0, -1.2]), arrow([-2, 0], [-1.2, 0])].join('') +
  company([0, -2], ALLY) +
  company([-2, 0], ALLY) +
  city([0, 0]) +
  [-70, 10, 76].map((x) => moved([x, 30 - Math.abs(x) / 2], flame(x / 100), 3)).join('') +
  company([2, 0], OWN) +
  company([0, 2], OWN);

/** The two drawings with which the adviser explains a siege. */
export default maker(async (out) => {
  await Promise.all([
    out.picture('guide/lesson26', svgDocument(FRAME, passage())),
    out.picture('guide/lesson27', svgDocument(FRAME, assault())),
  ]);
});
