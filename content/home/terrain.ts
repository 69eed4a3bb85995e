/*
 * Paints all the flat ground of the home picture as one string of SVG. Later strings cover earlier
 * ones, so the order in which the parts are joined is the drawing order: meadow image, tufts,
 * fields, roads, streets, water, ripples. Fields, roads and streets are written in ground
 * coordinates and projected together by onGround, while tufts and ripples are placed directly in
 * the picture. The scattered parts each ask for a generator under a name of their own.
 */
import { iso, onGround } from '../art/iso';
import { blot, computedImage, noise, ribbon, winding } from '../art/land';
import { lotus } from '../art/nature';
import { mix, palette } from '../art/palette';
import { circle, type Frame, group, lerp, line, moved, type Point, polygon, rect, repeat, stroke } from '../art/svg';
import { furrows, paving } from '../art/yard';
import { random } from '../pipeline/random';
import { AVENUE_X, FIELDS, fromWater, nearestRoad, PLOTS, PONDS, ROADS, STREAMS, STREETS } from './plan';

const LUSH = [92, 148, 76] as const;
const DRY = [184, 198, 104] as const;

/**
 * Patches are stretched to 520 by 270, wider than they are tall, as suits ground seen at a slant.
 */
async function meadow(frame: Frame): Promise<string> {
  const [patches, grain] = [noise('meadow', 4), random('grain')];
  return computedImage(frame, 4, (x, y) => {
    // Widens the noise around its middle: 0.7 becomes 0.84 and 0.9 becomes 1.18, before up to 0.07
    // of grain either way. The result may therefore leave the range 0 to 1.
    const dryness = (patches(x / 520, y / 270) - 0.5) * 1.7 + 0.5 + grain.range(-0.07, 0.07);
    return [lerp(LUSH[0], DRY[0], dryness), lerp(LUSH[1], DRY[1], dryness), lerp(LUSH[2], DRY[2], dryness), 255];
  });
}

function tufts({ left, top, width, height }: Frame): string {
  const rng = random('tufts');
  // Whole numbers keep the thousands of path commands short.
  const anywhere = (): Point => [Math.round(rng.range(left, left + width)), Math.round(rng.range(top, top + height))];
  const blades = (color: string) =>
    repeat(50, () =>
      stroke(
        repeat(60, () => `M${anywhere().join(' ')}l-3-5m4 5v-7m2 7l3-5`),
        color,
        1.2,
        { 'stroke-opacity': 0.5 },
      ),
    );
  // The colour is picked once for each clump, so its seven dots match. They spread 24 sideways but
  // only 11 up and down.
  const flowers = repeat(420, () => {
    const color = rng.pick(['#fffbe8', '#ffe066', '#f7a8c4', '#cdb4f5']);
    return moved(
      anywhere(),
      repeat(7, () => circle([rng.range(-24, 24), rng.range(-11, 11)], rng.range(1.2, 2.2), color)),
    );
  });
  // The flowers are painted last but have already taken their random numbers. Moving the blades
  // calls above them would change the whole scatter.
  return blades('#4c8440') + blades('#d3e28c') + flowers;
}

function roads(): string {
  const rng = random('roads');
  // A plot gets a footpath only if the winding line has fewer than 22 points and every point lies
  // on land.
  const paths = PLOTS.map(({ centre }) => winding([centre, nearestRoad(centre)])).filter(
    (path) => path.length < 22 && path.every((place) => fromWater(place) > 0),
  );
  // One pass over the whole network. Roads and paths share it so that junctions merge without an
  // edge across them, and opacity sits on the group so that overlaps do not darken.
  const layer = (grow: number, color: string, opacity = 1) =>
    group(
      { opacity },
      ...ROADS.map((road) => polygon(ribbon(road, 46 + grow, 7), color)),
      ...paths.map((path) => polygon(ribbon(path, 20 + grow, 5), color)),
    );
  // The ribbon has no fill, so its dashed outline gives the two wheel tracks.
  const ruts = ROADS.map((road) =>
    polygon(ribbon(road, 18, 3), 'none', {
      stroke: '#b89a64',
      'stroke-width': 2.5,
      'stroke-dasharray': '60 18 25 30',
      opacity: 0.6,
    }),
  );
  const gravel = ROADS.flat().map(([x, y]) =>
    circle([x + rng.range(-24, 24), y + rng.range(-24, 24)], rng.range(1, 2.8), rng.pick(['#a8905f', '#f0e2bb'])),
  );
  return layer(20, '#b9b56c', 0.5) + layer(5, '#b39a62') + layer(0, '#dcc48f') + ruts.join('') + gravel.join('');
}

