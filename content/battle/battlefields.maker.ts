/*
 * Paints the battlefield backgrounds as SVG pictures, two for each entry of LANDSCAPES: one from
 * the top of the sky, and a deep one whose view starts 300 lower. Both come from landscape, which
 * stacks its layers from back to front: sky and mountains, computed ground, river or wall,
 * undergrowth, scars, and last the things that stand upright. One random generator passes through
 * the layers that scatter things, so a draw added to an early layer changes the later ones too.
 * HORIZON and FIELD_TOP are heights in one shared coordinate system, with y growing downwards, and
 * keep the layers aligned.
 */
import { palisade, watchtower } from '../art/fortification';
import { type Piece, paint } from '../art/iso';
import { computedImage, noise } from '../art/land';
import { bush, mist, mountain, rock, type TreeKind, tree } from '../art/nature';
import { lit, mix, palette, shaded } from '../art/palette';
import { drum, tent } from '../art/props';
import {
  circle,
  ellipse,
  group,
  lerp,
  linearGradient,
  moved,
  type Point,
  rect,
  repeat,
  stroke,
  svgDocument,
  times,
} from '../art/svg';
import { maker } from '../pipeline/maker';
import { type Random, random } from '../pipeline/random';
import { cityWall, river, WIDTH } from './farSides';
import { scars } from './scars';

const HEIGHT = 1080;
/**
 * The sky is painted to 20 below this line and the ground fades in from 30 above it, so the two
 * overlap and no gap shows between them.
 */
const HORIZON = 250;
/** The grid's five rows lie below this, and nothing tall may stand on them. */
const FIELD_TOP = 335;
/** Of a field of seven rows only the ground is seen, which reaches so much farther down. */
const EXTRA_DEPTH = 300;

interface Landscape {
  /**
   * The low colour is also the haze into which the far ground fades. Like ground and bare it must
   * be six-digit hex, because channels cuts it up by position.
   */
  sky: readonly [top: string, low: string];
  peaks: string;
  ground: string;
  /** The trodden middle of the field. */
  bare: string;
  trees: readonly TreeKind[];
  /**
   * The number of trees. It must be 0 where the list of kinds is empty, since each tree picks its
   * kind from that list.
   */
  woods: number;
  /**
   * Its presence also makes the field lusher: 260 tufts in each shade instead of 50, and bushes
   * among the rocks.
   */
  flowers?: string;
  /** What lies along the far side. */
  far?: (rng: Random) => string;
}

/**
 * A key serves as part of the picture's path and as the random seed, so renaming an entry also
 * changes its drawing.
 */
const LANDSCAPES: Record<string, Landscape> = {
  pingyuan1: {
    sky: ['#7db9dd', '#f3f0d2'],
    peaks: '#3f8a80',
    ground: '#86ae54',
    bare: '#c4b478',
    trees: ['willow', 'elm', 'blossom', 'oak'],
    woods: 26,
    flowers: '#fff6d8',
    far: river,
  },
  senlin1: {
    sky: ['#8fbfc4', '#e6efd4'],
    peaks: '#2f7468',
    ground: '#5f9449',
    bare: '#a49c60',
    trees: ['oak', 'fir', 'bamboo', 'fir', 'elm'],
    woods: 130,
    flowers: '#f6d75c',
  },
  shandi1: {
    sky: ['#e3a878', '#fbe9c0'],
    peaks: '#7b7a5c',
    ground: '#a8a253',
    bare: '#c7a56c',
    trees: ['maple', 'ginkgo', 'pine'],
    woods: 60,
    flowers: '#e2642f',
  },
  shamo1: {
    sky: ['#e9b877', '#fdf0cc'],
    peaks: '#b98a55',
    ground: '#d4b377',
    bare: '#e4cb96',
    trees: ['ginkgo'],
    woods: 7,
  },
  xuedi1: {
    sky: ['#8c9db8', '#e9eef3'],
    peaks: '#8fa6bd',
    ground: '#dde6ee',
    bare: '#b9bcbb',
    trees: ['fir', 'pine'],
    woods: 48,
  },
  chengchi1: {
    sky: ['#86b2d4', '#f5e8c8'],
    peaks: '#4c8583',
    ground: '#8ea85c',
    bare: '#c6ad7e',
    trees: [],
    woods: 0,
    far: cityWall,
  },
};

