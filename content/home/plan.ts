/*
 * Holds the map of the home ground and answers how far a place is from what already occupies it.
 * Importing the module reads the layout table synchronously, so a missing file fails the import,
 * and the constants used for that reading must stay above it. Table positions become square sites,
 * while streets, water, roads and fields are written here by hand. The distance functions combine
 * these, and room takes the smallest of their margins, so one obstacle is enough to make a place
 * unfree.
 */
import { readFileSync } from 'node:fs';
import { PORTAL_PLACES } from '@/rules/buildings/places';
import { parseTable } from '@/rules/text';
import type { Axis } from '../art/fortification';
import { unproject } from '../art/iso';
import { winding } from '../art/land';
import type { Point } from '../art/svg';
import { PLOT } from './plots';

// Where everything lies, in ground coordinates. What the player can tap comes from the client's own layout.

export const LAYOUT_FILE = 'assets/properties/properties_building.txt';

/**
 * A square with sides parallel to the ground axes; half is the distance from centre to side.
 */
export interface Site {
  centre: Point;
  half: number;
}

/**
 * The sign of y is flipped before the point is taken back to the ground, so an entry of 100,50
 * goes in as [100, -50].
 */
const siteAt = (x: number, y: number, half: number): Site => ({ centre: unproject([x, -y]), half });

/**
 * Takes the rows whose key starts with the prefix and reads the rest of the key as a number for
 * halfOf. Missing coordinates count as 0. The path is resolved from this module, not from the
 * working directory.
 */
function sites(prefix: string, halfOf: (id: number) => number): Site[] {
  const table = parseTable(readFileSync(new URL(`../../${LAYOUT_FILE}`, import.meta.url), 'utf8'));
  return [...table]
    .filter(([key]) => key.startsWith(prefix))
    .map(([key, value = '']) => {
      const [x = 0, y = 0] = value.split(',').map(Number);
      return siteAt(x, y, halfOf(Number(key.slice(prefix.length))));
    });
}

/**
 * Matched to PORTAL_PLACES by position, so the order matters; a place beyond the list gets PLOT.
 */
const PORTAL_HALVES = [112, 144, 86, 120, 92];
/**
 * Positive positions are ordinary plots, 0 gets 170 and negative ones 114.
 */
const slotHalf = (position: number) => (position > 0 ? PLOT : position === 0 ? 170 : 114);

const slots = sites('建筑坐标.', slotHalf);
/**
 * Plots are recognised by size alone, so no other kind of slot may have a half equal to PLOT.
 */
export const PLOTS = slots.filter(({ half }) => half === PLOT);
const SITES = [
  ...slots,
  ...PORTAL_PLACES.map(({ x, y }, index) => siteAt(x, y, PORTAL_HALVES[index] ?? PLOT)),
  ...sites('流寇坐标.', () => 50),
];

export const TOWN = { west: -1330, east: 300, north: -1680, south: -290 };
/** The avenue runs from the south gate to the palace; the cross street ends at the east gate. */
export const AVENUE_X = -531;
export const STREET_Y = -960;

/**
 * Measured from the corner with the lowest coordinates, unlike a Site, which is measured from its
 * centre.
 */
export type Area = readonly [left: number, top: number, width: number, depth: number];

/**
 * The first two are centred on the avenue and cross street, and overrun the town's edge by 20:
 * -1150 + 880 = -270 against south at -290.
 */
export const STREETS: Area[] = [
  [AVENUE_X - 48, -1150, 96, 880],
  [-1300, STREET_Y - 40, 1620, 80],
  [-730, -1500, 400, 480],
  [-1290, -395, 1560, 40],
  [-180, -920, 44, 530],
  [-950, -920, 44, 530],
  [-170, -1170, 48, 170],
  [-24, -830, 48, 20],
  [-10, -1310, 32, 310],
  [22, -1310, 160, 32],
  [-650, -750, 72, 48],
  [-484, -574, 64, 48],
];

interface Stream {
  course: Point[];
  width: number;
}

/**
 * The third course starts at the second's last point, 760, 640, so the river widens from 66 to 118
 * without a gap; the first pond covers that joint.
 */
export const STREAMS: Stream[] = [
  {
    width: 76,
    course: winding([
      [-2500, -60],
      [-2000, -260],
      [-1600, -230],
      [-1380, -190],
      [-1100, -190],
      [-300, -190],
      [200, -190],
      [400, -190],
      [402, -400],
      [402, -1400],
      [410, -1750],
      [560, -2100],
    ]),
  },
  {
    width: 66,
    course: winding([
      [290, -190],
      [293, 60],
      [293, 300],
      [380, 420],
      [580, 480],
      [760, 640],
    ]),
  },
  {
    width: 118,
    course: winding([
      [760, 640],
      [960, 860],
      [1130, 1010],
      [1330, 1010],
      [1560, 1030],
      [1850, 1250],
      [2150, 1380],
      [2700, 1800],
    ]),
  },
];