function water(): string {
  // Half of grow goes to a pond's radius because a stream's width spans both banks: 20 more means
  // 10 on each side for either.
  const layer = (grow: number, color: string) =>
    STREAMS.map(({ course, width }) => polygon(ribbon(course, width + grow, 8), color)).join('') +
    PONDS.map(({ centre, radius }) => polygon(blot(centre, radius + grow / 2), color)).join('');
  // Seven bands, each 9 narrower than the last, run from the pale rim to the deep middle at 54
  // less.
  const depths = repeat(7, (step) => layer(-step * 9, mix('#7fcfc0', '#2f8fa8', step / 6)));
  const bank = group({ opacity: 0.35 }, layer(44, '#4f8a48')) + layer(20, '#d3c591') + layer(9, '#8f8558');
  // The water is lowered by 3 after projection, in picture units, so the bank shows above it like
  // a small drop.
  return onGround(bank) + moved([0, 3], onGround(layer(3, '#d8f3e2') + depths));
}

function ripples(): string {
  const rng = random('ripples');
  // Chooses the spot on the ground but returns it projected, so the ripple itself is not slanted.
  const near = ([x, y]: Point, reach: number) => iso(x + rng.range(-reach, reach), y + rng.range(-reach, reach));
  const ripple = (place: Point) =>
    moved(
      place,
      stroke('M-12 0q6 3 12 0t12 0', '#dff7f4', 1.4, { 'stroke-opacity': rng.range(0.25, 0.7) }),
      rng.range(0.5, 1.2),
    );
  return [
    ...STREAMS.flatMap(({ course, width }) =>
      course.filter(() => rng.chance(0.4)).map((place) => ripple(near(place, width * 0.24))),
    ),
    ...PONDS.map(
      ({ centre, radius }) =>
        repeat(radius / 7, () => ripple(near(centre, radius * 0.6))) +
        repeat(radius / 40, (seed) => moved(near(centre, radius * 0.55), lotus(seed))),
    ),
  ].join('');
}

function fields(): string {
  const rng = random('fields');
  const crops = [
    ['#7fbfae', '#69b53f'],
    ['#7fbfae', '#8fce52'],
    [palette.soil, '#7cc24f'],
    ['#9aa845', '#f7dd4a'],
    ['#6f9c48', '#a9d460'],
  ] as const;
  return FIELDS.map(([left, top, width, depth]) => {
    // Plots come near 95 by 90: a field of 400 by 270 gets 4 columns and 3 rows, each plot 100 by
    // 90 less a gap of 5.
    const [columns, rows] = [Math.round(width / 95), Math.round(depth / 90)];
    return repeat(columns * rows, (index) => {
      const [soil, crop] = rng.pick(crops);
      return furrows(
        left + ((index % columns) * width) / columns,
        top + (Math.floor(index / columns) * depth) / rows,
        width / columns - 5,
        depth / rows - 5,
        soil,
        crop,
      );
    });
  }).join('');
}

function streets(): string {
  const royalWay =
    rect(AVENUE_X - 16, -1190, 32, 920, '#c2b08c') +
    [-16, 16]
      .map((side) =>
        line(
          [
            [AVENUE_X + side, -1190],
            [AVENUE_X + side, -270],
          ],
          '#f3ecd8',
          3,
        ),
      )
      .join('');
  // The reversed copy puts the first street listed on top and leaves the shared plan in its order.
  return (
    STREETS.toReversed()
      .map((area) => paving(...area))
      .join('') + royalWay
  );
}

/** All that lies flat. */
export async function terrain(frame: Frame): Promise<string> {
  return (await meadow(frame)) + tufts(frame) + onGround(fields() + roads() + streets()) + water() + ripples();
}
