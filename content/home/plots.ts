/*
 * Draws what can stand on a plot: the buildings that grow with a tier, the empty plot and the
 * scaffolding. The functions taking a tier first choose the main building from it, then arrange
 * that with fixed yard pieces and pass the whole to paint over a ground layer. They return markup
 * and keep no state. PLOT sets the size of the ground, but yard positions are plain numbers chosen
 * to fit within 80, so changing it does not move them.
 */
import { palisade, watchtower, yardWall } from '../art/fortification';
import { cottage, hall, pavilion, railing } from '../art/hall';
import {
  arrange,
  at,
  beam,
  blockShadow,
  box,
  iso,
  masonry,
  onGround,
  type Piece,
  paint,
  raised,
  stack,
} from '../art/iso';
import { bush, lotus, rock, tree } from '../art/nature';
import { mix, palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import { banner, cart, haystack, jar, logs, stores, target, tent, weaponRack, well } from '../art/props';
import { circle, line, moved, outlined, polygon, rect, spread, stroke } from '../art/svg';
import { beatenEarth, courtyard, furrows, paving } from '../art/yard';
import { random } from '../pipeline/random';
import { ballista, herbRack, shopSign } from './furnishings';

/** How grand a building has grown: 0, 1 or 2. */
export type Tier = 0 | 1 | 2;

/** Half the side of a plot. */
export const PLOT = 80;

/**
 * Dropping the first corner makes index point at the one before, so each railing joins a corner to
 * its predecessor. Fewer than two corners give an empty body.
 */
const fence = (...corners: [number, number][]): Piece => ({
  body: corners
    .slice(1)
    .map((corner, index) => railing(corners[index] ?? corner, corner, palette.timber, 11))
    .join(''),
});

export function houses(tier: Tier): string {
  const tiles = tier === 0 ? palette.thatch : palette.slateTile;
  // Tier 0 is a cottage; from tier 1 the tier doubles as the number of storeys, so a hall is never
  // asked for with none.
  const main =
    tier === 0
      ? cottage(84, 52, tiles)
      : hall({
          width: 84,
          depth: 54,
          roof: tiles,
          height: 38,
          storeys: tier,
          lanterns: true,
          pillar: tier === 1 ? palette.wood : undefined,
        });
  // Both versions leave a way in at the front: the fence from x -10 to 26, the walls from -11 to
  // 26, since 66 around -44 ends at -11 and 52 around 52 starts at 26. Only the body is kept, and
  // it is stacked after the yard because it stands nearest.
  const front =
    tier === 0
      ? fence([-76, -20], [-76, 76], [-10, 76]).body + fence([76, -76], [76, 76], [26, 76]).body
      : stack(at(-44, 77, yardWall('x', 66)), at(77, 0, yardWall('y', 154)), at(52, 77, yardWall('x', 52))).body;
  const yard = arrange(
    at(-26, -40, main),
    at(48, -22, cottage(40, 70, tiles)),
    at(-58, 44, tree(tier === 1 ? 'ginkgo' : 'blossom', tier), 0.72),
    at(46, 50, well()),
    at(2, 34, person({ robe: '#5b86b5' })),
    at(-66, 4, jar()),
  );
  return paint(stack(yard, { body: front }), onGround(tier === 0 ? beatenEarth(PLOT) : courtyard(PLOT)));
}

function wheatField(left: number, top: number, width: number, depth: number): Piece {
  // Seeded from the field's corner, -82 for the farm's, so the seed stays the same between runs.
  // Numbers are drawn in a fixed order per ear, and an added draw would shift all that follow.
  const rng = random(left + top);
  // Rows run from far to near, so nearer stalks cover the feet of those behind.
  const rows = spread(top + 5, top + depth - 4, 8).map((y) => {
    const ears = spread(left + 4, left + width - 4, 3.6).map((x) => {
      const [footX, footY] = iso(x, y);
      // Works in screen units, where up is negative: the stalk rises 9 to 13 and leans up to 3 to
      // the right.
      const tip = [footX + rng.range(0, 3), footY - rng.range(9, 13)] as const;
      return (
        line([[footX, footY], tip], '#b98a2c', 1.4) +
        line([tip, [tip[0] + 1, tip[1] - 3.5]], mix(palette.wheat, '#fff0a0', rng.next()), 2.8)
      );
    });
    return ears.join('');
  });
  // The depth is the field's centre, x plus y: for the farm, -78 - 4 + 49 + 41 = 8. It gives the
  // whole field one place in the order.
  return { body: rows.join(''), depth: left + top + width / 2 + depth / 2 };
}

export function farm(tier: Tier): string {
  // Used from tier 1 on, as tier 0 shows a cart in that spot. The tent is scaled here at 0, 0,
  // leaving its position to the later at.
  const granary =
    tier === 2
      ? hall({ width: 40, depth: 40, roof: palette.redTile, height: 32, storeys: 2, pillar: palette.wood })
      : at(0, 0, tent(palette.thatch, palette.wood), 0.8);
  // The rectangle repeats the numbers given to wheatField and has to move with it. It ends at x
  // 20, which leaves a path of 6 before the furrows at 26.
  const soil = rect(-78, -4, 98, 82, palette.soil, { rx: 4 }) + furrows(26, -4, 52, 82, palette.soil, '#7cc24f');
  const yard = stack(
    at(-36, -48, cottage(66, 44, tier === 0 ? palette.thatch : palette.redTile)),
    at(42, -52, tier === 0 ? cart() : granary),
    at(68, -24, haystack()),
    wheatField(-78, -4, 98, 82),
    at(50, 34, person({ robe: '#e8dcc0', hat: 'straw', tool: 'hoe' })),
  );
  return paint(yard, onGround(beatenEarth(PLOT) + soil));
}

export function academy(tier: Tier): string {
  const pond = rect(-66, 30, 52, 40, palette.water, { rx: 14, ...outlined(palette.marble, 4) });
  // Tier 1 raises the base from 6 to 9 and adds lanterns; the third storey comes only at tier 2,
  // with the base at 12.
  const yard = arrange(
    at(-62, -50, tree('bamboo'), 0.9),
    at(
      0,
      -22,
      hall({
        width: 70,
        depth: 66,
        roof: palette.blueTile,
        trim: palette.marble,
        height: 38,
        storeys: tier === 2 ? 3 : 2,
        base: 6 + tier * 3,
        lanterns: tier > 0,
      }),
    ),
    at(66, -40, tree('bamboo', 1), 0.8),
    at(58, 54, rock(3), 0.7),
    at(14, 56, person({ robe: palette.paper, sash: palette.blueTile })),
  );
  // The lotus is added outside onGround, so it is placed through iso instead of being laid flat
  // with the pond. Its spot, -40, 52, is close to the pond's centre at -40, 50.
  return paint(yard, onGround(courtyard(PLOT, '#cfd2c6') + pond) + moved(iso(-40, 52), lotus(2), 0.8));
}

export function infantryCamp(tier: Tier): string {
  const quarters =
    tier === 0
      ? at(0, 0, tent(), 1.3)
      : hall({ width: 78, depth: 48, roof: palette.blackTile, trim: palette.lacquer, height: 36, storeys: tier });
  const ranks = [-44, -22, 0].flatMap((x) => [28, 54].map((y) => at(x, y, soldier())));
  const yard = arrange(
    at(-26, -40, quarters),
    at(52, -52, watchtower(palette.blackTile, 50)),
    at(50, 2, tent(), 0.85),
    at(48, 58, horse()),
    at(-72, 60, banner(palette.lacquer)),
    at(-56, 4, weaponRack(), 0.8),
    ...ranks,
  );
  // The far sides come before the yard and the near right side after it, so that one overlaps the
  // camp. The left run, 116 around y -20, starts at -78 on the back line and ends at 38, leaving
  // the front corner open.
  return paint(
    stack(at(0, -78, palisade('x', 156)), at(-78, -20, palisade('y', 116)), yard, at(78, 0, palisade('y', 156, 18))),
    onGround(beatenEarth(PLOT)),
  );
}

export function workshop(tier: Tier): string {
  // As with the houses, tier 0 avoids the hall and later tiers give the storeys.
  const shed =
    tier === 0
      ? cottage(76, 48, palette.wood)
      : hall({
          width: 76,
          depth: 48,
          roof: '#8c6a4a',
          height: 36,
          storeys: tier,
          style: 'gable',
          pillar: palette.wood,
        });
  const yard = arrange(
    at(-30, -46, shed),
    at(50, -42, pavilion(36, 50, palette.thatch, logs(), palette.wood)),
    at(30, 38, ballista()),
    at(-62, 28, target()),
    at(-58, 62, target()),
    at(-18, 58, person({ robe: '#4f7f5a', tool: 'hammer', facing: 'right' })),
    at(72, 4, banner('#3f7f55', 60)),
  );
  return paint(yard, onGround(beatenEarth(PLOT, '#c4a878')));
}

export function clinic(tier: Tier): string {
  const herbs = furrows(30, 20, 46, 56, palette.soil, '#b58ad6');
  // Tier 1 changes only the roof style and the lanterns; the second storey waits for tier 2.
  const yard = arrange(
    at(
      -8,
      -34,
      hall({
        width: 92,
        depth: 56,
        roof: palette.jadeTile,
        height: 40,
        storeys: tier === 2 ? 2 : 1,
        style: tier === 0 ? 'gable' : 'hip',
        lanterns: tier > 0,
      }),
    ),
    at(-72, 52, shopSign()),
    at(-36, 52, herbRack()),
    at(66, -8, bush(4)),
    at(8, 46, person({ robe: '#e9efe2', sash: palette.jadeTile })),
    at(64, -62, tree('ginkgo'), 0.7),
  );
  return paint(yard, onGround(beatenEarth(PLOT, '#cfc49a') + paving(-24, 0, 32, 80) + herbs));
}

export function emptyPlot(): string {
  const half = PLOT - 14;
  // Listed in order around the square, because the cord joins them in this sequence and would
  // cross itself otherwise.
  const corners = [
    [-half, -half],
    [half, -half],
    [half, half],
    [-half, half],
  ] as const;
  // The pennant is in screen units and hung from the projected top of the peg, so it keeps its
  // shape at all four corners.
  const pegs = corners.map(
    ([x, y]) =>
      beam(iso(x, y), iso(x, y, 16), palette.timber, 3) +
      moved(
        iso(x, y, 16),
        polygon(
          [
            [0, 0],
            [11, 3],
            [0, 7],
          ],
          palette.lacquer,
        ),
      ),
  );
  // Tied at 8, halfway up the pegs of 16, and left unfilled so the mark on the ground shows
  // through.
  const cord = polygon(
    corners.map(([x, y]) => iso(x, y, 8)),
    'none',
    outlined(palette.paper, 1.3),
  );
  const mark =
    circle([0, 0], 30, '#fff6d8', { opacity: 0.25 }) +
    stroke('M-12-12L12 12M-12 12L12-12', '#fff6d8', 7, { opacity: 0.85 });
  return paint(stack({ body: cord + pegs.join('') }, at(44, -42, logs(), 0.7)), onGround(beatenEarth(PLOT - 4) + mark));
}

export function scaffolding(): string {
  const [half, deep, height] = [48, 36, 78];
  const pole = (x: number, y: number) => beam(iso(x, y), iso(x, y, height + 8), palette.timber, 2.4);
  // Draws two sides that meet in the corner x, y: poles along both, then rails at three heights
  // reaching 6 past the ends. Poles go 8 above the top rail.
  const face = (y: number, x: number) =>
    spread(-half, half, 32)
      .map((along) => pole(along, y))
      .join('') +
    spread(-deep, deep, 36)
      .map((along) => pole(x, along))
      .join('') +
    [28, 54, height]
      .map(
        (z) =>
          beam(iso(-half - 6, y, z), iso(half + 6, y, z), palette.timber, 2) +
          beam(iso(x, -deep - 6, z), iso(x, deep + 6, z), palette.wood, 2),
      )
      .join('');
  // Each pair climbs from 58 at the eaves to 88 at the middle, the height at which the ridge beam
  // is laid.
  const rafters = spread(-36, 36, 12).map(
    (x) =>
      beam(iso(x, -28, 58), iso(x, 0, 88), palette.wood, 2.4) +
      beam(iso(x, 0, 88), iso(x, 28, 58), palette.timber, 2.4),
  );
  // The far sides come first, then the building from the ground up, then the near sides and
  // braces. Swapping the two face calls would put the front poles behind the walls.
  const frame: Piece = {
    body:
      face(-deep, -half) +
      box(88, 62, 8, palette.stone, { facing: masonry }).body +
      raised(8, box(72, 48, 30, palette.brick, { facing: masonry, top: '#6d5a48' })).body +
      [-36, 0, 36].map((x) => beam(iso(x, 24, 8), iso(x, 24, 60), palette.lacquer, 4)).join('') +
      rafters.join('') +
      beam(iso(-42, 0, 88), iso(42, 0, 88), palette.lacquer, 4) +
      face(deep, half) +
      beam(iso(-half, deep, 2), iso(-16, deep, 54), palette.wood, 1.8) +
      beam(iso(half, deep, 2), iso(half, -deep, 54), palette.wood, 1.8),
    shadow: blockShadow(96, 72, 60),
  };
  return paint(arrange(at(-8, -16, frame), at(60, 46, logs()), at(-62, 52, stores())), onGround(beatenEarth(PLOT)));
}
