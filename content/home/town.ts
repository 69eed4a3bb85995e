/*
 * Lists everything that stands upright in the home scene, apart from the plants and peaks, as
 * pieces with a place on the ground and a radius to keep free. Walls, town, countryside and people
 * are built by separate functions and joined into one flat list by fixtures. Positions are partly
 * fixed by hand and partly derived from the plan, so moving the avenue or a bridge there moves
 * what stands on it here.
 */
import { type Axis, bridge, gate, tower, wall } from '../art/fortification';
import { cottage, hall, pavilion } from '../art/hall';
import { at, box, type Piece, raised, stack } from '../art/iso';
import { palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import { banner, boat, cart, haystack, lantern, stall, stores, well } from '../art/props';
import { moved, type Point, spread, stroke, times } from '../art/svg';
import { random } from '../pipeline/random';
import { archway } from './furnishings';
import { AVENUE_X, BRIDGES, ROADS, STREET_Y, TOWN } from './plan';

/** Something built, and the radius that trees must leave it. */
export interface Fixture {
  /**
   * In ground coordinates, not those of the picture.
   */
  place: Point;
  piece: Piece;
  radius: number;
}

/**
 * The default radius suits small things such as people, lamps and carts; buildings pass a larger
 * one.
 */
const fixture = (x: number, y: number, piece: Piece, radius = 14): Fixture => ({ place: [x, y], piece, radius });

/**
 * The length aimed at; curtain adjusts it so that whole stretches fill the run.
 */
const SEGMENT = 57;

/** The wall between two towers or gates, in short stretches so that each sorts with its neighbours. */
function curtain(axis: Axis, level: number, from: number, to: number): Fixture[] {
  // A run of 600 gives 10.5, rounded to 11 stretches of about 54.5 each. A run must be at least
  // 28.5 long for the count to reach 1.
  const count = Math.round((to - from) / SEGMENT);
  const length = (to - from) / count;
  const stretch = wall(axis, length);
  return times(count, (index) => {
    // Each stretch is placed by its middle, hence the half.
    const along = from + (index + 0.5) * length;
    // Every fifth stretch is manned, starting with the third: index 2 has a banner, 7 a soldier,
    // 12 a banner again. The 58 lifts them to the top of the wall.
    const guard =
      index % 5 === 2 ? raised(58, index % 10 === 2 ? banner(palette.lacquer, 56) : soldier()) : { body: '' };
    return axis === 'x' ? fixture(along, level, stack(stretch, guard)) : fixture(level, along, stack(stretch, guard));
  });
}

function walls(): Fixture[] {
  const { west, east, north, south } = TOWN;
  // Half the room that a tower and a gate take along the wall. The curtains stop short by this
  // much, so that they meet the towers and gates instead of running through them.
  const [towerHalf, gateHalf] = [42, 85];
  const side = (axis: Axis, level: number, from: number, to: number, gateAt: number) => [
    ...curtain(axis, level, from + towerHalf, gateAt - gateHalf),
    axis === 'x' ? fixture(gateAt, level, gate(axis), 90) : fixture(level, gateAt, gate(axis), 90),
    ...curtain(axis, level, gateAt + gateHalf, to - towerHalf),
  ];
  // North and south walls have their gate on the avenue, east and west walls on the street. The
  // corner towers are added apart from the sides, since two sides share each corner and would
  // double them.
  return [
    ...[north, south].flatMap((y) => side('x', y, west, east, AVENUE_X)),
    ...[west, east].flatMap((x) => side('y', x, north, south, STREET_Y)),
    ...[west, east].flatMap((x) => [north, south].map((y) => fixture(x, y, tower(), 70))),
  ];
}

const lamp = (): Piece => ({ body: stroke('M0 0V-46H-10', '#5d2a1c', 2.6) + moved([-10, -46], lantern()) });

function quarters(): Fixture[] {
  const rng = random('quarters');
  const homes: Point[] = [
    [-1220, -1560],
    [-1100, -1570],
    [-970, -1560],
    [-850, -1570],
    [-1200, -1440],
    [-1040, -1440],
    [-820, -1400],
    [-830, -1290],
    [-830, -490],
    [-260, -1570],
    [-130, -1560],
    [10, -1570],
    [150, -1590],
    [70, -1130],
    [190, -1110],
    [-1220, -490],
    [-1080, -480],
    [200, -850],
    [-370, -850],
    [-260, -850],
  ];
  // Slate is listed twice and so comes up two times in three. Of the homes, 30% are halls of two
  // storeys, 49% wide cottages and 21% deep ones, as the second chance applies only to the
  // remaining 70%.
  const home = () => {
    const tiles = rng.pick([palette.slateTile, palette.slateTile, '#7d8a92']);
    return rng.chance(0.3)
      ? hall({ width: 62, depth: 46, roof: tiles, height: 34, storeys: 2, pillar: palette.wood })
      : rng.chance(0.7)
        ? cottage(76, 46, tiles)
        : cottage(46, 72, tiles);
  };
  // The pavilion is raised by 6, the height of its marble base.
  const summerhouse = stack(box(58, 58, 6, palette.marble), raised(6, pavilion(38, 38, palette.jadeTile)));
  // The lamps stand 56 from the middle of the avenue, outside the band of 38 in which passersBy
  // lets people walk.
  return [
    ...homes.map(([x, y]) => fixture(x, y, home(), 58)),
    ...spread(-900, -440, 115).flatMap((y) => [-56, 56].map((side) => fixture(AVENUE_X + side, y, lamp()))),
    fixture(AVENUE_X, -1030, archway(palette.goldTile, 92), 60),
    fixture(190, -560, summerhouse, 44),
    fixture(-300, -1040, well()),
    fixture(-380, -920, stall('#c8402e'), 30),
    fixture(-650, -1010, stall('#3c9482'), 30),
    fixture(40, -975, cart(stores()), 30),
  ];
}

function countryside(): Fixture[] {
  const farmsteads: Point[] = [
    [1180, -560],
    [1540, -330],
    [-1370, 700],
    [900, 1650],
    [1540, 1760],
  ];
  // A bridge keeps trees away for half its length, enough to reach both ends. Each haystack stands
  // at a fixed offset from its cottage.
  return [
    ...BRIDGES.map(({ centre, axis, length, width }) => fixture(...centre, bridge(axis, length, width), length / 2)),
    ...farmsteads.flatMap(([x, y]) => [
      fixture(x, y, cottage(62, 42, palette.thatch), 56),
      fixture(x + 8, y + 56, haystack()),
    ]),
    fixture(780, 640, boat()),
    fixture(1760, 1180, boat()),
    fixture(-1900, -250, boat()),
    fixture(-60, -186, at(0, 0, boat(false), 0.8)),
    fixture(1010, 560, stack(box(64, 64, 8, palette.stone), raised(8, pavilion(42, 42, palette.redTile))), 56),
    fixture(-1720, -720, hall({ width: 56, depth: 56, height: 34, roof: palette.redTile, storeys: 5 }), 90),
    fixture(-410, -86, horse()),
    fixture(700, 196, cart()),
    fixture(-760, 40, person({ robe: palette.paper, hat: 'straw', tool: 'hoe' })),
    fixture(1280, -300, person({ robe: palette.paper, hat: 'straw', tool: 'hoe' })),
  ];
}

function passersBy(): Fixture[] {
  const rng = random('passers-by');
  // Each call draws a new person, so no two walkers need look alike.
  const walker = () =>
    person({
      robe: rng.pick(['#5b86b5', '#c86a8a', '#e9e0c8', '#6f9a62', '#c9893a']),
      hat: rng.pick(['knot', 'knot', 'straw'] as const),
      facing: rng.pick(['left', 'right'] as const),
    });
  // The first 12 points of a road are left out, so a road needs more than 12 to have a place to
  // pick. The two soldiers flank the avenue.
  return [
    ...times(9, () => fixture(AVENUE_X + rng.range(-38, 38), rng.range(-1000, -440), walker())),
    ...times(14, () => fixture(rng.range(-1200, 180), STREET_Y + rng.range(-28, 28), walker())),
    ...ROADS.map((road) => fixture(...rng.pick(road.slice(12)), walker())),
    ...[-52, 52].map((side) => fixture(AVENUE_X + side, -100, soldier())),
  ];
}

/**
 * Each call builds the whole list anew, so a caller that needs it twice should keep the result.
 */
export const fixtures = (): Fixture[] => [...walls(), ...quarters(), ...countryside(), ...passersBy()];