/**
 * Splits a six-digit colour into red, green and blue: '#dde6ee' gives 221, 230 and 238.
 */
const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
const clamp = (value: number) => Math.min(1, Math.max(0, value));

/**
 * Computes the ground point by point as red, green, blue and opacity. The grass colour is blended
 * towards the bare one by wear, multiplied by the light, then blended towards the haze. Haze is 0
 * from FIELD_TOP down and grows upwards: at y 250 it is 85 / 260, about a third.
 */
function ground(name: string, land: Landscape, bottom: number): Promise<string> {
  const [patches, grain] = [noise(name, 4), noise('grain', 2)];
  const [green, bare, haze] = [channels(land.ground), channels(land.bare), channels(land.sky[1])];
  return computedImage({ left: 0, top: HORIZON - 30, width: WIDTH, height: bottom - HORIZON + 30 }, 3, (x, y) => {
    // An elliptical distance from a centre 380 above the bottom edge: 0 there, and 1 at 1000 to
    // the side or 400 up or down. Measuring from bottom moves the worn middle along with the deep
    // view.
    const fromMiddle = Math.hypot((x - WIDTH / 2) / 1000, (y - bottom + 380) / 400);
    // With the noise at 0 the centre gets 0.06 * 4 * 0.85, about 0.2, and at distance 1 the sum is
    // negative and clamps to 0. The factor 4 makes the edges of the patches steep, and 0.85 lets
    // some grass colour through even where the wear is full.
    const worn = clamp((patches(x / 260, y / 110) + 0.06 - fromMiddle * 0.56 + grain(x / 14, y / 7) * 0.12) * 4) * 0.85;
    const light = 0.9 + grain(x / 7, y / 4) * 0.1 + patches(x / 330 + 20, y / 130) * 0.2 - fromMiddle ** 2 * 0.13;
    const channel = (index: number) =>
      lerp(lerp(green[index] ?? 0, bare[index] ?? 0, worn) * light, haze[index] ?? 0, clamp((FIELD_TOP - y) / 260));
    // Opacity climbs from 0 at y 220 to full at y 246, which softens the edge against the
    // mountains.
    return [channel(0), channel(1), channel(2), 255 * clamp((y - HORIZON + 30) / 26)];
  });
}

/**
 * Layers the sky, a tall faint range, a band of mist and a lower, stronger range, in that order,
 * so that the mist lies between the two ranges.
 */
function distance(rng: Random, land: Landscape): string {
  // Gives each mountain its own equal slot of the width and a random place within it, which
  // prevents large gaps. The replaced colour has to match the one that mountain draws with;
  // otherwise the slopes silently keep their own green.
  const range = (count: number, height: number, opacity: number) =>
    group(
      { opacity },
      repeat(count, (index) =>
        moved(
          [((index + rng.next()) / count) * WIDTH, HORIZON - 4],
          mountain(rng.int(1, 9999), rng.range(420, 640), height * rng.range(0.6, 1), land.peaks).body.replaceAll(
            '#93ad62',
            land.ground,
          ),
        ),
      ),
    );
  return [
    linearGradient('sky', [
      [0, land.sky[0]],
      [0.85, land.sky[1]],
    ]),
    rect(0, 0, WIDTH, HORIZON + 20, 'url(#sky)'),
    range(8, 230, 0.4),
    repeat(5, (index) => moved([index * 480, 190], mist(index, 700, 110, 0.5))),
    range(6, 160, 0.9),
  ].join('');
}

function undergrowth(rng: Random, land: Landscape, bottom: number): string {
  const spot = (): Point => [rng.range(0, WIDTH), rng.range(FIELD_TOP, bottom)];
  const tufts = (color: string) =>
    stroke(
      repeat(land.flowers ? 260 : 50, () => `M${spot().join(' ')}l-4-8m4 8l1-11m-1 11l6-7`),
      color,
      1.5,
      { opacity: 0.55 },
    );
  const { flowers } = land;
  // Without flowers the last entry is undefined, which join turns into nothing.
  return [
    tufts(shaded(land.ground, 0.3)),
    tufts(lit(land.ground, 0.35)),
    repeat(70, () =>
      moved(
        spot(),
        ellipse([1, 1], 5, 2.4, shaded(land.bare, 0.4)) + ellipse([0, -1], 4, 2.6, lit(land.bare, 0.3)),
        rng.range(0.5, 1.3),
      ),
    ),
    flowers &&
      repeat(34, () =>
        moved(
          spot(),
          repeat(5, () => circle([rng.range(-20, 20), rng.range(-8, 8)], 2, flowers, { opacity: 0.85 })),
        ),
      ),
  ].join('');
}

