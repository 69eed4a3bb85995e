import type { Point } from '@/platform/canvas/geometry';
import { type CityMapInfoBean, SiegeBattleFiledType as Kind } from '@/protocol';
import { range } from '@/rules/numbers';
import { isCity, isDefended, ringOf } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { type Cell, cellKey } from '@/rules/world/MapConst';

const { TOWN_REACH, VARIANTS } = SiegeConst;
/** The ring of cells just beyond the moat, where the besiegers' engines stand. */
const FRONT_RING = TOWN_REACH + 2;
/** How many rings of woods and hills lie around the grid. */
const WILDS = 11;
/** A tower covers the ends of both its walls. */
const TOWER_LEAD = 1;
const VARIED_KINDS: readonly number[] = [Kind.shuling, Kind.senling, Kind.zudanggezi];
const CORNERS = [-1, 1].flatMap((x) => [-1, 1].map((y) => ({ x, y })));

/** A frame of the siege atlas at its place. Those of greater depth are drawn later. */
export interface Placed {
  key: string;
  picture: string;
  at: Point;
  depth: number;
}

export function placed(grid: SiegeGrid, place: Cell, picture: string, depth = place.x + place.y): Placed {
  return { key: `${cellKey(place)} ${picture}`, picture, at: grid.pointOf(place), depth };
}

const varied = (name: string | number, { x, y }: Cell) =>
  `${name}/${Math.abs((x * x * 37 + y * y * 19 + x * y * 11) % 89) % VARIANTS}`;

/** Plain ground takes its look from where it lies: in the town, on a road to a gate, before the walls or far off. */
function plainPicture(cell: Cell, city: Cell | undefined): string | undefined {
  if (!city) return varied('meadow', cell);
  const ring = ringOf(cell, city);
  if (cell.x === city.x || cell.y === city.y) {
    return ring > TOWN_REACH + 1 ? `road/${cell.y === city.y ? 'x' : 'y'}` : undefined;
  }
  if (ring <= TOWN_REACH) return varied('town', cell);
  if (ring < FRONT_RING) return undefined;
  return varied(ring === FRONT_RING ? 'front' : 'meadow', cell);
}

function cellPicture(cell: CityMapInfoBean, city: Cell | undefined, cityType: number): string | undefined {
  if (isCity(cell)) return `${cell.type}_${cityType}`;
  if (cell.type === Kind.suijigezi) return plainPicture(cell, city);
  return VARIED_KINDS.includes(cell.type) ? varied(cell.type, cell) : `${cell.type}`;
}

function stretchPicture(offset: number, isOuterFace: boolean, isHeld: boolean): string {
  if (offset === 0) return isHeld ? 'gate' : 'forced';
  if (!isHeld) return 'breach';
  return isOuterFace && Math.abs(offset) === 1 ? 'scaled' : 'wall';
}

/** The town wall, which is breached wherever the cell behind it has fallen. */
function rampart(grid: SiegeGrid, cells: readonly CityMapInfoBean[], city: Cell): Placed[] {
  const fallen = new Set(cells.filter((cell) => !isDefended(cell)).map(cellKey));
  const reach = TOWN_REACH + 0.5;
  const stretches = (['x', 'y'] as const).flatMap((axis) => {
    const place = (along: number, out: number) =>
      axis === 'x' ? { x: city.x + along, y: city.y + out } : { x: city.x + out, y: city.y + along };
    return [-1, 1].flatMap((side) =>
      range(-TOWN_REACH, TOWN_REACH).map((along) => {
        const isHeld = !fallen.has(cellKey(place(along, side * TOWN_REACH)));
        return placed(grid, place(along, side * reach), `${stretchPicture(along, side > 0, isHeld)}/${axis}`);
      }),
    );
  });
  const towers = CORNERS.map(({ x, y }) => ({ x: city.x + x * reach, y: city.y + y * reach }));
  return [...stretches, ...towers.map((place) => placed(grid, place, 'tower', place.x + place.y + TOWER_LEAD))];
}

function wilds(grid: SiegeGrid): Placed[] {
  const span = range(-WILDS, grid.size - 1 + WILDS);
  const beyond = span.flatMap((x) => span.map((y) => ({ x, y }))).filter((place) => !grid.has(place));
  return beyond.map((place) => placed(grid, place, varied('wilds', place)));
}

/** All that stands still on a siege map. */
export function sceneryOf(grid: SiegeGrid, cells: readonly CityMapInfoBean[], cityType: number): Placed[] {
  const city = cells.find(isCity);
  const plots = cells.flatMap((cell) => {
    const picture = cellPicture(cell, city, cityType);
    return picture ? [placed(grid, cell, picture)] : [];
  });
  return [...wilds(grid), ...plots, ...(city ? rampart(grid, cells, city) : [])];
}