export const PONDS: { centre: Point; radius: number }[] = [
  { centre: [790, 660], radius: 175 },
  { centre: [940, 770], radius: 125 },
  { centre: [-1930, -270], radius: 230 },
  { centre: [110, -480], radius: 74 },
  { centre: [-860, 1130], radius: 110 },
  { centre: [1020, 1820], radius: 120 },
];

/**
 * The corners are replaced by what winding returns, so road distances are measured to those
 * points. The satisfies clause keeps the pairs typed as points.
 */
export const ROADS: Point[][] = (
  [
    [
      [AVENUE_X, -280],
      [AVENUE_X, -60],
      [-520, 120],
      [-500, 250],
    ],
    [
      [-2000, 200],
      [-1500, 220],
      [-1200, 255],
      [-700, 255],
      [-400, 270],
      [-100, 215],
      [150, 225],
      [430, 225],
      [620, 200],
      [900, 190],
      [1100, 240],
      [1300, 330],
      [1500, 350],
      [1780, 372],
      [2500, 400],
    ],
    [
      [-415, 265],
      [-410, 600],
      [-370, 830],
      [-370, 1200],
      [-390, 1900],
    ],
    [
      [-372, 820],
      [0, 820],
      [280, 825],
      [400, 1050],
      [330, 1400],
      [360, 1800],
      [330, 2500],
    ],
    [
      [375, 1030],
      [560, 1060],
      [820, 1050],
      [980, 1240],
      [1300, 1260],
      [1330, 1130],
      [1330, 880],
      [1350, 600],
      [1310, 330],
    ],
    [
      [290, STREET_Y],
      [560, STREET_Y],
      [800, -980],
      [1300, -940],
    ],
    [
      [560, STREET_Y],
      [740, -780],
      [805, -560],
      [830, -300],
      [885, 0],
      [890, 190],
    ],
    [
      [AVENUE_X, -85],
      [-300, -90],
      [0, -85],
      [190, -80],
    ],
  ] satisfies Point[][]
).map((corners) => winding(corners));

export const BRIDGES: { centre: Point; axis: Axis; length: number; width: number }[] = [
  { centre: [AVENUE_X, -180], axis: 'y', length: 130, width: 70 },
  { centre: [412, STREET_Y], axis: 'x', length: 130, width: 66 },
  { centre: [293, 225], axis: 'x', length: 140, width: 56 },
  { centre: [1330, 1012], axis: 'y', length: 210, width: 60 },
];

export const FIELDS: Area[] = [
  [-880, -90, 280, 270],
  [-1300, 600, 380, 270],
  [1100, -480, 380, 360],
  [665, 1720, 190, 270],
  [1600, 1620, 280, 180],
  [-290, 560, 190, 180],
];

/**
 * Signed gap to a rectangle: positive outside, negative inside. For [0, 0, 10, 10], the point 13,
 * 5 gives 3 and 5, 5 gives -5. Off a corner it is the larger of the two gaps, so 13, 14 gives 4.
 */
const clearanceFrom = ([x, y]: Point, [left, top, width, depth]: Area) =>
  Math.max(left - x, x - left - width, top - y, y - top - depth);
/**
 * Measures to the listed points, not to the lines between them. An empty course gives Infinity.
 */
const distanceTo = ([x, y]: Point, course: readonly Point[]) =>
  course.reduce((least, [cx, cy]) => Math.min(least, Math.hypot(cx - x, cy - y)), Infinity);

/**
 * Negative within the walls. Because room takes the absolute value, places inside and outside both
 * qualify, apart from a strip of 30 along the walls.
 */
export const fromTown = (place: Point) =>
  clearanceFrom(place, [TOWN.west, TOWN.north, TOWN.east - TOWN.west, TOWN.south - TOWN.north]);

export const fromSites = (place: Point) =>
  Math.min(...SITES.map(({ centre: [x, y], half }) => clearanceFrom(place, [x - half, y - half, half * 2, half * 2])));

/**
 * Ponds count as a tenth wider than their radius, 74 as 81.4; a negative result lies in the water.
 */
export const fromWater = (place: Point) =>
  Math.min(
    ...STREAMS.map(({ course, width }) => distanceTo(place, course) - width / 2),
    ...PONDS.map(({ centre, radius }) => distanceTo(place, [centre]) - radius * 1.1),
  );

export const nearestRoad = (place: Point): Point =>
  ROADS.flat().reduce((best, point) => (distanceTo(place, [point]) < distanceTo(place, [best]) ? point : best));

/** How much free grass there is around a place. */
export const room = (place: Point) =>
  Math.min(
    fromSites(place),
    fromWater(place),
    Math.abs(fromTown(place)) - 30,
    ...ROADS.map((road) => distanceTo(place, road) - 26),
    ...[...STREETS, ...FIELDS].map((area) => clearanceFrom(place, area)),
  );
