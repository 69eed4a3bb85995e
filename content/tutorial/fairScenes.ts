/*
 * Paints the tutorial's two bright landscapes, the sunrise and the young village. Both put a sky
 * and a shared valley at the back, then flat things such as river, road and fields, and finally
 * everything upright, sorted by depth. A scene's horizon drives both the valley and the scale of
 * the upright pieces, so it must be the same for both. Trees, people and peaks are placed by the
 * dice passed in.
 */
import { cottage, hall } from '../art/hall';
import { onGround, type Piece, paint } from '../art/iso';
import { ribbon, winding } from '../art/land';
import { ground, orb, ranges, sky, WIDTH } from '../art/landscape';
import { bush, mist, mountain, type TreeKind, tree } from '../art/nature';
import { mix, palette } from '../art/palette';
import { person } from '../art/people';
import { banner, cart, haystack, well } from '../art/props';
import { moved, type Point, polygon, spread, times, wash } from '../art/svg';
import { furrows } from '../art/yard';
import type { Random } from '../pipeline/random';

const HAZE = '#f9e8c2';
const TREES: TreeKind[] = ['oak', 'elm', 'blossom', 'willow', 'pine'];

/**
 * The y is the place of the foot and also the measure of nearness. With the horizon at 430, a
 * piece at y 600 is drawn at 0.5 + 170 / 170 = 1.5 times its size, and one at 460 at about 0.68.
 * Pieces with equal y keep their order in the list.
 */
type Standing = readonly [x: number, y: number, piece: Piece];

/** What is nearer is larger, and drawn later. */
const inPerspective = (horizon: number, pieces: Standing[]) =>
  pieces
    .toSorted((a, b) => a[1] - b[1])
    .map(([x, y, piece]) => moved([x, y], paint(piece), 0.5 + (y - horizon) / 170))
    .join('');

/**
 * Peaks within 200 of the middle are dropped, and the rest move by up to 60, so the centre stays
 * open for at least 140 on both sides. Mist is laid on last to soften the line where the peaks
 * meet the ground.
 */
function valley(dice: Random, horizon: number): string {
  const peaks = spread(0, WIDTH, 260)
    .filter((x) => Math.abs(x - WIDTH / 2) > 200)
    .map((x) => {
      const peak = mountain(dice.int(0, 9999), dice.range(460, 600), dice.range(200, 380));
      return moved([x + dice.range(-60, 60), horizon + 10], peak.body);
    });
  return (
    ranges(17, horizon - 20, '#5f93a8', HAZE) +
    ground(horizon, mix(palette.grass, HAZE, 0.4), '#5f9140') +
    peaks.join('') +
    moved([WIDTH / 2, horizon], mist(2, WIDTH * 1.3, 90, 0.4))
  );
}

/**
 * About a quarter are bushes. The seeds count from 0 in every call, so two woods can hold the same
 * shapes, told apart by the kind and place drawn for them. The result is in no order of depth and
 * has to go through inPerspective.
 */
const woods = (dice: Random, count: number, [left, right]: Point, [top, bottom]: Point) =>
  times(count, (seed): Standing => {
    const piece = dice.chance(0.25) ? bush(seed) : tree(dice.pick(TREES), seed);
    return [dice.range(left, right), dice.range(top, bottom), piece];
  });

const track = (course: Point[], width: number, color: string) => polygon(ribbon(winding(course), width), color);

/** Sunrise over the land that the lord is given. */
export function dawn(dice: Random): string {
  const horizon = 680;
  const river: Point[] = [
    [1200, 700],
    [1420, 780],
    [1020, 890],
    [1320, 1140],
  ];
  // The two woods leave x 860 to 1580 free, which keeps the river in view between them. They are
  // drawn by lot before the sky, so a change here also alters the sky and the peaks.
  const banks = [...woods(dice, 26, [200, 860], [730, 1080]), ...woods(dice, 26, [1580, 2200], [730, 1080])];
  // The same course is laid twice, the wider one in sand beneath the water, so that a strip of it
  // is left as the shore.
  return [
    sky(dice, ['#5c86b4', '#e9b48c', '#ffe2a8'], '#fff0d8'),
    orb([1200, 420], 90, wash.glow),
    valley(dice, horizon),
    track(river, 84, '#c9bd88'),
    track(river, 62, '#8ccbd0'),
    inPerspective(horizon, banks),
  ].join('');
}

/** The fief's first few roofs and fields. */
export function village(dice: Random): string {
  const horizon = 430;
  // Fields lie flat on the ground and need no sorting, as long as they are painted before the
  // upright pieces.
  const field = (place: Point, crop: string) =>
    moved(place, onGround(furrows(0, 0, 130, 100, palette.soil, crop)), 1.7);
  const road: Point[] = [
    [1290, 600],
    [1130, 700],
    [1300, 860],
    [1100, 1140],
  ];
  // The four villagers stand 95 apart, from x 1040 to 1325. Their y is drawn by lot, so their size
  // varies too, from about 1.9 at 670 to 2.3 at 740.
  const folk = [palette.blueTile, palette.paper, palette.redTile, palette.jadeTile].map(
    (robe, index): Standing => [1040 + index * 95, dice.range(670, 740), person({ robe, hat: 'straw', tool: 'hoe' })],
  );
  // The buildings can be listed in any order, since inPerspective sorts them together with trees
  // and people. The banner at y 600 thus comes in front of the hall at 580, and a villager at 700
  // in front of both.
  return [
    sky(dice, ['#6fa9d6', '#cfe4e4', HAZE, HAZE], '#ffffff'),
    valley(dice, horizon),
    track(road, 70, palette.earth),
    field([1720, 690], palette.wheat),
    field([1560, 800], palette.leaf),
    field([720, 740], palette.wheat),
    inPerspective(horizon, [
      ...woods(dice, 46, [200, 2200], [460, 520]),
      ...woods(dice, 9, [200, 480], [560, 1060]),
      ...woods(dice, 9, [2000, 2200], [560, 1060]),
      [1360, 580, hall({ width: 130, depth: 84, height: 44, roof: palette.slateTile, lanterns: true })],
      [1120, 600, banner(palette.lacquer, 130)],
      [900, 590, cottage(62, 42, palette.thatch)],
      [690, 660, cottage(54, 40, palette.thatch)],
      [1720, 610, cottage(44, 62, palette.thatch)],
      [1860, 660, haystack()],
      [940, 700, well()],
      [1470, 730, cart()],
      ...folk,
    ]),
  ].join('');
}