/**
 * Collects everything upright with its foot height, then sorts by that height, so that nearer
 * things cover those behind them whatever order they were made in.
 */
function scenery(rng: Random, land: Landscape, bottom: number): string {
  const place = (piece: Piece, x: number, y: number, scale: number) => ({ y, svg: moved([x, y], paint(piece), scale) });
  const aTree = () => tree(rng.pick(land.trees), rng.int(0, 9));
  // The side is 1 for a camp at the left and -1 at the right, and mirrors the offsets: from x 130
  // the drum stands at 650, from WIDTH - 130 at 1300.
  const camp = (x: number, side: number) => [
    place(tent(palette.paper, palette.gold), x, 326, 1.1),
    place(tent(palette.paper, palette.gold), x + side * 110, 312, 0.9),
    place(watchtower(), x - side * 80, 336, 1),
    place(drum(), x + side * 520, 334, 1),
    place(palisade(side > 0 ? 'y' : 'x', 50), x + side * 560, 320, 0.9),
  ];
  const woods = times(land.woods, () => {
    // With a river or wall the trees keep to a strip around the horizon, from 246 to 256, behind
    // it. Otherwise they reach down to 321, and their scale grows with nearness from about 0.52 to
    // 1.02.
    const y = rng.range(HORIZON - 4, land.far ? HORIZON + 6 : FIELD_TOP - 14);
    return place(aTree(), rng.range(0, WIDTH), y, 0.55 + (y - HORIZON) / 150);
  });
  const low = () =>
    land.flowers && rng.chance(0.6)
      ? bush(rng.int(0, 99), shaded(land.ground, 0.12))
      : rock(rng.int(0, 99), mix(palette.rock, land.bare, 0.4));
  // The city wall takes the place of the right-hand camp and of the low things in the middle. The
  // last sixteen stand at the bottom corners, alternating right and left, and frame the view.
  return [
    ...woods,
    ...camp(130, 1),
    ...(land.far === cityWall ? [] : camp(WIDTH - 130, -1)),
    ...times(land.far === cityWall ? 0 : 8, () =>
      place(low(), rng.range(720, WIDTH - 720), rng.range(322, 342), rng.range(0.6, 1.1)),
    ),
    ...times(16, (index) =>
      place(
        low(),
        index % 2 ? rng.range(0, 300) : WIDTH - rng.range(0, 300),
        bottom + rng.range(-8, 16),
        rng.range(1.1, 1.9),
      ),
    ),
  ]
    .toSorted((a, b) => a.y - b.y)
    .map(({ svg }) => svg)
    .join('');
}

async function landscape(name: string, land: Landscape, top: number): Promise<string> {
  const rng = random(name);
  const bottom = top + HEIGHT;
  // The order matters twice: later entries cover earlier ones, and they draw from the same
  // generator in turn. A missing far side joins as nothing.
  const drawing = [
    distance(rng, land),
    await ground(name, land, bottom),
    land.far?.(rng),
    undergrowth(rng, land, bottom),
    scars(rng, land.bare, { left: 220, top: FIELD_TOP + 40, width: WIDTH - 440, height: bottom - FIELD_TOP - 60 }),
    scenery(rng, land, bottom),
  ];
  return svgDocument({ left: 0, top, width: WIDTH, height: HEIGHT }, drawing.join(''));
}

export default maker(async (out) => {
  await Promise.all(
    Object.entries(LANDSCAPES).flatMap(([name, land]) => [
      landscape(name, land, 0).then((drawing) => out.picture(`fight/bg/${name}`, drawing)),
      landscape(name, land, EXTRA_DEPTH).then((drawing) => out.picture(`fight/bg/${name}_deep`, drawing)),
    ]),
  );
});
