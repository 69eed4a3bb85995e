/*
 * Draws what stands on the cells of the siege map, as SVG text. Pieces are set around the middle
 * of a plot with `at`, and `plot` paints them together with their ground and shrinks the whole to
 * a cell. `VARIED` holds functions that draw a numbered variant, with dice for the details, while
 * `kindPictures` returns finished drawings by cell kind. Pictures borrowed from the world map are
 * already whole, so they skip `plot` and bring scales of their own.
 */
import { SiegeBattleFiledType as Kind } from '@/protocol/EnumType';
import { palisade, watchtower } from '../art/fortification';
import { cottage, hall, terrace } from '../art/hall';
import { arrange, at, beam, box, iso, onGround, type Piece, paint, raised, stack } from '../art/iso';
import { bush, rock, tree } from '../art/nature';
import { palette } from '../art/palette';
import { soldier } from '../art/people';
import { banner, campfire, cart, drum, haystack, stall, stores, tent, weaponRack, well, wheel } from '../art/props';
import { moved, repeat, times } from '../art/svg';
import { clearing, furrows } from '../art/yard';
import type { Random } from '../pipeline/random';
import { CASTLE_PLANS } from '../world/castles';
import { FIELD_PICTURES } from '../world/fieldPictures';
import { ORNAMENT_PICTURES } from '../world/ornamentPictures';
import { blaze, GARRISON } from './rampart';

/** A plot is drawn on a square of about 200 and shrunk to its cell. */
const SCALE = 0.62;

/**
 * The scale applies to ground and pieces alike, so a plot 200 wide ends up 124 wide.
 */
const plot = (ground: string, ...pieces: Piece[]) => moved([0, 0], paint(arrange(...pieces), onGround(ground)), SCALE);
/**
 * A number without a picture gives an empty drawing, not an error.
 */
const field = (kind: number) => moved([0, 0], FIELD_PICTURES[kind]?.() ?? '', 0.84);

function catapult(): Piece {
  // One side of the frame: two legs that lean from x = -24 and x = 24 to meet at height 54, with a
  // wheel near each foot.
  const frame = (y: number) =>
    [-24, 24].map((x) => beam(iso(x, y, 10), iso(0, y, 54), palette.wood, 4)).join('') +
    [-20, 20].map((x) => wheel(...iso(x, y + 2, 7))).join('');
  // The arm rises 60 over a run of 74, so above x = 0 it is at about 36 + 22 * 60 / 74 = 54, just
  // where the legs meet. Move one and the other has to follow.
  const arm = beam(iso(22, 0, 36), iso(-52, 0, 96), palette.timber, 4);
  // The arm is painted between the two sides of the frame, so the side at y = 15 must come after
  // it.
  return stack({ body: frame(-15) }, raised(6, box(58, 30, 6, palette.timber)), { body: arm + frame(15) });
}

/** A log bristling with crossed stakes. */
const barricade = (): Piece => ({
  body:
    beam(iso(-32, 0, 12), iso(32, 0, 12), palette.wood, 4) +
    repeat(5, (index) =>
      [-11, 11].map((y) => beam(iso(index * 14 - 28, y), iso(index * 14 - 28, -y, 27), palette.timber, 2.4)).join(''),
    ),
});

/**
 * Two rows of three soldiers, 24 apart, counted from the corner at (x, y). Index 4 stands in
 * column 1 of row 1, at (x + 24, y + 24).
 */
const ranks = (x: number, y: number, robe?: string) =>
  times(6, (index) => at(x + (index % 3) * 24, y + Math.floor(index / 3) * 24, soldier(robe)));

const shop = (roof: string) => hall({ width: 66, depth: 46, height: 34, roof, storeys: 2, lanterns: true });

/**
 * The position in the list is the variant number. The entries are functions, so the pieces of a
 * quarter are built only when that variant is drawn.
 */
const QUARTERS: (() => Piece[])[] = [
  () => [
    at(-36, -34, shop(palette.slateTile)),
    at(52, -26, tree('willow')),
    at(-30, 48, stall(palette.lacquer)),
    at(48, 46, cottage(52, 38)),
  ],
  () => [at(-40, -40, cottage(62, 42)), at(46, -36, cottage(42, 58)), at(-44, 44, tree('blossom')), at(30, 44, well())],
  () => [
    at(-44, -30, cottage(44, 64, palette.blackTile)),
    at(40, -42, cottage(58, 40)),
    raised(30, at(44, -30, blaze())),
    at(-34, 52, cart()),
    at(46, 44, stores()),
  ],
  () => [
    at(-48, -48, tree('oak')),
    at(34, -38, shop(palette.blackTile)),
    at(-42, 40, cottage(56, 40)),
    at(40, 50, weaponRack()),
  ],
];

/**
 * Chosen by variant number, as the quarters are; `front` puts the trampled ground beneath them.
 */
const SIEGEWORKS: (() => Piece[])[] = [
  () => [at(-10, -10, catapult(), 1.2), at(46, 34, rock(2), 0.5), at(-34, 46, soldier()), at(56, -30, soldier())],
  () => [at(-20, -40, barricade(), 1.2), at(30, 30, barricade(), 1.2), at(-46, 36, blaze(), 0.7)],
  () => [...ranks(-30, -10), at(-52, -30, banner(palette.lacquer, 90)), at(48, 46, drum())],
  () => [at(-24, -20, cart(blaze())), at(36, 26, rock(4, palette.brick), 0.7), at(-30, 50, barricade())],
];

