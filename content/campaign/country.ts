/*
 * Composes the landscape behind a ladder page as one SVG document. country paints a flat floor
 * first, from sky and mountains through patches and lakes to the road, and then stands trees,
 * bushes, rocks and a boat on it. Candidate places are drawn at random and those too near the
 * road, a stop or a lake are dropped. Patches and plants share one generator, so a different
 * number of patches moves the plants; each lake has its own and is not affected.
 */
import { ROAD_SCENE, ROAD_STOPS, type Scenery } from '@/rules/campaign/ladderRoad';
import { arrange, at, type Piece, paint, unproject } from '../art/iso';
import { blot, ribbon, winding } from '../art/land';
import { bush, mist, mountain, rock, type TreeKind, tree } from '../art/nature';
import { lit, mix, palette, shaded } from '../art/palette';
import { boat } from '../art/props';
import {
  ellipse,
  line,
  linearGradient,
  moved,
  outlined,
  type Point,
  polygon,
  rect,
  repeat,
  stroke,
  svgDocument,
  times,
} from '../art/svg';
import { random } from '../pipeline/random';

interface Season {
  sky: string;
  ground: string;
  peaks: string;
  water: string;
  trees: TreeKind[];
  /** How many trees and rocks are tried. */
  growth: number;
}

/**
 * A kind of tree may be listed more than once: maple fills two of the four autumn places from
 * which plant picks.
 */
const SEASONS: Record<Scenery, Season> = {
  spring: {
    sky: '#cfe8e2',
    ground: palette.grass,
    peaks: '#3f8a80',
    water: palette.water,
    trees: ['oak', 'elm', 'blossom', 'willow', 'pine'],
    growth: 300,
  },
  autumn: {
    sky: '#f7dfb0',
    ground: '#b9ac58',
    peaks: '#7c8458',
    water: '#4a95a0',
    trees: ['maple', 'ginkgo', 'pine', 'maple'],
    growth: 300,
  },
  desert: {
    sky: '#f6cf9c',
    ground: '#ddb972',
    peaks: '#b5703f',
    water: '#49a9b0',
    trees: ['ginkgo', 'pine'],
    growth: 110,
  },
  winter: {
    sky: '#b9cbe0',
    ground: '#dde6ea',
    peaks: '#62809f',
    water: '#8cbcd4',
    trees: ['fir', 'pine', 'fir', 'blossom'],
    growth: 220,
  },
};

const { width, height } = ROAD_SCENE;
const HORIZON = 190;
const LAKES: Point[] = [
  [560, 700],
  [850, 270],
];
const LAKE_RADIUS = 110;
/** A rounded corner falls short of its point, so each stop is a short level stretch. */
const ROAD = winding([
  [-60, 620],
  ...ROAD_STOPS.flatMap(([x, y]): Point[] => [
    [x - 60, y + 20],
    [x + 60, y + 20],
  ]),
  [width + 60, 560],
]);

/**
 * Places here are points of the picture, so they are turned back into ground positions before the
 * piece is set down.
 */
const standing = (place: Point, piece: Piece, scale: number) => at(...unproject(place), piece, scale);
/**
 * Halves each point's distance from the level, which turns a round shape into one seen at a slant.
 * A shore point 110 above the centre of a lake ends up 55 above it.
 */
const flattened = (points: Point[], level: number) => points.map(([x, y]): Point => [x, level + (y - level) / 2]);
const within =
  ([x, y]: Point, reach: number) =>
  ([otherX, otherY]: Point) =>
    Math.hypot(x - otherX, y - otherY) < reach;

/**
 * Comparing a point 30 higher up shifts the cleared strip downwards: nothing is planted from 48
 * above a road point to 108 below it. Plants below the road rise towards it and would hide it, so
 * they need the greater distance.
 */
const isClear = (place: Point) =>
  !ROAD.some(within([place[0], place[1] - 30], 78)) &&
  !ROAD_STOPS.some(within(place, 190)) &&
  !LAKES.some(within(place, 140));

function range({ peaks, sky }: Season, seed: number): string {
  const ridge = (count: number, foot: number, tall: number, color: string) =>
    repeat(count, (index) => {
      // Sizes vary between 0.7 and 1.1 times the given height in a fixed pattern. With seed 6 the
      // first two mountains of a ridge are 136 and 170 tall.
      const size = tall * (0.7 + ((index * 7 + seed) % 5) / 10);
      return moved([(index * width) / (count - 1), foot], mountain(seed + index + count, size * 2.3, size, color).body);
    });
  const haze = repeat(6, (index) => moved([index * 340, HORIZON + 16], mist(index, 520, 80, 0.55)));
  // The far ridge comes first and is blended towards the sky. The nearer one stands 50 lower in
  // its full colour, and the mist is laid over the feet of both.
  return ridge(9, HORIZON - 10, 170, mix(peaks, sky, 0.55)) + ridge(8, HORIZON + 40, 170, peaks) + haze;
}

