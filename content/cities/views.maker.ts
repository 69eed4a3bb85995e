/*
 * Paints one wide view for each castle plan: sky, meadows with the river, mountains, a boat, and
 * the town with its road, farms and woods. The meadows and the river are made once and shared,
 * while the rest depends on the plan or its index. Town, farms and woods are placed in ground
 * units around the town's middle, and one scale then fits them to the picture. The castle is a
 * single flat drawing, so whatever surrounds it is split into what lies behind and what lies
 * before.
 */
import { cottage } from '../art/hall';
import { arrange, at, iso, onGround, type Piece, paint, unproject } from '../art/iso';
import { computedImage, noise, ribbon, winding } from '../art/land';
import { mist, mountain, rock, type TreeKind, tree } from '../art/nature';
import { mix, palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import { banner, boat, cart, haystack, stall } from '../art/props';
import {
  circle,
  line,
  linearGradient,
  moved,
  type Point,
  polygon,
  rect,
  spread,
  svgDocument,
  times,
  wash,
} from '../art/svg';
import { furrows } from '../art/yard';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';
import { CASTLE_PLANS, CASTLE_SCALE, castle } from '../world/castles';

const FRAME = { left: 0, top: 0, width: 1730, height: 870 };
const HORIZON = 215;
/** Between the two panels of the city screen. */
const CENTRE: Point = [900, 470];
/** Half the width of every town's picture, moat included. */
const TOWN_REACH = 500;
const HAZE = '#f7e6c0';

/** The woods and the sky of each type of city. */
const SEASONS: readonly { trees: TreeKind[]; sky: string }[] = [
  { trees: ['blossom', 'pine', 'willow', 'blossom'], sky: '#e9a96b' },
  { trees: ['willow', 'oak', 'blossom'], sky: '#7db4d6' },
  { trees: ['ginkgo', 'maple', 'pine'], sky: '#8fb9cf' },
  { trees: ['oak', 'elm', 'bamboo'], sky: '#79b0d8' },
  { trees: ['maple', 'elm', 'pine'], sky: '#d9a583' },
  { trees: ['pine', 'pine', 'oak'], sky: '#8b9fc0' },
];

function sky(color: string): string {
  const stops = [
    [0, color],
    [0.85, HAZE],
  ] as const;
  return (
    linearGradient('sky', stops) +
    rect(0, 0, FRAME.width, HORIZON + 60, 'url(#sky)') +
    circle([640, 70], 170, wash.glow) +
    circle([640, 70], 38, '#fff6d8')
  );
}

function meadows(): Promise<string> {
  const lushness = noise('meadows', 4);
  return computedImage(FRAME, 6, (x, y) => {
    const dry = lushness(x / 260, y / 110);
    // The last number is the opacity, which lets the grass fade in over the sky: 0 down to y =
    // 185, 216 at y = 275, where the sky's rectangle ends, and full from about y = 291.
    return [96 + dry * 84, 148 + dry * 48, 72 + dry * 28, Math.min(Math.max((y - HORIZON + 30) * 2.4, 0), 255)];
  });
}

function ranges(seed: number): string {
  // Seeded by the view, and both ranges draw from the same dice in turn. One more draw in the far
  // range would change every mountain of the near one.
  const dice = random(`ranges ${seed}`);
  const range = (foot: number, height: number, color: string) =>
    spread(-40, FRAME.width + 40, 170)
      .map((x) =>
        moved(
          [x + dice.range(-50, 50), foot],
          mountain(dice.int(0, 999), dice.range(300, 420), height * dice.range(0.55, 1.1), color).body,
        ),
      )
      .join('') + moved([CENTRE[0], foot - 6], mist(seed + foot, FRAME.width * 1.2, 60, 0.4));
  // The far range, paler with haze, has its foot at y = 205 and must come before the near one,
  // whose foot is at y = 260.
  return range(HORIZON - 10, 190, mix('#5f93a8', HAZE, 0.4)) + range(HORIZON + 45, 150, '#3f8a80');
}

function river(): string {
  // The woods keep clear of this course by a straight line of their own, so a new bend here needs
  // a new line there.
  const course = winding([
    [1780, 400],
    [1560, 520],
    [1440, 680],
    [1150, 790],
    [900, 920],
  ]);
  return (
    polygon(ribbon(course, 104), '#c9bd88') +
    polygon(ribbon(course, 80), palette.water) +
    polygon(ribbon(course, 34, 18), '#74c0c6', { opacity: 0.6 })
  );
}

/** The road from the gate, with its travellers, and the farms beside it. */
function outskirts(edge: number): { ground: string; pieces: Piece[] } {
  const farm = (x: number, y: number, crop: string) => furrows(x, y, 130, 100, palette.soil, crop);
  // The woods leave these fields and the road free by fixed limits around the same edge; a field
  // moved or added here must be matched there.
  const farms =
    farm(-290, edge + 50, palette.wheat) +
    farm(-290, edge + 165, palette.leaf) +
    farm(110, edge + 60, palette.wheat) +
    farm(edge + 40, -260, palette.wheat);
  return {
    ground: line([iso(0, edge), iso(0, edge + 900)], '#cdb684', 44) + onGround(farms),
    pieces: [
      ...[-36, 36].flatMap((x) => [at(x, edge + 6, soldier()), at(x * 1.3, edge + 34, banner(palette.lacquer))]),
      at(0, edge + 70, cart()),
      at(4, edge + 125, horse()),
      at(-8, edge + 30, person({ robe: palette.blueTile })),
      at(10, edge + 180, person({ robe: palette.paper })),
      at(-80, edge + 90, stall(palette.jadeTile)),
      at(-110, edge + 190, cottage(54, 38, palette.thatch)),
      at(75, edge + 130, haystack()),
    ],
  };
}

function woods(kinds: TreeKind[], seed: number, edge: number, scale: number): Piece[] {
  const dice = random(`woods ${seed}`);
  const isWooded = noise(seed);
  // All 420 places are drawn before the first is judged. A change to the tests below therefore
  // keeps the places, but may change the kinds of the trees that follow.
  return times(420, (): Point => [dice.range(0, FRAME.width), dice.range(HORIZON + 70, FRAME.height + 50)]).flatMap(
    ([left, top]) => {
      // Places are picked on the picture, for an even spread to the eye, and turned back into
      // ground units, in which the town and the farms are measured.
      const [x, y] = unproject([(left - CENTRE[0]) / scale, (top - CENTRE[1]) / scale]);
      const inTown = Math.max(Math.abs(x), Math.abs(y)) < edge + 45;
      const inFarms =
        (y > 0 && y < edge + 320 && Math.abs(x + 20) < 310) ||
        (y > 0 && Math.abs(x) < 90) ||
        (x > 0 && x < edge + 220 && Math.abs(y + 190) < 110);
      // The river as a straight line on the picture: at left = 1150 it gives about 807, where the
      // course has 790. The margin of 105 takes up the difference as well as the river's width.
      const byRiver = Math.abs(top - (1560 - left * 0.655)) < 105;
      if (inTown || inFarms || byRiver || isWooded(left / 240, top / 160) < 0.44) return [];
      // Dividing by the scale cancels the scaling of the whole town, so trees are equally large in
      // every view: about 0.57 at the top of the woods and 0.94 at the bottom.
      const size = (0.4 + top / 1700) / scale;
      return at(x, y, dice.chance(0.08) ? rock(dice.int(0, 9)) : tree(dice.pick(kinds), dice.int(0, 9)), size);
    },
  );
}

/** A view of each type of city in its countryside, for the city's screens. */
export default maker(async (out) => {
  const land = (await meadows()) + river();
  const views = CASTLE_PLANS.map((plan, index) => {
    const { trees, sky: color } = SEASONS[index] ?? { trees: [], sky: HAZE };
    // The moat widens the margin around the walls. A half of 180 gives an edge of 250 without a
    // moat and 288 with one.
    const edge = plan.half + (plan.moat ? 108 : 70);
    // A larger town is shrunk more, so that all fill the same width: an edge of 250 gives about
    // 0.89, an edge of 288 about 0.79.
    const scale = TOWN_REACH / (2 * edge + 60);
    const { ground, pieces } = outskirts(edge);
    const around = [...pieces, ...woods(trees, index, edge, scale)];
    // A piece without a depth counts as 0 and goes before the castle.
    const [behind, before] = [
      around.filter(({ depth = 0 }) => depth < 0),
      around.filter(({ depth = 0 }) => depth >= 0),
    ];
    // The road and fields go with the first batch, beneath the castle. The castle is drawn at a
    // scale of its own, which is divided out here to match the ground units around it.
    const town =
      paint(arrange(...behind), ground) + moved([0, 0], castle(plan), 1 / CASTLE_SCALE) + paint(arrange(...before));
    const view = sky(color) + land + ranges(index) + moved([1250, 750], boat().body, 0.8) + moved(CENTRE, town, scale);
    return out.picture(`scene/city/${index + 1}`, svgDocument(FRAME, view), { quality: 86 });
  });
  await Promise.all(views);
});