/** A manned position, which stands for open ground where one cell is shown by itself. */
export const outpost = () =>
  plot(
    clearing(130, '#bba874'),
    { ...at(0, -90, palisade('x', 170)), depth: -999 },
    at(-70, -44, watchtower(), 0.92),
    at(10, -46, tent(), 1.2),
    at(62, -62, banner(GARRISON, 110)),
    at(-84, 50, catapult()),
    ...ranks(6, 20, GARRISON),
    at(-20, 96, barricade(), 1.2),
    at(64, 96, barricade(), 1.2),
    at(92, 4, drum()),
  );

/**
 * Variants 0, 1 and 2 have that many trees, and the count starts over at 3. Each tree rolls its
 * kind first and its place after that, followed by the bushes and the rock; reordering these calls
 * changes what the same dice draw.
 */
function meadow(dice: Random, variant: number): string {
  const scatter = (piece: Piece, scale: number) => at(dice.int(-60, 60), dice.int(-60, 60), piece, scale);
  const trees = times(variant % 3, (seed) => scatter(tree(dice.pick(['elm', 'oak', 'maple']), seed), 0.95));
  return plot('', ...trees, scatter(bush(variant), 1), scatter(bush(variant + 4), 0.8), scatter(rock(variant), 0.6));
}

const { forest, pineForest, grove, crag, mountain } = ORNAMENT_PICTURES;

/** What is drawn in several variants, so that neighbours differ. */
export const VARIED: Record<string, (dice: Random, variant: number) => string> = {
  // A variant past the end of the list gives an empty plot.
  town: (_, variant) => plot('', ...(QUARTERS[variant]?.() ?? [])),
  front: (_, variant) => plot(clearing(84, '#a08d62'), ...(SIEGEWORKS[variant]?.() ?? [])),
  meadow,
  // Variant 0 is a forest, 1 and 2 are pine forests, and from 3 on it is a mountain. The choice is
  // made before the call, so the dice shape only the picture chosen.
  wilds: (dice, variant) => ([forest, pineForest, pineForest][variant] ?? mountain)(dice),
  // This kind and the two below ignore the variant, so only the dice can make their pictures
  // differ.
  [Kind.shuling]: (dice) => moved([0, 0], grove(dice), 0.9),
  [Kind.senling]: (dice) => moved([0, 0], forest(dice), 0.8),
  [Kind.zudanggezi]: (dice) => moved([0, 0], crag(dice), 0.66),
};

/**
 * `depth` is written after the spread of `at`, so that it replaces any depth the piece already
 * has; the other way round it could be lost.
 */
const camp = () =>
  plot(
    clearing(120, '#bba874'),
    { ...at(0, -90, palisade('x', 180)), depth: -999 },
    { ...at(-90, 0, palisade('y', 180)), depth: -999 },
    at(-70, -70, watchtower()),
    at(-34, 26, tent(), 1.3),
    at(34, -40, tent(), 1.3),
    at(44, 44, campfire()),
    at(-76, 84, banner(palette.lacquer, 120)),
    at(84, -76, banner(palette.lacquer, 120)),
  );

/**
 * A city has at least two storeys here, even where its plan has fewer. The hall is handed to the
 * terrace as its load, and the flags stand at two opposite corners.
 */
function palace({ roof, storeys }: (typeof CASTLE_PLANS)[number]): string {
  const seat = hall({ width: 140, depth: 96, height: 50, roof, storeys: Math.max(2, storeys), lanterns: true });
  const flags = [at(-100, 100, banner(GARRISON, 130)), at(100, -100, banner(GARRISON, 130))];
  return plot('', at(0, 0, terrace(196, 170, 32, seat)), ...flags);
}

/** By cell kind; the city by its type too. */
export function kindPictures(): Record<string, string> {
  // Fields are 88 square and start at -92 or 4, which leaves a path 8 wide between them.
  const crops = (x: number, y: number, crop: string) => furrows(x, y, 88, 88, palette.soil, crop);
  // Three of the four quarters. The fourth, at (4, 4), is added where the picture is put together.
  const harvest = crops(-92, -92, palette.wheat) + crops(4, -92, '#9ccb4d') + crops(-92, 4, palette.wheat);
  const spawns = [Kind.chushenggezi1, Kind.chushenggezi2, Kind.chushenggezi3, Kind.chushenggezi4];
  // City keys count from 1, so the first castle plan is found under the city's kind followed by
  // `_1`. The spawn kinds each get the same camp.
  return {
    [Kind.longtian]: field(1),
    [Kind.dalongtian]: plot(harvest + crops(4, 4, palette.wheat), at(0, 0, haystack()), at(-20, 16, haystack(), 0.8)),
    [Kind.huangjinshanying]: field(7),
    [Kind.huangjinshanzhai]: field(8),
    [Kind.huangjinyingzhang]: field(13),
    [Kind.huangjinyingdi]: field(2),
    [Kind.jintiekuang]: field(17),
    [Kind.jingtiekuang]: field(14),
    [Kind.wujingkuang]: field(11),
    [Kind.zeibingyingdi1]: field(5),
    [Kind.zeibingyingdi2]: field(12),
    // The tutorial's village and beacon.
    27: field(10),
    35: field(15),
    ...Object.fromEntries(spawns.map((kind) => [kind, camp()])),
    ...Object.fromEntries(CASTLE_PLANS.map((plan, index) => [`${Kind.city}_${index + 1}`, palace(plan)])),
  };
}