function lake(centre: Point, { water, ground }: Season): string {
  const shore = (radius: number) => flattened(blot(centre, radius), centre[1]);
  // The centre is part of the seed, as in "lake 560,700", so moving a lake also changes its
  // ripples and reeds.
  const chance = random(`lake ${centre}`);
  const afloat = (): Point => [centre[0] + chance.range(-70, 50), centre[1] + chance.range(-26, 30)];
  const reeds = (foot: Point) =>
    moved(foot, stroke('M0 0Q-2-14-9-22M0 0V-28M0 0Q3-12 10-20M7 2Q9-8 16-12', shaded(ground, 0.5), 2));
  // The outlines go from widest to narrowest, each covering the middle of the one before. Of the
  // shore points that pass the filter, the first and every third after it get a rock and the rest
  // get reeds.
  return [
    linearGradient('water', [
      [0, shaded(water, 0.3)],
      [0.35, water],
      [1, lit(water, 0.4)],
    ]),
    polygon(shore(LAKE_RADIUS + 24), shaded(ground, 0.3), { opacity: 0.25 }),
    polygon(shore(LAKE_RADIUS + 10), lit(ground, 0.4)),
    polygon(shore(LAKE_RADIUS), 'url(#water)', outlined(shaded(ground, 0.35), 2)),
    repeat(9, () => moved(afloat(), stroke('M0 0q7-4 14 0t14 0', '#ffffff', 1.8, { opacity: 0.5 }))),
    ...shore(LAKE_RADIUS + 4)
      .filter(() => chance.chance(0.3))
      .map((foot, seed) => (seed % 3 === 0 ? moved(foot, rock(seed).body, 0.55) : reeds(foot))),
  ].join('');
}

/** The land through which a page of the ladder leads. */
export function country(scenery: Scenery): string {
  const season = SEASONS[scenery];
  const { sky, ground, trees, growth } = season;
  const chance = random(scenery);
  // Reaches 50 below the picture, so that plants rooted outside can still show their tops along
  // the bottom edge.
  const anywhere = (): Point => [chance.range(0, width), chance.range(HORIZON + 50, height + 50)];
  const patch = () =>
    ellipse(
      anywhere(),
      chance.range(30, 170),
      chance.range(10, 44),
      chance.chance(0.5) ? lit(ground, 0.4) : shaded(ground, 0.25),
      { 'fill-opacity': 0.16 },
    );
  const plant = (place: Point, seed: number) => {
    const undergrowth = chance.chance(0.5) ? rock(seed) : bush(seed, shaded(ground, 0.25));
    const piece = chance.chance(0.72) ? tree(chance.pick(trees), seed) : undergrowth;
    // Things grow with nearness, from half size at the top of the picture to full size at the
    // bottom. Halfway down the factor is 0.75, which the random part spreads from about 0.64 to
    // 0.86.
    return standing(place, piece, (0.5 + place[1] / height / 2) * chance.range(0.85, 1.15));
  };
  const floor = [
    linearGradient('land', [
      [0, lit(sky, 0.4)],
      [0.2, sky],
      [0.3, lit(ground, 0.3)],
      [1, shaded(ground, 0.1)],
    ]),
    rect(0, 0, width, height, 'url(#land)'),
    range(season, scenery.length),
    repeat(220, patch),
    ...LAKES.map((centre) => lake(centre, season)),
    polygon(ribbon(ROAD, 66), shaded(palette.earth, 0.22)),
    polygon(ribbon(ROAD, 54), lit(palette.earth, 0.3)),
    line(ROAD, palette.lacquer, 6, { 'stroke-dasharray': '16 20', 'stroke-opacity': 0.6 }),
  ];
  const boats = LAKES.slice(0, 1).map((centre) => standing(centre, boat(), 1));
  // Boats are arranged together with the plants and not painted with the lake, so they take their
  // place among the upright things.
  const things = arrange(...times(growth, anywhere).filter(isClear).map(plant), ...boats);
  return svgDocument({ left: 0, top: 0, width, height }, paint(things, floor.join('')));
}
