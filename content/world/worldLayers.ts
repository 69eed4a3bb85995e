/*
 * Generates the world in three passes over typed arrays with one byte per cell: cities and relief
 * first, then rivers, then fields and plants. Each pass reads what the earlier ones wrote, so
 * their order matters. Chance comes from hashes of the coordinates, and the result is made once
 * and shared by all callers.
 */
import { FieldConstant } from '@/protocol/constants';
import { CELL_COUNT, type LayerName } from '@/rules/world/layers';
import { type Cell, cellIndex, isOnMap } from '@/rules/world/MapConst';
import { citySites, FIEF_OFFSETS } from './cities';
import { FIELD_KINDS } from './fieldKinds';
import { allCells, hash, isInland } from './land';
import { riverCells } from './rivers';
import { growthAt, isPeak, ORNAMENTS, reliefAt } from './terrain';

type Layers = Readonly<Record<LayerName, Uint8Array>>;

const FIELD_CHANCE = 0.24;
const FIELD_MARGIN = 0.014;
/** Tall scenery just outside the land still reaches into view. */
const SCENERY_MARGIN = -0.02;
/**
 * Each type is repeated by its weight, so an even draw respects the weights. Weights 3 and 1 give
 * [a, a, a, b], and a hash of 0.8 picks index 3, which is b.
 */
const FIELD_LOTS = FIELD_KINDS.flatMap(({ type, weight }) => Array<number>(weight).fill(type));

const STEPS = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => ({ x, y })));
const SIDES = STEPS.filter(({ x, y }) => x === 0 || y === 0);
const around = (cell: Cell, offsets: readonly Cell[] = STEPS) =>
  offsets.map(({ x, y }) => ({ x: cell.x + x, y: cell.y + y })).filter(isOnMap);

function generate(): Layers {
  const cities = citySites();
  const data = new Uint8Array(CELL_COUNT);
  const relief = new Uint8Array(CELL_COUNT);
  const growth = new Uint8Array(CELL_COUNT);
  // The grounds hold each city, its eight neighbours and its fiefs, and stay free of scenery and
  // fields. The fiefs are also kept apart, because fields must not lie side by side with them.
  const grounds = new Set(cities.flatMap((city) => around(city, [...STEPS, ...FIEF_OFFSETS])).map(cellIndex));
  const fiefs = new Set(cities.flatMap((city) => around(city, FIEF_OFFSETS)).map(cellIndex));
  const open = [...allCells()].filter((cell) => isInland(cell, SCENERY_MARGIN) && !grounds.has(cellIndex(cell)));
  const touches = (cell: Cell, layer: Uint8Array, test: (value: number) => boolean) =>
    around(cell).some((near) => test(layer[cellIndex(near)] ?? 0));

  for (const city of cities) data[cellIndex(city)] = FieldConstant.TYPE_CITY;
  for (const cell of open) {
    const value = reliefAt(cell);
    // A peak this near would reach up behind the walls.
    const isBelowTown = grounds.has(cellIndex({ x: cell.x - 1, y: cell.y - 1 }));
    relief[cellIndex(cell)] = isBelowTown && isPeak(value) ? ORNAMENTS.hill : value;
  }
  // Rivers overwrite the relief, so they come after it, and before the plants, which skip water
  // and set reeds beside it.
  for (const cell of riverCells((cell) => grounds.has(cellIndex(cell))).filter(isOnMap)) {
    relief[cellIndex(cell)] = ORNAMENTS.water;
  }
  for (const cell of open) {
    const index = cellIndex(cell);
    if (relief[index]) continue;
    const luck = hash(20, cell.x, cell.y);
    // A peak in front would hide a field.
    const isHidden = isPeak(relief[cellIndex({ x: cell.x + 1, y: cell.y + 1 })] ?? 0);
    // Fields already placed count too, so no two fields touch, even at a corner. This is a
    // function so that the neighbours are searched only once the cheaper tests have passed.
    const isCrowded = () =>
      touches(cell, data, Boolean) || around(cell, SIDES).some((near) => fiefs.has(cellIndex(near)));
    if (luck < FIELD_CHANCE && !isHidden && isInland(cell, FIELD_MARGIN) && !isCrowded()) {
      data[index] = FIELD_LOTS[Math.floor(hash(21, cell.x, cell.y) * FIELD_LOTS.length)] ?? 0;
    } else if (luck > 0.8 && touches(cell, relief, (value) => value === ORNAMENTS.water)) {
      growth[index] = ORNAMENTS.reeds;
    } else {
      growth[index] = growthAt(cell);
    }
  }
  return { data, ornaments1: relief, ornaments2: growth };
}

/**
 * Callers share these arrays, so writing to one would change the world for all of them.
 */
let made: Layers | undefined;

/** The one world, the same on every machine: the client's layers are written from it, and the sandbox plays in it. */
export function worldLayers(): Layers {
  made ??= generate();
  return made;
}
